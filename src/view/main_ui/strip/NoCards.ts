import type { Node } from '../../../engine/node'
import type { Label } from '../../../engine/nodes/label'

const FAILED = '没有加载出来，再试一次吧'

/** What stands in the place of cards: there are none, or they didn't come. Then the child can ask for them again. */
export class NoCards {
  /** What the page says about an empty list. */
  private readonly text: string

  constructor(
    private readonly box: Node,
    private readonly on: { labNothing: Label; btnAgain: Node },
    again: () => void,
  ) {
    this.text = on.labNothing.text
    on.btnAgain.on('click', this, again)
  }

  show(why: 'none' | 'failed' | undefined) {
    const hasFailed = why === 'failed'
    this.box.visible = !!why
    this.on.btnAgain.visible = hasFailed
    this.on.labNothing.text = hasFailed ? FAILED : this.text
  }
}
