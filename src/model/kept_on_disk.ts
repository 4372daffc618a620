import { CPlayerInfo } from '../core/session/CPlayerInfo'

/** What the device keeps under a key; nothing if it keeps nothing. */
export const keptOnDisk = <T>(key: string): Promise<T | undefined> =>
  new Promise((resolve) =>
    CPlayerInfo.instance().getHardDisk<T>(
      key,
      ({ value }) => resolve(value),
      () => resolve(undefined),
    ),
  )
