import { analysisHtmlToText } from '../../core/tools/texts'

/** The paragraphs of a page of HTML as lines that are no wider than `width`, each as long as it can be. */
export function linesOfHtml(html: string, width: number, measure: (text: string) => number): string[] {
  const paragraphs = html.split('</p>').map(analysisHtmlToText)
  return paragraphs.flatMap((text) => breakText(text, width, measure))
}

function breakText(text: string, width: number, measure: (text: string) => number): string[] {
  const lines: string[] = []
  let line = ''
  for (const letter of text) {
    if (line && measure(line + letter) > width) {
      lines.push(line)
      line = ''
    }
    line += letter
  }
  return line ? [...lines, line] : lines
}
