import { copyLook, type Look } from './measure'
import type { Run } from './typeset'

/** Lets foreign words stand in a markup as they are: names, search words, whatever a server or a child wrote. */
export function plain(text: string): string {
  return `${text ?? ''}`.replace(/[&<>"']|\s/g, (sign) => `&#${sign.charCodeAt(0)};`)
}

interface Style {
  look: Look
  href?: string
}

type Attributes = Record<string, string>

const TAG = /<(\/?)([a-z][a-z0-9]*)((?:[^>"']|"[^"]*"|'[^']*')*)>|<!--[\s\S]*?-->|[^<]+|</gi
const ATTRIBUTE = /([a-z-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi
const ENTITY = /&(?:#(\d{1,6})|#x([\da-f]{1,5})|(lt|gt|amp|quot|apos|nbsp));/gi
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: '\u00a0' }

/** Tags that stand in a line of their own. */
const BLOCKS = new Set(['p', 'div'])

/** What a tag says about the text in it. Tags that aren't here change nothing. */
const LOOKS: Record<string, (attributes: Attributes) => Partial<Look>> = {
  b: () => ({ bold: true }),
  strong: () => ({ bold: true }),
  i: () => ({ italic: true }),
  em: () => ({ italic: true }),
  u: () => ({ underline: true }),
  a: () => ({ underline: true }),
  span: () => ({}),
  p: () => ({}),
  div: () => ({}),
  font: ({ color, size, face }) => ({
    ...(color && { color }),
    ...(Number.parseFloat(size) > 0 && { fontSize: Number.parseFloat(size) }),
    ...(face && { font: face }),
  }),
}

/** What a style says, by its name. */
const STYLES: Record<string, (value: string) => Partial<Look>> = {
  color: (color) => ({ color }),
  'font-size': (size) => (Number.parseFloat(size) > 0 ? { fontSize: Number.parseFloat(size) } : {}),
  'font-weight': (weight) => ({ bold: weight === 'bold' || Number(weight) >= 600 }),
  'font-style': (style) => ({ italic: style === 'italic' }),
  'font-family': (font) => ({ font: font.replace(/["']/g, '') }),
  'text-decoration': (line) => ({ underline: line.includes('underline') }),
}

/**
 * Reads a small part of HTML into runs of text. It knows the tags and styles of the tables above, `br` and the `href`
 * of links, and leaves all others out. Nothing of it ever becomes an element of the page.
 */
export function parseMarkup(markup: string, base: Look): Run[] {
  const runs: Run[] = []
  const open: { tag: string; style: Style }[] = []
  let style: Style = { look: base }
  let fresh = true
  const add = (text: string) => {
    if (!text) return
    runs.push({ text, ...style })
    fresh = text.endsWith('\n')
  }
  for (const [all, closing, name, attributes] of markup.matchAll(TAG)) {
    const tag = name?.toLowerCase()
    if (!tag) {
      // Line breaks and indentation of the markup itself mean no more than a blank.
      const text = all.startsWith('<!--') ? '' : all.replace(/[ \t\r\n]+/g, ' ')
      add(decode(fresh ? text.replace(/^ /, '') : text))
      continue
    }
    if (tag === 'br') add('\n')
    if (!LOOKS[tag]) continue
    if (BLOCKS.has(tag) && !fresh) add('\n')
    if (!closing) {
      open.push({ tag, style })
      style = restyle(style, tag, attributes)
      continue
    }
    const at = open.map((o) => o.tag).lastIndexOf(tag)
    if (at < 0) continue
    style = open[at].style
    open.length = at
  }
  // A closed paragraph at the end doesn't begin another line.
  if (/<\/(p|div)>\s*$/i.test(markup) && runs[runs.length - 1]?.text === '\n') runs.pop()
  return runs
}

function restyle({ look, href }: Style, tag: string, text: string): Style {
  const attributes: Attributes = {}
  for (const [, name, double, single, bare] of text.matchAll(ATTRIBUTE))
    attributes[name.toLowerCase()] = decode(double ?? single ?? bare)
  const next = copyLook(look, LOOKS[tag](attributes))
  for (const part of (attributes.style ?? '').split(';')) {
    const colon = part.indexOf(':')
    Object.assign(next, STYLES[part.slice(0, colon).trim().toLowerCase()]?.(part.slice(colon + 1).trim()))
  }
  return { look: next, href: tag === 'a' ? attributes.href : href }
}

function decode(text: string): string {
  return text.replace(ENTITY, (_, decimal, hex, name) =>
    name ? ENTITIES[name.toLowerCase()] : String.fromCodePoint(decimal ? Number(decimal) : Number.parseInt(hex, 16)),
  )
}
