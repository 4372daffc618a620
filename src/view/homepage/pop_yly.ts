/*
 * Announces the tickets and fragments won in a lesson and offers the way to the playground. There
 * are two ways out, and `leaving` lets only the first one chosen run. Accepting flies the board
 * out, closes the page and then calls up the next pop-up; going to the playground closes at once
 * and sends no such event.
 */
import { ENUMBER } from '../../common/app'
import { E_NEW_EVENT } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { openPlayGround } from '../../model/mini_game/openers/park'
import type { LessonPrizes } from '../../model/mini_game/pk_sudoku/CPK'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { pop_yly as layout } from '../../ui/homepage/pop_yly'
import { dropIn, flyOut } from './drop_in'

/** Announces what a lesson has won in the playground, and leads there. */
export class pop_yly extends Page(layout) {
  private leaving = false

  override setPageData(_open: ParamRespOpenUI, prizes: Given<'pop_yly'>) {
    for (const node of [this.img_bg, this.btnExit]) node.on('click', this, this.accept)
    this.btnInto.on('click', this, this.openPlayGround)
    this.setImgPos(prizes)
    dropIn(this.box_board, this.img_bg)
  }

  /** Shows only what was won; one thing alone stands in the middle. */
  private setImgPos({ ticket = 0, fragment = 0 }: LessonPrizes) {
    this.pkLab.text = `pk挑战券${numeral(ticket)}张`
    this.spLab.text = `探险营地碎片${numeral(fragment)}块`
    // A prize that is missing from the params counts as 0 and is hidden.
    this.pkImg.visible = ticket > 0
    this.spImg.visible = fragment > 0
    if (ticket > 0 && fragment > 0) return
    // Both are moved, though at most one can be seen.
    this.pkImg.x = this.spImg.x = this.box_board.width / 2
  }

  private accept() {
    if (this.leaving) return
    this.leaving = true
    flyOut(this.box_board, this.img_bg, () => this.leave())
  }

  /** The next pop-up waits until the home is seen again. */
  private async openPlayGround() {
    if (this.leaving) return
    this.leaving = true
    await this.close()
    openPlayGround()
  }

  private async leave() {
    // The event follows the close, so the next pop-up does not open over this one.
    await this.close()
    EventNotice.instance().Emit(E_NEW_EVENT.EVENT_POP_CLOSE)
  }
}

/**
 * Counts found in ENUMBER are written as a Chinese numeral, others in digits: 2 gives 二, 12 gives
 * 12.
 */
const numeral = (count: number) => ENUMBER[count] ?? `${count}`
