import { scaleIn } from '../../../core/layout/legible'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { getIsPc } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import type { List } from '../../../engine/nodes/list'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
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
  const count = (Number.parseInt(`${(await ofDevice.disk.read(key)) ?? 0}`, 10) || 0) + 1
  if (count > MOST) return debug('已显示超过2次')
  const card = isWanted() ? strip.getCell(PLACE) : undefined
  if (!card) return
  const params = { pos: card.toStage(0, 0), scale: scaleIn(card), cardData, count }
  if (!(await openPage({ ...GUIDE, params }))) return
  ofDevice.run.write(`once_enter_page${user}`, true)
  ofDevice.disk.write(key, count)
}
