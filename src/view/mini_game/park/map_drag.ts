import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { stage } from '../../../engine/stage'
import { stopTweens, tween } from '../../../engine/tween'
import { cover } from '../../../runtime/fit'
import { MAP } from '../../../ui/mini_game/park_buildings'

/** So far the map slides back from its ends; one that can hardly be moved doesn't. */
const BACK = 50

/** Has the map follow a finger, sideways as far as it reaches. */
export class MapDrag {
  /** Where the finger came down, and where it was last. */
  private down = 0
  private last = 0

  constructor(private readonly map: Node) {
    map.on('press', this.map, (event) => this.hold(event))
    // It is wider than any screen.
    cover(map)
  }

  /** Whether the finger has moved the map since it came down. */
  isMoved(x: number): boolean {
    return Math.abs(x - this.down) > stage.pointer.slip
  }

  private get width(): number {
    return MAP.width * this.map.scaleX
  }

  /** Its place when its right end is seen. */
  private get end(): number {
    return stage.width - this.width
  }

  private hold({ x }: Pointing) {
    this.down = this.last = x
    stopTweens(this.map)
    stage.pointer.on('move', this.map, this.follow)
    stage.pointer.once('up', this.map, this.letGo)
  }

  private readonly follow = (x: number) => {
    this.map.x = Math.max(this.end, Math.min(this.map.x + x - this.last, 0))
    this.last = x
  }

  private readonly letGo = () => {
    const { map, end } = this
    stage.pointer.off('move', map, this.follow)
    if (-end / 2 < BACK) return
    if (map.x === 0) tween(map, { x: -BACK }, 100)
    else if (map.x === end) tween(map, { x: end + BACK }, 100)
  }
}
