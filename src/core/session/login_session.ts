import { EVENT_CHILD_LEFT } from '../../common/events'
import { E_LOCAL_DATA, E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { Constant, E_CLASS, E_PAY_STATUS } from '../../common/student'
import { E_RESP_CODE } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import { EventNotice } from '../event/EventNotice'
import { DeviceSession } from './device_session'
import { ofDevice } from './of_device'
import type { EnglishCookie, LoginCookie, User, UserInfo } from './records'

/** Sent with every login. */
const VERSION_NUMBER = '2.0.0'
/** Nobody's id. */
const NOBODY = '-'

/** Who is signed in, and the credentials that requests carry. */
export abstract class LoginSession extends DeviceSession {
  protected playerInfo: User = {}
  private mUserInfo: UserInfo | undefined
  private cookie: LoginCookie | undefined
  private zorvusCookie: EnglishCookie | undefined
  /** Id of the user whom the authorization belongs to; a new one belongs to whoever signs in next. */
  private authorizedUser: string | undefined
  /** Who was here last. After a start that failed, that child's logins still lie on the disk. */
  private lastUser: string | undefined

  // Credentials

  /** Signs in: requests carry this login from now on, and the next start finds it. */
  setMyCookie(cookie: LoginCookie) {
    // The host may have told an authorization, which goes out with it.
    this.updatePlatform()
    if (this.lastUser !== undefined && this.lastUser !== userOf(cookie))
      ofDevice.disk.forget(E_NEW_LOCAL_DATA.ZORVUS_COOKIE)
    this.cookie = cookie
    this.authorizedUser ??= userOf(cookie)
    this.pushLogin()
  }

  getPlayerCookie(): LoginCookie | undefined {
    return this.cookie
  }

  /** Keeps the login for the next start, if it names a user. */
  saveMyCookie() {
    const { cookie } = this
    if (cookie?.qolo_ol_home_uid) ofDevice.disk.write(E_LOCAL_DATA.COOKIE_INFO, cookie)
  }

  /** Takes the login that all services share. On signing in it comes before the cookie, so that both go out together. */
  setAuthorIzation(token: string | undefined) {
    if (token) {
      this.authorization = token
      this.authorizedUser = undefined
    }
    this.pushAgain()
  }

  /** The last authorization, also of somebody who has left; requests carry `getRequestAuthorization`. */
  getAuthorIzation(): string {
    return this.authorization
  }

  /** What requests carry as `qolo_ol_home_auth`: nothing that belonged to another child. */
  getRequestAuthorization(): string {
    const { authorizedUser } = this
    return authorizedUser === undefined || authorizedUser === userOf(this.cookie) ? this.authorization : ''
  }

  setZOrvusCookie(cookie: EnglishCookie) {
    this.zorvusCookie = cookie
    if (cookie) ofDevice.disk.write(E_NEW_LOCAL_DATA.ZORVUS_COOKIE, cookie)
    this.pushAgain()
  }

  getZOrvusCookie(): EnglishCookie | undefined {
    return this.zorvusCookie
  }

  // The user

  /** Takes the user's record, and keeps it for later starts unless told otherwise. Without one it signs out. */
  setPlayerInfo(player: User | null | undefined, isSave = true) {
    if (!player) {
      this.leave()
      const keys = [E_LOCAL_DATA.USER_INFO, E_LOCAL_DATA.COOKIE_INFO, E_NEW_LOCAL_DATA.ZORVUS_COOKIE]
      for (const key of keys) ofDevice.disk.forget(key)
      return
    }
    this.playerInfo = player
    if (!isSave) return
    ofDevice.disk.write(E_LOCAL_DATA.USER_INFO, player)
    this.saveMyCookie()
  }

  /**
   * Ends a sign-in with the stored login that failed. Only a login that the service refused is forgotten: after a lost
   * network the next start tries it again.
   */
  giveUpSignIn(error: unknown) {
    const { code } = (error as { data?: { code?: number } } | undefined)?.data ?? {}
    if (code === E_RESP_CODE.COOKIE_OUTDATA) this.setPlayerInfo(undefined, false)
    else this.leave()
  }

  getPlayerInfo(): User {
    return this.playerInfo
  }

  /** "0" when nobody is signed in. While pages come back after a shutdown, only the login tells who is here. */
  getUserId(): string {
    const { qolo_ol_home_uid: uid } = this.cookie ?? terrok.getCookieSyn() ?? {}
    return `${this.playerInfo.id ?? (uid || 0)}`
  }

  setUserId(id: number | string) {
    this.playerInfo.id = id
  }

  /** The grade, "0" when it is unknown. */
  getLevel(): string {
    return `${this.playerInfo.attendClass ?? 0}`
  }

  setUserStep(grade: number) {
    this.playerInfo.attendClass = grade
  }

  /** The video about the new grade is due. */
  getShowGradeVideo(): boolean {
    return this.playerInfo.upgrade?.showVideo === 1
  }

  getAttendClassString(): string {
    const grade = Number(this.playerInfo.attendClass)
    return E_CLASS[grade] ? Constant.E_CLASS_NAME[grade] : '未填写年级'
  }

  /** Takes an answer about the user; tells whether anything changed. Without a `dhash` it replaces none. */
  setUserInfo(info: UserInfo | null | undefined): boolean {
    const held = this.mUserInfo
    if (info && held && !differ(info, held)) return false
    this.mUserInfo = info ?? undefined
    if (info) this.saveEnglishNeedData()
    return true
  }

  getUserInfo(): UserInfo | undefined {
    return this.mUserInfo
  }

  /** The grade; the youngest while it is unknown. */
  getUserInfoToAttendClass(): number {
    return this.mUserInfo?.data?.attendClass || E_CLASS.KID_1
  }

  /** While nothing is known a user counts as paying. */
  getStudentPayStatus(): boolean {
    const user = this.mUserInfo?.data
    return !user || user.payStatus === E_PAY_STATUS.PAYED
  }

  /** Hands the English area what it must know. */
  abstract saveEnglishNeedData(): void

  /** Forgets the child, and lets everybody know. */
  protected leave() {
    this.authorizedUser ??= userOf(this.cookie) ?? NOBODY
    this.lastUser = userOf(this.cookie) ?? this.lastUser
    this.playerInfo = {}
    this.mUserInfo = undefined
    this.cookie = undefined
    this.zorvusCookie = undefined
    terrok.clearCookieSyn()
    EventNotice.instance().Emit(EVENT_CHILD_LEFT)
  }

  private pushAgain() {
    if (this.cookie?.qolo_ol_home_token) this.pushLogin()
  }

  /** The headers are always replaced as a whole; with them go the answers that the last login got. */
  private pushLogin() {
    const { qolo_ol_home_uid: uid, qolo_ol_home_time: time, qolo_ol_home_token: token } = this.cookie ?? {}
    // Pages that came back have brought it along, and the device may be late to tell it.
    const { uid: before, 'X-USER-TOKEN': english } = terrok.getCookieSyn() ?? {}
    terrok.setCookieSyn({
      uid,
      time,
      token,
      VERSION_NUMBER,
      'X-USER-TOKEN': this.zorvusCookie?.token ?? (`${before}` === `${uid}` ? (english as string) : undefined),
      qolo_ol_home_auth: this.getRequestAuthorization(),
    })
    this.saveMyCookie()
  }
}

const userOf = (cookie: LoginCookie | undefined) => cookie && `${cookie.qolo_ol_home_uid}`

const differ = ({ dhash: a }: UserInfo, { dhash: b }: UserInfo) => a !== undefined && b !== undefined && a !== b
