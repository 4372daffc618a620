/*
 * Makes a page class for one set of limits; whenever such a page gets its data it draws two new
 * pairs, and the input box is asked for the verdict when `ask` judges.
 */
import { Page } from '../../../../core/layout/page'
import { pairs, signOf } from '../../../../model/mini_game/arena/compare'
import { compare as layout } from '../../../../ui/mini_game/arena/gameMode/compare'
import { type Asked, ask } from './ask'

/** Two pairs of numbers up to `most`, between which the signs are set. */
export const compare = (asked: Asked & { most: number; tries: number; lastResort: number }) =>
  class extends Page(layout) {
    override readonly ready = 'never'

    override setPageData() {
      const [[a, b], [c, d]] = pairs(asked.most, asked.tries, asked.lastResort)
      for (const [label, number] of [
        [this.fc1, a],
        [this.fc2, b],
        [this.fc3, c],
        [this.fc4, d],
      ] as const)
        label.text = `${number}`
      // Both signs go into one string, with the first pair's before the comma: 3, 5 and 8, 2 need
      // the sign of 3 and 5 first.
      this.inputBox.answerStr = `${signOf(a, b)},${signOf(c, d)}`
      ask(this, asked, () => this.inputBox.getAnwser())
    }
  }
