import { Page } from '../../../../core/layout/page'
import { openHostPage } from '../../../../model/host_page'
import { king_setting as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_setting'

/** Leads the parents to the host's page where they fill in what is missing about the child. */
export class king_setting extends Page(layout) {
  override setPageData() {
    const close = () => this.close()
    for (const button of [this.btnEva, this.btnClose]) button.on('click', this, close)
    this.btnSign.on('click', this, () => {
      openHostPage('system_setting')
      close()
    })
  }
}
