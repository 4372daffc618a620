/*
 * Opens a hint over one card of the strip and counts on the device how often each user has seen
 * it. The count is read only when all other conditions hold, and it is written only after the page
 * has opened.
 */
import { scaleIn } from '../../../core/layout/legible'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { getIsPc } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import type { List } from '../../../engine/nodes/list'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'

const MOST = 2
/** Where the card lies that it points at. */
const PLACE = 2
const IS_DONE = 2

/** Points at the card with which parents book lessons, twice in all, once the child was evaluated. */
export async function guideToBooking(strip: List) {
  const session = CPlayerInfo.instance()
  const cardData = session.getCourseListAppointmentData()
  const isDue = cardData?.isAppointment === 0 && session.getEvaData()?.status === IS_DONE
  if (!isDue || getIsPc() || !session.getSelfCardSwitch()) return
  // Made before the disk is read, as the wish may be over when the count arrives.
  const isWanted = newWish(strip)
  const user = session.getUserId()
  const key = `showSelfCardGuide${user}`
  // Nothing stored, or no number, counts as 0. So the count is 1, then 2, and a stored 2 gives 3,
  // which is too many.
  const count = (Number.parseInt(`${(await ofDevice.disk.read(key)) ?? 0}`, 10) || 0) + 1
  if (count > MOST) return debug('已显示超过2次')
  const card = isWanted() ? strip.getCell(PLACE) : undefined
  if (!card) return
  if (!(await openPage('self_guide', { pos: card.toStage(0, 0), scale: scaleIn(card), cardData, count }))) return
  ofDevice.run.write(`once_enter_page${user}`, true)
  ofDevice.disk.write(key, count)
}
