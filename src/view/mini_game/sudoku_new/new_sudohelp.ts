/*
 * Shows its layout as it is and closes when the child clicks `closeBtn`.
 */
import { Page } from '../../../core/layout/page'
import { new_sudohelp as layout } from '../../../ui/mini_game/sudoku_new/new_sudohelp'

export class new_sudohelp extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
