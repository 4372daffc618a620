/*
 * Makes one node of the layout visible, chosen by whoever opens the page, and closes through the
 * shared `closer`.
 */
import { Page } from '../../../../core/layout/page'
import { getIsOther } from '../../../../core/tools/device'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_com_rule as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_com_rule'
import { closer } from '../../common_win/window'

/** How places or points are given; `lookType` names which. */
export class king_com_rule extends Page(layout) {
  constructor() {
    super()
    if (getIsOther()) this.board.scale(0.8)
  }

  override setPageData(_open: ParamRespOpenUI, { lookType }: Given<'king_com_rule'>) {
    // The value is itself the node's name; nothing here hides the others.
    this[lookType].visible = true
    this.btnClose.on('click', this, closer(this, this.board, this.bg))
  }
}
