import { ImageSource } from 'pixi.js'
import { redraw } from '../frame'

type Pixels = ImageBitmap | HTMLImageElement | HTMLCanvasElement

/** What a file holds, and how large it is by itself. */
interface Content {
  pixels: Pixels
  width: number
  height: number
}

/**
 * The longer and the shorter side of the largest stage. The client's own pictures are drawn for it, so a photo that
 * covers it is as sharp as they are.
 */
const LONG = 2048
const SHORT = 1536

/** A file of so many bytes may be a photo, which takes fifty times as many while it is read. */
const HEAVY = 500e3

/**
 * The pixels of a picture file. They take many times the file's size, so they can be packed while nobody looks: the file
 * stays, and they come back from it. Photos have no more of them than a stage shows. Whoever holds a texture needn't know
 * of either: `width` and `height` are the file's own.
 */
export class PictureSource extends ImageSource {
  private coming: Promise<void> | undefined

  private constructor(
    private readonly file: Blob,
    private readonly isAtlas: boolean,
    { pixels, width, height }: Content,
  ) {
    super({ resource: pixels, resolution: pixels.width / width })
    // Not what the division makes of them: pages lay out by these.
    this.width = width
    this.height = height
    // It leaves the video memory when others need the room, not after a time: going back would take long.
    this.autoGarbageCollect = false
  }

  /** Reads a file. An atlas keeps all its pixels, as it is many pictures. */
  static async of(file: Blob, isAtlas = false): Promise<PictureSource> {
    return new PictureSource(file, isAtlas, await read(file, isAtlas))
  }

  /** Neither there nor on the way back. */
  get isPacked(): boolean {
    return !this.resource && !this.coming
  }

  /** Bytes that its pixels take, unpacked or in video memory. */
  get bytes(): number {
    return this.pixelWidth * this.pixelHeight * 4
  }

  pack() {
    if (!this.resource) return
    close(this.resource)
    this.resource = null as never
    // Drawn all the same, it is an empty place.
    this.uploadMethodId = 'unknown'
    this.unload()
  }

  /** Resolves when its pixels are there, or can't be had. */
  unpack(): Promise<void> {
    if (this.resource) return Promise.resolve()
    return (this.coming ??= this.bringBack())
  }

  override destroy() {
    const { resource } = this
    super.destroy()
    close(resource)
  }

  private async bringBack() {
    const content = await read(this.file, this.isAtlas).catch(() => undefined)
    this.coming = undefined
    if (!content || this.destroyed) return close(content?.pixels)
    this.resource = content.pixels
    this.uploadMethodId = 'image'
    this.emit('update', this)
    redraw()
  }
}

function close(pixels: unknown) {
  if (pixels instanceof HTMLCanvasElement) pixels.width = 0
  else if ('ImageBitmap' in window && pixels instanceof ImageBitmap) pixels.close()
}

let turn: Promise<unknown> = Promise.resolve()

/** Heavy files take turns: a page full of photos would fill the memory before the first of them is shrunk. */
function read(file: Blob, isAtlas: boolean): Promise<Content> {
  const unpack = async () => {
    const pixels = await decode(file)
    const { width, height } = pixels
    return { pixels: isAtlas ? pixels : shrink(pixels), width, height }
  }
  if (file.size < HEAVY) return unpack()
  const content = turn.then(unpack)
  turn = content.catch(() => {})
  return content
}

/** Reads a file's pixels, beside the main thread. */
async function decode(file: Blob): Promise<ImageBitmap | HTMLImageElement> {
  // Safari has it from 15 on.
  if ('createImageBitmap' in window) return createImageBitmap(file)
  const image = new Image()
  image.src = URL.createObjectURL(file)
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  return image
}

/** As small as it can be and still cover the largest stage, which may be turned. */
function shrink(pixels: Pixels): Pixels {
  const { width, height } = pixels
  const share = Math.max(LONG / Math.max(width, height), SHORT / Math.min(width, height))
  if (share >= 1) return pixels
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * share)
  canvas.height = Math.round(height * share)
  // Not in video memory: the renderer copies it there.
  canvas.getContext('2d', { willReadFrequently: true })!.drawImage(pixels, 0, 0, canvas.width, canvas.height)
  close(pixels)
  return canvas
}
