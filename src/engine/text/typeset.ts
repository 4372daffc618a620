import { type Look, measurerOf, measureText } from './measure'

/** A text in one look. */
export interface Run {
  text: string
  look: Look
  /** Told when the run is tapped. */
  href?: string
}

/** A run, or what of it stands in one line. */
export interface Piece extends Run {
  x: number
  width: number
}

export interface Line {
  pieces: Piece[]
  width: number
  /** Size of its largest font. */
  height: number
}

/** Text broken into lines. */
export interface Block {
  lines: Line[]
  width: number
  height: number
  /** Size of the largest font. */
  largest: number
}

/** Signs that cling to the letter before them, and those that cling to the one after. */
const CLOSING = '、。，．！？；：）》」』】〕〉”…—·'
const OPENING = '（《「『【〔〈“'
const WIDE = '\\u2E80-\\u9FFF\\uAC00-\\uD7AF\\uF900-\\uFAFF\\uFF00-\\uFFEF'
/** What stays in one line: a Latin word, or one Chinese letter, with the signs that cling to it; or blanks. */
const ATOM = new RegExp(
  `[ \\t\\u3000]+|[${OPENING}]*(?:[^\\s${WIDE}${CLOSING}${OPENING}]+[${CLOSING}]*|[^\\s${CLOSING}][${CLOSING},.!?;:%)]*)|[\\s\\S]`,
  'g',
)
const BLANK = /^[ \t\u3000]/
const TRAILING = /[ \t\u3000]+$/
const HANGING = new RegExp(`^[${CLOSING}]`)

/** Breaks runs into lines at "\n" and, with a width, wherever a line is full. */
export function typeset(runs: readonly Run[], leading: number, room = Number.POSITIVE_INFINITY): Block {
  // A box that was made as wide as its text must not break it for a rounding.
  const width = room + 0.5
  const lines: Line[] = []
  let line = newLine(lines)
  for (const run of runs) {
    const parts = run.text.split('\n')
    for (let i = 0; i < parts.length; i++) {
      if (i) line = newLine(lines)
      const text = parts[i]
      line.height = Math.max(line.height, run.look.fontSize)
      if (!text) continue
      const whole = measureText(text, run.look)
      // The usual case: all fits, and nothing has to be taken apart.
      if (line.width + whole <= width) add(line, run, text, whole)
      else line = wrap(lines, line, run, text, width)
    }
  }
  const block = { lines, width: 0, height: -leading, largest: 0 }
  for (const l of lines) {
    block.width = Math.max(block.width, l.width)
    block.height += l.height + leading
    block.largest = Math.max(block.largest, l.height)
  }
  return block
}

function wrap(lines: Line[], first: Line, run: Run, text: string, width: number): Line {
  const widthOf = measurerOf(run.look)
  let line = first
  let from = 0
  let at = 0
  let long = 0
  const close = (next: number) => {
    const full = text.slice(from, at)
    const words = full.replace(TRAILING, '')
    if (words) add(line, run, words, words === full ? long : widthOf(words))
    line = newLine(lines, run.look.fontSize)
    from = next
    long = 0
  }
  for (const [atom] of text.matchAll(ATOM)) {
    const size = widthOf(atom)
    const blank = BLANK.test(atom)
    if (line.width + long + size > width && !HANGING.test(atom)) {
      if (blank) {
        // Blanks at a line's end are dropped.
        close(at + atom.length)
        at += atom.length
        continue
      }
      if (line.width + long > 0) close(at)
      if (size > width) {
        // A word that is longer than a line breaks anywhere.
        for (const letter of atom) {
          const step = widthOf(letter)
          if (long && long + step > width) close(at)
          at += letter.length
          long += step
        }
        continue
      }
    }
    at += atom.length
    long += size
  }
  if (at > from) add(line, run, text.slice(from, at), long)
  return line
}

function newLine(lines: Line[], height = 0): Line {
  const line = { pieces: [], width: 0, height }
  lines.push(line)
  return line
}

function add(line: Line, run: Run, text: string, width: number) {
  line.pieces.push({ text, look: run.look, href: run.href, x: line.width, width })
  line.width += width
}
