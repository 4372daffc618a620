import { TexturePool, type WebGLRenderer } from 'pixi.js'
import { PictureSource } from './loader/picture_source'
import { textures } from './loader/textures'

/** Bytes that may lie there at most, as far as a frame doesn't show more, and those of them that a resting page fills. */
const LIMIT = 105e6
const ROOM = 70e6

/** Bytes of all pictures in video memory: those of files, texts, and what was drawn into pictures. */
export const videoBytes = ({ texture }: WebGLRenderer) =>
  texture.managedTextures.reduce((sum, source) => sum + (source ? source.pixelWidth * source.pixelHeight * 4 : 0), 0)

/**
 * After a frame: keeps some room for what comes next. While there is more, pictures of the pages beneath come back one a
 * frame, so that going back needn't wait for all at once.
 */
export function keepRoom(renderer: WebGLRenderer) {
  const bytes = videoBytes(renderer)
  if (bytes > ROOM) return makeRoom(renderer, ROOM)
  const next = textures.shown().find((source) => !isThere(source, renderer) && bytes + source.bytes <= ROOM)
  if (next) renderer.texture.initSource(next)
}

/** Before a page stands that shows these. */
export function makeRoomFor(renderer: WebGLRenderer, sources: readonly PictureSource[]) {
  const coming = sources.filter((source) => !isThere(source, renderer))
  makeRoom(renderer, LIMIT - coming.reduce((sum, { bytes }) => sum + bytes, 0))
  // At once, as the next page may come before a frame.
  for (const source of coming) renderer.texture.initSource(source)
}

/** Pictures that the last frame didn't show leave until no more than so many bytes are there, the longest unseen first. */
export function makeRoom(renderer: WebGLRenderer, room: number) {
  let bytes = videoBytes(renderer)
  if (bytes <= room) return
  // Those that wait for the next text or mask.
  TexturePool.clear()
  bytes = videoBytes(renderer)
  const { texture, gc } = renderer
  const unseen = texture.managedTextures.filter((source) => source?._gcLastUsed < gc.now)
  for (const source of unseen.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (bytes <= room) return
    if (!(source instanceof PictureSource)) continue
    source.unload()
    bytes -= source.bytes
  }
}

const isThere = (source: PictureSource, { uid }: WebGLRenderer) => !!source._gpuData[uid]
