import type { Picture } from './kit/picture.ts'
import type { Skeleton } from './kit/skeleton.ts'
import type { Sound } from './kit/sound.ts'

export type Recipe = Picture | Skeleton | Sound

/** What a file in `recipes/` exports as its default: how each path's file is made. */
export type Recipes = Record<string, Recipe>

const files = import.meta.glob<Recipes>('./recipes/**/*.ts', { eager: true, import: 'default' })

const entries = Object.entries(files).flatMap(([file, recipes]) =>
  Object.entries(recipes).map(([path, recipe]) => ({ file, path, recipe })),
)

/** Every recipe by its path. A file is found by its place in `recipes/`; no list names it. */
export const book: ReadonlyMap<string, Recipe> = new Map(entries.map(({ path, recipe }) => [path, recipe]))

/** Paths with recipes in two files, where only one can count. */
export const doubled = entries.filter(({ file, path }, i) =>
  entries.some((other, j) => j < i && other.path === path && other.file !== file),
)
