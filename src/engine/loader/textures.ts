import type { Texture, TextureSource } from 'pixi.js'

/** A picture in video memory: a loose file, or one page of an atlas. */
export interface HeldTexture {
  readonly address: string
  readonly width: number
  readonly height: number
  readonly bytes: number
  /** How many nodes show it, or a part of it. */
  readonly users: number
}

interface Entry {
  address: string
  source: TextureSource
  users: number
  /** How many of the loader's files need it. */
  keepers: number
}

/**
 * The textures that the loader brought, by address. One ends when the loader let go of it and no node shows it any
 * more, whichever comes last.
 */
export class Textures {
  private readonly entries = new Map<string, Entry>()
  private readonly bySource = new Map<TextureSource, Entry>()

  /** How many there are, for leak tests. */
  get count(): number {
    return this.entries.size
  }

  /** All of them, for leak reports. */
  list(): HeldTexture[] {
    return [...this.entries.values()].map(({ address, source, users }) => {
      const { pixelWidth: width, pixelHeight: height } = source
      return { address, width, height, bytes: width * height * 4, users }
    })
  }

  /** How many nodes show it, or a part of it. */
  users(source: TextureSource): number {
    return this.bySource.get(source)?.users ?? 0
  }

  /** A node shows this texture from now on. Textures from elsewhere aren't counted. */
  hold(texture: Texture) {
    const entry = this.bySource.get(texture.source)
    if (entry) entry.users++
  }

  /** The node has stopped showing it. */
  drop(texture: Texture) {
    const entry = texture.source && this.bySource.get(texture.source)
    if (!entry) return
    entry.users--
    this.sweep(entry)
  }

  /** For the loader: what is still there under an address, perhaps only because a node shows it. */
  keep(address: string): TextureSource | undefined {
    const entry = this.entries.get(address)
    if (entry) entry.keepers++
    return entry?.source
  }

  /** For the loader: a picture has arrived. If another request for it was quicker, that one's stays. */
  add(address: string, source: TextureSource): TextureSource {
    const other = this.keep(address)
    if (other) {
      end(source)
      return other
    }
    const entry = { address, source, users: 0, keepers: 1 }
    this.entries.set(address, entry)
    this.bySource.set(source, entry)
    return source
  }

  /** For the loader: one of its files needs it no more. */
  release(source: TextureSource) {
    const entry = this.bySource.get(source)
    if (!entry) return
    entry.keepers--
    this.sweep(entry)
  }

  private sweep({ address, source, users, keepers }: Entry) {
    if (users > 0 || keepers > 0) return
    this.entries.delete(address)
    this.bySource.delete(source)
    end(source)
  }
}

function end(source: TextureSource) {
  const { resource } = source
  source.destroy()
  if (resource instanceof ImageBitmap) resource.close()
}

export const textures = new Textures()
