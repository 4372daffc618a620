/*
 * Puts up a fixed layout; the click on `closeBtn` is all it handles.
 */
import { Page } from '../../../../core/layout/page'
import { king_help as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_help'

export class king_help extends Page(layout) {
  override setPageData() {
    this.closeBtn.on('click', this, () => this.close())
  }
}
