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
  /** Its nine-slice borders: top, right, bottom, left. */
  borders?: number[]
  states?: number
  sheet?: string
  /** The paths that a path with a gap may stand for, this one among them. */
  others?: string[]
}

/** What the client's sources say of its art. */
export interface Reading {
  /** Every path that they spell out, with its node's settings where a layout gives some. */
  uses: Map<string, Use>
  /** Every clip that they play by name, of whichever skeleton. */
  clips: string[]
}

let last: { at: number; state: string; reading: Reading } | undefined

/** An edit is noticed within a second; until one comes, the same object is given. */
export function sources(): Reading {
  if (last && Date.now() - last.at < 1000) return last.reading
  const folder = join(process.cwd(), 'src')
  const state = files(folder)
    .map(({ name, changed }) => name + changed)
    .join()
  last = { at: Date.now(), state, reading: last?.state === state ? last.reading : readSources(folder) }
  return last.reading
}

/** Layouts are code that can't run here, so they are read as text. */
export function readSources(folder: string): Reading {
  const found = files(folder).map(readSource)
  return {
    uses: merged(found.flatMap(({ uses }) => uses)),
    clips: [...new Set(found.flatMap(({ clips }) => clips))],
  }
}

/** Where several nodes show one picture, the first that gives a size tells it. */
function merged(found: [string, Use][]): Map<string, Use> {
  const all = new Map<string, Use>()
  for (const [path, use] of found) all.set(path, { ...use, ...definedOnly(all.get(path)) })
  return all
}

interface Found {
  changed: number
  uses: [string, Use][]
  clips: string[]
}

const kept = new Map<string, Found>()

function readSource({ name, changed }: Source): Found {
  const known = kept.get(name)
  if (known?.changed === changed) return known
  const text = written(readFileSync(name, 'utf8'))
  const uses = [...text.matchAll(/['"`](\w[\w./-]*\/[^'"`\n]*\.(?:png|jpg|atlas|sk|wav|mp3|ttf))['"`]/g)].flatMap(
    (found) => {
      const paths = spelt(found[1])
      const others = paths.length > 1 ? paths : undefined
      return paths.map((path): [string, Use] => [path, { ...useAt(text, found.index, path), others }])
    },
  )
  const clips = [...text.matchAll(/(?:\.play\w*\(|curAniName\b[^'\n]{0,20}) *'(\w+)'/g)].map(([, clip]) => clip)
  const found = { changed, uses: [...uses, ...made(text)], clips }
  kept.set(name, found)
  return found
}

/** With the file's own constants where they are part of a path: `${FOLDER}/go.png`. */
function written(text: string): string {
  const constants = new Map([...text.matchAll(/\bconst (\w+) = '([^'\n]*)'/g)].map(([, name, value]) => [name, value]))
  return text.replace(/\$\{(\w+)\}/g, (gap, name) => constants.get(name) ?? gap)
}

/** What the file's own makers of paths are asked for: `art('go')`, with ``art = (name: string) => `pages/${name}.png` ``. */
function made(text: string): [string, Use][] {
  const makers = [...text.matchAll(/\bconst (\w+) = \((\w+): string\) => `(\w[^`\n]*\/[^`\n]*)`/g)]
  return makers.flatMap(([, maker, name, path]) =>
    [...text.matchAll(new RegExp(`\\b${maker}\\((['\`])([^'\`\\n]+)\\1\\)`, 'g'))]
      .flatMap(([, , part]) => spelt(path.replace(`\${${name}}`, part)))
      .filter((path) => /\.(png|jpg|atlas|sk|wav|mp3|ttf)$/.test(path))
      .map((path) => [path, {}]),
  )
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
  return {
    maker: text.slice(Math.max(0, open - 30), open).match(/(\w+)\(\s*$/)?.[1],
    name: props.match(/\b(?:var|name): *'(\w+)'/)?.[1],
    width: path.endsWith('.sk') ? undefined : number('width'),
    height: path.endsWith('.sk') ? undefined : number('height'),
    fills: ['left', 'right', 'top', 'bottom'].every((side) => number(side) === 0) || undefined,
    borders: grid?.slice(0, 4).map(Number),
    states: number('stateNum'),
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

function files(folder: string): Source[] {
  if (!existsSync(folder)) return []
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
    .map((name) => ({ name: join(folder, name), changed: changedAt(join(folder, name)) }))
    .filter(({ changed }) => changed > 0)
    .sort((a, b) => (a.name < b.name ? -1 : 1))
}

/** 0 for a file that went away between two looks. */
const changedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0
