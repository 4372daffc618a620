import type { E_ENVIRONMENT_TYPE } from '../../common/servers'

/** Which environment each of the clients that send for themselves talks to; none leaves a client as it is. */
export interface Environments {
  park?: E_ENVIRONMENT_TYPE
  messages?: E_ENVIRONMENT_TYPE
  mall?: E_ENVIRONMENT_TYPE
  gateway?: E_ENVIRONMENT_TYPE
}

/**
 * What the session asks of rooms that build on it. An import would close a circle, so the start hands these in,
 * with `Object.assign`, before the session is first used.
 */
export const above = {
  /** Told once, before any request. */
  chooseServers(_environments: Environments) {},
  /** The service names the playground's servers, the first choice first. */
  setParkServers(_addresses: string[] | undefined) {},
  /** Asks the playground's server for the newest version of the client. */
  async newestVersion(): Promise<string | undefined> {
    return undefined
  },
  /** Opens the way to the debug console. */
  enableConsole() {},
}
