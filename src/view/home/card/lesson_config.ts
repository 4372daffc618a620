import type { Node } from '../../../engine/node'
import { HomeModel } from '../../../model/home/HomeModel'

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
    lesson.courseConfig ??= await HomeModel.instance().reqOldLiveConfigs(lesson.gameUrl)
    if (!card.destroyed) await act(lesson)
  })
