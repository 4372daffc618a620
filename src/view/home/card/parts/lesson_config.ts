import type { E_CARD_WHERE } from '../../../../common/lessons/states'
import { atMost } from '../../../../core/tools/at_most'
import type { Node } from '../../../../engine/node'
import { HomeModel } from '../../../../model/home/HomeModel'
import type { Lesson } from '../../../../model/home/home_records'
import { sayClosed } from '../../../../model/host_page'
import { loading } from '../../../../model/loading'
import { NewMainControl } from '../../../../model/new_main/NewMainControl'
import { expectSetUp } from '../../../../model/new_main/set_up'
import { newWish } from '../../../../model/while_here'

/** Hosts may answer no earlier than their page closes, or never: after so many ms the card takes taps again. */
const PAGE_OPENS = 5000

const busy = new WeakSet<object>()

/**
 * Runs what a tap on a card started. Until it is done, further taps for the same record do nothing: on a slow net each
 * would open the same page once more.
 */
export async function alone(record: object, act: () => Promise<unknown>) {
  if (busy.has(record)) return
  busy.add(record)
  try {
    await act()
  } catch {
    // Noted by whoever failed. The next tap tries again.
  } finally {
    busy.delete(record)
  }
}

/**
 * Does something with a lesson once its set-up is in its record, as the host's lesson pages want it. A card that has
 * gone meanwhile does nothing more.
 */
export const withConfig = <T extends { courseConfig?: unknown; gameUrl?: string }>(
  card: Node,
  lesson: T,
  act: (lesson: T) => unknown,
) =>
  alone(lesson, async () => {
    const isWanted = newWish()
    lesson.courseConfig ??= await loading(loadConfig(card, lesson.gameUrl))
    if (!card.destroyed && isWanted()) await opened(act(lesson))
  })

/** Opens a lesson's own page. It asks for what it shows while the set-up comes, which its buttons need. */
export const openDetails = (lesson: Lesson, where: E_CARD_WHERE) =>
  alone(lesson, async () => {
    if (!lesson.courseConfig) {
      const keep = (config: unknown) => (lesson.courseConfig = config)
      expectSetUp(lesson, HomeModel.instance().reqOldLiveConfigs(lesson.gameUrl).then(keep))
    }
    await opened(NewMainControl.getInstance().openDetailPage(lesson, where))
  })

/** Fetches a lesson's set-up. Without it nothing opens, and the child is told. */
export async function loadConfig(card: Node, key?: string): Promise<unknown> {
  try {
    return await HomeModel.instance().reqOldLiveConfigs(key)
  } catch (error) {
    if (!card.destroyed) sayClosed()
    throw error
  }
}

/** Waits for a page of the host, but not for ever. */
export const opened = (page: unknown) => atMost(PAGE_OPENS, page)
