import { fonts } from '../text/fonts'
import { PictureSource } from './picture_source'
import { request } from './request'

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

/** Reads a picture. Captures may hold it wherever it came from. */
export async function requestImage(address: string, isAtlas = false): Promise<PictureSource> {
  return PictureSource.of(await (await request(address)).blob(), isAtlas)
}

/** Reads a font and lets texts use it, under its file's name unless another is given. With a range, for those letters. */
export async function requestFont(address: string, name = nameIn(address), range?: string): Promise<string> {
  await fonts.add(name, await (await request(address)).arrayBuffer(), range)
  return name
}

const nameIn = (address: string) => /([^/]+?)\.\w+(?:[?#].*)?$/.exec(address)?.[1] ?? address
