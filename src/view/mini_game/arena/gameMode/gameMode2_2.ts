/*
 * Draws two counts, shows that many frames and pictures in each row, and expects their difference
 * in the input box. A finger points at the cell until it is first tapped.
 */
import { Page } from '../../../../core/layout/page'
import type { Image } from '../../../../engine/nodes/image'
import { groups } from '../../../../model/mini_game/arena/compare'
import { from } from '../../../../model/mini_game/arena/draw'
import { ITEMPIC, ITEMPIC2 } from '../../../../model/mini_game/arena/levels'
import { difference as layout } from '../../../../ui/mini_game/arena/gameMode/groups'
import { ask } from './ask'

/** By how many two rows of things differ. */
export class gameMode2_2 extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const [num1, num2] = groups()
    for (const [frames, pictures, count, all] of [
      [this.topBox, this.topItemBox, num1, ITEMPIC],
      [this.buttomBox, this.buttomItemBox, num2, ITEMPIC2],
    ] as const) {
      // Drawn once for a row, so all its things look the same; each row has its own list of
      // pictures.
      const skin = all[from(0, all.length - 1)]
      for (const frame of frames.children.slice(0, count)) frame.visible = true
      for (const picture of pictures.children.slice(0, count) as Image[])
        Object.assign(picture, { skin, visible: true })
    }
    // Without the sign it doesn't matter which row is longer: 3 and 8 give '5', and so do 8 and 3.
    this.inputBox.answerStr = `${Math.abs(num1 - num2)}`
    // Its keyboard comes only when the cell is tapped.
    this.guideFinger.visible = true
    // `once`, because the first tap destroys the finger and a later one would find nothing to
    // remove.
    this.inputBox.getFontImage(0).once('click', this, () => this.guideFinger.destroy())
    const title = '图中两组物品相差几个呢？请填写出来吧。'
    ask(this, { level: 2, index: 2, title }, () => this.inputBox.getAnwser())
  }
}
