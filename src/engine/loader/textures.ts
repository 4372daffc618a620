import type { Texture, TextureSource } from 'pixi.js'
import type { PictureSource } from './picture_source'

/** A picture in memory: a loose file, or one page of an atlas. */
export interface HeldTexture {
  readonly address: string
  readonly width: number
  readonly height: number
  /** 0 while it is packed. */
  readonly bytes: number
  /** How many nodes show it, or a part of it. */
  readonly users: number
}

interface Entry {
  address: string
  source: PictureSource
  users: number
  /** How many of the loader's files need it. */
  keepers: number
}

/**
 * The textures that the loader brought, by address. One ends when the loader let go of it and no node shows it any
 * more, whichever comes last. Those that wait to be shown are packed when all together take too much room.
 */
export class Textures {
  /** What was needed last comes last. */
  private readonly entries = new Map<string, Entry>()
  private readonly bySource = new Map<TextureSource, Entry>()
  /** How often pictures were needed so far. */
  needs = 0

  /** `room` is for so many bytes of unpacked pictures. Only what nodes show may take more. */
  constructor(private readonly room = 110e6) {}

  /** How many there are, for leak tests. */
  get count(): number {
    return this.entries.size
  }

  /** All of them, for leak reports. */
  list(): HeldTexture[] {
    return [...this.entries.values()].map(({ address, source, users }) => {
      const { pixelWidth: width, pixelHeight: height, isPacked } = source
      return { address, width, height, bytes: isPacked ? 0 : source.bytes, users }
    })
  }

  /** How many nodes show it, or a part of it. */
  users(source: TextureSource): number {
    return this.bySource.get(source)?.users ?? 0
  }

  /** A node shows this texture from now on. Textures from elsewhere aren't counted. */
  hold(texture: Texture) {
    const entry = this.bySource.get(texture.source)
    if (!entry) return
    entry.users++
    this.want(entry)
  }

  /** The node has stopped showing it. */
  drop(texture: Texture) {
    const entry = texture.source && this.bySource.get(texture.source)
    if (!entry) return
    entry.users--
    this.moveLast(entry)
    this.sweep(entry)
  }

  /** What is there under an address. */
  at(address: string): PictureSource | undefined {
    return this.entries.get(address)?.source
  }

  /** For the loader: the server has another picture under this address by now. Nodes that show the old one keep it. */
  retire(address: string) {
    const entry = this.entries.get(address)!
    this.entries.delete(address)
    entry.address = `${address}#${this.needs++}`
    this.entries.set(entry.address, entry)
  }

  /** For the loader: what is still there under an address, perhaps only because a node shows it. */
  keep(address: string): PictureSource | undefined {
    const entry = this.entries.get(address)
    if (entry) entry.keepers++
    return entry?.source
  }

  /** For the loader: a picture has arrived. If another request for it was quicker, that one's stays. */
  add(address: string, source: PictureSource): PictureSource {
    const other = this.keep(address)
    if (other) {
      source.destroy()
      return other
    }
    const entry = { address, source, users: 0, keepers: 1 }
    this.entries.set(address, entry)
    this.bySource.set(source, entry)
    this.makeRoom()
    return source
  }

  /** For the loader: somebody is about to show these. */
  wake(sources: readonly TextureSource[]) {
    for (const source of sources) this.want(this.bySource.get(source)!)
  }

  /** What nodes show, also on hidden pages. What was needed last comes first. */
  shown(): PictureSource[] {
    const shown = [...this.entries.values()].filter(({ users }) => users)
    return shown.map(({ source }) => source).reverse()
  }

  /** Resolves when all that nodes show is unpacked. */
  async ready() {
    for (const source of this.shown()) if (!source.resource) await source.unpack()
  }

  /** For the loader: one of its files needs it no more. */
  release(source: TextureSource) {
    const entry = this.bySource.get(source)
    if (!entry) return
    entry.keepers--
    this.sweep(entry)
  }

  private moveLast(entry: Entry) {
    this.needs++
    this.entries.delete(entry.address)
    this.entries.set(entry.address, entry)
  }

  private want(entry: Entry) {
    this.moveLast(entry)
    if (!entry.source.isPacked) return
    entry.source.unpack()
    this.makeRoom()
  }

  private makeRoom() {
    let bytes = this.list().reduce((sum, one) => sum + one.bytes, 0)
    for (const { source, users } of this.entries.values()) {
      if (bytes <= this.room) return
      if (users || source.isPacked) continue
      source.pack()
      bytes -= source.bytes
    }
  }

  private sweep({ address, source, users, keepers }: Entry) {
    if (users > 0 || keepers > 0) return
    this.entries.delete(address)
    this.bySource.delete(source)
    source.destroy()
  }
}

export const textures = new Textures()
