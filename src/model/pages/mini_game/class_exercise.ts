import type { rewardType } from '../../../common/playground/exercise'
import { opens } from '../../../core/layout/opens'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { Clue, Plot } from '../../mini_game/class_exercise/MapBook'
import type { ClassLevel, ExerciseEnd } from '../../mini_game/class_exercise/records'
import { GAMES, question, windowOf } from './files'

const { LAYER_2 } = E_UI_TYPE

const page = (name: string) => `class_exercise/page/${name}`
const figures = (...names: string[]) => names.map((name) => `class_exercise/spine/${name}.png`)

const exercise = windowOf('class_exercise')
const window = windowOf('class_exercise', page('win.atlas'))

interface TowerParams {
  /** Begin with the tower's film. */
  isPlay?: boolean
  videoUrl?: string | null
  /** The way out leads to the page beneath. */
  closeSelf?: boolean
  /** The child comes back from a map; how it came in is known. */
  backSave?: boolean
  /** Only the host hears it. */
  isGuide?: boolean
}

/** A box to open. */
export interface RewardBox {
  rewardType?: rewardType
  /** Of a lesson's box: its textbook and the lesson. */
  tid?: number
  cid?: number
  /** Of a box of the daily practice: the difficulty and the level. */
  step?: number
  level?: number
}

/** The map of a textbook, whose page is named after its code. By the textbook it finds its levels again after a restart. */
export const exerciseMap = opens<{ isPlay: boolean; textbookId?: number }>({
  ...exercise,
  type: LAYER_2,
  playTrans: true,
  atlas: [GAMES, page('map_public.atlas')],
})

/** The tower, the daily practice, and the exercises of lessons. */
export const class_exercise = {
  tower: opens<TowerParams>({
    ...exercise,
    type: LAYER_2,
    playTrans: true,
    atlas: [GAMES, page('tower.atlas')],
    image: ['game_res/start_pk/spine/pk_ui.png', ...figures('hm', 'jianjian')],
  }),
  exercise_help: opens(exercise),

  // The daily practice
  daily_map: opens<{ isPlay?: boolean }>({
    ...exercise,
    type: LAYER_2,
    playTrans: true,
    atlas: [GAMES, ...['map_public', 'win', 'tower'].map((name) => page(`${name}.atlas`))],
    image: [...[1, 2, 3, 4].map((n) => page(`daily_map${n}.png`)), ...figures('duoni', 'jingling', 'bx')],
  }),
  select_evaluation: opens({ ...question, ...exercise, image: [page('win/img_s2.png'), page('win/img_s4.png')] }),
  low_evaluation: opens({ ...question, ...exercise }),
  /** `show` is 1 or 2 if a difficulty is chosen already. */
  diff_select: opens<{ show?: number }>({ ...question, ...exercise, atlas: [GAMES, page('map_public.atlas')] }),
  /** Nothing but the clouds over a map that changes. */
  null_scene: opens({ ...exercise, atlas: [], playTrans: true }),
  /** How a level was answered: the play that ended, else the latest one. */
  settle_win_daily: opens<{ bData?: ExerciseEnd }>({ ...exercise, atlas: [GAMES, 'pages/main_ui/daily_win.atlas'] }),

  // The exercises of lessons
  settle_win: opens<ExerciseEnd>({ ...window, image: figures('jingling', 'doni') }),
  reward_win: opens<RewardBox>({ ...window, image: [...figures('bx'), 'game_res/start_pk/spine/pk_ui.png'] }),
  task_win: opens<{ config?: Plot; mapData?: ClassLevel }>(window),
  reRead_win: opens<Partial<Clue>>({ ...window, atlas: [...window.atlas, 'class_exercise/map_reread.atlas'] }),
  /** All maps of a grade; takes the code of the one beneath, and whether a new one has opened. */
  select_win: opens<{ mapCode?: string; isAni?: boolean }>({
    ...window,
    image: figures('jingling', 'doni', 'shuijiao'),
  }),
  class_help: opens(exercise),
}
