import { clock } from '../../../../../clock/clock'
import type { Node } from '../../../../../engine/node'
import type { Playback } from '../../../../../engine/sound/playback'
import type { QoSkeleton } from '../../../../../runtime/QoSkeleton'
import type { PageSounds } from './PageSounds'

/** Ms between two bubbles that come, and that go. */
const RISE = 30
const VANISH = 50
/** The last ones come only by themselves. */
const UNRUBBED = 2

/** Foam on the pet: it sticks where a finger has rubbed. */
export class Foam {
  /** When the thing that is held touched the first bubble; never if it hasn't. */
  touched: number | undefined
  private readonly bubbles: readonly QoSkeleton[]
  private popping: Playback | undefined

  constructor(
    private readonly box: Node,
    private readonly sounds: PageSounds,
  ) {
    this.bubbles = box.children as QoSkeleton[]
  }

  /** A finger rubs the pet with something that makes bubbles of its own kind. */
  rub(x: number, y: number, code: string | undefined) {
    for (const bubble of this.bubbles.slice(0, -UNRUBBED)) {
      if (!bubble.isHit(x, y)) continue
      this.touched ??= clock.time
      if (!bubble.visible || bubble.curAniName !== 'paopao2_chuxian') this.show(bubble, code, true)
    }
  }

  /** All of them come, one after the other. */
  rise(code: string | undefined) {
    this.oneByOne(RISE, (bubble) => this.show(bubble, code))
  }

  /** All of them burst, one after the other. */
  vanish(done: () => void) {
    const burst = (bubble: QoSkeleton) => bubble.visible && bubble.play('paopao2_xiaoshi')
    this.oneByOne(VANISH, burst, () => {
      for (const bubble of this.bubbles) bubble.visible = false
      done()
    })
  }

  private show(bubble: QoSkeleton, code: string | undefined, isHeard = false) {
    bubble.visible = true
    bubble.skinName = code
    bubble.play('paopao2_chuxian')
    const grown = () => {
      if (!bubble.visible || bubble.curAniName !== 'paopao2_chuxian') return
      bubble.play('paopao2', true)
      if (isHeard && (!this.popping || this.popping.destroyed)) this.popping = this.sounds.play('34_click_props')
    }
    bubble.addStopEvent(bubble, grown)
  }

  private oneByOne(ms: number, act: (bubble: QoSkeleton) => void, done?: () => void) {
    let next = 0
    const step = () => {
      const bubble = this.bubbles[next++]
      if (bubble) {
        act(bubble)
        clock.once(ms, this.box, step)
      } else done?.()
    }
    step()
  }
}
