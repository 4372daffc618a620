/** Kinds of cards on the class tab. */
export enum E_HOME_CARD_TYPE {
  /** The mascot: book a free lesson; it was booked; how it goes. */
  GUID = 1,
  GUID_PRE = 2,
  GUID_AUDITION = 12,
  /** The free lesson. */
  AUDITION = 3,
  /** Has no card yet. */
  DEVICE_TEST = 4,
  ENTER_TASK = 5,
  ENTER_TRAIN = 6,
  GRADE_EVAL = 7,
  STAGE_EVAL = 8,
  REVIEW_MATH = 9,
  REVIEW_CN = 10,
  COURSE = 11,
}

/** What the large button of a lesson's card says and does. */
export enum btnStatus {
  GO_PREVIEW = 0,
  READY_CLASS = 1,
  START_CLASS = 2,
  /** Into the class, but the preview isn't done: reminds of it first. */
  PRVIEW_TIP = 3,
  START_HOMEWORK = 4,
  LITTLE_TEACHER = 5,
  COURSE_DETAILS = 6,
  DATE_COURSE = 7,
  AI_COURSE = 8,
  ASK_FOR_LEAVE = 9,
  ASK_FOR_LEAVE_TIP = 10,
}

/** Steps of a lesson, as its card shows them. */
export enum STUDEY_STATUS {
  PREVIEW = 0,
  CLASS = 1,
  LINE_WORK = 2,
  LITTLE_TEACHER = 3,
}

/** Tabs that can be empty. */
export enum CARD_NULL {
  ADVICE = 0,
  CLASS = 1,
  STUDY = 2,
}

/** What the mascot says, by its kind of card. */
export const GUIDE_VOICE = {
  ORDER_AUDITION: 'pages/audio/yqstk.wav',
  GET_SUCCESS: 'pages/audio/lqcg.wav',
  GUIDE_AUDITION: 'pages/audio/stkyd.wav',
} as const

/** How far it got with that. */
export enum AUDIO_STATUS {
  NEVER = 0,
  START = 1,
  COMPLETE = 2,
}

/** The child's own evaluation of its grade. */
export enum GRADEVA_STATUS {
  NO_EVAL = 0,
  PROCEED_EVAL = 1,
  LOOK_REPORT = 2,
}

/** Kinds of reports that the host shows. */
export enum REPORT_ID {
  GRADE_EVAL = 4,
  STAGE_EVAL = 5,
}

export const CardConst = {
  /** Pictures of lessons are loaded under this name. */
  GROUP_CARD_IMG: 'GROUP_CARD_IMG',
  /** What an empty tab says, by `CARD_NULL`. */
  CARD_NULL_DESC: [
    '推荐内容正在紧急上架中...',
    '没有待上课的课程了，赶紧联系客服预约新的课程吧。',
    '学习内容正在整修中...',
  ],
  /** Between two steps: not there yet, and reached. */
  IMG_POINT_GRAY: 'pages/card/icon_10.png',
  IMG_POINT_LIGHT: 'pages/card/icon_7.png',
  IMG_ICON_FINISH: 'pages/card/icon_right.png',
  COLOR_LIGHT: '#1CD44B',
  COLOR_GRAY: '#C9C9C9',
} as const

/** How far the child is with an evaluation. */
export enum E_EVAL_STATUS {
  NO_START = 0,
  CONTINUE = 1,
  /** There is a report. */
  COMPLETE = 2,
}
