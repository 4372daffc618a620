/*
 * Draws ones and tens, shows them, and compares each with the count of its own rod. `ask` first
 * waits for as long as `moves` tells, so the counts are read after the beads have come to rest.
 */
import { Page } from '../../../../core/layout/page'
import { from } from '../../../../model/mini_game/arena/draw'
import { beads_two as layout } from '../../../../ui/mini_game/arena/gameMode/beads'
import { ask } from './ask'
import { Rod, untilRest } from './rod'

/** A number of two digits, set on a bead frame. */
export class gameMode6_2 extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const [geNum, shiNum] = [from(1, 9), from(0, 9)]
    this.fcge.text = `${geNum}`
    this.fcshi.text = `${shiNum}`
    const [ones, tens] = [new Rod(this, this.geBox, this.btnGe), new Rod(this, this.shiBox, this.btnShi)]
    const title = '请根据数字，把数位器上的珠子拨动到相应的数量吧。'
    // For 4 tens and 7 ones both rods must match: 7 on one and 4 on the other.
    const isRight = () => ones.count === geNum && tens.count === shiNum
    ask(this, { level: 6, index: 2, title }, isRight, { moves: untilRest([ones, tens]) })
  }
}
