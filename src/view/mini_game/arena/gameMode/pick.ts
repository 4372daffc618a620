import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'
import { OPTIONS } from '../../../../ui/mini_game/arena/frame'
import { arrange, type Parts } from './arrange'

type Options = Node &
  Parts &
  Record<'an1' | 'an2' | 'an3' | 'an4', Node> &
  Record<'ans1' | 'ans2' | 'ans3' | 'ans4', Label>

/** Four numbers of which the child takes one; the last one counts. */
export class Pick {
  /** The number that was taken; none yet. */
  value: number | undefined
  private readonly buttons: readonly Node[]

  constructor(
    private readonly page: Options,
    options: readonly number[],
    taken: (value: number) => void,
  ) {
    this.buttons = [page.an1, page.an2, page.an3, page.an4]
    for (const [i, text] of [page.ans1, page.ans2, page.ans3, page.ans4].entries()) text.text = `${options[i]}`
    for (const [i, button] of this.buttons.entries())
      button.on('click', page, () => {
        this.value = options[i]
        for (const other of this.buttons) other.alpha = other === button ? 1 : 0.6
        taken(options[i])
      })
  }

  /** Side by side, or in two rows, whichever leaves more room. */
  readonly lay = () => {
    const { inRow, width, height } = arrange(this.page, OPTIONS)
    const rows = this.buttons.length / inRow
    const [{ width: wide, height: high }] = this.buttons
    for (const [i, button] of this.buttons.entries()) {
      const [column, row] = [i % inRow, Math.floor(i / inRow)]
      button.pos(
        wide / 2 + (column * (width - wide)) / (inRow - 1),
        high / 2 + (rows > 1 ? (row * (height - high)) / (rows - 1) : 0),
      )
    }
  }
}
