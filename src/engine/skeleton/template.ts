import type { Texture } from 'pixi.js'
import { Emitter } from '../emitter'
import { loader } from '../loader/loader'
import { type Figure, figureOf } from './figure'
import type { SkeletonFile } from './format'

interface TemplateEvents {
  loaded: []
  failed: []
}

let groups = 0

/**
 * A skeleton file with its pictures. Any number of skeletons can be made from it, also before it has loaded.
 *
 * It may load again, after a failure or another file: its skeletons then change to the new one.
 */
export class Template extends Emitter<TemplateEvents> {
  destroyed = false
  path = ''
  /** The latest load has failed, or the template has ended: nobody need wait for it. */
  failed = false
  /** For its skeletons: what to draw. */
  figure: Figure | undefined
  /** Under these names the loader keeps its files, and those of a load that is still under way. */
  private group = ''
  private coming = ''

  get loaded(): boolean {
    return !!this.figure && !this.destroyed
  }

  /** In the order of their indices. */
  get clipNames(): string[] {
    return this.figure?.clips.map(({ name }) => name) ?? []
  }

  /** In the order of their indices. */
  get skinNames(): string[] {
    return this.figure?.skins.map(({ name }) => name) ?? []
  }

  /** −1 if there is no such skin. */
  skinIndex(name: string): number {
    return this.skinNames.indexOf(name)
  }

  /** Brings a file, then raises `loaded` or `failed`. Tells whether it is there; a later load replaces this one. */
  async load(path: string): Promise<boolean> {
    if (this.destroyed) return false
    const group = `skeleton ${++groups}`
    this.coming = group
    this.path = path
    this.failed = false
    const figure = await read(path, group)
    const wanted = this.coming === group
    const old = wanted && figure ? this.group : group
    if (wanted) {
      this.failed = !figure
      if (figure) {
        this.group = group
        this.figure = figure
      }
      this.event(figure ? 'loaded' : 'failed')
    }
    // Its skeletons have let go of the old pictures by now.
    loader.releaseGroup(old)
    return wanted && !!figure
  }

  /** Lets go of the file. Its skeletons stay as they are until they are destroyed themselves. */
  destroy() {
    this.destroyed = this.failed = true
    this.coming = ''
    this.offAll()
    loader.releaseGroup(this.group)
  }
}

async function read(path: string, group: string): Promise<Figure | undefined> {
  const data = (await loader.load(path, { group }))?.data
  if (!data) return undefined
  try {
    const file = parsed(data)
    const folder = path.slice(0, path.lastIndexOf('/') + 1)
    const pictures = file.textures.map((name) => loader.load(folder + name, { kind: 'image', group }))
    const textures = (await Promise.all(pictures)).map((picture) => picture?.texture)
    return textures.every((texture) => !!texture) ? shared(data, file, textures) : undefined
  } catch (reason) {
    loader.event('failed', loader.url(path), reason)
    return undefined
  }
}

const files = new WeakMap<object, SkeletonFile>()
const figures = new WeakMap<object, Figure>()

/** The loader may have it as text or as JSON. Its content is read once, however many templates ask for it. */
function parsed(data: object): SkeletonFile {
  let file = files.get(data)
  if (!file) {
    file = (data instanceof ArrayBuffer ? JSON.parse(new TextDecoder().decode(data)) : data) as SkeletonFile
    files.set(data, file)
  }
  return file
}

/** Made anew only if the pictures left the memory meanwhile. */
function shared(data: object, file: SkeletonFile, textures: Texture[]): Figure {
  let figure = figures.get(data)
  if (!figure || figure.textures.some((texture, i) => texture !== textures[i])) {
    figure = figureOf(file, textures)
    figures.set(data, figure)
  }
  return figure
}
