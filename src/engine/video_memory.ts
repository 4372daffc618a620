import type { WebGLRenderer } from 'pixi.js'
import { PictureSource } from './loader/picture_source'
import { textures } from './loader/textures'

/** Bytes that pictures may take there while the next page comes, which needs some itself. */
const ROOM = 90e6

/**
 * Keeps the video memory from filling up: pictures that the last frame didn't show leave it, the longest unseen first.
 * While there is room, those of pages beneath come back one a frame, so that going back needn't wait for all at once.
 */
export function keepRoom({ texture, gc, uid }: WebGLRenderer, room = ROOM) {
  const held = texture.managedTextures.filter((source) => source)
  let bytes = held.reduce((sum, { pixelWidth, pixelHeight }) => sum + pixelWidth * pixelHeight * 4, 0)
  if (bytes <= room) {
    const next = textures.shown().find((source) => !source._gpuData[uid] && bytes + source.bytes <= room)
    if (next) texture.initSource(next)
    return
  }
  const unseen = held.filter((source) => source instanceof PictureSource && source._gcLastUsed < gc.now)
  for (const source of unseen.sort((a, b) => a._gcLastUsed - b._gcLastUsed)) {
    if (bytes <= room) return
    source.unload()
    bytes -= (source as PictureSource).bytes
  }
}
