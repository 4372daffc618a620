/*
 * Runs the short celebration between two boards: the cup swells, settles amid two sparkling stars
 * and shrinks away, and then the page closes itself. The notice to the game goes out only if that
 * closing succeeded.
 */
import { EVENT_SHOW_JB } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { cubicInOut } from '../../../engine/ease'
import { chain, tween } from '../../../engine/tween'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { jiang_qos as layout } from '../../../ui/mini_game/pk_sudoku/jiang_qos'

/** A board is solved: a cup flies to its place in the game, which then lights it. */
export class jiang_qos extends Page(layout) {
  /**
   * `pos` is a point on the stage, but the cup moves within its parent, so it is converted first.
   */
  override setPageData(_open: ParamRespOpenUI, { pos }: Given<'jiang_qos'>) {
    const { boxBigOne: cup, boxGuang } = this
    tween(boxGuang, { rotation: 400 }, 1300)
    // Without a place to fly to it shrinks where it is.
    const goal = pos ? cup.parent!.fromStage(pos.x, pos.y) : { x: cup.x, y: cup.y }
    const arrived = async () => {
      cup.visible = false
      if (await this.close()) EventNotice.instance().Emit(EVENT_SHOW_JB)
    }
    chain(cup, [
      [{ scaleX: 1.15, scaleY: 1.15 }, 300],
      [{ scaleX: 1, scaleY: 1 }, 50, { done: () => this.sparkle() }],
      [{ ...goal, scaleX: 0.05, scaleY: 0.05 }, 1500, { ease: cubicInOut, done: arrived }],
    ])
  }

  override onPageClose() {
    // The page may close before the stars have played to their end.
    for (const star of [this.starOne, this.starTwo]) star.clear()
  }

  private sparkle() {
    for (const star of [this.starOne, this.starTwo]) {
      star.visible = true
      star.play('star2')
      // Hidden again at the end, or its last frame would stay.
      star.addStopEvent(star, () => (star.visible = false))
    }
  }
}
