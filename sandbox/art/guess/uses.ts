import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'

/** What the client's sources tell about a path: the node that shows it. */
export interface Use {
  /** `image`, `button`, … : the maker that the path is handed to. */
  maker?: string
  name?: string
  width?: number
  height?: number
  /** It is spread over the whole page. */
  fills?: boolean
  /** The smallest inset of its nine-slice grid. */
  inset?: number
  states?: number
  sheet?: string
  /** Clips that are asked for. */
  clips?: string[]
}

let read: { at: number; state: string; uses: Map<string, Use> } | undefined

/**
 * Every art path that the client's sources spell out, with its size where a layout gives one. Layouts are code that
 * can't run here, so they are read as text; an edit is noticed within a second.
 */
export function uses(folder = join(process.cwd(), 'src')): Map<string, Use> {
  if (read && Date.now() - read.at < 1000) return read.uses
  const files = sources(folder)
  const state = files.map(({ name, changed }) => name + changed).join()
  if (read?.state === state) read.at = Date.now()
  else read = { at: Date.now(), state, uses: merged(files.flatMap(usesIn)) }
  return read.uses
}

/** Where several nodes show one picture, the first that gives a size tells it. */
function merged(found: [string, Use][]): Map<string, Use> {
  const all = new Map<string, Use>()
  for (const [path, use] of found) {
    const known = all.get(path)
    all.set(path, {
      ...use,
      ...definedOnly(known),
      clips: [...new Set([...(known?.clips ?? []), ...(use.clips ?? [])])],
    })
  }
  return all
}

const kept = new Map<string, { changed: number; uses: [string, Use][] }>()

function usesIn({ name, changed }: Source): [string, Use][] {
  const known = kept.get(name)
  if (known?.changed === changed) return known.uses
  const text = readFileSync(name, 'utf8')
  const uses = [...text.matchAll(/['"`](\w[\w./-]*\/[^'"`\n]*\.(?:png|jpg|atlas|sk|wav|mp3|ttf))['"`]/g)].flatMap(
    (found) => spelt(found[1]).map((path): [string, Use] => [path, useAt(text, found.index, path)]),
  )
  kept.set(name, { changed, uses })
  return uses
}

/** A path with a gap, `lives_${n}.png`, most often stands for a digit. */
function spelt(path: string): string[] {
  const parts = path.split(/\$\{[^}]*\}/)
  if (parts.length === 1) return [path]
  return parts.length === 2 ? Array.from({ length: 10 }, (_, digit) => parts.join(String(digit))) : []
}

/** Reads the settings round a path: `image({ …, skin: 'x.png', width: 300, height: v(120, 90) })`. */
function useAt(text: string, index: number, path: string): Use {
  const open = brace(text, index, -1)
  const close = brace(text, index, 1)
  if (open < 0 || close < 0 || !/skin|url/i.test(text.slice(open, index))) return {}
  const props = text.slice(open, close)
  const number = (key: string) => {
    const found = props.match(new RegExp(`\\b${key}: *(?:v\\( *)?([\\d.]+)`))
    return found ? Number(found[1]) : undefined
  }
  const grid = props.match(/sizeGrid: *(?:v\( *)?'([\d, ]+)'/)?.[1].split(',')
  const insets = grid
    ?.slice(0, 4)
    .map(Number)
    .filter((side) => side > 0)
  return {
    maker: text.slice(Math.max(0, open - 30), open).match(/(\w+)\(\s*$/)?.[1],
    name: props.match(/\b(?:var|name): *'(\w+)'/)?.[1],
    width: path.endsWith('.sk') ? undefined : number('width'),
    height: path.endsWith('.sk') ? undefined : number('height'),
    fills: ['left', 'right', 'top', 'bottom'].every((side) => number(side) === 0) || undefined,
    inset: insets?.length ? Math.min(...insets) : undefined,
    states: number('stateNum'),
    clips: [...props.matchAll(/curAniName: *(?:v\( *)?'([^']+)'/g)].map(([, clip]) => clip),
    sheet:
      props.match(/sheet: *'([^']+)'/)?.[1] ??
      (/fontClipSkin: *$/.test(text.slice(open, index - 1)) ? '0123456789' : undefined),
  }
}

/** The brace that opens (-1) or closes (1) the object round an index, unless it is far off. */
function brace(text: string, index: number, step: -1 | 1): number {
  const [inner, outer] = step < 0 ? ['}', '{'] : ['{', '}']
  for (let i = index, depth = 0; text[i] && Math.abs(i - index) < 1500; i += step) {
    if (text[i] === inner) depth++
    else if (text[i] === outer && depth-- === 0) return i
  }
  return -1
}

const definedOnly = (use: Use = {}) =>
  Object.fromEntries(Object.entries(use).filter(([, value]) => value !== undefined))

interface Source {
  name: string
  changed: number
}

function sources(folder: string): Source[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .map((name) => ({ name: join(folder, name), changed: changedAt(join(folder, name)) }))
    .filter(({ changed }) => changed > 0)
    .sort((a, b) => (a.name < b.name ? -1 : 1))
}

/** 0 for a file that went away between two looks. */
const changedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0
