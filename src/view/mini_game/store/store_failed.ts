import { Page } from '../../../core/layout/page'
import { store_failed as layout } from '../../../ui/mini_game/store/store_failed'
import { closer } from '../common_win/window'

/** There are too few stars. Any tap closes it. */
export class store_failed extends Page(layout) {
  override setPageData() {
    this.on('click', this, closer(this, this.board, this.bg))
  }
}
