import type { Skeleton } from './kit/motion/skeleton.ts'
import type { Picture } from './kit/picture.ts'
import type { Sound } from './kit/sound/synth.ts'

export type Recipe = Picture | Skeleton | Sound

/** What a file in `recipes/` exports as its default: how each path's file is made. */
export type Recipes = Record<string, Recipe>

const files = import.meta.glob<Recipes>('./recipes/**/*.ts', { import: 'default' })

/** Files that could not be read, with their errors: a slip in one takes no other's pictures away. */
export const broken: Record<string, unknown> = {}

const entries = (
  await Promise.all(
    Object.entries(files).map(async ([file, load]) => {
      const recipes = await load().catch((error): Recipes => {
        console.error(`The recipes in ${file} can't be used:`, error)
        broken[file] = error
        return {}
      })
      return Object.entries(recipes).map(([path, recipe]) => ({ file, path, recipe }))
    }),
  )
).flat()

/** Every recipe by its path. A file is found by its place in `recipes/`; no list names it. */
export const book: ReadonlyMap<string, Recipe> = new Map(entries.map(({ path, recipe }) => [path, recipe]))

/** Paths with recipes in two files, where only one can count. */
export const doubled = entries.filter(({ file, path }, i) =>
  entries.some((other, j) => j < i && other.path === path && other.file !== file),
)
