/** Puts the values in place of {0} to {9}; each mark is replaced where it first stands. */
export function formatString(message: string, ...values: unknown[]): string {
  let text = message
  // A function as the replacement, because "$&" in a value would mean something to `replace`.
  for (const [i, value] of values.slice(0, 10).entries()) text = text.replace(`{${i}}`, () => toText(value))
  return text
}

/** Time since the log began, as "^^ [hours:minutes:seconds.ms]". */
export function timeStamp(ms: number): string {
  const two = (n: number) => `${Math.floor(n)}`.padStart(2, '0')
  return `^^ [${two(ms / 3_600_000)}:${two((ms / 60_000) % 60)}:${two((ms / 1000) % 60)}.${ms % 1000}]`
}

/** Readable text of any value: errors with their trace, records as JSON. */
export function toText(value: unknown): string {
  if (value instanceof Error) return value.stack ?? `${value.name}: ${value.message}`
  if (typeof value !== 'object' || value === null) return String(value)
  try {
    return JSON.stringify(value)
  } catch {
    // Circles, such as a node and its parent.
    return String(value)
  }
}

/** The calls that led to a line of the log. */
export function callTrace(): string {
  return new Error('trace').stack ?? ''
}
