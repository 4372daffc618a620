/** Kinds of records on the strip of the English home. */
export enum E_EN_CARD_TYPE {
  EMPTY = 0,
  /** Lessons that are over. */
  COURSE_END = 1,
  /** What the child should do now. */
  TASK = 2,
  /** The test that finds the child's level. */
  EVALUATION = 3,
  /** The video about how a lesson goes. */
  COURSE_INTRO = 4,
  /** Lessons to come. */
  COURSE = 5,
  NO_COURSE = 6,
  SPLIT = 7,
  /** How many kinds there are. */
  MAX = 8,
}

/** Where an English card is shown. */
export enum E_EN_CARD_WHERE {
  HOME = 0,
  MY_COURSE = 1,
}

/** `courseType` of an English lesson. */
export enum E_EN_COURSE_TYPE {
  MAIN_COURSE = 0,
  /** A course about one topic. */
  SUBJECT_COURSE = 12,
}

/** `courseStatus` of an English lesson. */
export enum CourseStatus {
  /** Booked, more than a day ahead. */
  ONE = 1,
  /** Within a day. */
  TWO = 2,
  /** Within three hours. */
  THREE = 3,
  /** Within ten minutes: the classroom is open. */
  FOUR = 4,
  /** Begun. */
  FIVE = 5,
  /** Over. */
  SIX = 6,
}

/** What the English pages tell each other, and the host. */
export const EN_CARD = {
  /** Message [cards]: the home's cards came. */
  FLUSH_CARD_LIST: 'flushEnCardList',
  /** Message: a page of the child's lessons came. Who listens for one of the two hears both. */
  FLUSH_COURSE_LIST: 'flushEnCardList',
  /** Message to the host: the next lesson, and the server's time. */
  CARD_SUCCESS_TIME: 'en_send_card_success_time',
  /** Event: the English home should look what is new. */
  FLUSH_MAIN_VIEW: 'flushEnMainView',
  /** Event: so should the lists of lessons. */
  FLUSH_MY_COURSE: 'flushEnMyCourse',
  /** Message of the host [lesson]: a lesson with the computer's teacher isn't finished. */
  OPEN_AI_GO_COURSE: 'en_ai_course_start',
  /** Message [answer]: a page of a topic's lessons came. */
  FLUSH_TOPIC_DETAIL_LIST: 'flushEnTopicDetailList',
} as const

export const EN_EVENT = {
  /** The child chose its English name. */
  EVENT_SET_ENGLISH_NAME: 'event_set_english_name',
  /** It was saved. */
  EVENT_FLUSH_ENGLISH_NAME: 'event_flush_english_name',
} as const
