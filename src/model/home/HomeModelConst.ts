import { REQ_EN_BUBBLE_REMIND } from '../../common/request_paths'

/** Paths that the home asks. */
export const HomeModelConst = {
  REQ_CARD_LIST_INFO: '/api-class/aic-student-course/course/homeCardList',
  REQ_HOME_PAGE_ADVICE: '/api-class/aic-student-course/homePage/recommendPage',
  REQ_EN_BUBBLE_REMIND,
  REQ_TAB_POSITIONTAB: '/api-class/aic-student-course/homePage/positionTab',
  REQ_SHOW_ONLY_ONCE: '/api-class/aic-student-course/course/saveIpGuideRecord',
  REQ_CLASS_PREPARE_INFO: '/api-class/aic-student-course/course/classPrepareInfo',
  REQ_COURSE_CONFIG_INFO: '/api_index.php/student/live/liveChapterInfo',
  REQ_SUBJECT_OPTION: '/api-class/aic-student-course/course/subjectOption',
  REQ_TOTAL_MESSAGE: '/api/aic-student/olStudentNews/total',
  REQ_PROGRAM_REMIND: '/api-class/aic-student-course/homePage/programmeRemind',
  REQ_UNREAD_MESSAGES: 'api_index.php/student/message/unreadNum',
  REQ_UNLOCK_ENGLISH: 'api_index.php/stellan/user/useLeads',
} as const
