import { Texture, type TextureSource } from 'pixi.js'
import { clock } from '../../clock/clock'
import { Emitter } from '../emitter'
import { type AtlasFile, type AtlasFrame, atlasImages, frameTexture } from './atlas'
import { type Kind, kindOf, requestFont, requestImage } from './files'
import { isMissing, request } from './request'
import { textures } from './textures'

/** Something that was loaded. */
export interface Resource {
  readonly path: string
  readonly kind: Kind
  /** The picture of an image. */
  readonly texture?: Texture
  /** Parsed JSON, an atlas's description, a binary file's `ArrayBuffer`, the family name of a font. */
  readonly data?: unknown
}

export interface LoadOptions {
  /** By file ending, unless given. */
  kind?: Kind
  /** Name under which `releaseGroup` lets go of it. */
  group?: string
}

interface LoaderEvents {
  /** A load failed. */
  failed: [address: string, reason: unknown]
}

interface Item {
  resource: Resource
  /** Images, or the pages of an atlas; none while an atlas's textures are released. */
  sources: TextureSource[]
  /** Those who asked for it: group names, '' for no group. */
  groups: Set<string>
}

interface Load {
  promise: Promise<Resource | null>
  groups: Set<string>
}

/** The frames that an atlas's image was cut into. */
const cuts = new WeakMap<TextureSource, string>()

/**
 * Brings files and keeps them until they are released. A picture that a node still shows outlives its release.
 * Pictures of a loaded atlas are found by path like loose files.
 */
export class Loader extends Emitter<LoaderEvents> {
  /** Put before every path that isn't a whole address. */
  base = ''
  /** Path to the address that it is asked for under, such as one with a version. */
  address: (path: string) => string = (path) => path
  private readonly items = new Map<string, Item>()
  private readonly frames = new Map<string, { atlas: string; frame: AtlasFrame; resource?: Resource }>()
  private readonly loads = new Map<string, Load>()
  /** What didn't come, though no server has said that it isn't there. */
  private readonly unanswered = new Set<string>()

  /** Brings a file; `null` tells that it failed. What is there comes at once, and overlapping loads share a request. */
  async load(path: string, { kind = kindOf(path), group = '' }: LoadOptions = {}): Promise<Resource | null> {
    const item = this.items.get(path)
    if (item && (item.sources.length || kind !== 'atlas')) {
      item.groups.add(group)
      textures.wake(item.sources)
      return item.resource
    }
    const frame = this.frames.get(path)
    if (frame) {
      await this.load(frame.atlas, { kind: 'atlas', group })
      return this.get(path) ?? null
    }
    let load = this.loads.get(path)
    if (!load) this.loads.set(path, (load = { promise: this.bring(path, kind), groups: new Set() }))
    load.groups.add(group)
    return load.promise
  }

  /** The pictures of a loaded file will be shown soon: they may have been packed, and come back meanwhile. */
  wake(path: string) {
    textures.wake(this.items.get(path)?.sources ?? [])
  }

  /** Waits until nothing is on its way any more. */
  async idle() {
    while (this.loads.size) await Promise.all([...this.loads.values()].map(({ promise }) => promise))
  }

  /** What is loaded under a path, or is a picture of a loaded atlas. */
  get(path: string): Resource | undefined {
    const item = this.items.get(path)
    if (item) return item.resource
    const found = this.frames.get(path)
    const pages = found && this.items.get(found.atlas)?.sources
    if (!pages?.length) return undefined
    found!.resource ??= { path, kind: 'image', texture: frameTexture(found!.frame, pages) }
    return found!.resource
  }

  has(path: string): boolean {
    return !!this.get(path)
  }

  /** Whether a file that failed may come later: the network was away, or answered with a page of its own. */
  mayCome(path: string): boolean {
    return this.unanswered.has(path)
  }

  /** Reads JSON past every cache, and doesn't keep it. */
  async fresh(path: string): Promise<unknown> {
    const address = this.url(path)
    try {
      return await (await request(address, true)).json()
    } catch (reason) {
      this.event('failed', address, reason)
      return null
    }
  }

  /** Lets go of a file. A load that is still under way is dropped on arrival unless someone asks for it again. */
  release(path: string) {
    this.loads.get(path)?.groups.clear()
    const item = this.items.get(path)
    if (!item) return
    this.dropTextures(path, item)
    this.items.delete(path)
    if (item.resource.kind !== 'atlas') return
    for (const [name, frame] of this.frames) if (frame.atlas === path) this.frames.delete(name)
  }

  /** Lets go of one file, or of the atlas that it came from, unless it was loaded under another name as well. */
  releaseFor(group: string, path: string) {
    const file = this.items.has(path) ? path : (this.frames.get(path)?.atlas ?? path)
    this.loads.get(file)?.groups.delete(group)
    const groups = this.items.get(file)?.groups
    if (groups?.delete(group) && !groups.size) this.release(file)
  }

  /** Lets go of what was loaded under this group's name and no other. */
  releaseGroup(group: string) {
    for (const { groups } of this.loads.values()) groups.delete(group)
    for (const [path, { groups }] of [...this.items]) if (groups.delete(group) && !groups.size) this.release(path)
  }

  /**
   * Lets go of an atlas's pictures but keeps its description, so that they come back sooner. They stay as long as one of
   * them was loaded under another name.
   */
  releaseAtlasTextures(path: string, group = '') {
    const item = this.items.get(path)
    if (item?.resource.kind !== 'atlas') return
    item.groups.delete(group)
    if (![...item.groups].some(Boolean)) this.dropTextures(path, item)
  }

  /** Lets go of all pictures that no node shows. */
  releaseUnused() {
    for (const [path, item] of [...this.items]) {
      if (!item.sources.length || item.sources.some((source) => textures.users(source))) continue
      if (item.resource.kind === 'atlas') this.dropTextures(path, item)
      else this.release(path)
    }
  }

  /** Lets go of everything. */
  releaseAll() {
    for (const path of [...this.loads.keys(), ...this.items.keys()]) this.release(path)
  }

  /** The whole address of a path. */
  url(path: string): string {
    return /^(?:[a-z]+:|\/\/)/i.test(path) ? path : this.base + this.address(path)
  }

  private async bring(path: string, kind: Kind): Promise<Resource | null> {
    // Lets `load` note the request before it can end.
    await null
    const address = this.url(path)
    try {
      const { sources = [], ...content } = await this.read(path, address, kind)
      const resource = { path, kind, ...content }
      const groups = this.loads.get(path)!.groups
      this.unanswered.delete(path)
      this.items.set(path, { resource, sources, groups })
      // Whoever waits for it has until the end of this tick to show it.
      if (!groups.size) clock.later(this, () => groups.size || this.release(path))
      return resource
    } catch (reason) {
      if (!isMissing(reason)) this.unanswered.add(path)
      this.event('failed', address, reason)
      return null
    } finally {
      this.loads.delete(path)
    }
  }

  private async read(
    path: string,
    address: string,
    kind: Kind,
  ): Promise<Omit<Resource, 'path' | 'kind'> & { sources?: TextureSource[] }> {
    if (kind === 'image') {
      const source = await this.source(address)
      return { texture: new Texture({ source }), sources: [source] }
    }
    if (kind === 'atlas') return this.readAtlas(path, address)
    if (kind === 'font') return { data: await requestFont(address) }
    const response = await request(address)
    return { data: kind === 'json' ? await response.json() : await response.arrayBuffer() }
  }

  private async readAtlas(path: string, address: string) {
    const known = this.items.get(path)?.resource.data as AtlasFile | undefined
    const isHere = !!known && atlasImages(path, known).every((image) => textures.at(this.url(image)))
    // A release may have packed its pictures anew, so what comes from the server comes with its description.
    const data = isHere ? known : ((await (await request(address)).json()) as AtlasFile)
    const cut = JSON.stringify(data.frames)
    const pages = await Promise.allSettled(atlasImages(path, data).map((image) => this.page(this.url(image), cut)))
    const sources = pages.flatMap((page) => (page.status === 'fulfilled' ? page.value : []))
    if (sources.length < pages.length) {
      for (const source of sources) textures.release(source)
      throw new Error(`A page of ${path} is missing`)
    }
    for (const [name, { atlas }] of this.frames) if (atlas === path) this.frames.delete(name)
    for (const name in data.frames) this.frames.set(data.meta.prefix + name, { atlas: path, frame: data.frames[name] })
    return { data, sources }
  }

  /** An image of an atlas, unless nodes still show an older one that was cut in another way. */
  private async page(address: string, cut: string): Promise<TextureSource> {
    const old = cuts.get(textures.at(address)!)
    if (old && old !== cut) textures.retire(address)
    const source = await this.source(address, true)
    cuts.set(source, cut)
    return source
  }

  private async source(address: string, isAtlas = false): Promise<TextureSource> {
    return textures.keep(address) ?? textures.add(address, await requestImage(address, isAtlas))
  }

  private dropTextures(path: string, item: Item) {
    for (const source of item.sources) textures.release(source)
    item.sources = []
    for (const frame of this.frames.values()) if (frame.atlas === path) frame.resource = undefined
  }
}

export const loader = new Loader()
