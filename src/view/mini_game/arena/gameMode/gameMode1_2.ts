/*
 * Shows as many things in each of three boxes as its drawn number says, then hands the same
 * numbers to `place` with the labels to be joined. The picture is drawn anew for each box, so two
 * boxes may look alike.
 */
import { Page } from '../../../../core/layout/page'
import type { Image } from '../../../../engine/nodes/image'
import { from } from '../../../../model/mini_game/arena/draw'
import { ITEMPIC, ITEMPIC2 } from '../../../../model/mini_game/arena/levels'
import { counts } from '../../../../model/mini_game/arena/link'
import { link_counts as layout } from '../../../../ui/mini_game/arena/gameMode/link'
import { ask } from './ask'
import { place } from './link'

const PICTURES = [...ITEMPIC, ...ITEMPIC2]

/** Three pictures with things to count, which are joined with their numbers. */
export class gameMode1_2 extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const numbers = counts()
    for (const [i, box] of [this.imgBox1, this.imgBox2, this.imgBox3].entries()) {
      const skin = PICTURES[from(0, PICTURES.length - 1)]
      const things = box.children as Image[]
      // The count must be from 1 to the number of things in the box, because the last shown thing
      // is looked up for the shift below. With rows at y 0 and 100, a box that fills only the
      // first moves down by 50, and one that reaches the second stays.
      for (const thing of things.slice(0, numbers[i])) Object.assign(thing, { skin, visible: true })
      // Pads have two rows: one alone stands in the middle.
      box.y += (things[things.length - 1].y - things[numbers[i] - 1].y) / 2
    }
    place(this, numbers, [this.fc1, this.fc2, this.fc3])
    const title = '请你将对应数量的物品和数字连起来。'
    ask(this, { level: 1, index: 2, title }, () => this.mathingGame.allRight)
  }
}
