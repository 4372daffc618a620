/**
 * A message of the host to the client: its name and its data. One that begins with "/" is a path of the service, which
 * the host tells for the child: `['/host/lesson/left', { liveId, attendance: 'present' }]`. With "disk:" the host keeps
 * a value on the device, where the client finds it: `['disk:is_privacy_policy', 1]`.
 *
 * With a third word the service's answer goes on to the client under that name.
 */
export type Message = [action: string, data?: unknown, then?: string]

/**
 * A page that the host draws itself, such as the classroom or a payment. Each is a file in `pages/` that bears the name
 * by which the client asks for it, or one of several in a file with a table of them.
 */
export interface HostPage<Param = unknown> {
  title: string
  about: string
  /** What a child or parent could do there, by the words of its button, and what the host then tells the client. */
  outcomes(param: Param): Record<string, Message[]>
}

/** Checks a host page's types where it is written. */
export const hostPage = <Param>(page: HostPage<Param>) => page as HostPage

/** Host pages that belong together, by the names by which the client asks for them. */
export const hostPages = (pages: Record<string, HostPage>) => pages
