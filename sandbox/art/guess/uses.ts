import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import type { ESTree } from 'vite'
import { Code, keyOf, type Node, nameOf } from './code.ts'
import { Texts } from './texts.ts'
import { GAP } from './values.ts'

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
}

/**
 * A path of which a part can't be told before the client runs, `lives_….png`: it stands for those with recipes. An end of
 * which nothing tells the folder, `go.png`, stands for none.
 */
export interface Gap {
  path: RegExp
  text: string
  /** Where it is asked for. */
  file: string
}

/** What the client's sources say of its art. */
export interface Reading {
  /** Every path that they ask for, with its node's settings where a layout gives some. */
  uses: Map<string, Use>
  gaps: Gap[]
  /** Every clip that they play by name, of whichever skeleton. */
  clips: string[]
}

let last: { at: number; state: string; reading: Reading } | undefined

/** Reading takes seconds, so it is kept from one start to the next. */
const KEPT = '.cache/art_uses.json'

/** An edit is noticed within a second; until one comes, the same object is given. */
export function sources(): Reading {
  if (last && Date.now() - last.at < 1000) return last.reading
  const folders = ['src', 'public/json'].map((folder) => join(process.cwd(), folder))
  // What reads them counts, too.
  const state = [...folders, join(process.cwd(), 'sandbox/art/guess')]
    .flatMap(files)
    .map(({ name, changed }) => name + changed)
    .join()
  const reading = last?.state === state ? last.reading : (kept(state) ?? keep(state, readSources(...folders)))
  last = { at: Date.now(), state, reading }
  return reading
}

function kept(state: string): Reading | undefined {
  try {
    const { of, uses, gaps, clips } = JSON.parse(readFileSync(KEPT, 'utf8'))
    return of === state ? { uses: new Map(uses), gaps: gaps.map(gapOf), clips } : undefined
  } catch {
    return undefined
  }
}

function keep(state: string, reading: Reading): Reading {
  const { uses, gaps, clips } = reading
  mkdirSync(dirname(KEPT), { recursive: true })
  // Several processes may write at once, and none may read a half.
  const part = `${KEPT}.${process.pid}`
  writeFileSync(part, JSON.stringify({ of: state, uses: [...uses], gaps, clips }))
  renameSync(part, KEPT)
  return reading
}

/** Layouts are code that can't run here, so they are read. */
export function readSources(...folders: string[]): Reading {
  const code = new Code()
  const asked: { node: Node; use?: Use; file: string }[] = []
  const clips = new Set<string>()
  const found: Found = { uses: new Map(), gaps: new Map(), ends: new Map() }
  for (const { name: file } of folders.flatMap(files)) {
    const text = readFileSync(file, 'utf8')
    if (file.endsWith('.json')) for (const [, path] of text.matchAll(/"([\w./-]+)"/g)) note(found, path, file)
    else
      code.add(file, text, (node) => {
        if (isShown(node)) asked.push({ node: node.value, use: useIn(node), file })
        else if (isPath(node)) asked.push({ node, file })
      })
    for (const [, clip] of text.matchAll(/(?:\.play\w*\(|curAniName\b[^'\n]{0,20}) *'(\w+)'/g)) clips.add(clip)
  }
  const texts = new Texts(code)
  for (const { node, use, file } of asked) for (const text of texts.of(node)) note(found, text, file, use)
  const { uses, gaps, ends } = found
  for (const whole of [uses, gaps]) for (const all of [whole, ends]) dropEnds(all, whole)
  return { uses, gaps: [...gaps.values(), ...ends.values()], clips: [...clips] }
}

interface Found {
  uses: Map<string, Use>
  gaps: Map<string, Gap>
  /** Names of files without a folder, and those that can't be made. */
  ends: Map<string, Gap>
}

const FILE = /^\w[\w ./-]*\/[\w -]+\.(png|cur|jpg|atlas|sk|wav|mp3|ttf|woff2)$/

/** Where several nodes show one picture, the first that gives a size tells it. */
function note({ uses, gaps, ends }: Found, text: string, file: string, use: Use = {}) {
  const path = text.replace(/^\.?\//, '')
  if (FILE.test(path)) uses.set(path, { ...use, ...definedOnly(uses.get(path)) })
  else if (path.includes(GAP) && FILE.test(path.replaceAll(GAP, '0').replace(/\/0$/, '/0.png')))
    gaps.set(path, gapOf({ text: path.replaceAll(GAP, '…'), file }))
  else if (NAME.test(path)) ends.set(path, gapOf({ text: path.replaceAll(GAP, '…'), file }))
}

function gapOf({ text, file }: Omit<Gap, 'path'>): Gap {
  const path = new RegExp(`^${text.replace(/[.+]/g, '\\$&').replaceAll('…', '[^/]*')}$`)
  return { path, text, file }
}

/** A text that only ends a path, `art('eat/go.png')`, looks like a path of its own. */
function dropEnds(all: Map<string, unknown>, whole: Map<string, unknown>) {
  for (const path of [...whole.keys()])
    for (let i = path.indexOf('/'); i > 0; i = path.indexOf('/', i + 1)) all.delete(path.slice(i + 1))
}

/** `skin: art('go')` in a layout. */
const isShown = (node: Node): node is ESTree.ObjectProperty =>
  node.type === 'Property' && /skin|url/i.test(keyOf(node.key)) && node.parent?.type === 'ObjectExpression'

/** An expression that looks like the path of a file, and isn't a part of a longer one. */
function isPath(node: Node): boolean {
  const { parent } = node
  if (parent?.type === 'TemplateLiteral' || (parent?.type === 'BinaryExpression' && parent.operator === '+'))
    return false
  if (node.type === 'Literal') return isEnd(node)
  if (node.type === 'BinaryExpression') return node.operator === '+' && isEnd(node.right)
  if (node.type === 'CallExpression') return nameOf(node.callee) === '.replace' && node.arguments[0]?.type === 'Literal'
  if (node.type !== 'TemplateLiteral') return false
  const parts = node.quasis.map(({ value }) => value.raw)
  return parts.every((part) => /^[\w ./-]*$/.test(part)) && (/^\w+\//.test(parts[0]) || ENDING.test(parts.at(-1)!))
}

const isEnd = (node: Node) => node.type === 'Literal' && ENDING.test(String(node.value))
const ENDING = /\.(png|cur|jpe?g|webp|gif|svg|atlas|sk|wav|mp3|ogg|ttf|otf|woff2?)$/i
/** `go.png`, but not `_2.png`, which is added to a name. */
const NAME = new RegExp(`^[^._].*[^/]${ENDING.source}`, 'i')

/** Reads the settings round a path: `image({ …, skin: 'x.png', width: 300, height: v(120, 90) })`. */
function useIn({ key, parent }: ESTree.ObjectProperty): Use {
  const { properties, parent: call } = parent as ESTree.ObjectExpression
  const props = new Map(properties.flatMap((one) => (one.type === 'Property' ? [[keyOf(one.key), one.value]] : [])))
  const value = (name: string) => {
    const node = props.get(name)
    const first = node?.type === 'CallExpression' && nameOf(node.callee) === 'v' ? node.arguments[0] : node
    return first?.type === 'Literal' ? first.value : undefined
  }
  const number = (name: string) => {
    const found = value(name)
    return typeof found === 'number' ? found : undefined
  }
  const text = (name: string) => {
    const found = value(name)
    return typeof found === 'string' ? found : undefined
  }
  const isFigure = keyOf(key) === 'url'
  return {
    maker: call?.type === 'CallExpression' ? nameOf(call.callee) : undefined,
    name: text('var') ?? text('name'),
    width: isFigure ? undefined : number('width'),
    height: isFigure ? undefined : number('height'),
    fills: ['left', 'right', 'top', 'bottom'].every((side) => number(side) === 0) || undefined,
    borders: text('sizeGrid')?.split(',').slice(0, 4).map(Number),
    states: number('stateNum'),
    sheet: text('sheet') ?? (keyOf(key) === 'fontClipSkin' ? '0123456789' : undefined),
  }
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
    .filter((name) => /\.(ts|json)$/.test(name) && !/\.(test|d)\.ts$/.test(name))
    .map((name) => ({ name: join(folder, name), changed: changedAt(join(folder, name)) }))
    .filter(({ changed }) => changed > 0)
    .sort((a, b) => (a.name < b.name ? -1 : 1))
}

/** 0 for a file that went away between two looks. */
const changedAt = (file: string) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0
