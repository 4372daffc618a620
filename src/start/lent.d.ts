// What `older_browsers.ts` lends to browsers that lack it. Younger functions than these don't compile in `src/`.

interface ObjectConstructor {
  hasOwn(holder: object, name: PropertyKey): boolean
}

interface String {
  replaceAll(part: string, by: string): string
}

interface Array<T> {
  findLast(test: (item: T, index: number, list: T[]) => unknown): T | undefined
  findLastIndex(test: (item: T, index: number, list: T[]) => unknown): number
}

interface ReadonlyArray<T> {
  findLast(test: (item: T, index: number, list: readonly T[]) => unknown): T | undefined
  findLastIndex(test: (item: T, index: number, list: readonly T[]) => unknown): number
}
