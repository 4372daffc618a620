/** Features that need a host of some version. */
export const E_NATIVE_VERSION = {
  CLASS_SUM: 'classSum',
  COURSE_EVAL: 'courseEval',
  REVIEW_CLASS: 'reviewClass',
  PARENTS_CLASS: 'parentsClass',
  UP_GRADE: 'upGrade',
  EYE_PROTECT: 'eyeProtect',
  LOOK_ROPORT: 'lookRoport',
  NEW_REVIEW_CLASS: 'newReviewClass',
  SUGG_JY: 'sugg_jy',
  PRIVACY_POLICY: 'privacyPolicy',
  SPRITE_SWITCH: 'spriteSwitch',
  LITTLE_TEACHER: 'little_teacher',
  CLASS_EXERCISE: 'class_exercise',
  ONE_KEY_LOGIN: 'onekeyLogin',
  EVALUATION_SERVICE: 'evaluation_scrvice',
  ZORVUS_ENGLISH: 'zorvus_english',
  SAVE_PIC: 'save_pic',
  INTERACTIVE_VIDEO: 'interactive_video',
  DAILY_EXERCISE: 'daily_exercise',
  EN_MONTH_PANEL: 'en_month_panel',
  NT_SLIDER_VERIFY: 'nt_slider_verify',
  PAYMENT_NOTICE: 'payment_notice',
  NEW_LEARNING_DATA: 'new_Learning_data',
  EN_TEACHER_CHINESE_AI: 'en_teacher_chinese_ai',
  EN_STELLAN_TOPIC_LESSON: 'en_stellan_topic_lesson',
  EN_STELLAN_AI_ENTANCE_CHANGE: 'en_stellan_ai_entance_change',
  EN_TOPIC_LIST_INFO_TIP: 'en_topic_list_info_tip',
} as const

/** The oldest host that has each feature, on iOS, Android and PC. "0.0.0" lets every host pass. */
export const nativeFncVistion: Readonly<Record<string, readonly [ios: string, android: string, pc: string]>> = {
  classSum: ['2.3.2', '2.2.0', '2.0.0'],
  courseEval: ['2.3.4', '2.2.0', '2.0.0'],
  reviewClass: ['2.3.7', '2.1.5', '2.1.0'],
  parentsClass: ['2.4.2', '2.2.5', '2.1.0'],
  upGrade: ['2.5.5', '2.3.4', '2.2.0'],
  eyeProtect: ['2.4.8', '2.3.0', '2.1.0'],
  lookRoport: ['2.4.5', '2.2.8', '2.1.0'],
  newReviewClass: ['2.6.7', '2.4.7', '2.10.0'],
  sugg_jy: ['2.4.7', '2.2.9', '2.1.0'],
  privacyPolicy: ['2.5.0', '2.3.1', '2.1.0'],
  spriteSwitch: ['2.5.5', '2.3.4', '2.2.1'],
  little_teacher: ['2.6.1', '2.4.1', '2.10.0'],
  class_exercise: ['2.6.9', '2.4.2', '2.10.0'],
  onekeyLogin: ['2.6.6', '2.4.5', '2.10.0'],
  evaluation_scrvice: ['2.7.1', '2.5.1', '2.10.0'],
  zorvus_english: ['2.8.1', '2.6.0', '2.12.0'],
  save_pic: ['0.0.0', '2.5.1', '0.0.0'],
  interactive_video: ['2.8.1', '2.6.0', '2.11.0'],
  daily_exercise: ['2.8.2', '2.6.2', '2.11.0'],
  en_month_panel: ['2.8.4', '2.6.3', '2.12.0'],
  nt_slider_verify: ['2.9.0', '2.7.0', '2.12.0'],
  payment_notice: ['2.9.0', '2.7.0', '2.12.0'],
  new_Learning_data: ['2.9.0', '2.7.0', '2.12.0'],
  cn_writeing_tips: ['2.9.0', '2.7.0', '2.10.0'],
  en_teacher_chinese_ai: ['2.9.3', '2.7.2', '2.12.0'],
  en_stellan_topic_lesson: ['0.0.0', '2.7.7', '0.0.0'],
  en_stellan_ai_entance_change: ['2.9.7', '2.7.7', '0.0.0'],
  en_topic_list_info_tip: ['0.0.0', '0.0.0', '2.14.0'],
}

/** What newer hosts say themselves that they can do. */
export const E_MODULE_CHARS = {
  /** Share a picture that the client made. */
  SHARE_BASE64: 'share_base64',
  /** Tell when their own pop-ups are done. */
  POP_FINISH_NOTICE: 'pop_finish_notice',
  MESSAGE_CENTER: 'message_center',
  PROGRAM: 'programming',
  APPLE_LOGIN: 'apple_login',
  /** Send requests to other servers than their own. */
  MULTIDOMAIN: 'multi_domain',
  /** Play lessons that were made for one child. */
  AI_AUTO_GENERATE: 'ai_auto_generate',
  /** Draw the clouds between pages. */
  NATIVE_CLOUD: 'loading_cloud',
} as const
