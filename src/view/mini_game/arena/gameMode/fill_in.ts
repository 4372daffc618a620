/*
 * Makes a page class whose layout is settled once, by the level: level 2 has its own, the others
 * share one. Both layouts need the same node names, since one `setPageData` fills either.
 */
import { Page } from '../../../../core/layout/page'
import { fillIn as draws } from '../../../../model/mini_game/arena/fill_in'
import { fill_in_one, fill_in_two } from '../../../../ui/mini_game/arena/gameMode/fill_in'
import { type Asked, ask } from './ask'

/** Two equations whose results are typed. */
export const fillIn = (asked: Asked & { level: keyof typeof draws; signs: [string, string] }) =>
  class extends Page(asked.level === 2 ? fill_in_one : fill_in_two) {
    override readonly ready = 'never'

    override setPageData() {
      const [first, second] = draws[asked.level]()
      this.fc1.text = `${first.a}`
      this.fc2.text = `${first.b}`
      this.fc3.text = `${second.a}`
      this.fc4.text = `${second.b}`
      this.eqa1.skin = asked.signs[Number(first.isMinus)]
      this.eqa2.skin = asked.signs[Number(second.isMinus)]
      // The results are joined in the order of the equations: 3 + 4 and 9 - 4 give '7,5'.
      this.inputBox.answerStr = `${first.result},${second.result}`
      ask(this, asked, () => this.inputBox.getAnwser())
    }
  }
