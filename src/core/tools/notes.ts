import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { opens } from '../layout/opens'

const { TIPS, ANIMA } = E_UI_TYPE
const resolution = E_RESOLUTION_TYPE.RATIO_PAD

/** Windows that also open from here, where no page is known. */
export const notes = {
  /** A short text over everything. `isBeside` lets taps through to the window that it belongs to. */
  tips_view: opens<{ str?: unknown; isSuccess?: boolean; isBeside?: boolean }>({
    model: 'new_main',
    type: ANIMA,
  }),
  /** The app is too old: for a lesson's sound and pictures, or for everything. A text of its own may be a warning. */
  update_tips: opens<{ userAbility?: boolean; isForceUpdate?: boolean; text?: string; warntip?: boolean }>({
    model: 'homepage',
    type: TIPS,
    resolution,
    atlas: ['pages/main_ui/assets.atlas'],
  }),
  /** The message box of all games. */
  common_win: opens<string>({
    model: 'mini_game.common_win',
    type: TIPS,
    resolution,
    atlas: ['game_res/game_public/page.atlas'],
  }),
}
