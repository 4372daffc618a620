import { reqAbroadMap } from '../../common/request_paths'
import { EventNotice } from '../../core/event/EventNotice'
import { ask } from '../ask'
import { BaseModel } from '../home/BaseModel'
import { LoginData } from './LoginData'

/** [dial code]: the one of the place that the child is in. */
export const EVENT_LOGIN_IPINFO_DATA = 'event_login_ipInfo_data'

/** Shown abroad until somebody knows better. */
const FIRST_ABROAD = '65'

interface IpInfo {
  areaCode?: number | string
}

/** What a sign-in abroad must know besides. */
export class LoginModel extends BaseModel {
  private static one: LoginModel | undefined

  static instance(): LoginModel {
    return (LoginModel.one ??= new LoginModel())
  }

  /** Asks where the child is, and tells its dial code on the event bus. */
  async reqIpInfo(): Promise<IpInfo | null> {
    const info = await this.noted<IpInfo | null>('reqIpInfo', reqAbroadMap.ipInfo).catch((error) => {
      LoginData.instance().ipInfo = FIRST_ABROAD
      EventNotice.instance().Emit(EVENT_LOGIN_IPINFO_DATA, FIRST_ABROAD)
      throw error
    })
    LoginData.instance().ipInfo = info
    if (info?.areaCode) EventNotice.instance().Emit(EVENT_LOGIN_IPINFO_DATA, info.areaCode)
    return info
  }

  /** Whether a phone has an account; fails when nobody can tell. */
  async isRegistered(mobileCipher: string, areaCode: string): Promise<boolean> {
    const reqData = { mobileCipher, areaCode, cipherParams: ['mobileCipher'] }
    const data = await this.noted<{ isRegistered?: boolean } | null>('isRegistered', reqAbroadMap.isRegistered, reqData)
    return !!data?.isRegistered
  }

  private async noted<T>(name: string, proto: string, reqData?: Record<string, unknown>): Promise<T> {
    try {
      return (await ask.accounts<T>(proto, reqData)).respData
    } catch (error) {
      this.errHandler('LoginModel', name, error)
      throw error
    }
  }
}
