import { FINGER_RATIO } from '../../../../common/motion'
import type { Image } from '../../../../engine/nodes/image'
import { stopTweens, tween } from '../../../../engine/tween'
import { inPublic } from '../../../../ui/mini_game/qlSprite/map_nodes'
import { showOnce } from '../care/room/Actor'
import type { HomeNodes, Point, Spot } from './nodes'

/** Where a hint stands for each place. */
const SPOTS: Record<Spot | 'park', Point> = {
  cleanMode: { x: 481, y: 1031 },
  eatMode: { x: 1635, y: 606 },
  sleepMode: { x: 3950, y: 398 },
  park: { x: 3087, y: 392 },
}
/** Ms in which the finger presses, and in which it lets go. */
const PRESS = 300

/** What shows the child where to go: an arrow, a finger that presses, and the ring that answers each tap. */
export class Hints {
  private arrowAt: Spot | 'park' | undefined
  private fingerAt: Spot | undefined

  constructor(
    private readonly nodes: HomeNodes,
    /** How much larger the world is shown than drawn. */
    private readonly scale: () => number,
  ) {}

  /** An arrow over a place, or none. */
  arrow(spot: Spot | 'park' | undefined) {
    const { jtSke } = this.nodes
    this.arrowAt = spot
    jtSke.visible = !!spot
    if (!spot) return jtSke.stop()
    jtSke.pos(SPOTS[spot].x, SPOTS[spot].y)
    jtSke.play('jiantou', true, false)
  }

  /** A finger that presses on a place. */
  finger(spot: Spot) {
    const { szTip, szClickSke } = this.nodes
    this.fingerAt = spot
    for (const node of [szTip, szClickSke]) {
      node.pos(SPOTS[spot].x, SPOTS[spot].y)
      node.visible = true
    }
    szClickSke.play('click', true)
    this.guideTip()
  }

  /** The child has found this place; without one, nothing is shown any more. */
  found(spot?: Spot) {
    if (!spot || this.arrowAt === spot) this.arrow(undefined)
    if (spot && this.fingerAt !== spot) return
    const { szTip, szClickSke } = this.nodes
    this.fingerAt = undefined
    stopTweens(szTip)
    szClickSke.stop()
    szTip.visible = szClickSke.visible = false
  }

  /** A ring where the finger was. */
  ripple({ x, y }: Point) {
    const { clickSke } = this.nodes
    clickSke.scale(0.8)
    clickSke.pos(x, y)
    showOnce(clickSke, 'click')
  }

  // It stays as large on the screen, however large the world is shown.

  private guideTip() {
    this.press('jsqje_pic_shouzhi2', 0.9, () => this.press('jsqje_pic_shouzhi', 1, () => this.guideTip()))
  }

  private press(skin: string, share: number, done: () => void) {
    const { szTip } = this.nodes
    const scale = (share * FINGER_RATIO) / this.scale()
    szTip.skin = inPublic(skin)
    tween<Image>(szTip, { scaleX: scale, scaleY: scale }, PRESS, { done })
  }
}
