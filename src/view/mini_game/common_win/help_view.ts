/*
 * Shows a fixed page that needs no data and closes when its button is tapped.
 */
import { Page } from '../../../core/layout/page'
import { help_view as layout } from '../../../ui/mini_game/common_win/help_view'

export class help_view extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
