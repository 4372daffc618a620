/*
 * Shows its layout as it stands until the button is tapped, without animation.
 */
import { Page } from '../../../core/layout/page'
import { pk_text as layout } from '../../../ui/mini_game/common_win/pk_text'

export class pk_text extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
