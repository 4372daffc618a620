/** Space that some keyboards put between what was typed and what they suggest. */
const KEYBOARD_SPACE = /\u2006/g

/** Room that a text takes: 1 for a Latin letter, 2 for a Chinese one. */
export function getBLen(value: unknown): number {
  let width = 0
  for (const letter of `${value ?? ''}`) width += widthOf(letter)
  return width
}

/** As much of a text's beginning as fits into a width. */
export function cutStr(text: string, limit: number): string {
  let width = 0
  let end = 0
  for (const letter of text) {
    width += widthOf(letter)
    if (width > limit) break
    end += letter.length
  }
  return text.slice(0, end)
}

/** As much of a text as fits into the limit, with "..." behind it if anything was cut off. */
export function omission(text: string, limit: number): string {
  return getBLen(text) > limit ? `${cutStr(text, limit)}...` : text
}

/** Drops the first of a text's separators. */
export function getStrByAnyCut(text: string, separator: string): string {
  return text.replace(separator, '')
}

/** Drops tags and fixed spaces. */
export function analysisHtmlToText(html: string): string {
  return html.replace(/<[^>]*>/g, '').replaceAll('&nbsp;', '')
}

export function urlIsImage(path: string): boolean {
  return /\.(png|jpe?g)([?#]|$)/i.test(path)
}

/** Address of a picture made smaller by the store that it lies in; there are two kinds, which read one part each. */
export function getImageResizerUrl(url: string, percent = 40, isRounded = true): string {
  const corners = isRounded ? '/rounded-corners,r_30' : ''
  return `${url}?x-oss-process=image/resize,p_${percent}${corners}&imageMogr2/thumbnail/!${percent}p`
}

// What login pages accept. Each returns the text, or nothing if it can't be right.

/** At home eleven digits that begin with 1, elsewhere up to 15 letters. */
export function updataPhoneNumber(text: string, isHome: boolean): string {
  return typed(text, isHome ? /^1\d{10}$/ : /^.{0,15}$/)
}

/** 6 to 16 letters, at least six of them plain ones or digits in a row. */
export function updataPassword(text: string): string {
  return typed(text, /^(?=.{6,16}$).*[0-9A-Za-z]{6}/)
}

/** Four digits or more. */
export function updataSMSCode(text: string): string {
  return typed(text, /^\d{4}/)
}

function typed(text: string, right: RegExp): string {
  const clean = text.replace(KEYBOARD_SPACE, '')
  return right.test(clean) ? clean : ''
}

/** Pictures such as "😀" are two units of a text and twice as wide as a Chinese letter. */
function widthOf(letter: string): number {
  return letter > '\u00ff' ? 2 * letter.length : 1
}
