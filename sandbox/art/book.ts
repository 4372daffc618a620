import type { Picture } from './kit/picture.ts'
import type { Skeleton } from './kit/skeleton.ts'
import type { Sound } from './kit/sound.ts'

export type Recipe = Picture | Skeleton | Sound

/** What a file in `recipes/` exports as its default: how each path's file is made. */
export type Recipes = Record<string, Recipe>

const files = import.meta.glob<Recipes>('./recipes/**/*.ts', { eager: true, import: 'default' })

/** Every recipe by its path. A file is found by its place in `recipes/`; no list names it. */
export const book: ReadonlyMap<string, Recipe> = new Map(
  Object.values(files).flatMap((recipes) => Object.entries(recipes)),
)
