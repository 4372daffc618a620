import type { E_PAGE_TYPE } from '../../common/page_types'
import { opens } from '../../core/layout/opens'
import type { Appointment } from '../../core/session/records'
import { getMainAtlasByTime } from '../../core/tools/pages'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ActivityPop } from '../home/home_records'
import type { BigLive, E_BIG_LIVE_SIGN_POPUP_TYPE, Slot } from '../main_ui/big_live'

const { STATIC_BACK, LAYER_1, LAYER_2, TIPS, STATIC_TOP } = E_UI_TYPE

const model = 'main_ui'
const MAIN = 'pages/main_ui/assets.atlas'
const INTRO = 'pages/main_ui/course_new_intro.atlas'
const VIEWS = ['pages/background_new/bg_view_ipad.jpg', 'pages/background_new/bg_view_pc.jpg']
const SKIES = ['bg_sky.jpg', 'bg_cloud_2.png', 'bg_cloud_2_pc.png'].map((file) => `pages/background_image/${file}`)

const tip = { model, type: TIPS, atlas: [MAIN] }
const claimed = { model, type: TIPS, atlas: [INTRO, 'pages/new_main/dialog.atlas'] }

/** A time for the large lesson. */
export interface Choice {
  courseName?: string
  courseTime: string
  /** The first day, in seconds. */
  day: number
  /** Lessons that it costs. */
  text: string
  /** The chosen time. */
  timgId: number
  courseId?: number | string
}

interface CourseIntro {
  /** Without it there is nothing to present. */
  id?: number | null
  /** A free lesson that can be claimed with it. */
  addReserveCard?: { cardShow?: number | string; reserveButtonAvailable?: number | string } | null
  /** Opened from the child's lessons, which it then leads to as well. */
  isMyClass?: boolean
  /** 0 as long as the card that opened it is unclaimed. */
  isshow?: number
}

export const main_ui = {
  /** The old home. */
  static_main_view: opens({
    model,
    type: STATIC_BACK,
    recoverOrder: 8,
    atlas: getMainAtlasByTime(),
    image: ['pages/homepage/spine/biao.png'],
  }),
  /** Something is going on; takes the page that announces it. */
  activity_pop: opens<[pop: ActivityPop, page: E_PAGE_TYPE]>({ ...tip, type: STATIC_TOP, comesByItself: true }),
  /** Takes notices about purchases; where the list stood, and whether of read messages, comes back after a restart. */
  message_Notice: opens<{ 0?: unknown; 1?: number; 2?: 1 | 2 }>({
    model,
    type: LAYER_1,
    atlas: ['pages/message_notification/assets.atlas', MAIN],
    image: SKIES,
  }),

  // Courses to choose from
  course_new_intro: opens<CourseIntro>({
    model,
    type: LAYER_2,
    playTrans: true,
    atlas: [INTRO, 'pages/new_main/page.atlas'],
    image: VIEWS,
  }),
  course_intro_success: opens<{ qrCodeUrl?: string }>(claimed),
  course_intro_faliure: opens(claimed),
  /** Takes what is said, if the service has its own words. */
  dialog_audition: opens<string>({ model, type: TIPS, atlas: ['pages/main_ui/dialog_audition.atlas'] }),

  // The large lesson
  /** `slot` is the chosen time, with which it comes back after a restart. */
  big_live_sign: opens<{ data?: { data?: BigLive | null }; slot?: Slot['id'] }>(tip),
  select_step: opens(tip),
  sign_yes: opens<{ sdata: Choice }>(tip),
  sign_cancel: opens<[time: number, course?: number | string]>({ ...tip, isQuestion: true }),
  /** What came of a step; all screens show it as pads do. */
  big_live_tixing_tips: opens<[kind: E_BIG_LIVE_SIGN_POPUP_TYPE, data?: string]>({
    ...tip,
    resolution: E_RESOLUTION_TYPE.RATIO_PAD,
  }),

  // Beside the old home's cards
  /** Asks whether an activity's card shall go. */
  pop_closecard: opens<[title: string, note: string]>(tip),
  /** Copies a card, from where it lies on the stage and as large; `count` is how often the family has seen it. */
  self_guide: opens<{ pos?: { x: number; y: number }; scale?: number; cardData?: Appointment | null; count?: number }>({
    ...tip,
    atlas: [MAIN, 'pages/main_ui/cards.atlas'],
    comesByItself: true,
  }),
}
