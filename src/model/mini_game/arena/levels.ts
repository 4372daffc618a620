import { requestOf } from '../../../core/layout/opens'
import { question } from '../../pages/mini_game/arena'

/** Questions of each level, by level from 1; a match draws among them. */
export const LEVEL = [
  [1, 2, 3],
  [1, 2, 3, 4],
  [1, 2, 3],
  [1, 2, 3],
  [1, 2, 3],
  [1, 2, 3],
  [1, 2, 3],
  [1, 2],
  [1, 2],
] as const

/** The voices that read the questions of each level. */
const CALCULATETITLEMUSIC = [
  [1, 2, 3],
  [4, 5, 6, 7],
  [4, 6, 7],
  [4, 6, 4, 9],
  [4, 6, 7],
  [3, 9, 10],
  [4, 6, 7],
  [8, 11],
  [8, 11],
]

export const titleVoice = (level: number, index: number) =>
  `game_res/game_calculate/music/sound${CALCULATETITLEMUSIC[level - 1][index - 1]}.wav`

/** Where a level is played: blackboard, floor, homework or table. */
const SCENES = [
  { prefix: 'calculation_blackboard_', background: 'jsdr_bg_heiban.jpg' },
  { prefix: 'calculation_floor_', background: 'jsdr_db_bg.jpg' },
  { prefix: 'calculation_homework_', background: 'jsdr_kz_bg.jpg' },
  { prefix: 'calculation_table_', background: 'jsdr_cz_bg.jpg' },
]

export const sceneOf = (level: number) => SCENES[(level - 1) % SCENES.length]

/** What the companion does beside a question. */
export enum SPIRITA_STATE {
  IDLE = 0,
  RIGHT1 = 1,
  RIGHT2 = 2,
  WRONG = 3,
}

/** Things to count and to sort; no thing is in both lists. */
const food = (names: string) => names.split(' ').map((name) => `game_res/game_public/page/${name}.png`)
export const ITEMPIC = food('caomei baozi boluo hanbao huacai huluobo mifan nangua niupai')
export const ITEMPIC2 = food('pangxie pingguo pisha qiezi sela shui tianfuluo xiangjiao yangcong')

/** Signs by the look of their question: plus, then minus. */
const signs = (plus: string, minus: string) =>
  [plus, minus].map((name) => `game_res/game_calculate/pages/${name}.png`) as [string, string]
export const SIGNS = {
  table: signs('jsdr_cz_fh_jiahao', 'jsdr_cz_fh_jianhao'),
  book: signs('jsdr_kz_fh_jiahao', 'jsdr_kz_fh_jianhao'),
  card: signs('jsdr_cz_icon_jiahao1', 'jsdr_cz_icon_jianhao1'),
  bright: signs('jsdr_fh_jiahaohuang', 'jsdr_fh_jianhaolan'),
  /** The second one's name says plus, and it shows minus. */
  green: signs('jsdr_fh_jiahaolv-1', 'jsdr_fh_jiahaolv'),
  column: signs('jsdr_icon_jia', 'jsdr_icon_jian'),
}

/** What opens a question by its page's name, such as gameMode3_1. */
export const questionPage = (page: string) => requestOf(question, page)
