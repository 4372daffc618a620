/*
 * Builds pages on which three equations are joined with three results by lines. The equations come
 * from the model by level, `place` spreads their results over the labels below and gives each item
 * the names it accepts, and `ask` gets the line game's own verdict as its check.
 */
import type { matching_item } from '../../../../component/script/matching_item'
import { Page } from '../../../../core/layout/page'
import type { Label } from '../../../../engine/nodes/label'
import { linked, placed } from '../../../../model/mini_game/arena/link'
import { link as layout } from '../../../../ui/mini_game/arena/gameMode/link'
import { type Asked, ask } from './ask'

type Items = Record<'item1' | 'item2' | 'item3' | 'item4' | 'item5' | 'item6', matching_item>

/** Shows the values below in any order, and tells each side whom it may be joined with. */
export function place(page: Items, values: readonly number[], labels: readonly Label[]) {
  const { shown, ofQuestions, ofNumbers } = placed(values)
  for (const [i, label] of labels.entries()) label.text = `${shown[i]}`
  // The order must match the items: the first three are the equations, the last three the numbers
  // below.
  const keys = [...ofQuestions, ...ofNumbers]
  for (const [i, item] of [page.item1, page.item2, page.item3, page.item4, page.item5, page.item6].entries())
    item.rightItemNames = keys[i]
}

/** Three equations that are joined with their results by lines. */
export const link = (asked: Asked & { level: keyof typeof linked; signs: [string, string] }) =>
  class extends Page(layout) {
    override readonly ready = 'never'

    override setPageData() {
      const equations = linked[asked.level]()
      const rows = [
        [this.fc1, this.pic1, this.fc2],
        [this.fc3, this.pic2, this.fc4],
        [this.fc5, this.pic3, this.fc6],
      ] as const
      for (const [i, [a, sign, b]] of rows.entries()) {
        a.text = `${equations[i].a}`
        b.text = `${equations[i].b}`
        // False becomes 0 and true 1, so `signs` must hold the plus picture first and the minus
        // picture second.
        sign.skin = asked.signs[Number(equations[i].isMinus)]
      }
      const values = equations.map(({ result }) => result)
      place(this, values, [this.answer1, this.answer2, this.answer3])
      ask(this, asked, () => this.mathingGame.allRight)
    }
  }
