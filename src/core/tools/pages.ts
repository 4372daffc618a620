import { ETIP_QLSPRITE_CLOSE } from '../../common/app'
import { terrok } from '../../terrok/terrok'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { sayAlone } from '../sound/say_alone'
import { warn } from './log'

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
export const getMainPageByTime = () => 'static_main_view'
export const getMainAtlasByTime = () => [
  'pages/main_ui/new_assets.atlas',
  'pages/main_ui/cards.atlas',
  'pages/main_ui/cards_en.atlas',
  'pages/main_ui/bg_items.atlas',
  'pages/main_ui/assets.atlas',
]

function openMessageBox(text: string): Promise<void> {
  return terrok.openUI({
    model: 'mini_game.common_win',
    page: 'common_win',
    type: E_UI_TYPE.TIPS,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    atlas: ['game_res/game_public/page.atlas'],
    // The box takes the bare text for its parameters.
    params: text as unknown as object,
  })
}
