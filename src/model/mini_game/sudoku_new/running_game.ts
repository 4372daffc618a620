import type { E_NEW_SUDOKU_TYPE, E_RANK } from '../../../common/playground/sudoku'
import type { KingPuzzle } from './puzzle'

/** The game that runs, for all who can't know its page: rules, verdict, statistics. There is only ever one. */
export const sudokuGame = {
  /** Its kind; also set before its page opens. */
  newSudoType: undefined as E_NEW_SUDOKU_TYPE | undefined,
  /** Which of its three puzzles is on, from 1. */
  customs: 1,
  mNewSudoRankEnum: undefined as E_RANK | undefined,
  /** A tester skips puzzles: wrong answers count as right. */
  mIsAdmin: false,
}

/** The tournament that runs, for all who can't know its page. */
export const kingGame = {
  /** A tournament is on: its list says which puzzle comes. */
  mIsKingSud: false,
  mKingConfigList: [] as readonly KingPuzzle[],
  /** Which of its puzzles is on, from 1. */
  customs: 1,
  /** Puzzles that may still be skipped. */
  mAllCrossNum: 3,
}
