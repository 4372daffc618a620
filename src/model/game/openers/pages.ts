import { E_RESOLUTION_TYPE, E_UI_TYPE, type ParamReqOpenUI } from '../../../terrok/ui/open_request'
import { closeIfOpen, openPage } from '../../open_page'

const { LAYER_1, LAYER_2, LAYER_3, TIPS, STATIC_TOP } = E_UI_TYPE

const GAMES = 'game_res/game_public/page.atlas'
const MAIN = 'pages/main_ui/assets.atlas'
const ARENA = 'game_res/start_pk/page.atlas'
const MATCH = 'game_res/start_pk/startimg.atlas'
const CALCULATION = 'game_res/game_calculate/pages.atlas'
const MEDAL_BOARD = 'game_res/achievement/page/cjgc_pic_tkborar.png'
const PET = ['ql_sprite/10.atlas', 'ql_sprite/main.atlas', 'ql_sprite/public.atlas']
const five = (path: string) => [1, 2, 3, 4, 5].map((n) => `${path}${n}.png`)
const figures = (...names: string[]) => names.map((name) => `class_exercise/spine/${name}.png`)

/** Belongs to a match, and doesn't come back without it. */
const part = { isPart: true }
/** Whoever asks it waits for the answer: it doesn't come back after a restart, and is asked anew. */
const question = { isQuestion: true }
/** Comes at the end of something, or when there is news: no tap has asked for it. */
const news = { comesByItself: true }
const note = { model: 'mini_game.common_win', type: TIPS, atlas: [GAMES] }
const arena = { model: 'mini_game.pk_sudoku', type: TIPS, atlas: [MATCH, GAMES] }
const exercise = { model: 'mini_game.class_exercise', type: TIPS, atlas: [GAMES] }
const window = { ...exercise, atlas: [GAMES, 'class_exercise/page/win.atlas'] }
const gift = { model: 'mini_game.show_activity', type: TIPS, atlas: [GAMES, 'game_res/show_activity/page.atlas'] }
const tournament = { model: 'mini_game.sudoku_new.nsudo_king', type: TIPS, atlas: [GAMES] }
const king = (name: string) => `game_res/sudoku_king/${name}.atlas`
const start = (name: string) => `game_res/start_pk/${name}.atlas`
const board = { model: 'mini_game.task', type: TIPS, atlas: ['game_res/game_task/page.atlas', GAMES] }
const challenge = { model: 'mini_game.upgrade', type: TIPS, atlas: [GAMES, 'game_res/upgrade/page.atlas'] }
const medals = { model: 'mini_game.achievement', type: TIPS, atlas: [GAMES, 'game_res/achievement/page.atlas'] }

/** How the rooms of the playground are opened, and the windows at their doors. */
export const PAGES = {
  /** The map of the playground. */
  property: {
    model: 'mini_game',
    type: LAYER_1,
    playTrans: true,
    atlas: ['game_res/game_homepage/page.atlas', GAMES],
  },

  // Rooms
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
  new_pkmain: {
    ...arena,
    type: LAYER_2,
    playTrans: true,
    atlas: [ARENA, GAMES],
    image: ['game_res/start_pk/spine/pk_ui.png'],
  },
  base_camp: {
    model: 'mini_game.review_class',
    type: LAYER_2,
    resolution: undefined,
    atlas: ['game_res/review_class/base_camp.atlas'],
    image: ['bg', 'bgpc', 'd1', 'd2', 'img_9', 'jz', 't1', 't2'].map(
      (name) => `game_res/review_class/base_camp/${name}.png`,
    ),
  },
  nibos_mall_main: {
    model: 'mini_game.nibos_mall',
    type: LAYER_2,
    resolution: undefined,
    playTrans: true,
    atlas: ['nibos_mall/mall_main.atlas', 'nibos_mall/mall_public.atlas', MAIN],
    image: ['nibos_mall/mall_public/img_3.png'],
  },

  // The arena's games, and its windows
  nsudo_main: {
    model: 'mini_game.sudoku_new',
    type: LAYER_2,
    resolution: undefined,
    atlas: ['new_sudoku/config_share.atlas', 'new_sudoku/main_page.atlas', GAMES],
    image: [
      'ql_sprite/spine/click.png',
      'ql_sprite/spine/xing.png',
      'new_sudoku/main_page/bj.jpg',
      'new_sudoku/main_page/f444.png',
    ],
  },
  /** A game of sudoku; takes its kind, size and difficulty. */
  soduku_control: {
    model: 'mini_game.sudoku_new',
    type: LAYER_3,
    playTrans: true,
    atlas: ['new_sudoku/config_share.atlas', 'new_sudoku/main_page.atlas', GAMES],
    image: ['game_res/start_pk/spine/qingli.png'],
  },
  new_sudohelp: { ...note, model: 'mini_game.sudoku_new', atlas: [], image: five('new_sudoku/help_big_img/s') },
  ngrade_dif: { ...note, model: 'mini_game.sudoku_new', atlas: [], resolution: undefined },
  reset_tip: { ...part, ...note, model: 'mini_game.sudoku_new', atlas: [] },
  sharejudge_ani: {
    ...part,
    ...news,
    ...note,
    model: 'mini_game.sudoku_new',
    image: ['game_res/start_pk/spine/qingli.png'],
  },
  share_examine: { ...part, ...news, ...note, model: 'mini_game.sudoku_new', atlas: [] },

  // Calculation
  difficult_win: { ...note, atlas: [GAMES, CALCULATION, MATCH] },
  /** A match; takes its level. */
  calculate: {
    model: 'mini_game.arena',
    type: LAYER_2,
    playTrans: true,
    atlas: [GAMES, CALCULATION, MATCH],
    image: ['bg_heiban', 'cz_bg', 'db_bg', 'kz_bg'].map((name) => `game_res/game_calculate/pages/jsdr_${name}.jpg`),
  },
  /** The companion beside the questions; takes the level. */
  spirit_tip: {
    ...part,
    model: 'mini_game.arena',
    type: STATIC_TOP,
    atlas: [MATCH],
    image: ['', '2'].map((n) => `game_res/game_calculate/spine/qingli_calculation${n}.png`),
  },
  jumplevel_win: { ...part, model: 'mini_game.arena', type: STATIC_TOP, atlas: [CALCULATION] },
  /** Says whether an answer is right; takes the answer. */
  calculate_feedback_win: { ...part, ...note, type: STATIC_TOP },

  // Watch games
  difficult_select: {
    model: 'mini_game.watch_game',
    type: LAYER_3,
    atlas: ['watch_game/main.atlas', GAMES, ARENA],
    image: ['watch_game/main/bg.jpg', 'watch_game/spine/xh.png'],
  },
  /** A play of a watch game, above the page with its topics; takes its level. */
  game_main: {
    ...part,
    model: 'mini_game.watch_game',
    type: STATIC_TOP,
    playTrans: true,
    atlas: ['watch_game/page.atlas', GAMES],
  },

  // The sudoku tournament
  sudoku_king_main: {
    ...tournament,
    atlas: [GAMES, king('kingmain')],
    image: ['game_res/sudoku_king/kingmain/img1.png', 'game_res/sudoku_king/kingmain/v4.png'],
  },
  /** A play; takes its puzzles. */
  king_game_control: {
    ...tournament,
    type: LAYER_3,
    playTrans: true,
    atlas: [
      ...['config_share', 'main_page'].map((name) => `new_sudoku/${name}.atlas`),
      GAMES,
      king('kingcontrol'),
      ...[1, 2, 3, 4, 5, 6].map((n) => `new_sudoku/config_${n}.atlas`),
      ...[start('6x6'), start('5x5'), start('4x4')],
      MATCH,
    ],
    image: ['game_res/start_pk/spine/hg.png'],
  },
  /** Praise for a solved puzzle. */
  right_tip: { ...part, ...news, ...tournament, atlas: [king('kingcontrol')] },
  /** The end of a play; takes `score`, `cross` and `time`. */
  king_set_score: {
    ...news,
    ...tournament,
    type: STATIC_TOP,
    atlas: [GAMES, MATCH, MAIN],
    image: ['game_res/start_pk/settle.jpg', 'game_res/start_pk/spine/settle.png'],
  },
  king_rank: { ...tournament, atlas: [king('kingrank')] },
  score_report: { ...tournament, atlas: [king('kingrank'), king('kingscore')] },
  reward_report: { ...tournament, atlas: [king('kingreward')] },
  king_com_rule: tournament,
  king_help: {
    ...tournament,
    image: [1, 2, 3, 4].map((n) => `game_res/sudoku_king/kingHelp/img_s${n}.png`),
  },
  king_common_tip: { ...tournament, atlas: [king('kingtip')] },
  king_sign_tip: tournament,
  king_setting: tournament,

  // More of the arena

  // The challenge for those who will start school
  upgrade_judge: challenge,
  upgrade_apply: challenge,
  upgrade_url: { ...challenge, atlas: [GAMES] },
  upgrade_rule: challenge,
  upgrade_showtip: challenge,
  upgrade_map: { ...challenge, image: ['game_res/upgrade/spine/xing.png'] },
  upgrade_answer_daily: challenge,
  upgrade_list: challenge,
  upgrade_reward: challenge,
  /** Takes a level whose credit waits. */
  upgrade_draw: { ...challenge, image: ['game_res/upgrade/spine/xing.png'] },

  new_pk_rank: { ...arena, atlas: [ARENA, GAMES], image: ['game_res/start_pk/spine/qingli_phb.png'] },
  pk_conversion: { ...question, ...arena, atlas: [MATCH, GAMES, CALCULATION] },
  week_reward: { ...news, ...arena },
  /** The end of every match; takes a `MatchResult`. */
  pk_settle: { ...news, ...arena, type: STATIC_TOP },
  /** A board is solved: the cup flies to the point `pos`. */
  jiang_qos: { ...part, ...arena, type: STATIC_TOP, atlas: [GAMES], image: ['game_res/game_public/spine/star.png'] },
  exit_game: { ...part, ...arena },
  time_out: { ...part, ...arena },

  // Boards over the map
  game_task: {
    model: 'mini_game.task',
    type: TIPS,
    atlas: ['game_res/game_task/page.atlas', GAMES],
    image: ['task_deer', 'task_deer2', 'renwu'].map((name) => `game_res/game_task/spine/${name}.png`),
  },
  game_task_win: board,
  /** Takes a task, and where its reward is taken. */
  game_task_reward: board,
  notice: { model: 'mini_game.activity', type: TIPS, atlas: [GAMES, 'game_res/activity.atlas'] },
  store_mian: { model: 'mini_game.store', type: TIPS, atlas: [GAMES, 'game_res/store/page.atlas'] },
  pack_main: {
    model: 'mini_game.pack',
    type: TIPS,
    atlas: ['game_res/game_pack/page.atlas', GAMES, 'ql_sprite/public.atlas'],
  },
  achievement_main: {
    ...medals,
    playTrans: true,
    image: [
      'game_res/achievement/page/img_bgn.jpg',
      'game_res/achievement/page/img_dz1.png',
      'ql_sprite/spine/star.png',
    ],
  },
  achievement_tip: { ...news, ...medals, image: [MEDAL_BOARD] },
  achievement_reward: { ...medals, image: [MEDAL_BOARD] },
  achievement_user: { ...medals, image: [MEDAL_BOARD] },
  achievement_win: { ...medals, image: [MEDAL_BOARD] },
  achievement_help: { ...medals, image: five('game_res/achievement/page/ac') },
  /** What came at the end of a stage; takes `message`. */
  grade_mail: { ...medals, image: ['game_res/achievement/page/img_bgn.jpg'] },
  student_upgrade: { ...gift, image: ['game_res/show_activity/spine/lihe.png'] },
  student_upgrade_draw: gift,
  student_upgrade_tip: gift,

  // Windows of all games
  common_win: note,
  common_small_tip: note,
  common_text_tip: note,
  common_rule_win: note,
  task_tip: note,
  sound_tip: { ...note, atlas: PET },
  qrcode_win: note,
  help_view: { ...note, image: five('game_res/game_task/page/task') },
  help_view_store: { ...note, image: five('game_res/store/page/store') },
  pk_text: {
    ...note,
    atlas: [CALCULATION, GAMES],
    image: five('game_res/game_calculate/pages/pk_text_'),
  },
  quit_win: { ...part, ...note },
  picket_return: note,
  version_update: note,
  week_clearing: { ...note, atlas: [GAMES, MATCH] },

  // The pet's
  jg_win: { ...note, atlas: [MAIN] },
  property_info: { ...note, atlas: PET },
  upgrade_wnd: { ...news, ...note, atlas: ['ql_sprite/upgrade.atlas', 'ql_sprite/public.atlas'] },
  version_move: {
    ...news,
    model: 'mini_game.qlSprite',
    type: TIPS,
    atlas: ['game_res/game_homepage/page.atlas', GAMES],
  },

  // The daily practice's
  select_evaluation: {
    ...question,
    ...exercise,
    image: ['class_exercise/page/win/img_s2.png', 'class_exercise/page/win/img_s4.png'],
  },
  low_evaluation: { ...question, ...exercise },
  /** Takes `show`: 1 or 2 if a difficulty is chosen already. */
  diff_select: { ...question, ...exercise, atlas: [GAMES, 'class_exercise/page/map_public.atlas'] },
  /** Nothing but the clouds over a map that changes. */
  null_scene: { ...exercise, atlas: [], playTrans: true },
  /** How a level was answered: with the host's `ExerciseEnd` the play that ended, else the latest one. */
  settle_win_daily: { ...exercise, atlas: [GAMES, 'pages/main_ui/daily_win.atlas'] },

  // The lessons' exercises
  settle_win: { ...window, image: figures('jingling', 'doni') },
  /** Opens a box; takes what it belongs to. */
  reward_win: { ...window, image: [...figures('bx'), 'game_res/start_pk/spine/pk_ui.png'] },
  /** Takes a `Plot` and its level. */
  task_win: window,
  /** Takes a `Clue`. */
  reRead_win: { ...window, atlas: [...window.atlas, 'class_exercise/map_reread.atlas'] },
  /** All maps of a grade; takes the code of the one beneath. */
  select_win: { ...window, image: figures('jingling', 'doni', 'shuijiao') },
  exercise_help: exercise,
  class_help: exercise,
} satisfies Record<string, Omit<ParamReqOpenUI, 'page' | 'params'>>

export type GamePageName = keyof typeof PAGES

/** What opens one of them. Some take a bare text or a list for their parameters. */
export const gamePage = (page: GamePageName, params?: unknown, image?: string[]): ParamReqOpenUI => ({
  resolution: E_RESOLUTION_TYPE.RATIO_PAD,
  ...PAGES[page],
  page,
  ...(params !== undefined && { params: params as object }),
  ...(image && { image }),
})

/** Closes those of them that are open: what a game asked the child goes with the game. */
export async function closeGamePages(...pages: GamePageName[]) {
  for (const page of pages) await closeIfOpen(gamePage(page))
}

/** Opens one of them, and tells whether it stands. */
export const openGamePage = (page: GamePageName, params?: unknown, image?: string[]): Promise<boolean> =>
  openPage(gamePage(page, params, image))
