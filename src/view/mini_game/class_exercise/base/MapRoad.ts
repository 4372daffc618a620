import { BOX, type STATUS } from '../../../../common/playground/exercise'
import { getIsOther } from '../../../../core/tools/device'
import { bounceOut } from '../../../../engine/ease'
import type { Node } from '../../../../engine/node'
import { chain, stopTweens } from '../../../../engine/tween'
import type { Level } from '../../../../model/mini_game/class_exercise/records'
import { CAniTool } from '../../../../runtime/CAniTool'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import type { Spot } from '../../../../ui/mini_game/class_exercise/plans'
import type { MapItem } from './MapItem'
import { Walk } from './Walk'

/** What both kinds of maps draw their way with. */
interface Nodes {
  itemBox: Node
  spiritSk: QoSkeleton
  guideImg: Node
}

interface Plan<L extends Level> {
  spots: readonly Spot[]
  birth: { x: number; y: number }
  /** What stands at a place. */
  item: (spot: Spot) => MapItem<L>
  /** State of the level that the arrow points at. */
  next: STATUS
  /** Hears of each level that is tapped, also of those that are closed. */
  tapped: (level: L | undefined) => void
}

/** How far the arrow jumps. Wide stages are low: a smaller one stays below what lies at their upper edge. */
const JUMP = 100
const LOW_JUMP = 40
const LOW_SIZE = 0.75

/** The way over a map: its places, the figure that walks from one to the other, and the arrow over what is next. */
export class MapRoad<L extends Level> {
  readonly walk: Walk
  readonly items: MapItem<L>[]

  constructor(
    private readonly nodes: Nodes,
    private readonly plan: Plan<L>,
  ) {
    const { itemBox, spiritSk } = nodes
    this.items = plan.spots.map((spot, i) => itemBox.childAt(i)!.addComponent(plan.item(spot)))
    for (const item of this.items)
      if (item.isAlive && !item.isBox) item.owner.on('click', this, () => plan.tapped(item.mapData))
    if (getIsOther()) nodes.guideImg.scale(LOW_SIZE)
    this.walk = new Walk(spiritSk, itemBox, (place) => this.items[place].moveComplete())
  }

  /** Shows the levels and their boxes, the figure on the last level that has hearts, and the arrow. */
  draw(levels: readonly L[], boxes: readonly L[]) {
    const alive = this.items.filter(({ isAlive }) => isAlive)
    for (const [i, item] of alive.filter(({ isBox }) => !isBox).entries())
      levels[i] ? item.setMapData(levels[i], i + 1) : item.empty()
    for (const [i, item] of alive.filter(({ isBox }) => isBox).entries())
      boxes[i] ? item.setRewardMapData(boxes[i]) : item.empty()
    const last = levels.findLast(({ bestMark = 0 }) => bestMark > 0)
    this.walk.stand(this.placeOf(last, false), this.plan.birth)
    const ready = boxes.find(({ rewardStatus }) => rewardStatus === BOX.READY)
    const next = levels.findLast(({ status }) => status === this.plan.next)
    this.point(ready ? this.placeOf(ready, true) : this.placeOf(next, false))
  }

  listen() {
    this.walk.listen()
  }

  stop() {
    stopTweens(this.nodes.guideImg)
    // Boxes that rest would begin to rock again.
    CAniTool.still()
  }

  private placeOf(level: L | undefined, isBox: boolean): number {
    return level ? this.items.findIndex((item) => item.isAlive && item.isBox === isBox && item.holds(level)) : -1
  }

  private point(place: number) {
    const { guideImg, itemBox } = this.nodes
    stopTweens(guideImg)
    guideImg.visible = place >= 0
    if (place < 0) return
    const { x, y } = itemBox.childAt(place)!
    guideImg.pos(x, y)
    const jump = { ease: bounceOut }
    chain(
      guideImg,
      [
        [{ y: y - (getIsOther() ? LOW_JUMP : JUMP) }, 800, jump],
        [{ y }, 800, jump],
      ],
      true,
    )
  }
}
