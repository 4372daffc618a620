import { isPlain } from './plain'

const secretName = /token|cookie|authori[sz]ation|_auth$|passw|pwd|secret|smscode|verificationcode|mobile(cipher)?$/i
const inText = secretName.source.replace(/\$/g, '(?![\\w-])')
const mention = new RegExp(inText, 'i')
const named = `[\\w-]*(?:${inText})[\\w-]*`
// The same JSON may stand in a text as it is, or escaped once or more because it was itself a value in JSON.
// A text may also have been cut in the middle of a secret.
const plainJson = new RegExp(`("${named}"\\s*:\\s*")(?:[^"\\\\]|\\\\.)*\\\\?("|$)`, 'gi')
const escapedJson = new RegExp(`((\\\\+")${named}\\2\\s*:\\s*\\2).*?(\\2|$)`, 'gi')
const inAddress = new RegExp(`([?&]${named}=)[^&#\\s"]*`, 'gi')

/** Stands where a secret stood. */
export const HIDDEN = '***'

/** A flag or a number under a secret's name ("hasToken") tells nothing that must stay hidden. */
export function isSecret(name: string, value: unknown): boolean {
  return !!value && (typeof value === 'string' || typeof value === 'object') && secretName.test(name)
}

/**
 * A value without its tokens, cookies, passwords, codes and phone numbers, for whatever is written to a log.
 * A value that holds none comes back as it is; objects of classes are not looked into.
 */
export function hideSecrets(value: unknown): unknown {
  return typeof value === 'string' ? hideInText(value) : hideInRecord(value, new Set())
}

function hideInText(text: string) {
  if (!mention.test(text)) return text
  return text
    .replace(plainJson, `$1${HIDDEN}$2`)
    .replace(escapedJson, `$1${HIDDEN}$3`)
    .replace(inAddress, `$1${HIDDEN}`)
}

function hideInRecord(value: unknown, above: Set<unknown>): unknown {
  if (typeof value === 'string') return hideInText(value)
  if (!isPlain(value) || above.has(value)) return value
  above.add(value)
  let copy: Record<string, unknown> | undefined
  for (const [name, field] of Object.entries(value)) {
    const shown = isSecret(name, field) ? HIDDEN : hideInRecord(field, above)
    if (shown === field) continue
    copy ??= (Array.isArray(value) ? [...value] : { ...value }) as Record<string, unknown>
    copy[name] = shown
  }
  above.delete(value)
  return copy ?? value
}
