import type { ServerReply } from '../../terrok/request/envelope'

/** What the service tells about a user. It may leave anything out. */
export interface User {
  id?: number | string | null
  name?: string | null
  avatar?: string | null
  /** Stars. */
  score?: number | null
  /** Grade, an `E_CLASS`. */
  attendClass?: number | null
  /** An `E_PAY_STATUS`. */
  payStatus?: number | null
  /** An `E_STUDENT_TYPE`. */
  studentType?: number | null
  /** An `E_IS_NEW_USER`. */
  isNewUser?: number | null
  englishNickName?: string | null
  deviceId?: string | null
  birthday?: string | null
  /** An `E_NEED_EVALUATION`. */
  isGradeEvaluation?: number | null
  unionid?: string | null
  /** `showVideo` is 1 when the video about the new grade is due. */
  upgrade?: { showVideo?: number } | null
}

/** A whole answer about the user. `dhash` stands for its data, to tell whether a later one differs. */
export type UserInfo = ServerReply<User> & { dhash?: number }

/** The login as the service sent it; other fields are kept with it. */
export interface LoginCookie {
  qolo_ol_home_uid?: string | number
  /** When the user signed in. */
  qolo_ol_home_time?: string | number
  qolo_ol_home_token?: string
}

/** Login of the English course; other fields are kept with it. */
export interface EnglishCookie {
  token?: string
}

/** Set-up of the lessons; the client reads none of it. */
export type CourseConfig = Record<string, unknown>

/** The evaluation of a child's grade; `status` 2 is done. */
export interface GradeEvaluation {
  status?: number
}

/** How a child books lessons. */
export interface Appointment {
  isAppointment?: number
  qrCodeUrl?: string
  appointmentUrl?: string
}

/** The home's list of courses, as far as others than the home read it. */
export interface CourseList {
  grade?: GradeEvaluation | null
  appointment?: Appointment | null
}
