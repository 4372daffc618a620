/*
 * Closes itself when closeBtn is tapped, and leaves everything else to Page and its layout.
 */
import { Page } from '../../../../../core/layout/page'
import { vioce_help as layout } from '../../../../../ui/mini_game/qlSprite/care/vioce_help'

export class vioce_help extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
