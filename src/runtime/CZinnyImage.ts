import { loader } from '../engine/loader/loader'
import { Image } from '../engine/nodes/image'
import type { IDispose } from '../terrok/base/dispose'
import { terrok } from '../terrok/terrok'

/** The picture of all layouts: the framework counts who shows a file, and lets go of it after the last one. */
export class CZinnyImage extends Image {
  /** One count for all pictures, so that no two changes have the same number. */
  private static SKIN_CHANGE_TIME = 0
  /** Number of the present skin; 0 without one. */
  private mChangeID = 0
  private mLoadedImage: IDispose | undefined

  protected override loadSkin(path: string) {
    this.mLoadedImage?.dispose()
    this.mLoadedImage = undefined
    this.mChangeID = path ? ++CZinnyImage.SKIN_CHANGE_TIME : 0
    if (!path) return
    // Until the framework has started nobody counts.
    if (!terrok.getEngine()) return super.loadSkin(path)
    const change = this.mChangeID
    terrok.loadImage(path).then(
      (image) => this.take(image, path, change),
      () => change === this.mChangeID && this.skinFailed(),
    )
    // What is in memory shows at once: a picture that only changes its skin must not be empty for a frame.
    this.source = loader.get(path)?.texture
  }

  private take(image: IDispose, path: string, change: number) {
    const texture = change === this.mChangeID ? loader.get(path)?.texture : undefined
    if (texture) {
      this.mLoadedImage = image
      this.source = texture
      return
    }
    image.dispose()
    if (change === this.mChangeID) this.skinFailed()
  }
}
