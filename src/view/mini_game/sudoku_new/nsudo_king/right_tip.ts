import { clock } from '../../../../clock/clock'
import { Page } from '../../../../core/layout/page'
import { tween } from '../../../../engine/tween'
import { right_tip as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/right_tip'

/** Praise for a solved puzzle: it shows, shrinks, and is gone. */
export class right_tip extends Page(layout) {
  override setPageData() {
    const done = () => this.close()
    clock.once(800, this, () => tween(this.boxRight, { scaleX: 0.01, scaleY: 0.01 }, 1000, { done }))
  }
}
