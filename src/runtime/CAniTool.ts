import { clock } from '../clock/clock'
import type { Ease } from '../engine/ease'
import type { Node } from '../engine/node'
import { stopTweens, tween } from '../engine/tween'

export enum SPEED_LEVEL {
  slowly = 0,
  medium = 1,
  quick = 2,
}

/** Ms of one swing. */
const SPEED = { [SPEED_LEVEL.slowly]: 120, [SPEED_LEVEL.medium]: 60, [SPEED_LEVEL.quick]: 20 }

const ANGLE = 8
const ENDLESS = 1_000_000_000

/** Moves that many pictures share. */
export abstract class CAniTool {
  /**
   * Rocks a picture, so that the child looks at it: to and fro by an angle, `shareNum` times and once more, then back to
   * rest. With `rePlayTime` it begins again after so many seconds.
   *
   * Whoever stops it stops the picture's tweens. The pauses belong to this class: `CAniTool.still()` ends all of them.
   */
  static share(img: Node | undefined, sp?: SPEED_LEVEL, rotationAngle = 0, ease?: Ease, shareNum = 0, rePlayTime = 0) {
    if (!img) return
    const [ms, angle, most] = [SPEED[sp ?? SPEED_LEVEL.medium], rotationAngle || ANGLE, shareNum || ENDLESS]
    let count = 0
    const turn = (rotation: number, time: number, done: () => void) => tween(img, { rotation }, time, { ease, done })
    const out = () => {
      if (count <= most) return turn(angle, ms, back)
      count = 0
      turn(0, ms / 2, () => (rePlayTime ? clock.once(rePlayTime * 1000, CAniTool, back) : stopTweens(img)))
    }
    const back = () => {
      if (img.destroyed) return
      count++
      turn(-angle, ms, out)
    }
    out()
  }

  /** No picture begins again. */
  static still() {
    clock.clearAll(CAniTool)
  }
}
