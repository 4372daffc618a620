/*
 * A page of fixed content whose one handler closes it through `btnClose`.
 */
import { Page } from '../../../core/layout/page'
import { ngrade_dif as layout } from '../../../ui/mini_game/sudoku_new/ngrade_dif'

export class ngrade_dif extends Page(layout) {
  override setPageData() {
    this.btnClose.on('click', this, () => this.close())
  }
}
