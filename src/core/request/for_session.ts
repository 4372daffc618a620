/*
 * Passes the session's wishes on to the clients, so that each gets the environment meant for its
 * own service.
 */
import { REQ_VERSION } from '../../common/request_paths'
import type { Environments } from '../session/above'
import { HttpUtils } from './HttpUtils'
import { aic_proto, nibos_proto } from './service_client'
import { xs } from './xs'

/** What the session asks of the clients; the start puts it into `above`. */
export const forSession = {
  chooseServers({ park, messages, mall, gateway }: Environments) {
    xs.updateDomain(park)
    aic_proto.updateDomain(messages)
    nibos_proto.updateDomain(mall)
    HttpUtils.ins().setDomain(gateway)
  },

  setParkServers(addresses: string[] | undefined) {
    xs.updateCDNList(addresses)
  },

  async newestVersion(): Promise<string | undefined> {
    // A failed request rejects for the caller too; undefined means that an answer came without a
    // version.
    const { respData } = await xs.reqProto<{ version?: string } | null>({ proto: REQ_VERSION })
    return respData?.version
  },
}
