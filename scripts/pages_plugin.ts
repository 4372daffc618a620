import { readdirSync, readFileSync } from 'node:fs'
import { basename, dirname, join, relative, resolve } from 'node:path'
import type { Plugin } from 'vite'

const VIEWS = 'src/view'
/** The build has every late import go through this module, which would put links into the page. */
const PRELOAD = '\0vite/preload-helper.js'

/**
 * Finds the pages by their place, `src/view/<folder>/<page>.ts`, so that no list repeats the folder tree.
 *
 * `virtual:pages` has the names by folder and a loader for each folder; a folder's pages become one chunk. In the build,
 * `src/engine/loader/scripts.ts` brings the chunks.
 */
export function pages(): Plugin {
  return {
    name: 'pages',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // A chunk that needs no other would be left out.
          resolveDependencies: (file, needed, { hostType }) => (needed.length || hostType === 'html' ? needed : [file]),
        },
      },
    }),
    resolveId: (id) => (id.startsWith('virtual:pages') ? `\0${id}` : undefined),
    load(id) {
      if (id === PRELOAD) return `export { importLate as __vitePreload } from '/src/engine/loader/scripts.ts'`
      if (id === '\0virtual:pages') return index()
      if (id.startsWith('\0virtual:pages/')) return folder(id.slice('\0virtual:pages/'.length))
      // The renderer would load its events, accessibility, DOM parts and spritesheets, none of which is used.
      if (/pixi\.js\/lib\/(environment-(browser|webworker)\/\w+All|spritesheet\/init)\.mjs/.test(id)) return 'export {}'
    },
    configureServer({ watcher, environments: { client } }) {
      const changed = (file: string) => {
        if (relative(resolve(VIEWS), file).startsWith('..')) return
        client.moduleGraph.invalidateAll()
        client.hot.send({ type: 'full-reload' })
      }
      watcher.on('add', changed).on('unlink', changed)
    },
  }
}

/** Page files by folder: those that export a class of their own name, made from a layout or from another page. */
function found(): Map<string, string[]> {
  const folders = new Map<string, string[]>()
  const places = new Map<string, string>()
  for (const file of readdirSync(VIEWS, { recursive: true }) as string[]) {
    if (!file.endsWith('.ts') || file.endsWith('.test.ts')) continue
    const name = basename(file, '.ts')
    if (!new RegExp(`export class ${name} extends `).test(readFileSync(join(VIEWS, file), 'utf8'))) continue
    const place = dirname(file).replaceAll('\\', '/')
    const other = places.get(name)
    if (other !== undefined)
      throw new Error(
        `Two pages have the name ${name}, and are found by it alone: ${VIEWS}/{${other},${place}}/${name}.ts`,
      )
    places.set(name, place)
    folders.set(place, [...(folders.get(place) ?? []), name].sort())
  }
  return new Map([...folders].sort())
}

function index() {
  const folders = found()
  const loaders = [...folders.keys()].map((f) => `${JSON.stringify(f)}: () => import('virtual:pages/${f}')`)
  return `export const pages = ${JSON.stringify(Object.fromEntries(folders))}\nexport const load = {${loaders.join(', ')}}`
}

function folder(name: string) {
  const names = found().get(name) ?? []
  return names.map((page) => `export { ${page} } from '/${VIEWS}/${name}/${page}.ts'`).join('\n')
}
