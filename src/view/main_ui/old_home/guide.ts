import { scaleIn } from '../../../core/layout/legible'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsPc } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import type { List } from '../../../engine/nodes/list'
import { keptOnDisk } from '../../../model/kept_on_disk'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import { terrok } from '../../../terrok/terrok'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'

const GUIDE = {
  model: 'main_ui',
  page: 'self_guide',
  comesByItself: true,
  type: E_UI_TYPE.TIPS,
  atlas: ['pages/main_ui/assets.atlas', 'pages/main_ui/cards.atlas'],
}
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
  const isWanted = newWish(strip)
  const user = session.getUserId()
  const key = `showSelfCardGuide${user}`
  const count = (Number.parseInt(`${(await keptOnDisk(key)) ?? 0}`, 10) || 0) + 1
  if (count > MOST) return debug('已显示超过2次')
  const card = isWanted() ? strip.getCell(PLACE) : undefined
  if (!card) return
  const params = { pos: card.toStage(0, 0), scale: scaleIn(card), cardData, count }
  if (!(await openPage({ ...GUIDE, params }))) return
  terrok.saveJsonDataToRam({ key: `once_enter_page${user}`, value: true }).catch(debug)
  terrok.saveJsonDataToHardDisk({ key, value: count }).catch(debug)
}
