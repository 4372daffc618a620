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

/** What the client must know of the service's side. All of it is the deployment's to say, none of it the code's. */
export interface ServerSettings {
  /** Serves most requests; a native host sends them to an address of its own. */
  main: string
  /** By environment. */
  environments: Record<E_ENVIRONMENT_TYPE, Servers>
  /** Where videos come from until the service has told its address. */
  videos: string
  /** Shared with the service: proves that a solved picture puzzle was solved in this client. */
  puzzleKey: string
  /** Id of the account that sees a reduced client, until the service names another. */
  reviewAccount: string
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
  puzzleKey: '',
  reviewAccount: '',
}

/** Takes what the deployment says; what it leaves out stays. */
export function setServers({ environments, ...more }: Partial<ServerSettings>) {
  Object.assign(servers, more)
  Object.assign(servers.environments, environments)
}
