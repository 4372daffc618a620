/*
 * Draws an equation with its options from `chosen`, shows both operands and the sign, and lets a
 * `Pick` put the picked number in the place of the result; `pick.value` is compared with the
 * result only when `ask` judges.
 */
import { Page } from '../../../../core/layout/page'
import { chosen } from '../../../../model/mini_game/arena/choose'
import { choose as layout } from '../../../../ui/mini_game/arena/gameMode/choose'
import { type Asked, ask } from './ask'
import { Pick } from './pick'

/** An equation whose result is chosen among four numbers. */
export const choose = (asked: Omit<Asked, 'title'> & { level: keyof typeof chosen; signs: [string, string] }) =>
  class extends Page(layout) {
    override readonly ready = 'never'

    override setPageData() {
      const { equation, options } = chosen[asked.level]()
      this.fc1.text = `${equation.a}`
      this.fc2.text = `${equation.b}`
      // False becomes 0 and true 1, so `signs` has to hold the plus first and the minus second.
      this.eqa.skin = asked.signs[Number(equation.isMinus)]
      const pick = new Pick(this, options, (value) => {
        this.fc3.text = `${value}`
        this.tip.visible = false
      })
      ask(this, { ...asked, title: '请你计算以下算式，选择正确的答案吧。' }, () => pick.value === equation.result, pick)
    }
  }
