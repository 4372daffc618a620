import { from, until } from './draw'

export const signOf = (a: number, b: number) => (a > b ? '>' : a < b ? '<' : '=')

/** Two pairs of numbers up to `most`; the second has none of the first's. */
export function pairs(most: number, tries: number, lastResort: number): [number, number][] {
  const first: [number, number] = [from(1, most), from(1, most)]
  const other = () =>
    until(
      (number) => !first.includes(number),
      tries,
      () => from(1, most),
      lastResort,
    )
  return [first, [other(), other()]]
}

/** Two groups of things, and by how many they differ. */
export function groups(): [number, number] {
  const first = from(1, 10)
  return [
    first,
    until(
      (count) => count !== first,
      20,
      () => from(1, 10),
      1,
    ),
  ]
}

/** How two kinds are mixed among so many pieces: both are there. */
export function kinds(count: number): (1 | 2)[] {
  const made: (1 | 2)[] = []
  for (let i = 0; i < count; i++) {
    const wanted = from(1, 10) >= 5 ? 1 : 2
    const isFull = made.filter((kind) => kind === wanted).length === count - 1
    made.push(isFull ? (wanted === 1 ? 2 : 1) : wanted)
  }
  return made
}
