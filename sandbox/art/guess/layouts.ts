import { readdirSync, readFileSync, statSync } from 'node:fs'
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
}

/** Every art path that the sources spell out, with its size where the layout gives one. Read as text, on purpose:
 * layouts are code and can't be run here. */
export function readUses(folder: string): Map<string, Use> {
  const uses = new Map<string, Use>()
  for (const file of sources(folder))
    for (const [path, use] of usesIn(file)) uses.set(path, { ...use, ...definedOnly(uses.get(path)) })
  return uses
}

const kept = new Map<string, { changed: number; uses: [string, Use][] }>()

function usesIn(file: string): [string, Use][] {
  const changed = statSync(file).mtimeMs
  const known = kept.get(file)
  if (known?.changed === changed) return known.uses
  const text = readFileSync(file, 'utf8')
  const uses = [...text.matchAll(/'([\w./-]+\/[\w$.-]+\.(?:png|jpg|atlas|sk|wav|mp3|ttf))'/g)].map(
    (found): [string, Use] => [found[1], useAt(text, found.index, found[1])],
  )
  kept.set(file, { changed, uses })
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
    sheet: props.match(/sheet: *'([^']+)'/)?.[1],
  }
}

const definedOnly = (use: Use = {}) =>
  Object.fromEntries(Object.entries(use).filter(([, value]) => value !== undefined))

function sources(folder: string): string[] {
  try {
    return readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((name) => name.endsWith('.ts') && !name.endsWith('.test.ts'))
      .map((name) => join(folder, name))
      .sort()
  } catch {
    return []
  }
}
