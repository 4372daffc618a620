import { Page } from '../../../core/layout/page'
import { student_upgrade_tip as layout } from '../../../ui/mini_game/show_activity/student_upgrade_tip'
import { closesGift } from './gift'

/** Tells the child whom to ask for the rest of the gift. */
export class student_upgrade_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    closesGift(this, this.board, this.bg, this.btnClose)
  }
}
