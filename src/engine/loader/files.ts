import { clock } from '../../clock/clock'
import { fonts } from '../text/fonts'
import { decode, PictureSource } from './picture_source'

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

/** Ms between the tries of a file when the way to it is bad. */
const PAUSES = [300, 1000]
/** So many ms it may bring nothing new. A connection that was lost can say nothing for a quarter of an hour. */
const SILENCE = 20_000

/** Reads a file, or throws. On a bad network it is tried again, as a picture that is missing stays so on its page. */
export async function request(address: string, fresh = false, pauses = PAUSES): Promise<Response> {
  const response = await readWhole(address, fresh ? 'no-store' : 'default').catch(() => undefined)
  if (response?.ok) return response
  const [pause, ...later] = pauses
  // An answer below 500 says that there is no such file, and will say so again.
  if (!pause || (response && response.status < 500))
    throw new Error(`${response?.status ?? 'No answer'} for ${address}`)
  await new Promise<void>((resolve) => clock.once(pause, {}, () => resolve()))
  return request(address, fresh, later)
}

/** With its body, as most of what a bad network breaks breaks there. */
async function readWhole(address: string, cache: RequestCache): Promise<Response> {
  const connection = new AbortController()
  const breakOff = () => connection.abort()
  const goOn = () => clock.once(SILENCE, connection, breakOff)
  goOn()
  try {
    const answer = await fetch(address, { cache, signal: connection.signal })
    const reader = answer.ok && answer.body?.getReader()
    if (!reader) return answer
    const parts: BlobPart[] = []
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      parts.push(part.value)
      goOn()
    }
    return new Response(new Blob(parts), answer)
  } finally {
    clock.clearAll(connection)
  }
}

/** Reads a picture. Captures may hold it wherever it came from. */
export async function requestImage(address: string): Promise<PictureSource> {
  const file = await (await request(address)).blob()
  return new PictureSource(file, await decode(file))
}

/** Reads a font and lets texts use it, under its file's name unless another is given. With a range, for those letters. */
export async function requestFont(address: string, name = nameIn(address), range?: string): Promise<string> {
  await fonts.add(name, await (await request(address)).arrayBuffer(), range)
  return name
}

const nameIn = (address: string) => /([^/]+?)\.\w+(?:[?#].*)?$/.exec(address)?.[1] ?? address
