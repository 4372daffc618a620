import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import type { LoginCookie } from '../../core/session/records'
import type { ParamRespProto } from '../../terrok/request/envelope'

/** The user that came with a sign-in; some answers hold the login's cookie in it. */
export interface SignedIn {
  id?: number | string
  attend_class?: number | string
  /** Both are 1 when the sign-in made the account, with a password that was sent to the phone. */
  pwdSend?: number | string
  isRegister?: number | string
  /** 3 when nobody has said it yet, as for new users. */
  sex?: number | string
  is_new_user?: number | null
  cookie?: LoginCookie
}

/** Hands a sign-in to the login page, which lets the child in. */
export function handOver({ respData: data, cookie, protoData }: ParamRespProto<SignedIn>) {
  EventNotice.instance().Emit(EVENT_PLAY_ANIMATION, { data, cookie: cookie ?? data?.cookie, protoData })
}

/** The sign-in has just made the account, and the user must be told of its password. */
export const isNewWithPassword = (user: SignedIn | undefined) =>
  Number(user?.pwdSend) === 1 && Number(user?.isRegister) === 1
