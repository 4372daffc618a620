/*
 * Draws three digits and compares each with the count of its rod. Digits, labels and rods are all
 * in the order ones, tens, hundreds, and are matched by index alone, so none can be reordered by
 * itself.
 */
import { Page } from '../../../../core/layout/page'
import { from } from '../../../../model/mini_game/arena/draw'
import { beads_three as layout } from '../../../../ui/mini_game/arena/gameMode/beads'
import { ask } from './ask'
import { Rod, untilRest } from './rod'

/** A number of three digits, set on a bead frame. No match draws it: administrators can jump here. */
export class gameMode4_4 extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    // [4, 0, 7] is 704. The hundreds start at 1, which keeps the number at three digits.
    const asked = [from(0, 9), from(0, 9), from(1, 9)]
    for (const [i, label] of [this.fcge, this.fcshi, this.fcbai].entries()) label.text = `${asked[i]}`
    const rods = [
      new Rod(this, this.geBox, this.btnGe),
      new Rod(this, this.shiBox, this.btnShi),
      new Rod(this, this.baiBox, this.btnBai),
    ]
    const title = '请根据数字，把数位器上的珠子拨动到相应的数量。'
    const isRight = () => rods.every(({ count }, i) => count === asked[i])
    ask(this, { level: 4, index: 4, title }, isRight, { moves: untilRest(rods) })
  }
}
