import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'

/** What the client's sources tell about a path: the node that shows it. */
export interface Use {
  /** `image`, `button`, … : the maker that the path is handed to. */
  maker?: string
  name?: string
  width?: number
  height?: number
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
  const uses = [...text.matchAll(/'([\w./-]+\/[\w$.-]+\.(?:png|jpg|atlas|sk|wav|mp3|ttf))'/g)].map(
    (found): [string, Use] => [found[1], useAt(text, found.index, found[1])],
  )
  kept.set(name, { changed, uses })
  return uses
}

/** Reads the settings round a path: `image({ …, skin: 'x.png', width: 300, height: v(120, 90) })`. */
function useAt(text: string, index: number, path: string): Use {
  const open = text.lastIndexOf('{', index)
  const close = text.indexOf('}', index)
  if (open < 0 || close < 0 || close - open > 1500 || !/skin|url|fontClip/i.test(text.slice(open, index))) return {}
  const props = text.slice(open, close)
  const number = (key: string) => {
    const found = props.match(new RegExp(`\\b${key}: *(?:v\\( *)?([\\d.]+)`))
    return found ? Number(found[1]) : undefined
  }
  const grid = props
    .match(/sizeGrid: *(?:v\( *)?'([\d, ]+)'/)?.[1]
    .split(',')
    .slice(0, 4)
    .map(Number)
  return {
    maker: text.slice(Math.max(0, open - 30), open).match(/(\w+)\(\s*$/)?.[1],
    name: props.match(/\b(?:var|name): *'(\w+)'/)?.[1],
    width: path.endsWith('.sk') ? undefined : number('width'),
    height: path.endsWith('.sk') ? undefined : number('height'),
    inset: grid && Math.min(...grid.filter((side) => side > 0)),
    states: number('stateNum'),
    clips: [...props.matchAll(/curAniName: *(?:v\( *)?'([^']+)'/g)].map(([, clip]) => clip),
    sheet:
      props.match(/sheet: *'([^']+)'/)?.[1] ??
      (/fontClipSkin: *$/.test(text.slice(open, index - 1)) ? '0123456789' : undefined),
  }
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
