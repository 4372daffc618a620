/*
 * Two makers of pages share `show`, which splits both operands of a drawn equation into digits.
 * One page compares typed digits with the result, the other compares the number held by a `Pick`.
 * Both hand `ask` a function instead of an answer, so that the page is read as it stands when the
 * child is done.
 */
import { Page } from '../../../../core/layout/page'
import type { Image } from '../../../../engine/nodes/image'
import type { Label } from '../../../../engine/nodes/label'
import { columnChoice, columns } from '../../../../model/mini_game/arena/choose'
import type { Equation } from '../../../../model/mini_game/arena/draw'
import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { column_choice, column as layout } from '../../../../ui/mini_game/arena/gameMode/column'
import { ask } from './ask'
import { Pick } from './pick'

const title = '图中竖式结果是多少呢？请填写出来吧。'
const tens = (number: number) => Math.floor(number / 10)

type Columns = Record<'fc1' | 'fc2' | 'fc3' | 'fc4', Label> & Record<'board' | 'eqa1', Image>

function show(page: Columns, { a, b, isMinus }: Equation) {
  page.fc1.text = `${tens(a)}`
  page.fc2.text = `${a % 10}`
  page.fc3.text = `${tens(b)}`
  page.fc4.text = `${b % 10}`
  // For b = 7 the label of the tens and `board` are hidden together, for b = 17 both show. The
  // tens of a stay in sight even as a 0.
  page.fc3.visible = page.board.visible = tens(b) > 0
  page.eqa1.skin = SIGNS.column[Number(isMinus)]
}

/** Two numbers below each other; the digits of the result are typed. */
export const column = (level: 8 | 9) =>
  class extends Page(layout) {
    override readonly ready = 'never'

    override setPageData() {
      const equation = columns(level)
      const { result } = equation
      show(this, equation)
      // The mark is only an aid for the child: the two buttons show and hide it, and the answer
      // doesn't depend on it.
      this.fc5.visible = false
      if (equation.isMinus) {
        this.labJinwei.text = '退位点'
        // Over the digit that lends.
        this.fc5.pos(this.fc1.x, this.fc1.y - 70)
      }
      this.btnJinwei.on('click', this, () => (this.fc5.visible = true))
      this.btnBujinwei.on('click', this, () => (this.fc5.visible = false))
      const [first, second] = [this.inputBox.getFontImage(0), this.inputBox.getFontImage(1)]
      // A result of one digit leaves only the second cell to fill.
      first.visible = result > 9
      ask(this, { level, index: 1, title }, () => {
        // For 12 the cells must hold '1' and '2'. For 7 the first cell is hidden, so both nothing
        // and '0' count there, and the second must hold '7'.
        const wanted = result > 9 ? [`${tens(result)}`] : ['', '0']
        return wanted.includes(first.fontClipValue) && second.fontClipValue === `${result % 10}`
      })
    }
  }

/** Two numbers below each other; the result is chosen among four numbers. */
export const columnOptions = (level: 8 | 9) =>
  class extends Page(column_choice) {
    override readonly ready = 'never'

    override setPageData() {
      const { equation, options } = columnChoice(level)
      show(this, equation)
      const pick = new Pick(this, options, (value) => {
        // A picked 7 shows as 0 and 7, a 12 as 1 and 2.
        this.answerPic1.text = `${tens(value)}`
        this.answerPic2.text = `${value % 10}`
        this.tip.visible = false
      })
      ask(this, { level, index: 2, title }, () => pick.value === equation.result, pick)
    }
  }
