/** What a field takes. */
export interface Rules {
  /** Letters it takes, as in "0-9A-Za-z"; with "^" before them, those that it refuses. Empty takes all. */
  restrict: string
  /** 0 for any number. */
  maxChars: number
}

/**
 * What becomes of a field's text after typing or pasting: refused letters go, those that Chinese keyboards draw wide
 * become plain ones, and when there are too many, the ones just typed before the caret go first. Answers the caret's new
 * place, too.
 */
export function admit(text: string, caret: number, { restrict, maxChars }: Rules): { text: string; caret: number } {
  let head = text.slice(0, caret)
  let tail = text.slice(caret)
  if (restrict) {
    const set = restrict.replace(/[\]\\[]/g, '\\$&')
    const refused = new RegExp(set.startsWith('^') ? `[${set.slice(1)}]` : `[^${set}]`, 'g')
    const plain = (letter: string) => letter.normalize('NFKC').replace(refused, '')
    head = head.replace(refused, plain)
    tail = tail.replace(refused, plain)
  }
  if (maxChars > 0) {
    // By letters, not by halves of rare ones.
    tail = [...tail].slice(0, maxChars).join('')
    head = [...head].slice(0, maxChars - [...tail].length).join('')
  }
  return { text: head + tail, caret: head.length }
}
