import { CLASSIC_KINDS, E_NEW_SUDOKU_TYPE as KIND } from '../../../common/playground/sudoku'

/** One for each of a game's three puzzles. The tournament draws one of them for each of its own. */
type Three<T> = readonly [T, T, T]

/** Each kind with the scenes of its puzzles, the folder of what is said, and the sizes that it has boards for. */
const ROWS: readonly (readonly [kind: KIND, scenes: Three<number>, voices: string, ...sizes: number[]])[] = [
  [KIND.JUCHI, [1, 2, 3], 'juchi', 3, 4, 5],
  [KIND.XIANGLIAN, [1, 2, 3], 'xianglian', 5, 6],
  [KIND.DUIJIAOXIAN, [1, 2, 3], 'duijiaoxian', 5, 6, 9],
  [KIND.SHASHOU, [4, 5, 6], 'shashou', 4, 6],
  [KIND.BUDENGHAO, [4, 5, 6], 'budenghao', 3, 4, 5],
  [KIND.JIOU, [4, 5, 6], 'jiou', 3, 4, 5],
  [KIND.THREE, [7, 9, 7], '3x3', 3],
  [KIND.FOUR, [8, 10, 8], '4x4', 4],
  [KIND.FIVE, [9, 9, 9], '5x5', 5],
  [KIND.SIX, [10, 8, 10], '6x6', 6],
  [KIND.NINE, [7, 7, 7], '9x9', 9],
]

/** A table by kind, then by size. */
type Table<T> = Readonly<Record<string, Readonly<Record<number, T>>>>
const table = <T>(entry: (row: (typeof ROWS)[number], size: number) => T): Table<T> =>
  Object.fromEntries(
    ROWS.map((row) => {
      const [kind, , , ...sizes] = row
      return [kind, Object.fromEntries(sizes.map((size) => [size, entry(row, size)]))]
    }),
  )

/** A list that is read from 1 on. */
const fromOne = <T>(list: readonly T[]) => [undefined, ...list] as readonly T[]

/** The scene of a puzzle by kind, size and the puzzle's number, from 1. */
export const sceneConfig = table(([, scenes]) => fromOne(scenes))

/** The same for the tournament, which has all plain kinds under one name, by their numbers in their bank. */
export const kingSceneConfig = {
  ...(Object.fromEntries(
    ROWS.filter(([kind]) => !CLASSIC_KINDS.includes(kind)).map(([kind, scenes]) => [
      kind,
      { sceneType: fromOne(scenes) },
    ]),
  ) as Readonly<Record<string, { sceneType: readonly number[] }>>),
  [KIND.OLDSUDO]: fromOne(CLASSIC_KINDS.map((kind) => Object.values(sceneConfig[kind])[0])),
}

interface Scene {
  /** Behind the clock, and between time and cups. */
  timgBgUrl: string
  shuImgUrl: string
  fontColor: string
  /** To be loaded before its board. */
  loadAtlas: string[]
}

const scene = (background: string, divider: string, fontColor: string, ...atlases: string[]): Scene => ({
  timgBgUrl: `new_sudoku/config_share/${background}.png`,
  shuImgUrl: `new_sudoku/config_share/${divider}.png`,
  fontColor,
  loadAtlas: atlases.map((name) => `${name}.atlas`),
})

const ORANGE = ['sd1_pic_jsd', 'sd1_pic_shu', '#cf603a'] as const
const WHITE = ['shudu_pic4_timedk', 'shudu_pic4_time_zhongjian', '#fafbfc'] as const
const config = (number: number) => `new_sudoku/config_${number}`
const START = 'game_res/start_pk/startimg'

/** By the scene's number, from 1. */
export const timeBoxArr: readonly (Scene | undefined)[] = [
  undefined,
  scene(...ORANGE, config(1)),
  scene('sd2_pic_js', 'sd2_pic_shu1', '#6eaade', config(2), config(1)),
  scene('sd3_pic_sjk', 'sd3_pic_shu', '#66ace9', config(3), config(1)),
  scene('sd4_pic_sj', 'sd4_pic_sjs', '#f3adc6', config(4)),
  scene(...WHITE, config(5)),
  scene(...WHITE, config(6)),
  scene(...WHITE, START),
  scene(...WHITE, 'game_res/start_pk/4x4', START),
  scene(...ORANGE, 'game_res/start_pk/5x5', START),
  scene(...ORANGE, 'game_res/start_pk/6x6', START),
]

/** These say the same of all three puzzles; the others less of the last. */
const SAME: readonly KIND[] = [KIND.SHASHOU, KIND.BUDENGHAO, KIND.JIOU]

/** What is said at a puzzle's start, by kind, size and the puzzle's number, from 0. */
export const soundUrlArr = table(([kind, , voices], size) => {
  const path = (length: 's' | 't') => `new_sudoku/newsound/${voices}/${length}${size}.wav`
  const first = size === 9 || SAME.includes(kind) ? path('s') : path('t')
  return [first, first, path('s')] as Three<string>
})
