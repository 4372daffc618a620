import { area_code } from '../../common/area_code'

/** A phone number as the service takes it: its region's dial code, without "+", and the number itself. */
export interface PhoneNumber {
  areaCode: string
  number: string
}

/**
 * Takes a number apart that may begin with a dial code, as address books write it: "+86…", "0086…", or "86…" at home.
 * Without one, or if nobody knows it, it belongs to the region that was chosen.
 */
export function readPhone(text: string, chosen: string): PhoneNumber {
  const abroad = /^(?:\+|00)(\d+)$/.exec(text)?.[1]
  // No country's code begins another's: the longer ones of the table are parts of a country.
  const codes = abroad ? area_code.map(({ areaCode }) => areaCode).sort((a, b) => a.length - b.length) : []
  const areaCode = [chosen, ...codes].find((code) => abroad?.startsWith(code))
  if (abroad && areaCode) return { areaCode, number: abroad.slice(areaCode.length) }
  return { areaCode: chosen, number: chosen === '86' ? text.replace(/^86(?=1\d{10}$)/, '') : text }
}
