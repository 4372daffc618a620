import type { E_PK_GAME_TYPE, MatchResult } from '../../../common/playground/arena'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { ARENA, CALCULATION, GAMES, MATCH, news, part, question, windowOf } from './files'

const { LAYER_2, STATIC_TOP } = E_UI_TYPE

const arena = windowOf('pk_sudoku', MATCH)

/** The arena, and what all its matches share. */
export const pk_sudoku = {
  /** How the tournament shall open: 222 from its notice, true from the playground's own, else once a week. */
  new_pkmain: opens<{ openSudoKing?: number | boolean }>({
    ...arena,
    type: LAYER_2,
    playTrans: true,
    atlas: [ARENA, GAMES],
    image: ['game_res/start_pk/spine/pk_ui.png'],
  }),
  new_pk_rank: opens<{ type?: E_PK_GAME_TYPE }>({
    ...arena,
    atlas: [ARENA, GAMES],
    image: ['game_res/start_pk/spine/qingli_phb.png'],
  }),
  /**
   * Offers a ticket. With `isOpGm` the game that lacked one starts then; with `isTipAgain` a page above the challenge's
   * map asks, and only that one plays on.
   */
  pk_conversion: opens<{ isOpGm?: boolean; isTipAgain?: boolean }>({
    ...question,
    ...arena,
    atlas: [MATCH, GAMES, CALCULATION],
  }),
  week_reward: opens({ ...news, ...arena }),

  // A match
  /** The end of every one. */
  pk_settle: opens<MatchResult>({ ...news, ...arena, type: STATIC_TOP }),
  /** A board is solved: the cup flies to a point of the stage. */
  jiang_qos: opens<{ pos?: { x: number; y: number } }>({
    ...part,
    ...arena,
    type: STATIC_TOP,
    atlas: [GAMES],
    image: ['game_res/game_public/spine/star.png'],
  }),
  exit_game: opens({ ...part, ...arena }),
  time_out: opens({ ...part, ...arena }),
}

/** A board of the classic match, with its files, its name such as 4x4, and the number of the round. */
export const classicBoard = opens<{ type: string; numCross: number }>({ ...arena, atlas: [GAMES] })
