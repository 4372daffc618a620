import { E_PK_GAME_TYPE } from '../../../common/playground/arena'
import { RANK_NAMES, sudokuName } from '../../../common/playground/sudoku'
import { sudokuGame } from '../sudoku_new/running_game'

// What the statistics call a match.

/** Of the calculation arena, from level 1 on. */
const TOPICS = [
  '10以内数的建形',
  '10以内数的加减法',
  '20以内不进退位加减法',
  '20以内进退位加法',
  '20以内进退位减法',
  '大数认识',
  '两位数计算',
  '竖式加法',
  '竖式减法',
]

/** The kind of sudoku that is played. */
export const getStrSudo = (): string => sudokuName(sudokuGame.newSudoType)
/** A difficulty, from 1 to 5. */
export const getStrDifByDifNum = (difficulty: number): string | undefined => RANK_NAMES[difficulty] || undefined
export const getStrDifNewSudu = () => getStrDifByDifNum(sudokuGame.mNewSudoRankEnum ?? 0)
/** The topic of a calculation level. */
export const calculateMold = (level: number): string => TOPICS[level - 1] ?? ''

export function getGameStage(game: E_PK_GAME_TYPE, level: number): number | string | undefined {
  if (game === E_PK_GAME_TYPE.WATCH) return level
  if (game === E_PK_GAME_TYPE.NEWSUDOKU) return getStrDifByDifNum(level)
  if (game === E_PK_GAME_TYPE.COUNT) return 0
}

export function getGameMold(game: E_PK_GAME_TYPE, level: number): string | undefined {
  if (game === E_PK_GAME_TYPE.WATCH) return '找不同'
  if (game === E_PK_GAME_TYPE.NEWSUDOKU) return getStrSudo()
  if (game === E_PK_GAME_TYPE.COUNT) return calculateMold(level)
}
