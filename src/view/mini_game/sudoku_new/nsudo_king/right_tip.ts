import { clock } from '../../../../clock/clock'
import { Page } from '../../../../core/layout/page'
import { tween } from '../../../../engine/tween'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { right_tip as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/right_tip'
import { closePage } from '../../../close_page'

/** Praise for a solved puzzle: it shows, shrinks, and is gone. */
export class right_tip extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    const done = () => closePage(open)
    clock.once(800, this, () => tween(this.boxRight, { scaleX: 0.01, scaleY: 0.01 }, 1000, { done }))
    open.pagePrepared()
  }
}
