/*
 * Turns the name of a page into a complete request to open it. The table holds what stays the same
 * each time a page opens: its model, its layer, and the atlases and pictures it needs. `knownPage`
 * copies an entry, then adds the name and, if given, the parameters; `openKnown` passes the result
 * to `openPage`. Entries that have much in common spread one of the objects above the table and
 * override fields after it, so a field written before the spread would lose. An override replaces
 * a list as a whole and never adds to it.
 */
import { E_UI_TYPE, type ParamReqOpenUI } from '../../../terrok/ui/open_request'
import { openPage } from '../../open_page'

/**
 * Destructuring needs the enum as a real object at run time; a `const enum` couldn't be taken
 * apart like this.
 */
const { LAYER_1, LAYER_2, LAYER_3, TIPS, STATIC_TOP } = E_UI_TYPE

const MAIN = 'pages/main_ui/assets.atlas'
const LOGIN = 'pages/new_login/assets.atlas'
const HOMEPAGE = 'pages/homepage/homepage.atlas'
/**
 * Gives `pages/background_image/bg_sky.jpg` and so on, worked out once when the module loads.
 */
const SKIES = ['bg_sky.jpg', 'bg_cloud_2.png', 'bg_cloud_2_pc.png'].map((file) => `pages/background_image/${file}`)
/**
 * Both pictures go into the request, whatever the device is; nothing here chooses between them.
 */
const VIEWS = ['pages/background_new/bg_view_ipad.jpg', 'pages/background_new/bg_view_pc.jpg']
/**
 * Runs from `card_bg_1.png` to `card_bg_5.png`; a further card needs its number added here.
 */
const CARDS = [1, 2, 3, 4, 5].map((n) => `pages/main_ui/cards/card_bg_${n}.png`)

/**
 * Both course lists hold this very array, and `knownPage` copies only the top level of an entry,
 * so a request carries it too. Whoever changed it in place would change it for both pages.
 */
const LISTS = [
  'pages/live_lesson/live_course_v2.atlas',
  'pages/main_ui/cards.atlas',
  'pages/main_ui/cards_en.atlas',
  MAIN,
]
/**
 * Shared by three pages. `missedlessons` names the same atlases in a list of its own, so a change
 * here doesn't reach it.
 */
const BOOKING = [MAIN, HOMEPAGE, 'pages/check_and_evaluate/sonimg.atlas']

/** Greets the child, or tells it something, without being asked. */
const news = { comesByItself: true }
/**
 * One object stands for four tips. That works because the name of the page is added to a copy, not
 * to this.
 */
const home = { model: 'home', type: TIPS, atlas: ['pages/home.atlas'] }
/**
 * `evaluate_precondition` replaces the atlases, so it goes without these two.
 */
const assess = {
  model: 'check_and_evaluate',
  type: LAYER_3,
  atlas: [MAIN, 'pages/check_and_evaluate/sonimg.atlas'],
}
/**
 * `myclass_child` and `myclass_sign` take this as it is; the main page and the list move to
 * lower-numbered layers.
 */
const myclass = { model: 'myclass', type: LAYER_3, atlas: ['pages/myclass.atlas'] }
const record = { model: 'record', type: LAYER_2, atlas: ['pages/record/chi_record.atlas', MAIN] }
/**
 * Has no `chi_record.atlas`, unlike `record`; `class_info` therefore names it again, together with
 * `MAIN`.
 */
const recordTip = { model: 'record', type: TIPS, atlas: [MAIN] }
/**
 * The gift and the book cut the atlases down to the first; the letter, the choice and the share
 * page keep both.
 */
const upgrade = { model: 'upgrade', type: TIPS, atlas: ['pages/upgrade.atlas', 'pages/new_main/dialog.atlas'] }

/** How the pages that can be reached from the home are opened. */
export const PAGES = {
  // Notes on a card's lesson
  review_report_tip: home,
  preview_reminder_tip: home,
  leave_remind_tip: home,
  class_prepare_tip: home,
  pop_windows: { model: 'homepage', type: TIPS, atlas: [MAIN, HOMEPAGE] },

  // Evaluations and reviews
  assessment_center: { ...assess, type: LAYER_1, playTrans: true },
  sudoku_score_assess: { ...assess, image: ['pages/check_and_evaluate/sonimg/levelbg.png'] },
  topic_assessment_fold: assess,
  stage_assess: assess,
  assess_mathe_finish: assess,
  evaluate_precondition: {
    ...assess,
    type: TIPS,
    atlas: ['pages/check_and_evaluate/guide.atlas', 'common_module/explore.atlas'],
  },
  explore_open: { ...news, model: 'common_module', type: TIPS, atlas: ['common_module/explore.atlas'] },

  // Lessons
  myclass_main: { ...myclass, type: LAYER_1, playTrans: true },
  myclass_list: { ...myclass, type: LAYER_2 },
  myclass_child: myclass,
  myclass_sign: myclass,
  my_live_couse: {
    model: 'live_lesson',
    type: LAYER_1,
    playTrans: true,
    atlas: ['pages/live_lesson/live_sel.atlas', 'pages/homepage/card.atlas'],
  },
  missedlessons: {
    model: 'homepage',
    type: LAYER_3,
    playTrans: true,
    atlas: ['pages/new_main/dialog.atlas', MAIN, HOMEPAGE, 'pages/check_and_evaluate/sonimg.atlas'],
    image: ['pages/new_main/bg_dialog.png', 'pages/new_main/img_bg_tips.png'],
  },
  bk_tip: { model: 'live_lesson', type: TIPS, playTrans: true, atlas: ['pages/new_main/page.atlas'] },
  course_list_v2: { model: 'live_lesson', type: LAYER_2, playTrans: true, atlas: LISTS, image: CARDS },
  experience_couse_list_v2: { model: 'live_lesson', type: LAYER_3, atlas: LISTS, image: CARDS },
  missedlessons_second: { model: 'homepage', type: TIPS, playTrans: true, atlas: BOOKING },
  missedlessons_pop_win: { model: 'homepage', type: TIPS, atlas: BOOKING },
  successorfailure_win: { model: 'homepage', type: TIPS, atlas: BOOKING },
  course_new_intro: {
    model: 'main_ui',
    type: LAYER_2,
    playTrans: true,
    atlas: ['pages/main_ui/course_new_intro.atlas', 'pages/new_main/page.atlas'],
    image: VIEWS,
  },
  record_selview: { ...record, type: LAYER_1, playTrans: true },
  ai_view: record,
  parents_class: record,
  cousel_view: {
    ...record,
    type: LAYER_3,
    image: ['already_unlock', 'bg', 'bg2', 'not_unlock', 'report', 'lqbgicon'].map(
      (name) => `pages/record/chi_record/${name}.png`,
    ),
  },
  class_info: {
    ...recordTip,
    atlas: [MAIN, 'pages/record/chi_record.atlas'],
    image: ['pages/record/chi_record/img_tip_bg.png'],
  },
  cousel_panle_detail: recordTip,
  pop_lock: recordTip,
  pop_pre: recordTip,
  publicity: { ...news, ...recordTip },

  // The playground
  pop_yly: { ...news, model: 'homepage', type: TIPS, atlas: [MAIN] },
  prak_view: { model: 'homepage', type: LAYER_2, atlas: [MAIN] },

  // News, and what somebody must agree to
  message_Notice: {
    model: 'main_ui',
    type: LAYER_1,
    atlas: ['pages/message_notification/assets.atlas', MAIN],
    image: SKIES,
  },
  activity_pop: { ...news, model: 'main_ui', type: STATIC_TOP, atlas: [MAIN] },
  login_user_agreement: { model: 'new_login', type: TIPS, atlas: [MAIN, LOGIN] },

  // A stage of the course is done: a book of memories, to look at and to share
  upgrade_gift: { ...news, ...upgrade, type: STATIC_TOP, atlas: ['pages/upgrade.atlas'] },
  upgrade_book: { ...upgrade, atlas: ['pages/upgrade.atlas'], image: ['pages/upgrade/box_book.png'] },
  upgrade_letter: upgrade,
  upgrade_choice: { ...upgrade, image: ['pages/upgrade/box_g.png'] },
  upgrade_share: upgrade,
} satisfies Record<string, Omit<ParamReqOpenUI, 'page' | 'params'>>

/** What opens one of them. Some take a bare number or a list for their parameters. */
export const knownPage = (page: keyof typeof PAGES, params?: unknown): ParamReqOpenUI => ({
  proto: '',
  ...PAGES[page],
  page,
  ...(params !== undefined && { params: params as object }),
})

/** Opens one of them, and tells whether it stands. */
export const openKnown = (page: keyof typeof PAGES, params?: unknown): Promise<boolean> =>
  openPage(knownPage(page, params))
