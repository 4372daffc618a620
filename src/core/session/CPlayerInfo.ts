import { toInt } from '../../common/convert'
import type { E_DAY } from '../../common/playground/playground'
import { reqMap } from '../../common/request_paths'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { terrok } from '../../terrok/terrok'
import { SENSOR } from '../analytics/sensor'
import { warn } from '../tools/log'
import { AreaConfig } from './AreaConfig'
import { AppSession } from './app_session'
import { ofDevice } from './of_device'
import type { Appointment, CourseConfig, CourseList, GradeEvaluation } from './records'

const PUBLIC_CONFIG = '/api_index.php/student/live/publicConfig'
const TOPIC_OPENS =
  '开启条件：已完成该专题包含的所有课程（“完成” 定义：专题中的课程都为“签到”/“看过AI补课”/“插班补课”）'

/**
 * The one session. Everything that it knows by itself is in the classes below it: `DeviceSession` has the host and the
 * clock, `LoginSession` the user and the credentials, `AppSession` the service's switches. Here is what pages leave in
 * it for one another.
 */
export class CPlayerInfo extends AppSession {
  private static only: CPlayerInfo | undefined

  /** The user's WeChat account, if there is one. */
  wxBind: string | null | undefined
  /** The server's time with the last list of courses. */
  timerWeb: string | number | undefined
  /** The account that signed in last. */
  readonly accountsInfo: { mobile?: string; areaCode?: string } = {}
  private publicConfig: CourseConfig | undefined
  private mNormalCourseConfig: CourseConfig | undefined
  private smsCode: string | undefined
  private mDayType: E_DAY | undefined
  private mcrorseListData: CourseList | undefined
  private mAppointmentData: Appointment | undefined
  private mEvaData: GradeEvaluation | undefined
  private mFilingPublicityUrl = ''
  private mLoginSensorData: object | undefined
  private mIsStartApp = true

  static instance(): CPlayerInfo {
    return (CPlayerInfo.only ??= new CPlayerInfo())
  }

  // The lessons' set-up, which the host's lesson pages get as it is

  /** Asks for the set-up and takes it. */
  async reqOldPublicConfigs() {
    const request = { proto: PUBLIC_CONFIG, reqData: {}, isForceRequest: true }
    try {
      const { respData } = await terrok.reqProto<{ publicConfig: CourseConfig }>(request)
      this.setPublicConfig(respData.publicConfig)
      this.setNormalCourseConfig(respData.publicConfig)
      return respData
    } catch (error) {
      warn(error)
      throw error
    }
  }

  setPublicConfig(config: CourseConfig) {
    this.publicConfig = config
  }

  /** While there is none it is asked for, so that a later call finds it. */
  getPublicConfig(): CourseConfig | undefined {
    return this.publicConfig ?? this.askForSetup()
  }

  setNormalCourseConfig(config: CourseConfig) {
    this.mNormalCourseConfig = config
    this.saveEnglishNeedData()
  }

  /** While there is none it is asked for, so that a later call finds it. */
  getNormalCourseConfig(): CourseConfig | undefined {
    return this.mNormalCourseConfig ?? this.askForSetup()
  }

  saveEnglishNeedData() {
    const value = { user_info: this.getUserInfo(), course_config: this.mNormalCourseConfig }
    ofDevice.run.write(E_NEW_LOCAL_DATA.MAIN_ENGLISH_DATA, value)
  }

  // For the login pages

  /** Takes the dial code that was chosen. */
  updateCode(code: string) {
    this.smsCode = code
  }

  /** The chosen dial code, without "+". */
  getCode(): string {
    return (this.smsCode ??= AreaConfig.instance().isAbroad ? '65' : '86')
  }

  updateAccounts(mobile?: string, areaCode?: string) {
    Object.assign(this.accountsInfo, mobile && { mobile }, areaCode && { areaCode })
  }

  /** Keeps what is to be reported once the child is in. */
  setLoginSensorData(data: object) {
    this.mLoginSensorData = data
  }

  /** Reports it, once. */
  checkReportLoginData() {
    const data = this.mLoginSensorData
    this.mLoginSensorData = undefined
    if (data) SENSOR.STUDENT.主动登录(data)
  }

  /** Whether one-key login is offered. Fails with false when nobody answers. */
  async getOnekeyStatus(): Promise<boolean> {
    const request = { proto: reqMap.clickLoginStatus, reqData: {}, isForceRequest: true }
    const reply = await terrok.reqProto<{ status?: number | string } | null>(request).catch(() => Promise.reject(false))
    return toInt(reply.respData?.status) === 1
  }

  /** True at the first call of a run. */
  getIsStartApp(): boolean {
    const first = this.mIsStartApp
    this.mIsStartApp = false
    return first
  }

  // What home pages leave for one another

  setWX_Bind(unionid: string | null | undefined) {
    this.wxBind = unionid
  }

  setWebTime(time: string | number | undefined) {
    this.timerWeb = time
  }

  /** Day or night in the home's and the playground's scenes. */
  getDayType = () => this.mDayType
  setDayType(type: E_DAY) {
    this.mDayType = type
  }

  /** The last list of the home's courses. */
  getCourseListData = () => this.mcrorseListData
  setCourseListData(data: CourseList) {
    this.mcrorseListData = data
  }

  /** How the child books lessons. */
  getCourseListAppointmentData = () => this.mAppointmentData
  setCourseListAppointmentData(data: Appointment) {
    this.mAppointmentData = data
  }

  /** The evaluation of the child's grade. */
  getEvaData = () => this.mEvaData
  setEvaData(data: GradeEvaluation) {
    this.mEvaData = data
  }

  /** The picture with the client's public filing. */
  getFilingPublicityUrl = () => this.mFilingPublicityUrl
  setFilingPublicityUrl(address: string) {
    this.mFilingPublicityUrl = address
  }

  /** What the recorded lessons left under a key; so far they leave nothing. */
  getRecodeModlData(_key: string): undefined {}

  // What texts on cards depend on

  /** Whether the preview of a lesson's category is called a warm-up; it always is. */
  isModifyPreviewText(_catePid?: number): boolean {
    return true
  }

  /** When the evaluation of a topic opens. */
  async getProEvaTips(): Promise<string> {
    return TOPIC_OPENS
  }

  protected override leave() {
    this.wxBind = undefined
    this.mcrorseListData = undefined
    this.mAppointmentData = undefined
    this.mEvaData = undefined
    // It has the child's name.
    ofDevice.run.forget(E_NEW_LOCAL_DATA.MAIN_ENGLISH_DATA)
    super.leave()
  }

  private askForSetup() {
    this.reqOldPublicConfigs().catch(() => {})
    return undefined
  }
}
