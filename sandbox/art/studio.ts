import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { packAtlas } from './atlas.ts'
import { book } from './book.ts'
import { readUses, type Use } from './guess/layouts.ts'
import { guessPicture } from './guess/picture.ts'
import { type Picture, svg } from './kit/picture.ts'
import { render } from './kit/render.ts'
import { fontFiles } from './kit/words.ts'

export interface ArtFile {
  type: string
  body: Buffer
}

/** The client's sources tell which paths it names, and how large their nodes are. */
const uses = readUses(join(process.cwd(), 'src'))

/** Makes the file of a path; nothing if the path is no art. */
export async function artFile(path: string): Promise<ArtFile | undefined> {
  const make = makers[path.slice(path.lastIndexOf('.') + 1).toLowerCase()]
  return make?.(path.replace(/^\//, ''))
}

/** Every path that has a recipe or is spelt out in the client's sources, with the textures that belong to them. */
export function artPaths(): string[] {
  const paths = new Set([...book.keys(), ...uses.keys(), ...Object.keys(fonts)])
  for (const path of paths) if (/\.(atlas|sk)$/.test(path)) paths.add(textureOf(path))
  return [...paths].sort()
}

/** The picture of a path: its recipe's, or one guessed from its name and use. */
export function pictureOf(path: string): Picture {
  const recipe = book.get(path)
  if (recipe?.kind === 'picture') return recipe
  return guessPicture(path, uses.get(path))
}

const makers: Record<string, (path: string) => Promise<ArtFile | undefined>> = {
  png,
  // Browsers look into a picture, not at its name, so one format does for all.
  jpg: png,
  atlas: async (path) => json(atlas(path).file),
  ttf: async (path) => ({ type: 'font/ttf', body: await readFile(fonts[path] ?? fontFiles.chinese) }),
}

const fonts: Record<string, string> = {
  'fonts/HuaKang.ttf': fontFiles.chinese,
  'fonts/HuaKangw9.ttf': fontFiles.chinese,
  'fonts/Fredoka.ttf': fontFiles.latin,
}

async function png(path: string): Promise<ArtFile> {
  const texture = book.has(path) ? undefined : textureAt(path)
  return { type: 'image/png', body: await render(svg(texture ?? pictureOf(path))) }
}

/** The texture of the atlas that lies beside this picture, if one does. */
function textureAt(path: string): Picture | undefined {
  const beside = path.replace(/\.\w+$/, '')
  if (uses.has(`${beside}.atlas`) || [...pictures().keys()].some((name) => name.startsWith(`${beside}/`)))
    return atlas(`${beside}.atlas`).texture
  return undefined
}

const atlas = (path: string) => packAtlas(path, pictures())

let all: Map<string, Picture> | undefined

/** All pictures that an atlas may hold. */
function pictures(): Map<string, Picture> {
  if (!all) {
    const names = [...book.keys(), ...uses.keys()].filter((path) => path.endsWith('.png'))
    all = new Map(names.map((path) => [path, pictureOf(path)]))
  }
  return all
}

const textureOf = (path: string) => path.replace(/\.\w+$/, '.png')
const json = (data: unknown): ArtFile => ({ type: 'application/json', body: Buffer.from(JSON.stringify(data)) })

export type { Use }
