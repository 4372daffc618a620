import type { E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import type { E_SUDO_TIPE_TYPE } from '../../../common/playground/tournament'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { KingResult } from '../../mini_game/sudoku_new/nsudo_king/records'
import type { KingPuzzle } from '../../mini_game/sudoku_new/puzzle'
import { five, GAMES, MAIN, MATCH, news, part, question, windowOf } from './files'

const { LAYER_2, LAYER_3, STATIC_TOP } = E_UI_TYPE

const note = { ...windowOf('sudoku_new'), atlas: [] as string[] }
const SHARED = ['new_sudoku/config_share.atlas', 'new_sudoku/main_page.atlas']
const CLEANING = ['game_res/start_pk/spine/qingli.png']

const tournament = windowOf('sudoku_new.nsudo_king')
const king = (name: string) => `game_res/sudoku_king/${name}.atlas`
const start = (name: string) => `game_res/start_pk/${name}.atlas`

/** A game of sudoku. */
interface SudokuGame {
  /** Cells in a row. */
  OpenUiPageNum: number
  SudokuNewTypeEnumStr: E_NEW_SUDOKU_TYPE
  NewSudoDifEnum: number
}

/** A play of the tournament, as the service named it, and how far it is: after a restart of the client it goes on there. */
export interface PlayToBegin {
  gamePlayId: unknown
  gamePlayType: unknown
  gameConfigList: readonly KingPuzzle[]
  /** What came of each puzzle so far; nothing for those that weren't solved. */
  results?: (KingResult | null)[]
  /** How many more the child may skip. */
  skips?: number
  /** It has ended, and the service has said so. */
  end?: Pick<PlayEnd, 'score'>
}

/** What a play came to. */
export interface PlayEnd {
  /** Nothing if its answer got lost. */
  score?: number
  /** The server hasn't taken the play yet: it is sent again, and its points come later. */
  isLate?: boolean
  /** Solved puzzles. */
  cross: number
  /** Seconds. */
  time: number
}

export const sudoku_new = {
  nsudo_main: opens({
    ...note,
    type: LAYER_2,
    resolution: undefined,
    atlas: [...SHARED, GAMES],
    image: [
      'ql_sprite/spine/click.png',
      'ql_sprite/spine/xing.png',
      'new_sudoku/main_page/bj.jpg',
      'new_sudoku/main_page/f444.png',
    ],
  }),
  soduku_control: opens<SudokuGame>({
    ...note,
    type: LAYER_3,
    playTrans: true,
    atlas: [...SHARED, GAMES],
    image: CLEANING,
  }),
  new_sudohelp: opens({ ...note, image: five('new_sudoku/help_big_img/s') }),
  ngrade_dif: opens({ ...note, resolution: undefined }),
  reset_tip: opens({ ...part, ...note }),
  sharejudge_ani: opens<{ isRight: boolean; configId?: string | number }>({
    ...part,
    ...news,
    ...note,
    atlas: [GAMES],
    image: CLEANING,
  }),
  share_examine: opens({ ...part, ...news, ...note }),

  // The tournament
  /** `openType` tells where the child came from. */
  sudoku_king_main: opens<{ openType?: string }>({
    ...tournament,
    atlas: [GAMES, king('kingmain')],
    image: ['game_res/sudoku_king/kingmain/img1.png', 'game_res/sudoku_king/kingmain/v4.png'],
  }),
  /** A play; takes its puzzles. */
  king_game_control: opens<PlayToBegin>({
    ...tournament,
    type: LAYER_3,
    playTrans: true,
    atlas: [
      ...SHARED,
      GAMES,
      king('kingcontrol'),
      ...[1, 2, 3, 4, 5, 6].map((n) => `new_sudoku/config_${n}.atlas`),
      ...[start('6x6'), start('5x5'), start('4x4')],
      MATCH,
    ],
    image: ['game_res/start_pk/spine/hg.png'],
  }),
  /** Praise for a solved puzzle. */
  right_tip: opens({ ...part, ...news, ...tournament, atlas: [king('kingcontrol')] }),
  /** Its result, which the play shows anew after a restart. */
  king_set_score: opens<PlayEnd>({
    ...news,
    ...question,
    ...tournament,
    type: STATIC_TOP,
    atlas: [GAMES, MATCH, MAIN],
    image: ['game_res/start_pk/settle.jpg', 'game_res/start_pk/spine/settle.png'],
  }),
  king_rank: opens<{ personNum?: number | string }>({ ...tournament, atlas: [king('kingrank')] }),
  score_report: opens({ ...tournament, atlas: [king('kingrank'), king('kingscore')] }),
  reward_report: opens({ ...tournament, atlas: [king('kingreward')] }),
  /** The rules of the ranking, or of the score. */
  king_com_rule: opens<{ lookType: 'labRank' | 'labScore' }>(tournament),
  /** Only the host hears what it is for. */
  king_help: opens<{ openType?: E_SUDO_TIPE_TYPE }>({
    ...tournament,
    image: [1, 2, 3, 4].map((n) => `game_res/sudoku_king/kingHelp/img_s${n}.png`),
  }),
  /** A code for hints, a vote or the rules; votes tell where it was opened. */
  king_common_tip: opens<{ openType?: E_SUDO_TIPE_TYPE; voteType?: string }>({
    ...tournament,
    atlas: [king('kingtip')],
  }),
  king_sign_tip: opens(tournament),
  king_setting: opens(tournament),
}
