/** What the pages of "my lessons" share. */
export const MyClassConst = {
  // Requests
  NET_CATEGORY_LIST: '/route_student/course/getCourseCategoryList',
  NET_COURSE_LIST: '/route_student/course/getCourseList',
  NET_SUBJECT_LISTL: '/route_student/course/getSubjectList',
  NET_CHECK_STATUS_DATA: '/route_student/course/getCheckStatusData',
  NET_SEARCH_LESSON: '/route_student/course/getCourseListWithKeyword',
  NET_MISS_LESSON_DATA: 'api_index.php/index/missed_lesson/list',
  NET_TEST_LESSON_DATA: 'api_index.php/index/my/newcourselist',
  NET_GET_RESERVE_CARD: 'api_index.php/student/live/getReserveCard',
  NET_COUSEDETAIL: '/route_student/course/getCourseDetail',
  NET_MISSEDLESSON_COUNT: '/route_student/course/getMissedLessonCount',

  // Texts
  STR_MY_MISSION: '我的补课',
  STR_TRY: '体验课',
  STR_MAIN_COURSE: '主修课',
  STR_EXTEND_COURSE: '扩展课',
  STR_NO_COURSE: '暂时没有课程安排~',

  // What a page's parts tell it, as events of the page's own node
  /** With an `E_SUBJECT_TYPE`. */
  EVENT_SELECT_TYPE: 'myclass_event_select_type',
  /** With the index of a grade. */
  EVENT_UI_SELECT_LIST: 'myclass_event_ui_select_list',
  /** With the words that were typed. */
  EVENT_UI_SEACHE_BOX: 'myclass_event_ui_search_box',
  EVENT_NET_GETSUBJECT_LIST: 'event_net_getsubject_list',
  EVENT_UI_LIST_SCROLLBAR: 'myclass_event_ui_list_scrollbar',

  // Buttons: what can be done again, what isn't open yet, and what to do now
  BTN_SKIN_BLUE: 'pages/myclass/btn_bg_1.png',
  BTN_SKIN_GRAY: 'pages/myclass/btn_bg_2.png',
  BTN_SKIN_YELLOW: 'pages/myclass/btn_bg_3.png',

  // How a lesson stands, and whether the child was there
  ICON_CHECK_WAIT: 'pages/myclass/text_27.png',
  ICON_CHECK_DOING: 'pages/myclass/text_7.png',
  ICON_CHECK_OVER: 'pages/myclass/text_4.png',
  ICON_CHECK_SICK: 'pages/myclass/text_5.png',
  ICON_CHECK_MISS: 'pages/myclass/text_6.png',

  // What a card, or a page of cards, is for
  TYPE_MISSION: 0,
  TYPE_TEST: 1,
  TYPE_SEARCH: 2,
  TYPE_LIST: 3,
} as const

export type ViewKind = 0 | 1 | 2 | 3

/** Kinds of records in a list of lessons. */
export enum MYCLASS_CARD {
  LIVE = 0,
  CAMP = 1,
  /** The evaluation of a subject. */
  SUBJECT = 2,
  /** The evaluation of a stage. */
  STAGE = 3,
}
