import { CLASSIC_KINDS, E_NEW_SUDOKU_TYPE } from '../../../../common/playground/sudoku'
import { SUDO_KING_PLAY_PROTO } from '../../../../common/playground/tournament'
import { getRandom } from '../../../../core/tools/random'
import type { KingPuzzle } from '../puzzle'
import { sceneConfig, soundUrlArr, timeBoxArr } from '../scenes'

/** Which board a puzzle is played on. */
export interface KingBoard {
  kind: E_NEW_SUDOKU_TYPE
  size: number
}

/** Sizes of the plain kinds, by their numbers in their bank. */
const SIZES = [3, 4, 5, 6, 9]

/** The bank that a puzzle's number tells. */
export const bankOf = (uid: number | string): E_NEW_SUDOKU_TYPE | undefined =>
  SUDO_KING_PLAY_PROTO[Number(`${uid}`.slice(0, 3))]

/** None for a puzzle that no board is made for. */
export function boardOf({ uid, type }: KingPuzzle): KingBoard | undefined {
  const bank = bankOf(uid)
  const isPlain = bank === E_NEW_SUDOKU_TYPE.OLDSUDO
  const kind = isPlain ? CLASSIC_KINDS[type - 1] : bank
  const size = isPlain ? SIZES[type - 1] : type
  return kind && sceneConfig[kind]?.[size] ? { kind, size } : undefined
}

/** The line between solved and all puzzles, by the scene's number from 1. */
const SLASHES = ['', 'img2', 'img1', 'img5', 'img6', 'img1', 'img7', 'img3', 'img3', 'img2', 'img2']

/** How the tournament's clock looks, and which pictures a board needs, by the scene's number from 1. */
export const kingTimeBoxArr = timeBoxArr.map(
  (look, scene) => look && { ...look, timgXie: `game_res/sudoku_king/kingcontrol/${SLASHES[scene]}.png` },
)

/** What is said at a puzzle's start is the same as in other games. */
export const kingSoundUrlArr = soundUrlArr

/** A board in one of its three worlds. */
export interface KingScene extends KingBoard {
  /** Which of the three, from 1. */
  world: number
  /** Number of its art; the rules choose their marks by it. */
  scene: number
}

/** Draws a world for a puzzle. */
export function sceneFor(puzzle: KingPuzzle, world = getRandom(3, 1)): KingScene {
  const { kind, size } = boardOf(puzzle)!
  return { kind, size, world, scene: sceneConfig[kind][size][world] }
}
