/*
 * Gathers the routes of all files below `routes` into one map when it loads, where `findRoute`
 * looks paths up.
 */
import type { Route } from './route'

const files = import.meta.glob<Record<string, Route>>('./routes/**/*.ts', { eager: true, import: 'default' })
const table = new Map<string, Route>()

for (const [file, routes] of Object.entries(files))
  for (const [path, route] of Object.entries(routes)) {
    // Names are kept without a leading slash, so `findRoute` must get them without one.
    const name = path.replace(/^\//, '')
    if (table.has(name)) throw new Error(`${file} answers ${name}, which another file answers already`)
    table.set(name, route)
  }

/** The first of these paths that a feature answers. */
export function findRoute(paths: string[]) {
  for (const path of paths) {
    const route = table.get(path)
    if (route) return { path, route }
  }
}
