import { Page } from '../../core/layout/page'
import { layer_1_bg as layout } from '../../ui/background_image/layer_1_bg'
import { showStrip } from './device_picture'

/** The clouds behind the first layer of pages. */
export class layer_1_bg extends Page(layout) {
  constructor() {
    super()
    showStrip(this.imgBg, 'bg_cloud_1')
  }
}
