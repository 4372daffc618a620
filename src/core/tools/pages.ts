import { ETIP_QLSPRITE_CLOSE } from '../../common/app'
import { terrok } from '../../terrok/terrok'
import { requestOf } from '../layout/opens'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { sayAlone } from '../sound/say_alone'
import { warn } from './log'
import { notes } from './notes'

const NOTICE_SOUND = './pages/audio/mainui_zinnySprite.wav'

/** Shows a text in the games' message box. */
export function openTextTip(text: string) {
  openMessageBox(text).catch((error) => warn(`关闭报错:${error}`))
}

/** Whether the pet's home is open now; if not, the child is told who can open it. */
export function getIsOpenSpriteHome(): boolean {
  const isOpen = CPlayerInfo.instance().getSpriteHome()
  if (!isOpen)
    openMessageBox(ETIP_QLSPRITE_CLOSE)
      .then(() => sayAlone(NOTICE_SOUND))
      .catch(warn)
  return isOpen
}

/** The old home page and its atlases. */
export const getMainPageByTime = () => 'static_main_view' as const
export const getMainAtlasByTime = () => [
  'pages/main_ui/new_assets.atlas',
  'pages/main_ui/cards.atlas',
  'pages/main_ui/cards_en.atlas',
  'pages/main_ui/bg_items.atlas',
  'pages/main_ui/assets.atlas',
]

function openMessageBox(text: string): Promise<void> {
  return terrok.openUI(requestOf(notes.common_win, 'common_win', text))
}
