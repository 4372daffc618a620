/*
 * A fixed page without data; a tap on its button closes it at once.
 */
import { Page } from '../../../core/layout/page'
import { help_view_store as layout } from '../../../ui/mini_game/common_win/help_view_store'

export class help_view_store extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
