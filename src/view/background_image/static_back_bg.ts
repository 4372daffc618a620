import { Page } from '../../core/layout/page'
import { static_back_bg as layout } from '../../ui/background_image/static_back_bg'
import { backgroundPath } from './device_picture'

/** The sky behind the login and the home. */
export class static_back_bg extends Page(layout) {
  constructor() {
    super()
    this.imgBg.skin = backgroundPath('bg_sky.jpg')
  }
}
