import { EVENT_PLAY_ANIMATION } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import type { LoginCookie } from '../../core/session/records'
import type { ParamRespProto } from '../../terrok/request/envelope'

/** The user that came with a sign-in; some answers hold the login's cookie in it. */
export interface SignedIn {
  is_new_user?: number | null
  cookie?: LoginCookie
}

/** Hands a sign-in to the login page, which lets the child in. */
export function handOver({ respData: data, cookie, protoData }: ParamRespProto<SignedIn>) {
  EventNotice.instance().Emit(EVENT_PLAY_ANIMATION, { data, cookie: cookie ?? data?.cookie, protoData })
}
