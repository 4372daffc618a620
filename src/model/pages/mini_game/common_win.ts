import type { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { Refund } from '../../mini_game/pk_sudoku/refund'
import { CALCULATION, five, GAMES, MAIN, MATCH, news, part, question, windowOf } from './files'

const note = windowOf('common_win')
const PET = ['ql_sprite/10.atlas', 'ql_sprite/main.atlas', 'ql_sprite/public.atlas']

/** Windows of all games. */
export const common_win = {
  // Words
  common_small_tip: opens<string>(note),
  common_text_tip: opens<string>(note),
  common_rule_win: opens<{ str?: string | null }>(note),
  task_tip: opens<string>(note),
  version_update: opens<string | undefined>(note),
  sound_tip: opens({ ...note, atlas: PET }),
  qrcode_win: opens<{ linkUrl?: string }>(note),
  jg_win: opens({ ...note, atlas: [MAIN] }),

  // Help
  help_view: opens({ ...note, image: five('game_res/game_task/page/task') }),
  help_view_store: opens({ ...note, image: five('game_res/store/page/store') }),
  pk_text: opens({ ...note, atlas: [CALCULATION, GAMES], image: five('game_res/game_calculate/pages/pk_text_') }),

  // Matches
  /** The levels of a game of calculation. */
  difficult_win: opens<{ type?: number }>({ ...note, atlas: [GAMES, CALCULATION, MATCH] }),
  /** Says whether an answer is right. */
  calculate_feedback_win: opens<boolean>({ ...part, ...note, type: E_UI_TYPE.STATIC_TOP }),
  quit_win: opens({ ...part, ...note }),
  /** A ticket is left; with `isTipAgain` a page above the challenge's map asks, and only that one plays on. */
  picket_return: opens<{ rpData: Refund; isTipAgain?: boolean }>({ ...question, ...note }),
  /** The week is over. No place is 0, or 9999 and more; with `bool` others are told when it has closed. */
  week_clearing: opens<{ scores?: number; ranks?: number; bool?: boolean; gameType?: E_PK_GAME_TYPE }>({
    ...note,
    atlas: [GAMES, MATCH],
  }),

  // The pet's
  property_info: opens({ ...note, atlas: PET }),
  upgrade_wnd: opens({ ...news, ...note, atlas: ['ql_sprite/upgrade.atlas', 'ql_sprite/public.atlas'] }),
}
