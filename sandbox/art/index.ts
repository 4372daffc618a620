import { packAtlas } from './atlas.ts'
import { book } from './book.ts'
import { fontAt, fontPaths } from './fonts.ts'
import { guessPicture } from './guess/picture.ts'
import { guessSkeleton } from './guess/skeleton.ts'
import { guessSound } from './guess/sound.ts'
import { sources } from './guess/uses.ts'
import type { Skeleton } from './kit/motion/skeleton.ts'
import { type Picture, svg } from './kit/picture.ts'
import { render } from './kit/render.ts'
import { mp3 } from './kit/sound/mp3.ts'
import { type Sound, samplesOf } from './kit/sound/synth.ts'

/** The file of a path that the client names: a picture, atlas, skeleton, sound or font. Nothing if it is no art. */
export async function artFile(path: string): Promise<{ type: string; body: Buffer } | undefined> {
  const ending = path.slice(path.lastIndexOf('.') + 1).toLowerCase()
  return makers[ending]?.(path.replace(/^\//, ''))
}

/** Every path that the client asks for, with the textures that belong to them: a build has these. */
export const artPaths = (): string[] => [...asked()].sort()

/** All that can be looked at: what a build has, and what only the sandbox names. */
export const allPaths = (): string[] => [...new Set([...asked(), ...ours])].sort()

/** What a build hasn't, the sandbox doesn't draw either, but for what only its own answers and sheets name. */
export const isMade = (path: string) => !!latest?.has(path) || asked().has(path) || ours.has(path)

let latest: Set<string> | undefined

function asked(): Set<string> {
  const { uses, gaps } = sources()
  const filled = [...book.keys()].filter((path) => gaps.some((gap) => gap.path.test(path)))
  return (latest = withTextures([...uses.keys(), ...filled, ...fontPaths]))
}

const ours = withTextures([...book.keys()].filter((path) => /^(pictures|avatars|sounds|figures|sheet)\//.test(path)))

function withTextures(paths: string[]): Set<string> {
  const textures = paths.filter((path) => /\.(atlas|sk)$/.test(path)).map((path) => path.replace(/\.\w+$/, '.png'))
  return new Set([...paths, ...textures])
}

/** The picture of a path: its recipe's, or one guessed from its name and its node. */
export function pictureOf(path: string): Picture {
  const recipe = book.get(path)
  return recipe?.kind === 'picture' ? recipe : guessPicture(path, sources().uses.get(path))
}

export function skeletonOf(path: string): Skeleton {
  const recipe = book.get(path)
  return recipe?.kind === 'skeleton' ? recipe : guessSkeleton(path)
}

export function soundOf(path: string): Sound {
  const recipe = book.get(path)
  return recipe?.kind === 'sound' ? recipe : guessSound(path)
}

export const atlasOf = (path: string) => packAtlas(path, pictures())

type Maker = (path: string) => Promise<{ type: string; body: Buffer }>

const png: Maker = async (path) => ({ type: 'image/png', body: await render(svg(textureAt(path) ?? pictureOf(path))) })
/** Browsers look into a sound, not at its name; the type is the one that any server gives by the name. */
const sound =
  (type: string): Maker =>
  async (path) => ({ type, body: await mp3(await samplesOf(soundOf(path))) })
const json = (data: unknown) => ({ type: 'application/json', body: Buffer.from(JSON.stringify(data)) })

const makers: Partial<Record<string, Maker>> = {
  png,
  // Browsers look into a file, not at its name: one format of pictures does for all, and one of sounds.
  jpg: png,
  cur: png,
  wav: sound('audio/wav'),
  mp3: sound('audio/mpeg'),
  atlas: async (path) => json(atlasOf(path).file),
  sk: async (path) => json(skeletonOf(path).file(path.slice(path.lastIndexOf('/') + 1).replace(/\.sk$/, '.png'))),
  ttf: async (path) => ({ type: 'font/ttf', body: await fontAt(path) }),
  woff2: async (path) => ({ type: 'font/woff2', body: await fontAt(path) }),
}

/** The texture of the skeleton or atlas that lies beside this picture, if one does. */
function textureAt(path: string): Picture | undefined {
  if (book.has(path)) return undefined
  const beside = path.replace(/\.\w+$/, '')
  if (known(`${beside}.sk`) || /spine\w*\/[^/]+$/i.test(path)) return skeletonOf(`${beside}.sk`).texture
  if (known(`${beside}.atlas`) || [...pictures().keys()].some((name) => name.startsWith(`${beside}/`)))
    return atlasOf(`${beside}.atlas`).texture
  return undefined
}

let gathered: { uses: unknown; pictures: Map<string, Picture> } | undefined

/** All pictures that an atlas may hold, gathered anew when the client's sources name others. */
function pictures(): Map<string, Picture> {
  const { uses } = sources()
  if (gathered?.uses !== uses) {
    const paths = [...new Set([...ours, ...asked()])].filter((path) => path.endsWith('.png') && !isTexture(path))
    gathered = { uses, pictures: new Map(paths.map((path) => [path, pictureOf(path)])) }
  }
  return gathered.pictures
}

/** A skeleton's picture is cut by its own file: in an atlas it would be another one. */
const isTexture = (path: string) =>
  !book.has(path) &&
  (/spine\w*\/[^/]+$/i.test(path) || ['.atlas', '.sk'].some((kind) => known(path.replace(/\.png$/, kind))))

const known = (path: string) => book.has(path) || sources().uses.has(path)
