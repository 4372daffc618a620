import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../terrok/ui/open_request'
import { openPage } from '../open_page'

const { LAYER_1, LAYER_2, TIPS } = E_UI_TYPE

const GAMES = 'game_res/game_public/page.atlas'
const MAIN = 'pages/main_ui/assets.atlas'
const figures = (...names: string[]) => names.map((name) => `class_exercise/spine/${name}.png`)

const note = { model: 'mini_game.common_win', type: TIPS, atlas: [GAMES] }
const exercise = { model: 'mini_game.class_exercise', type: TIPS, atlas: [GAMES] }

/** How the rooms of the playground are opened, and the windows at their doors. */
export const PAGES = {
  /** The map of the playground. */
  property: {
    model: 'mini_game',
    type: LAYER_1,
    playTrans: true,
    atlas: ['game_res/game_homepage/page.atlas', GAMES],
  },
  daily_map: {
    model: 'mini_game.class_exercise',
    type: LAYER_2,
    playTrans: true,
    atlas: [GAMES, ...['map_public', 'win', 'tower'].map((name) => `class_exercise/page/${name}.atlas`)],
    image: [...[1, 2, 3, 4].map((n) => `class_exercise/page/daily_map${n}.png`), ...figures('duoni', 'jingling', 'bx')],
  },
  tower: {
    model: 'mini_game.class_exercise',
    type: LAYER_2,
    playTrans: true,
    atlas: [GAMES, 'class_exercise/page/tower.atlas'],
    image: ['game_res/start_pk/spine/pk_ui.png', ...figures('hm', 'jianjian')],
  },

  common_win: note,
  version_update: note,
  jg_win: { ...note, atlas: [MAIN] },
  select_evaluation: {
    ...exercise,
    image: ['class_exercise/page/win/img_s2.png', 'class_exercise/page/win/img_s4.png'],
  },
  low_evaluation: exercise,
} satisfies Record<string, Omit<ParamReqOpenUI, 'page' | 'params'>>

/** Opens one of them, and tells whether it stands. Some take a bare text or a list for their parameters. */
export const openGamePage = (page: keyof typeof PAGES, params?: unknown, image?: string[]): Promise<boolean> =>
  openPage({
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
    ...PAGES[page],
    page,
    ...(params !== undefined && { params: params as object }),
    ...(image && { image }),
  })
