/** `liveStatus` of a live lesson. */
export enum E_COURSE_STATUS {
  WAITTING = 0,
  COURSING = 1,
  OVER = 2,
  CANCEL = 3,
}

/** `checkStatus` of a live lesson: was the child there? */
export enum E_DAILY_TIME {
  NOT_SIGN = 0,
  SIGN = 1,
  ASK_FOR_LEAVE = 2,
  CUT_CLASSES = 3,
  CANCEL = 4,
  MAX = 5,
}

/** What belongs to a lesson: its preview, homework, little-teacher video and recorded lesson. */
export enum E_COMPLETE_STATUS {
  /** Isn't offered. */
  No_DISPLAY = -1,
  NOT_COMPLETE = 0,
  COMPLETED = 1,
  /** Booked: neither done nor to do. */
  SUCCES_RESERVE = 2,
}

/** `missedLessonStatus`: what makes up for a missed lesson. */
export enum E_MISSED_COURSE_STATUS {
  WAITTING_DATE = 0,
  DATED = 1,
  OPEN = 2,
  COURSED = 3,
  /** Nothing does. */
  LOST = 4,
}

/** Where the card of a lesson was tapped. */
export enum E_CARD_WHERE {
  HOME = 0,
  MY_COURSE = 1,
  TRIAL = 2,
}

/** Where the card of a lesson was tapped, for reports. */
export const E_CARD_WHERE_NAME = ['首页', '我的课程', '试听课页面'] as const
