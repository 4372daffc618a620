import { loader } from '../../engine/loader/loader'
import { error } from './log'

/** Brings pictures of the service, each under the name of who shows it, so that all of theirs can go at once. */
export class Imageutil {
  private static one: Imageutil | undefined
  /** The addresses that came for each group. */
  private readonly groups = new Map<string, string[]>()

  static instance(): Imageutil {
    return (Imageutil.one ??= new Imageutil())
  }

  /**
   * Calls `complete` when a picture is there, at once if it already was. One that can't be loaded calls nobody back, so
   * that whatever showed until then stays.
   */
  async loadImgUrl(group: string, url: string, complete: () => void) {
    // Somebody else's: it isn't this group's to let go of.
    if (loader.has(url)) return complete()
    if (await loader.load(url, { kind: 'image', group })) {
      this.note(group, url)
      complete()
    } else error(`h5/home card image load Error goup:${group} url：${url}`)
  }

  /** Lets go of a group's pictures; one that a node still shows stays as long as the node. */
  clearUrlByGroup(group: string) {
    this.groups.delete(group)
    loader.releaseGroup(group)
  }

  /** Lets go of one picture of a group. */
  clearImgUrl(group: string, url: string) {
    const urls = this.groups.get(group)
    if (!urls?.includes(url)) return
    urls.splice(urls.indexOf(url), 1)
    loader.releaseFor(group, url)
  }

  clearAllImgs() {
    for (const group of [...this.groups.keys()]) this.clearUrlByGroup(group)
  }

  getAllUrlMap(): ReadonlyMap<string, readonly string[]> {
    return this.groups
  }

  /** Frees the video memory of a picture. It stays loaded, and takes that again when it is next drawn. */
  static clearTextureRes(url: string) {
    loader.get(url)?.texture?.source.unload()
  }

  private note(group: string, url: string) {
    const urls = this.groups.get(group) ?? []
    if (!urls.includes(url)) this.groups.set(group, [...urls, url])
  }
}
