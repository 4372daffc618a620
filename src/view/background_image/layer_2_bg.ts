import { Page } from '../../core/layout/page'
import { layer_2_bg as layout } from '../../ui/background_image/layer_2_bg'
import { showStrip } from './device_picture'

/** The clouds behind the second layer of pages. */
export class layer_2_bg extends Page(layout) {
  constructor() {
    super()
    showStrip(this.imgBg, 'bg_cloud_2')
  }
}
