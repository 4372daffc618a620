/** Reports an event with its fields: texts, numbers and flags. */
export type Report = (fields: object) => void

/** Ids by group and event. */
type Ids = Record<string, Record<string, string>>

/** A function for each event of each group. */
export type Catalogue<I extends Ids> = { readonly [G in keyof I]: { readonly [E in keyof I[G]]: Report } }

/**
 * Makes the functions, each when it is asked for. Some screens pass on the name of an event that they were given, so
 * any name has one; without an id it does nothing.
 */
export function catalogue<I extends Ids>(ids: I, send: (id: string, fields: object) => void): Catalogue<I> {
  const groups = Object.entries(ids).map(([group, events]) => [group, new Proxy(events, { get: reporter(send) })])
  return Object.fromEntries(groups)
}

const reporter =
  (send: (id: string, fields: object) => void) =>
  (events: Record<string, string>, name: string): Report =>
  (fields) => {
    if (events[name]) send(events[name], fields)
  }
