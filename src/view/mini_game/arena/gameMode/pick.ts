import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'

type Options = Node & Record<'an1' | 'an2' | 'an3' | 'an4', Node> & Record<'ans1' | 'ans2' | 'ans3' | 'ans4', Label>

/** Four numbers of which the child takes one; the last one counts. */
export class Pick {
  /** The number that was taken; none yet. */
  value: number | undefined

  constructor(page: Options, options: readonly number[], taken: (value: number) => void) {
    const buttons = [page.an1, page.an2, page.an3, page.an4]
    for (const [i, text] of [page.ans1, page.ans2, page.ans3, page.ans4].entries()) text.text = `${options[i]}`
    for (const [i, button] of buttons.entries())
      button.on('click', page, () => {
        this.value = options[i]
        for (const other of buttons) other.alpha = other === button ? 1 : 0.6
        taken(options[i])
      })
  }
}
