import { isPlain } from '../common/plain'
import { HIDDEN, hideSecrets, isSecret } from '../common/secrets'

const MOST_FIELDS = 200
const MOST_ITEMS = 20
const MOST_LETTERS = 300

/**
 * A message as short JSON without secrets, for the log. Cut, because a course list or a saved state that is
 * written out whole costs a cheap tablet several frames.
 */
export function brief(message: unknown): string {
  let fields = 0
  try {
    const text = JSON.stringify(message, (name, field) => {
      if (++fields > MOST_FIELDS) return undefined
      if (isSecret(name, field)) return HIDDEN
      if (typeof field === 'string') return hideSecrets(field.slice(0, MOST_LETTERS))
      if (Array.isArray(field)) return field.slice(0, MOST_ITEMS)
      // A page's parameters may hold a node, and with it the whole stage.
      return typeof field !== 'object' || !field || isPlain(field) ? field : `[${field.constructor?.name}]`
    })
    return text ?? ''
  } catch {
    return String(message)
  }
}
