/** `checkStatus` of a live lesson: was the child there? */
export enum ECHECK_STATUS {
  UNDE = 0,
  SIGN_IN = 1,
  LEAVE = 2,
  TRUANCY = 3,
  CANCEL = 4,
}

/** `liveStatus` of a live lesson. */
export enum ELIVE_STATU {
  WAIT = 0,
  IN_CLASS = 1,
  FINISH = 2,
  CANCEL = 3,
}

/** State of a chapter of a recorded course. */
export enum ECLASS_STAUS {
  WAIT = 0,
  INCLASS = 1,
  FINISH = 2,
  CANCEL = 3,
}

/** How far the child got in a chapter. */
export enum ESTUDY_STATUS {
  WAIT = 0,
  INCLASS = 1,
  FINISH = 2,
}

export enum ELOCK_STATUS {
  LOCK = 1,
  UNLOCK = 2,
}

/** Entrances to recorded learning. */
export enum EENTRANCE_TYPE {
  AI = 1,
  RECORD = 2,
  RM = 3,
  PARENTS = 4,
  WEIFARE = 5,
}

/** Titles of their lists. */
export const EENTRANCE_TITLE = ['', '互动AI课', '精品录播课', '入门课', '家长课堂', '公益AI课'] as const

/** How far the child got in an evaluation. */
export enum E_EVALUATION {
  NONE = 0,
  START = 1,
  END = 2,
}

/** Kinds of lessons that can be rated: trial lessons, all others, and those for parents. */
export enum E_EVALUATE_TYPE {
  AUDITION = 2,
  FORMAL = 3,
  PARENTS = 4,
}

/** Whether a lesson was rated. */
export enum E_EVALUATE_STATUS {
  OFF = 0,
  ON = 1,
}

/** A state of the service that is open or not. */
export enum E_SWITCH {
  OFF = 0,
  ON = 1,
}

/** What the pop-up about a lesson tells. */
export enum ESHOWWIN_STATE {
  COURSE_NOSTARTED = 1,
  COURSE_LEAVE = 2,
  ORDER_FAILED = 3,
  ORDER_SUCC = 4,
  /** It was booked before. */
  ORDER_FAILED_RE = 5,
  SHOW_QRIMG = 6,
  COURSE_TRUANCY = 7,
  COURSE_COMPLETE = 8,
  /** On leave, and nothing recorded makes up for it. */
  COURSE_LEAVE_EC = 9,
}

/** Kinds of the bubble about English lessons; the last two lead into the lesson. */
export enum E_BUBBLE_TYPE {
  NO_BUBBLE = 0,
  SEND_COURSE = 1,
  ORDER_COURSE = 2,
  ONEDAY_COURSE = 3,
  TODAY_COURSE = 4,
  NEAR_COURSE = 5,
  IN_COURSE = 6,
}

/** Title of a recorded chapter's card, by its state. */
export const ECRAD_TITLE_SKIN = {
  UNUNLOCKED: { skin: 'pages/record/chi_record/img_s.png', text: '开课时间 ' },
  NO_ENTRY: { skin: 'pages/record/chi_record/img_11.png', text: '开课时间 ' },
  RENEGING: { skin: '', text: '课程没学完，继续去学吧！' },
  FINISH: { skin: 'pages/record/chi_record/img_7.png', text: '已学完，可复习！' },
  DEFAULT: { skin: 'pages/record/chi_record/img_def.png', text: '更多课程敬请期待' },
  NO_FINISH: { skin: 'pages/record/chi_record/img_22.png', text: '未看完！' },
} as const

export const ETITLE_LOCK = '课程还未开放'
export const ETIP_LOCK = '这节课还没有到开放时间，请耐心等待解锁'
export const ETITLE_EXPIRED = '课程已过期'
export const E_NEW_TIP = {
  ETIP_EXPIRED: '很抱歉！该课程已过期，具体有效期信息请前往家长端_订单信息查看,',
} as const

/** A lesson can be evaluated for so many days. */
export const EVALUATE_DAY = 60

/** The steps on a lesson's own page. */
export const E_DETAIL_PROGRESS = {
  PRE: 'pages/main_ui/new_detail/icon_pre.png',
  CLASS: 'pages/main_ui/new_detail/icon_class.png',
  PRACTICE: 'pages/main_ui/new_detail/icon_practice.png',
  TEACHER: 'pages/main_ui/new_detail/icon_littleteacher.png',
  SUMMARY: 'pages/main_ui/new_detail/icon_small_summary.png',
  REVIEW: 'pages/main_ui/new_detail/icon_small_review.png',
  SONG: 'pages/main_ui/new_detail/icon_small_song.png',
} as const
/** What a step's time is counted in, in ms. */
export const ECOUNT_ONEHOUR = 3_600_000

/** For the log: what makes up for a lesson couldn't be had. */
export const GET_AI_CARDINFO_ERROR = '请求：获取AI卡片补课课程信息失败'

/** A live lesson opens so many ms before it starts. */
export const ECOUNT_DOWNTIME = 900_000

/** Size and width of lesson descriptions on wide screens, and on pads. */
export const EFONT_SIZE_PC = 18
export const ELAB_WIDTH_PC = 527
export const EFONT_SIZE = 28
export const ELAB_WIDTH = 777
