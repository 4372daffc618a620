import { E_MODULE_CHARS } from '../../common/host_abilities'
import { E_ENVIRONMENT_TYPE, type Servers, servers } from '../../common/servers'
import {
  E_RESP_CODE,
  type ParamReqProto,
  type ParamRespProto,
  type ServerReply,
  toAnswer,
} from '../../terrok/request/envelope'
import { terrok } from '../../terrok/terrok'
import type { Headers } from '../../velth/http_client'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { type DirectRequest, formatPath, post, timedOut } from './direct'
import { type Failure, failure, quietFailure, silently } from './failures'
import { gatewayHeaders } from './headers'

/**
 * Asks a service behind the gateway. A host that knows more than one server sends for it, and the framework may answer
 * from what it keeps; under other hosts the page itself sends.
 */
export class ServiceClient {
  /** Body of requests without one. */
  protected readonly emptyBody: DirectRequest['emptyBody'] = '666'
  private environment = E_ENVIRONMENT_TYPE.UAT

  constructor(
    private readonly addressIn: (environment: Servers) => string,
    private readonly failure: Failure,
  ) {}

  /** Base address. */
  get mDomain(): string {
    // Pages that open again at a start may ask before anybody else has.
    CPlayerInfo.instance().updatePlatform()
    return this.addressIn(servers.environments[this.environment])
  }

  /** Takes the servers of an environment; one that doesn't exist changes nothing. */
  updateDomain(environment: E_ENVIRONMENT_TYPE | undefined) {
    if (environment !== undefined && servers.environments[environment]) this.environment = environment
  }

  /** Fails with the whole answer as the error's data, or without data when nobody answered in time. */
  reqProto<T = unknown>({ proto, reqData, isForceRequest, isQuiet }: ParamReqProto): Promise<ParamRespProto<T>> {
    return CPlayerInfo.instance().getUpdateCheckNew(E_MODULE_CHARS.MULTIDOMAIN, false)
      ? terrok.reqProto({ proto, reqData, isForceRequest, isQuiet, domain: this.mDomain })
      : this.sendDirectly({ proto, reqData }, isQuiet)
  }

  protected createHeaders(): Headers {
    return gatewayHeaders()
  }

  private async sendDirectly<T>(request: ParamReqProto, isQuiet?: boolean): Promise<ParamRespProto<T>> {
    const { proto } = request
    const url = this.mDomain + formatPath(proto)
    const sent = { request, url, headers: this.createHeaders(), emptyBody: this.emptyBody }
    const reply = await post(sent)
    if (!reply) throw timedOut(request)
    if (reply.code !== E_RESP_CODE.SUCCESS) throw (isQuiet ? silently(this.failure) : this.failure)(sent, reply)
    terrok.getLogger().sdk('收到协议: {0}', proto)
    return toAnswer(proto, reply as ServerReply<T>)
  }
}

/** The child's messages. */
export const aic_proto = new ServiceClient(({ gateway }) => gateway, quietFailure)

/** The coin mall. */
export const nibos_proto = new ServiceClient(({ mall }) => mall, failure)
