import type { E_ENVIRONMENT_TYPE } from '../../common/servers'
import type { ParamReqProto, ParamRespProto } from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import type { Headers } from '../../velth/http_client'
import { AreaConfig } from '../session/AreaConfig'
import { gatewayFailure } from './failures'
import { ServiceClient } from './service_client'

/** Asks the gateway itself. */
export class HttpUtils extends ServiceClient {
  protected override readonly emptyBody = null
  private static only: HttpUtils | undefined

  static ins(): HttpUtils {
    return (HttpUtils.only ??= new HttpUtils(({ gateway }) => gateway, gatewayFailure))
  }

  /** Takes the servers of an environment, as the other clients do by `updateDomain`. */
  setDomain(environment: E_ENVIRONMENT_TYPE | undefined) {
    this.updateDomain(environment)
  }

  /** For accounts: asks the gateway abroad, and the service's main server at home. */
  reqProto2<T = unknown>({ proto, reqData, isForceRequest, isQuiet }: ParamReqProto): Promise<ParamRespProto<T>> {
    const domain = AreaConfig.instance().isAbroad ? { domain: this.mDomain } : {}
    return terrok.reqProto({ proto, reqData, isForceRequest, isQuiet, ...domain })
  }

  protected override createHeaders(): Headers {
    const headers = super.createHeaders()
    return { ...headers, deviceid: headers.device_id }
  }
}
