/** A line begins with so many characters, and goes on until it is so wide. */
const START = 30
const WIDEST = 310

/** Cuts a text with marked or plain paragraphs into the lines of a list. */
export function linesOf(text: string, widthOf: (text: string) => number): string[] {
  return text.split(text.includes('</p>') ? '</p>' : '\n').flatMap((paragraph) => {
    const lines: string[] = []
    let rest = paragraph.replace(/<[^>]*>/g, '').replace(/&nbsp;/g, '')
    while (rest) {
      const end = widthOf(rest) < WIDEST ? rest.length : lineEnd(rest, widthOf)
      lines.push(rest.slice(0, end))
      rest = rest.slice(end)
    }
    return lines
  })
}

/** Where a paragraph's first line ends. */
function lineEnd(text: string, widthOf: (text: string) => number): number {
  let end = START
  while (end <= text.length && widthOf(text.slice(0, end)) < WIDEST) end++
  return widthOf(text.slice(0, end)) > WIDEST ? end - 1 : end
}
