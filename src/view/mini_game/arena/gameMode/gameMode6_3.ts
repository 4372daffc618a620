/*
 * Puts a random comparison sign between two random numbers and lets the child say with one of two
 * buttons whether the statement holds. The choice lives in a local variable that the check given
 * to `ask` compares with the truth.
 */
import { Page } from '../../../../core/layout/page'
import { signOf } from '../../../../model/mini_game/arena/compare'
import { from } from '../../../../model/mini_game/arena/draw'
import { judge as layout } from '../../../../ui/mini_game/arena/gameMode/compare'
import { ask } from './ask'

/** Whether a comparison is true. */
export class gameMode6_3 extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const [a, b] = [from(1, 99), from(1, 99)]
    const sign = ['<', '>', '='][from(0, 2)]
    this.fc1.text = `${a}`
    this.eqa.text = sign
    this.fc2.text = `${b}`
    // Until a button is tapped this is undefined, which equals neither true nor false, so the
    // check fails for a child who chose nothing.
    let judged: boolean | undefined
    const buttons = [this.btnTrue, this.btnWorng]
    for (const button of buttons)
      button.on('click', this, () => {
        judged = button === this.btnTrue
        for (const other of buttons) other.alpha = other === button ? 1 : 0.6
      })
    const title = '请你判断以下的大小关系是否正确。'
    ask(this, { level: 6, index: 3, title }, () => judged === (signOf(a, b) === sign))
  }
}
