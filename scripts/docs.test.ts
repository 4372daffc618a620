/*
 * Keeps the Markdown documents in step with the source tree. One test writes the TypeScript files
 * quoted in them over a copy of `src` and lets `tsc` check the result. The others compare names
 * with folders on disk: paths in backticks, the room table of `docs/rooms.md`, and the folders of
 * the trees that run parallel to `src/view`.
 */
import { spawnSync } from 'node:child_process'
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, test } from 'vitest'

const guides = readdirSync('docs').filter((file) => file.endsWith('.md'))
const documents = ['README.md', 'sandbox/art/README.md', ...guides.map((file) => `docs/${file}`)]

/**
 * A lookahead without width, so `split` cuts before each path line and leaves it at the head of
 * its part, where `pathOf` reads it. Text before the first path line fails the same pattern and is
 * dropped.
 */
const FILE = /^(?=\/\/ (?:src|sandbox)\/)/m

test('the files that the documents build compile', () => {
  const folder = '.cache/docs'
  rmSync(folder, { recursive: true, force: true })
  cpSync('src', `${folder}/src`, { recursive: true })
  const blocks = documents.flatMap((file) => readFileSync(file, 'utf8').match(/(?<=^```ts\n)[\s\S]*?(?=^```$)/gm) ?? [])
  const files = blocks.flatMap((block) => block.split(FILE)).filter((text) => FILE.test(text))
  for (const text of files) {
    const path = join(folder, pathOf(text))
    mkdirSync(dirname(path), { recursive: true })
    writeFileSync(path, text)
  }
  // Comes after the copy and the writing, as it edits the copied `all.ts`.
  nameTables(folder, files)
  // They import from the project as if they lay in it.
  const compilerOptions = { rootDirs: ['.', '../..'], types: ['node', 'vite/client'] }
  const settings = {
    extends: '../../tsconfig.json',
    compilerOptions,
    include: [...files.map(pathOf), 'src/model/event_values.ts', '../../sandbox/**/*.d.ts'],
  }
  writeFileSync(`${folder}/tsconfig.json`, JSON.stringify(settings))
  const { stdout } = spawnSync('node_modules/.bin/tsc', ['--noEmit', '-p', folder], { encoding: 'utf8' })
  // The compiler prints its errors to stdout, so a failure shows them in the diff. The count
  // guards against a pattern that finds no files and would pass with nothing compiled.
  expect([files.length > 0, stdout]).toEqual([true, ''])
})

test('what the documents name is there', () => {
  const named = documents.flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(/`((?:src|sandbox|e2e|bench|scripts|public)\/[\w./]*)`/g)].map(
      ([, path]) => path,
    ),
  )
  const places = [...named, ...rooms()]
  // A path may be a folder or full file name, or leave out its ending: `src/clock/clock` is found
  // as `clock.ts`.
  expect(places.filter((path) => ['', '.ts', '.test.ts'].every((ending) => !existsSync(path + ending)))).toEqual([])
})

/** Each file begins with its path. */
const pathOf = (text: string) => text.slice('// '.length, text.indexOf('\n'))

/** A new room's table of pages is named beside the others, as the guide says. */
function nameTables(folder: string, files: string[]) {
  const all = `${folder}/src/model/pages/all.ts`
  for (const [, room] of files
    .map((text) => /^\/\/ src\/model\/pages\/(\w+)\.ts/.exec(text))
    .filter((found) => !!found)) {
    // Read anew in each round, so that a second room is added to the first one's edit.
    const text = readFileSync(all, 'utf8').replace('const PAGES = {', `const PAGES = {\n  ...${room},`)
    writeFileSync(all, `import { ${room} } from './${room}'\n${text}`)
  }
}

/** The rooms in the map's table. */
function rooms(): string[] {
  // Reads the part before the first second-level heading. A row ending in a cell with `shop`,
  // `mall` gives `src/view/shop` and `src/view/mall`.
  const [map] = readFileSync('docs/rooms.md', 'utf8').split('\n## ')
  const rows = map.matchAll(/^\| .*\| (`.*`) +\|$/gm)
  return [...rows].flatMap(([, cell]) => [...cell.matchAll(/`([^`]+)`/g)].map(([, name]) => `src/view/${name}`))
}

test('the map names every room', () => {
  // The path is glued to the names, so it must be empty or end with a slash.
  const foldersOf = (path: string) =>
    readdirSync(`src/view/${path}`, { withFileTypes: true }).flatMap((one) =>
      one.isDirectory() ? path + one.name : [],
    )
  const named = new Set(rooms())
  // A layout that nothing opens.
  const all = [...foldersOf(''), ...foldersOf('mini_game/')].filter((room) => room !== 'mini_game/reviewdemo')
  expect(all.filter((room) => !named.has(`src/view/${room}`))).toEqual([])
})

test('a room has the name of its pages in every tree', () => {
  const service = 'sandbox/service'
  const trees = ['src/ui', 'src/model', `${service}/routes`, `${service}/state`, 'sandbox/art/recipes', 'e2e']
  const folders = trees.flatMap((tree) =>
    (readdirSync(tree, { recursive: true }) as string[])
      .filter((path) => statSync(join(tree, path)).isDirectory())
      .map((path) => [tree, path]),
  )
  // Parts of a room, and what is for all of them
  const isOther = (path: string) => /^(lesson|key_board|pages.*)$|\/(openers|topics|boards)$/.test(path)
  // `shop/topics` passes as part of a room, but a `topics` folder at the top of a tree needs its
  // match in `src/view`.
  expect(folders.filter(([, path]) => !existsSync(join('src/view', path)) && !isOther(path))).toEqual([])
})
