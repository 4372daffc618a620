/** Which of its servers the service uses; the host says so at the start. */
export enum E_ENVIRONMENT_TYPE {
  /** Acceptance test. */
  UAT = 0,
  DEV = 1,
  TEST = 2,
  /** Shortly before a release. */
  PRE = 3,
  PRODUCTION = 4,
}

/** Base addresses of one environment, without a slash at the end. */
export interface Servers {
  /** The playground's server, and those that take its place, in this order, when it doesn't answer. */
  park: string[]
  /** The gateway, which also serves messages and, abroad, the login. */
  gateway: string
  mall: string
}

/** Where the service is; the deployment says it, not the code. */
export interface ServerSettings {
  /** Serves most requests; a native host sends them to an address of its own. */
  main: string
  /** By environment. */
  environments: Record<E_ENVIRONMENT_TYPE, Servers>
  /** Where videos come from until the service has told its address. */
  videos: string
}

/** Servers that one origin hands the requests on to, each by its own path. */
const behind = (root: string): Servers => ({
  park: [`${root}/park`],
  gateway: `${root}/gateway`,
  mall: `${root}/gateway/api/aic-rurire`,
})

/** Read it when it is needed: the start fills it, after this file was loaded. */
export const servers: ServerSettings = {
  main: '/service/main',
  environments: {
    [E_ENVIRONMENT_TYPE.UAT]: behind('/service'),
    [E_ENVIRONMENT_TYPE.DEV]: behind('/service'),
    [E_ENVIRONMENT_TYPE.TEST]: behind('/service'),
    [E_ENVIRONMENT_TYPE.PRE]: behind('/service'),
    [E_ENVIRONMENT_TYPE.PRODUCTION]: behind('/service'),
  },
  videos: '',
}

/** What a deployment may say: any part of it. */
export type PartialServers = Partial<Omit<ServerSettings, 'environments'>> & {
  environments?: Partial<Record<E_ENVIRONMENT_TYPE, Partial<Servers>>>
}

/** Takes what the deployment says; what it leaves out stays. */
export function setServers({ environments = {}, ...more }: PartialServers) {
  Object.assign(servers, more)
  for (const key of Object.keys(servers.environments) as unknown as E_ENVIRONMENT_TYPE[])
    Object.assign(servers.environments[key], environments[key])
}
