import { E_NEW_SUDOKU_TYPE as KIND } from '../../common/playground/sudoku'

/** The scene of each of a game's three puzzles; the tournament draws one of the three boards for each of its puzzles. */
const SCENES: Partial<Record<KIND, readonly [number, number, number]>> = {
  [KIND.JUCHI]: [1, 2, 3],
  [KIND.XIANGLIAN]: [1, 2, 3],
  [KIND.DUIJIAOXIAN]: [1, 2, 3],
  [KIND.SHASHOU]: [4, 5, 6],
  [KIND.BUDENGHAO]: [4, 5, 6],
  [KIND.JIOU]: [4, 5, 6],
  [KIND.THREE]: [7, 9, 7],
  [KIND.FOUR]: [8, 10, 8],
  [KIND.FIVE]: [9, 9, 9],
  [KIND.SIX]: [10, 8, 10],
  [KIND.NINE]: [7, 7, 7],
}

/** The scene of a kind's puzzle or board, which are counted from 1. */
export const sceneOf = (kind: KIND, puzzle: number): number => SCENES[kind]![puzzle - 1]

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

/** Folders of the spoken instructions. */
const VOICES: Partial<Record<KIND, string>> = {
  [KIND.JUCHI]: 'juchi',
  [KIND.SHASHOU]: 'shashou',
  [KIND.XIANGLIAN]: 'xianglian',
  [KIND.BUDENGHAO]: 'budenghao',
  [KIND.DUIJIAOXIAN]: 'duijiaoxian',
  [KIND.JIOU]: 'jiou',
  [KIND.THREE]: '3x3',
  [KIND.FOUR]: '4x4',
  [KIND.FIVE]: '5x5',
  [KIND.SIX]: '6x6',
  [KIND.NINE]: '9x9',
}
/** These have one text for all three puzzles; the others a shorter one for the last. */
const SAME: readonly KIND[] = [KIND.SHASHOU, KIND.BUDENGHAO, KIND.JIOU]

/** What is said at a puzzle's start. */
export function voiceOf(kind: KIND, size: number, puzzle: number): string {
  const isLong = puzzle < 3 && size < 9 && !SAME.includes(kind)
  return `new_sudoku/newsound/${VOICES[kind]}/${isLong ? 't' : 's'}${size}.wav`
}
