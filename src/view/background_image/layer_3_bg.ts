import { Page } from '../../core/layout/page'
import { layer_3_bg as layout } from '../../ui/background_image/layer_3_bg'
import { showStrip } from './device_picture'

/** The meadow behind the third layer of pages. */
export class layer_3_bg extends Page(layout) {
  constructor() {
    super()
    showStrip(this.imgBg, 'bg_grass')
  }
}
