import { activiytArrayIndex, activiytCode } from './arena'
import { E_NEW_SUDOKU_TYPE as KIND } from './sudoku'

/** The sudoku tournament, as the server calls it. */
export const KING_CODE = activiytCode[activiytArrayIndex.SODUKU_KING]

/** Its number in the statistics. */
export const KING_GAME_TYPE = 7

/** Its stages. */
export const gzSdCode: readonly string[] = [1, 2, 3].map((stage) => `${KING_CODE}-cs-${stage}`)

/** `status` of a stage. */
export enum E_KING_STATUS {
  NO_OPEN = 0,
  OPEN = 1,
  END = 2,
}

/** Its rankings. */
export enum E_SUDO_RANKTYPE {
  WEEK = 1,
  /** Who gets into the next stage. */
  RISE = 2,
  /** For whom families voted. */
  VOTE = 3,
  ALL = 4,
}

/** Entries of a ranking that come at once. */
export const reqLimit = 100

/** What a family's code for a phone is about. */
export enum E_SUDO_TIPE_TYPE {
  /** How to solve puzzles quickly. */
  CROSS = 1,
  VOTE = 2,
  RULE = 3,
}

/** Banks by the first three digits of a puzzle's number. */
export const SUDO_KING_PLAY_PROTO: Readonly<Record<number, KIND>> = {
  101: KIND.OLDSUDO,
  102: KIND.BUDENGHAO,
  103: KIND.DUIJIAOXIAN,
  104: KIND.JUCHI,
  105: KIND.JIOU,
  106: KIND.SHASHOU,
  107: KIND.XIANGLIAN,
}

/** Kinds by the numbers under which the server counts solved puzzles. */
export const E_KING_SUB_GAME_TYPE: Readonly<Partial<Record<KIND, number>>> = {
  [KIND.THREE]: 1,
  [KIND.FOUR]: 2,
  [KIND.FIVE]: 3,
  [KIND.JUCHI]: 4,
  [KIND.SHASHOU]: 5,
  [KIND.XIANGLIAN]: 6,
  [KIND.BUDENGHAO]: 7,
  [KIND.DUIJIAOXIAN]: 8,
  [KIND.JIOU]: 9,
  [KIND.SIX]: 10,
  [KIND.NINE]: 11,
}
