/** Paths of the student service. */
export const reqMap = {
  myInfo: 'api_index.php/index/my/info',
  /** Text message with a code, for hosts that can't show a slider. */
  smsSend: 'api_index.php/index/sms/sends',
  /** Code by text message or call; the service may ask for the slider first. */
  sendCode: 'api_index.php/index/sms/sendCode',
  accountLogin: 'api_index.php/index/account/login',
  accountRegister: 'api_index.php/index/account/register',
  findPassword: 'api_index.php/index/publics/findPassword',
  /** Tells the first start on a device. */
  checkDeviceStartApp: 'api_index.php/student/data_point/checkDeviceStartApp',
  getCourseDetail: 'api_index.php/student/live/getCourseDetail',
  /** Whether one-key login is offered. */
  clickLoginStatus: 'api_index.php/index/publics/clickLoginStatus',
  /** Token for the English course. */
  userToken: 'api_index.php/stellan/user/userToken',
  modules: 'api_index.php/index/publics/modules',
  checkZorvuUser: 'api_index.php/stellan/user/checkZorvuUser',
  getUserModulesStatus: 'api_index.php/student/Abtest/getUserModulesStatus',
  updateActivationStatus: 'api_index.php/student/Abtest/updateActivationStatus',
  getCourseTypeStatus: 'api_index.php/student/live/getCourseTypeStatus',
  getPurchaseNotice: 'route_student/app_purchase/getNotice',
  updatePurchaseNotice: 'route_student/app_purchase/updateNotice',
  setChildrenSong: 'route_student/course/setChildrenSong',
  programCheckUser: '/route_student/qingli_program/check_user',
} as const

/** Paths of the gateway that serves accounts abroad. */
export const reqAbroadMap = {
  userInfo: 'api/aic-student/client-api/user/info',
  /** Dial code of the caller's address. */
  ipInfo: 'api/aic-student/client-api/login/ipInfo',
  sendCode: 'api/aic-student/client-api/login/sendCode',
  verifyCodeLogin: 'api/aic-student/client-api/login/verifyCodeLogin',
  passwordLogin: 'api/aic-student/client-api/login/passwordLogin',
  wechatLogin: 'api/aic-student/client-api/login/wechatLogin',
  appleLogin: 'api/aic-student/client-api/login/appleLogin',
  appleBind: 'api/aic-student/client-api/login/appleBind',
  wechatBind: 'api/aic-student/client-api/login/wechatBind',
  isRegistered: 'api/aic-student/client-api/login/isRegistered',
  editInfo: 'api/aic-student/client-api/user/editInfo',
  verifyCodeRegister: 'api/aic-student/client-api/login/verifyCodeRegister',
  findPassword: 'api/aic-student/client-api/login/forgotPassword',
  changePassword: 'api/aic-student/client-api/user/changePassword',
} as const

/** Whether a card warns of the device. */
export const REQ_HOME_DEVICE = 'api_index.php/index/check_device/checkHomeCard'
/** Whether English lessons are to be booked. */
export const REQ_EN_BUBBLE_REMIND = 'api_index.php/stellan/course/remind'
export const REQ_APP_CONFIG = 'api_index.php/index/publics/app_config'
export const REQ_GET_STUDENT_CONTENT = 'api_index.php/index/publics/getStudentContent'
export const REQ_NEW_COURSE_LIST = 'api_index.php/index/my/newcourselist'
export const REQ_TASK = 'api_index.php/index/my/task'
export const REQ_COURSE_CENTER = 'api_index.php/index/my/courseCenter'
export const REQ_GET_COURSE_DETAIL = 'api_index.php/index/my/getCourseDetail'
/** Activities: what there is, that one was announced, and that the card for them is to stay away. */
export const REQ_ACTIVITY_AD = 'route_student/activity/current_activity'
export const REQ_UPDATE_ACT_USER_LOG = 'route_student/activity/pop_show_record'
export const REQ_CLOSE_AD = 'route_student/activity/user_activity_close'
/** What the last lesson won. */
export const REQ_ITEMS_AFTER_CLASS = 'app/message/checkItemsAfterClass'
/** The newest version of the client; the playground's server knows it. */
export const REQ_VERSION = 'app/version/h5'

/**
 * Paths of the playground's server that are never sent again to another address: each costs the child a ticket, stars
 * or a prop, and the first try may have arrived.
 */
export const mMaskDomainList: ReadonlySet<string> = new Set([
  '/app/challenge/play',
  '/app/game/play',
  '/app/UpgradePrimarySchool/play',
  '/app/gameSudoku/play',
  '/app/gameObserve/play',
  '/app/SudokuBigGame/play',
  '/app/order/itemFromStar',
  '/app/order/itemToStar',
  '/app/seedling/usingProp',
  '/app/item/useItem',
])
