import { ImageSource, type TextureSource } from 'pixi.js'
import { fonts } from '../text/fonts'

export type Kind = 'image' | 'atlas' | 'json' | 'binary' | 'font'

const KINDS: Record<string, Kind> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  gif: 'image',
  atlas: 'atlas',
  json: 'json',
  ttf: 'font',
  otf: 'font',
  woff: 'font',
  woff2: 'font',
}

/** What a file is, by its ending. */
export function kindOf(path: string): Kind {
  if (path.startsWith('data:image/')) return 'image'
  return KINDS[/\.(\w+)(?:[?#]|$)/.exec(path)?.[1].toLowerCase() ?? ''] ?? 'binary'
}

/** Reads a file, or throws. */
export async function request(address: string, fresh = false): Promise<Response> {
  const response = await fetch(address, { cache: fresh ? 'no-store' : 'default' })
  if (!response.ok) throw new Error(`${response.status} for ${address}`)
  return response
}

/** Reads a picture. It is decoded beside the main thread, and captures may hold it wherever it came from. */
export async function requestImage(address: string): Promise<TextureSource> {
  const response = await request(address)
  return new ImageSource({ resource: await createImageBitmap(await response.blob()) })
}

/** Reads a font and lets texts use it under its file's name. */
export async function requestFont(address: string): Promise<string> {
  const name = /([^/]+?)\.\w+(?:[?#].*)?$/.exec(address)?.[1] ?? address
  await fonts.add(name, await (await request(address)).arrayBuffer())
  return name
}
