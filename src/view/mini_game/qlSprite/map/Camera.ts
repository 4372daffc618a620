import type { Node } from '../../../../engine/node'
import type { Panel } from '../../../../engine/nodes/panel'
import { stage } from '../../../../engine/stage'
import { stopTweens, tween } from '../../../../engine/tween'
import { WORLD } from '../../../../ui/mini_game/qlSprite/map_places'

/** The child looks at one of four parts of the world. */
const QUARTERS = 4
/** Never shown: the world's outermost columns. */
const [LEFT, RIGHT] = [1, 14]

/** The child's view of the world, which it or the pet moves sideways. */
export class Camera {
  constructor(
    private readonly panel: Panel,
    private readonly world: Node,
  ) {
    Object.assign(panel.scroll, { elasticDistance: 0, elasticTime: 1, inertia: 0.5, wheelStep: 0 })
    this.fit()
    // A panel's ends move along with its size, and it is as wide as a pad's until its page is on the stage.
    panel.on('resize', panel, () => this.fit())
  }

  /** Has the world fill the screen's height, and ends the view where it ends. */
  private fit() {
    const { panel, world } = this
    world.scale(stage.height / WORLD.height)
    const half = (WORLD.width / 2) * world.scaleX
    const max = world.x + half - stage.width - RIGHT
    panel.scroll.min = Math.min(world.x - half + LEFT, max)
    panel.scroll.max = max
  }

  /** How much larger the world is shown than drawn. */
  get scale(): number {
    return this.world.scaleX
  }

  /** The part of the world in view, from 0 to 3. */
  get quarter(): number {
    const { value, min, max } = this.panel.scroll
    return Math.min(Math.floor(((value - min) / (max - min)) * QUARTERS), QUARTERS - 1)
  }

  moveBy(distance: number, ms: number) {
    this.moveTo(this.panel.scroll.value + distance, ms)
  }

  /** To the world's left end, or so far before its right one. */
  moveToStart(ms: number) {
    this.moveTo(this.panel.scroll.min, ms)
  }
  moveToEnd(ms: number, before = 0) {
    this.moveTo(this.panel.scroll.max - before, ms)
  }

  stop() {
    stopTweens(this.panel.scroll)
  }

  private moveTo(value: number, ms: number) {
    const { scroll } = this.panel
    tween(scroll, { value: Math.max(scroll.min, Math.min(value, scroll.max)) }, ms)
  }
}
