/**
 * Whether version `a` is at least `b`, compared part by part as numbers: "2.10.0" is newer than "2.9.9".
 * Versions of different length that agree as far as both go are not comparable, and the answer is no.
 */
export function isNewVersion(a: string, b: string): boolean {
  if (a === b) return true
  const others = `${b}`.split('.')
  for (const [i, part] of `${a}`.split('.').entries()) {
    const difference = Number.parseInt(part, 10) - Number.parseInt(others[i], 10)
    if (difference) return difference > 0
  }
  return false
}
