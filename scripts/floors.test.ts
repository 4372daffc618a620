/*
 * Reads the relative imports of the non-test files in `src` with a regular expression and checks
 * two rules on the resulting graph. The first compares top folders with the table `BELOW`, and
 * counts type imports too. The second searches for circles and skips type imports, as they load
 * nothing at run time.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { posix } from 'node:path'
import { expect, test } from 'vitest'

const low = ['terrok', 'velth', 'common', 'clock']
const middle = ['core', 'runtime', 'component', 'engine', ...low]

/** The folders of `src/` that each of them may import; `start` may import all. */
const BELOW: Record<string, string[]> = {
  view: ['view', 'ui', 'model', ...middle],
  ui: ['ui', ...middle],
  model: ['model', ...middle],
  core: middle,
  runtime: middle,
  component: middle,
  terrok: low,
  velth: low,
  common: low,
  engine: ['engine', 'clock'],
  clock: ['clock'],
}

/**
 * Groups: `type`, the path of a static import, the path of a late one. Packages don't match, as a
 * path must begin with a dot. `import { type X }` counts as a value import.
 */
const IMPORT = /^(?:import|export) (type )?(?:[^'();]* from )?'(\.[^']+)'|\bimport\('(\.[^']+)'\)/gm

/** What each file imports; types are gone when it runs. */
const imports = new Map(
  (readdirSync('src', { recursive: true }) as string[])
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => /\.ts$/.test(file) && !/\.test\.ts$|(^|\/)testing[./]/.test(file))
    .map((file) => {
      const found = [...readFileSync(`src/${file}`, 'utf8').matchAll(IMPORT)]
      // From `clock/clock.ts`, `./timers` becomes `clock/timers.ts`, the form of the map's keys.
      const to = (path: string) => `${posix.join(posix.dirname(file), path)}.ts`
      return [file, found.map(([, type, path, late]) => ({ file: to(path ?? late), isType: !!type }))]
    }),
)

const floorOf = (file: string) => file.split('/')[0]

test('an import stays on its floor or goes down', () => {
  // A folder without an entry gives `undefined`, not `false`, and so may import anything.
  const up = [...imports].flatMap(([file, all]) =>
    all.filter((to) => BELOW[floorOf(file)]?.includes(floorOf(to.file)) === false).map((to) => `${file} → ${to.file}`),
  )
  expect(up).toEqual([])
})

test('no files need each other in a circle', () => {
  const free = new Set<string>()
  const circleFrom = (file: string, way: string[]): string[] | undefined => {
    // Cuts off the way that led to the circle: reaching b by a, b, c reports b, c, b.
    if (way.includes(file)) return [...way.slice(way.indexOf(file)), file]
    if (free.has(file)) return
    for (const to of imports.get(file) ?? []) {
      const circle = to.isType ? undefined : circleFrom(to.file, [...way, file])
      if (circle) return circle
    }
    // Marked once all its imports came back without a circle, so later starts needn't walk it
    // again.
    free.add(file)
  }
  expect([...imports.keys()].map((file) => circleFrom(file, [])).find(Boolean)).toBeUndefined()
})
