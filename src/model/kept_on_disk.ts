import { hostStore } from '../core/session/host_store'

/** What the device keeps under a key; nothing if it keeps nothing. */
export const keptOnDisk = hostStore.load
