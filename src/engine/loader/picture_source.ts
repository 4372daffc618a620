import { ImageSource } from 'pixi.js'
import { redraw } from '../frame'

/**
 * The pixels of a picture file. They take many times the file's size, so they can be packed while nobody looks: the file
 * stays, and they come back from it. Whoever holds a texture of it needn't know.
 */
export class PictureSource extends ImageSource {
  private coming: Promise<void> | undefined

  constructor(
    private readonly file: Blob,
    pixels: ImageBitmap | HTMLImageElement,
  ) {
    super({ resource: pixels })
    // It leaves the video memory when others need the room, not after a time: going back would take long.
    this.autoGarbageCollect = false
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
    const pixels = await decode(this.file).catch(() => undefined)
    this.coming = undefined
    if (!pixels || this.destroyed) return close(pixels)
    this.resource = pixels
    this.uploadMethodId = 'image'
    this.update()
    redraw()
  }
}

function close(pixels: unknown) {
  if (pixels instanceof ImageBitmap) pixels.close()
}

/** Reads a file's pixels, beside the main thread. */
export async function decode(file: Blob): Promise<ImageBitmap | HTMLImageElement> {
  // Safari has it from 15 on.
  if ('createImageBitmap' in window) return createImageBitmap(file)
  const image = new Image()
  image.src = URL.createObjectURL(file)
  await image.decode().finally(() => URL.revokeObjectURL(image.src))
  return image
}
