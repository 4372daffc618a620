import { loader } from '../../engine/loader/loader'
import { error } from './log'

/** Brings pictures of the service, each under the name of who shows it, so that all of theirs can go at once. */
export class Imageutil {
  private static one: Imageutil | undefined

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
    if (await loader.load(url, { kind: 'image', group })) complete()
    else error(`h5/home card image load Error goup:${group} url：${url}`)
  }

  /** Lets go of a group's pictures; one that a node still shows stays as long as the node. */
  clearUrlByGroup(group: string) {
    loader.releaseGroup(group)
  }
}
