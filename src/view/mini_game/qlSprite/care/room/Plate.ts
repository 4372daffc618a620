import { clock } from '../../../../../clock/clock'
import type { NodesOf } from '../../../../../core/layout/layout'
import type { Node } from '../../../../../engine/node'
import type { Image } from '../../../../../engine/nodes/image'
import { tween } from '../../../../../engine/tween'
import type { BagEntry } from '../../../../../model/mini_game/qlSprite/records'
import type { eatMode } from '../../../../../ui/mini_game/qlSprite/care/eatMode'
import { showOnce } from './Actor'
import { LevelStars } from './LevelStars'

/** Things land small, and grow. */
const LANDING = 0.7

type Nodes = Pick<NodesOf<typeof eatMode>, 'downSke' | 'upSke' | 'boxStar'>

/** Where a thing waits that the child has tapped. */
export class Plate {
  /** What lies there. Its picture may be missing all the same. */
  item: BagEntry | undefined
  readonly stars: LevelStars

  constructor(
    private readonly nodes: Nodes,
    readonly picture: Image,
    /** What takes taps for it, and how large it is while something lies there. */
    private readonly hit: Node,
    private readonly grown: number,
  ) {
    this.stars = new LevelStars(nodes.boxStar)
  }

  put(item: BagEntry) {
    const { picture, hit, grown } = this
    this.item = item
    showOnce(this.nodes.downSke, 'idle_down')
    showOnce(this.nodes.upSke, 'idle_up')
    clock.clear(picture, this.clear)
    picture.skin = item.iconUrl ?? ''
    for (const node of new Set([picture, hit])) {
      node.scale(LANDING)
      tween(node, { scaleX: grown, scaleY: grown }, 300)
    }
    this.stars.playStarAni(item.level as number | undefined)
  }

  /** Nothing lies there any more; it may be seen for some ms yet. */
  empty(after = 0) {
    this.item = undefined
    this.stars.hideAllSke()
    if (after) clock.once(after, this.picture, this.clear)
    else this.clear()
  }

  private readonly clear = () => {
    this.picture.skin = ''
  }
}
