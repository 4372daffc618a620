import type { FunctionNode, Node } from './code.ts'

/** Stands within a text for what can't be told before the client runs. */
export const GAP = '\0'

/** What an expression may be: a text, a list, or code, with what the functions round it were called with. */
export type Value = string | List | { node: Node; bound: Bound }

export interface List {
  /** What each item may be. */
  list: Value[][]
  /** There may be fewer or more of them, in any order. */
  isLoose?: boolean
}

/** What each parameter of a function may be, while it runs. */
export type Bound = ReadonlyMap<FunctionNode, Value[][]>

/** What a method makes of a text or a list. */
type Method = (
  owner: Value[],
  given: () => Value[][],
  call: (made: Value | undefined, ...args: Value[][]) => Value[],
) => Value[]

const same: Method = (owner) => owner
const map: Method = (owner, given, call) => {
  const { list, isLoose } = listOf(owner)
  const [[make] = []] = given()
  return [{ list: list.map((one, i) => call(make, one, [isLoose ? GAP : String(i)])), isLoose }]
}
const loose: Method = (owner) => [{ ...listOf(owner), isLoose: true }]

export const methods: Partial<Record<string, Method>> = {
  map,
  flatMap: (...all) => [{ list: listOf(map(...all)).list.flatMap((one) => listOf(one).list), isLoose: true }],
  slice: loose,
  filter: loose,
  reverse: loose,
  sort: loose,
  trim: same,
  toString: same,
  find: (owner) => listOf(owner).list.flat(),
  at: (owner) => listOf(owner).list.flat(),
  concat: (owner, given) => [{ list: [owner, ...given()].flatMap((one) => listOf(one).list), isLoose: true }],
  entries: (owner) => [{ list: listOf(owner).list.map((one, i) => [{ list: [[String(i)], one] }]) }],
  split: (owner, given) => {
    const by = texts(given()[0])[0] ?? ''
    return texts(owner).map((text) => ({ list: text.split(by.startsWith('/') ? /\s+/ : by).map((one) => [one]) }))
  },
  replace: (owner, given) => {
    const [[from] = [], [to] = []] = given().map(texts)
    const isPlain = from && !from.startsWith('/') && to !== undefined
    return texts(owner).map((text) => (isPlain ? text.replace(from, to) : GAP))
  },
  join: (owner, given) => {
    const [first = [], ...more] = listOf(owner).list.map(texts)
    return more.reduce((before, one) => joined(joined(before, texts(given()[0])), one), first)
  },
}

export const texts = (values: Value[] = []) => [...new Set(values.filter((value) => typeof value === 'string'))]

export const joined = (heads: string[], tails: string[]) => heads.flatMap((head) => tails.map((tail) => head + tail))

export const added = (a: string[], b: string[]) =>
  a.flatMap((one) =>
    b.map((other) => {
      if (!NUMBER.test(one) || !NUMBER.test(other)) return one + other
      return one === GAP || other === GAP ? GAP : String(Number(one) + Number(other))
    }),
  )
const NUMBER = /^(\d+|\0)$/

export const numbers = (lengths: string[]) =>
  lengths.every((length) => /^\d{1,3}$/.test(length))
    ? Array.from({ length: Math.max(...lengths.map(Number)) }, (_, i) => [String(i)])
    : [[GAP]]

export function listOf(values: Value[]): List {
  const lists = values.map((value) =>
    typeof value === 'object' && 'list' in value ? value : { list: [[GAP]], isLoose: true },
  )
  return lists.length === 1 ? lists[0] : { list: lists.flatMap(({ list }) => list), isLoose: true }
}
