import { clock } from '../../../clock/clock'
import type { NodesOf } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import type { nsudo_main } from '../../../ui/mini_game/sudoku_new/nsudo_main'

type Parts = Pick<NodesOf<typeof nsudo_main>, 'mBoxClickAni' | 'pointTop' | 'pointDown'>

/** A finger is lifted for so long before it taps. */
const LIFTED = 120

/** The finger that taps on what to try next. */
export class MenuHint {
  private readonly ani: QoSkeleton

  constructor(private readonly parts: Parts) {
    this.ani = parts.mBoxClickAni.childAt(0) as QoSkeleton
  }

  /** Taps on a node, over and over. It hangs in `row`, which may scroll away with it. */
  pointAt(target: Node, row: Node, home: Node) {
    const { mBoxClickAni } = this.parts
    this.hide(home)
    const middle = target.toStage(target.width * 0.55, target.height * 0.52)
    const { x, y } = row.fromStage(middle.x, middle.y)
    row.addChild(mBoxClickAni)
    mBoxClickAni.pos(x, y)
    mBoxClickAni.visible = true
    this.lift()
  }

  /** Goes away. It waits on the page: the cells of a list may be given to others. */
  hide(home: Node) {
    const { mBoxClickAni } = this.parts
    clock.clear(mBoxClickAni, this.tap)
    this.ani.clearStopEvent(this, this.lift)
    mBoxClickAni.visible = false
    if (mBoxClickAni.parent !== home) home.addChild(mBoxClickAni)
  }

  private readonly lift = () => {
    const { mBoxClickAni, pointTop, pointDown } = this.parts
    this.ani.visible = pointDown.visible = false
    pointTop.visible = true
    clock.once(LIFTED, mBoxClickAni, this.tap)
  }

  private readonly tap = () => {
    const { pointTop, pointDown } = this.parts
    pointTop.visible = false
    this.ani.visible = pointDown.visible = true
    this.ani.addStopEvent(this, this.lift)
    this.ani.play('click')
  }
}
