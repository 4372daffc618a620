/**
 * Whether one dotted version is at least another, part by part as numbers. Parts that only one of them has decide
 * nothing, so "2.7" is neither at least "2.7.0" nor the other way round: hosts always tell three parts.
 */
export function isNewVersion(version: string, least: string): boolean {
  if (version === least) return true
  const other = least.split('.')
  for (const [i, part] of version.split('.').entries()) {
    const difference = Number.parseInt(part, 10) - Number.parseInt(other[i], 10)
    if (difference) return difference > 0
  }
  return false
}
