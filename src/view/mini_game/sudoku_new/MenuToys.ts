/*
 * Keeps the two lights pulsing by tweens and the wheels turning by a clock loop, between `start`
 * and `stop`. One flag is shared by both, so a second `start` while things move adds no second
 * loop. The loop is registered under the first light, and `stop` must name the same node and
 * function to end it.
 */
import { clock } from '../../../clock/clock'
import type { NodesOf } from '../../../core/layout/layout'
import { chain, stopTweens } from '../../../engine/tween'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { nsudo_main } from '../../../ui/mini_game/sudoku_new/nsudo_main'

/** Degrees that a pinwheel turns in a step, and ms between two steps. */
const TURN = 5
const STEP = 20
const PULSE = 500

/** Pinwheels and lanterns beside the list, which move while it is scrolled. */
export class MenuToys {
  private readonly lights: readonly CZinnyImage[]
  /** Turned one way, and the other. */
  private readonly wheels: readonly (readonly CZinnyImage[])[]
  private isMoving = false

  constructor(page: NodesOf<typeof nsudo_main>) {
    this.lights = [page.imgLight1, page.imgLight2]
    this.wheels = [
      [page.rotationTop1, page.rotationRight1, page.rotationRight3, page.rotationLeft1, page.rotationLeft3],
      [page.rotationTop2, page.rotationRight2, page.rotationRight4, page.rotationLeft2, page.rotationLeft4],
    ]
  }

  start() {
    if (this.isMoving) return
    this.isMoving = true
    const small = { scaleX: 0.4, scaleY: 0.4, alpha: 0.4 }
    const large = { scaleX: 1, scaleY: 1, alpha: 1 }
    for (const light of this.lights)
      chain<CZinnyImage>(
        light,
        [
          [small, PULSE],
          [large, PULSE],
        ],
        true,
      )
    // 5 degrees every 20 ms make a full turn in 72 steps, about 1.4 seconds.
    clock.loop(STEP, this.lights[0], this.turn)
  }

  stop() {
    this.isMoving = false
    clock.clear(this.lights[0], this.turn)
    // A tween can end halfway, at a scale of 0.7 for instance, so the lights go back to full size;
    // the wheels keep their angle.
    for (const light of this.lights) {
      stopTweens(light)
      light.scale(1)
      light.alpha = 1
    }
  }

  private readonly turn = () => {
    this.wheels.forEach((wheels, i) => {
      for (const wheel of wheels) wheel.rotation += i ? -TURN : TURN
    })
  }
}
