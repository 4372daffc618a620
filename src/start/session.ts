import { forSession } from '../core/request/for_session'
import { above } from '../core/session/above'

/** Hands the session what stands above it. Before anything asks the session. */
export function connectSession() {
  Object.assign(above, forSession, {
    // Only testers ever load it.
    enableConsole: () => import('../view/gm/GM').then(({ GM }) => GM.enable()),
  } satisfies Partial<typeof above>)
}
