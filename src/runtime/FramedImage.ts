import { CZinnyImage } from './CZinnyImage'

interface Frame {
  x?: number
  y?: number
  width: number
  height: number
}

/** A picture in its own shape, as large as its frame allows and in the frame's middle. */
export class FramedImage extends CZinnyImage {
  private place: Frame = { width: 0, height: 0 }

  get frame(): Frame {
    return this.place
  }
  set frame(frame: Frame) {
    this.place = frame
    this.fit()
  }

  protected override refresh() {
    super.refresh()
    this.fit()
  }

  private fit() {
    const { x = 0, y = 0, width, height } = this.place
    const share = Math.min(width / this.naturalWidth, height / this.naturalHeight)
    // Without a picture it keeps its frame's place.
    if (this.naturalWidth) this.size(this.naturalWidth * share, this.naturalHeight * share)
    else this.size(width, height)
    this.pos(x + (width - this.width) / 2, y + (height - this.height) / 2)
  }
}
