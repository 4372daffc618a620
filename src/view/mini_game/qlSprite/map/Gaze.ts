import { clock } from '../../../../clock/clock'
import { stage } from '../../../../engine/stage'
import { chain } from '../../../../engine/tween'
import type { HomeNodes } from './nodes'

/** The pet's eyes, above its place; so far they can turn, in the figure's own pixels. */
const EYES = -200
const TURN = 30
/** Ms after which it looks ahead again. */
const LONG = 900

/** The pet looks at the finger, and feels it. */
export class Gaze {
  constructor(private readonly nodes: HomeNodes) {
    nodes.on('press', nodes, this.begin)
  }

  /** It gives way a little under a finger. */
  feel() {
    const figure = this.nodes.qlSpSke.getSke()
    if (!figure) return
    chain(figure, [
      [{ scaleX: 1.05, scaleY: 0.92 }, 80],
      [{ scaleX: 0.98, scaleY: 1.04 }, 110],
      [{ scaleX: 1, scaleY: 1 }, 90],
    ])
  }

  end() {
    stage.pointer.off('move', this.nodes, this.follow)
    stage.pointer.off('up', this.nodes, this.leave)
  }

  private readonly begin = ({ x, y }: { x: number; y: number }) => {
    clock.clear(this.nodes, this.ahead)
    this.follow(x, y)
    stage.pointer.on('move', this.nodes, this.follow)
    stage.pointer.on('up', this.nodes, this.leave)
  }

  private readonly follow = (x: number, y: number) => {
    const finger = this.nodes.qlSpSke.fromStage(x, y)
    const [dx, dy] = [finger.x, finger.y - EYES]
    const far = Math.hypot(dx, dy)
    const share = Math.min(1, far / 400) / (far || 1)
    this.look(dx * share * TURN, dy * share * TURN)
  }

  private readonly leave = () => {
    this.end()
    clock.once(LONG, this.nodes, this.ahead)
  }

  private readonly ahead = () => this.look(0, 0)

  private look(x: number, y: number) {
    const figure = this.nodes.qlSpSke.getSke()
    for (const part of ['eyes', 'happyEyes']) figure?.shiftPart(part, x, y)
  }
}
