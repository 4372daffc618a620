import { CLASSIC_KINDS, type E_NEW_SUDOKU_TYPE, SUDOKU_KINDS } from '../../common/playground/sudoku'
import { SUDO_KING_PLAY_PROTO } from '../../common/playground/tournament'
import { getRandom } from '../../core/tools/random'
import type { KingPuzzle } from '../sudoku/puzzle'
import { sceneOf, timeBoxArr, voiceOf } from '../sudoku/scenes'

/** Which board a puzzle is played on. */
export interface KingBoard {
  kind: E_NEW_SUDOKU_TYPE
  size: number
}

/** Sizes of the plain kinds, by their numbers in their bank. */
const SIZES = [3, 4, 5, 6, 9]

/** None for a puzzle that no board is made for. */
export function boardOf({ uid, type }: KingPuzzle): KingBoard | undefined {
  const bank = SUDO_KING_PLAY_PROTO[Number(`${uid}`.slice(0, 3))]
  const isPlain = `${uid}`.startsWith('101')
  const kind = isPlain ? CLASSIC_KINDS[type - 1] : bank
  const size = isPlain ? SIZES[type - 1] : type
  const isMade = SUDOKU_KINDS.some((one) => one.kind === kind && one.entries.some((entry) => entry.size === size))
  return isMade ? { kind, size } : undefined
}

/** The line between solved and all puzzles, by the scene's number from 1. */
const SLASHES = ['img2', 'img1', 'img5', 'img6', 'img1', 'img7', 'img3', 'img3', 'img2', 'img2']

/** A board in one of its three worlds. */
export interface KingScene extends KingBoard {
  /** Which of the three, from 1. */
  world: number
  /** Number of its art; the rules choose their marks by it. */
  scene: number
  /** What is said at its start. */
  voice: string
  /** How the clock looks in it. */
  clock: { timgBgUrl: string; shuImgUrl: string; fontColor: string; timgXie: string }
}

/** Draws a world for a puzzle. */
export function sceneFor(puzzle: KingPuzzle, world = getRandom(3, 1)): KingScene {
  const { kind, size } = boardOf(puzzle)!
  const scene = sceneOf(kind, world)
  const { timgBgUrl, shuImgUrl, fontColor } = timeBoxArr[scene]!
  const timgXie = `game_res/sudoku_king/kingcontrol/${SLASHES[scene - 1]}.png`
  const voice = voiceOf(kind, size, world)
  return { kind, size, world, scene, voice, clock: { timgBgUrl, shuImgUrl, fontColor, timgXie } }
}
