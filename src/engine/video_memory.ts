import { type Container, TexturePool, type TextureSource, type WebGLRenderer } from 'pixi.js'
import { PictureSource } from './loader/picture_source'
import { textures } from './loader/textures'
import { Picture } from './nodes/picture'

/** Bytes that may lie there at most, as far as a frame doesn't show more, and those of them that a resting page fills. */
const LIMIT = 90e6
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

/** Before a frame: what it doesn't show, such as pages that were just covered, makes room for the pictures that it brings. */
export function makeRoomFor(root: Container, renderer: WebGLRenderer) {
  // Pages that come, go or get covered change the root's own group.
  if (textures.needs === needs && !root.renderGroup!.structureDidChange) return
  needs = textures.needs
  const shown = new Set<TextureSource>()
  addSources(root, shown)
  let coming = 0
  for (const source of shown) if (source instanceof PictureSource && !isThere(source, renderer)) coming += source.bytes
  if (coming) makeRoom(renderer, LIMIT - coming, (source) => !shown.has(source))
}
let needs = 0

function addSources(view: Container, sources: Set<TextureSource>) {
  if (!view.visible || !view.renderable) return
  if (view instanceof Picture) sources.add(view._texture.source)
  for (const child of view.children) addSources(child, sources)
}

/** Pictures that the last frame didn't show leave until no more than so many bytes are there, the longest unseen first. */
export function makeRoom(
  renderer: WebGLRenderer,
  room: number,
  isUnseen = ({ _gcLastUsed }: TextureSource) => _gcLastUsed < renderer.gc.now,
) {
  let bytes = videoBytes(renderer)
  if (bytes <= room) return
  // Those that wait for the next text or mask.
  TexturePool.clear()
  bytes = videoBytes(renderer)
  const unseen = renderer.texture.managedTextures.filter((source) => source && isUnseen(source))
  for (const source of unseen.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (bytes <= room) return
    if (!(source instanceof PictureSource)) continue
    source.unload()
    bytes -= source.bytes
  }
}

const isThere = (source: PictureSource, { uid }: WebGLRenderer) => !!source._gpuData[uid]
