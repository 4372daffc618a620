import { clock } from '../../../clock/clock'
import { getRandom } from '../../../core/tools/random'
import type { Node } from '../../../engine/node'
import { chain, stopTweens, tween } from '../../../engine/tween'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'

/** What moves in the arena. */
export interface Moving extends Node {
  sk: QoSkeleton
  spineLight: CZinnyImage
  imgTalk: CZinnyImage
  led: CZinnyImage
  btnSodoku: Node
  btnObserve: Node
  btnCalculate: Node
  btnMemory: Node
}

/** Names of the companion's clips. */
const SPINEANIARRAY = ['in', 'pk_ui_beng', 'pk_ui_dianji', 'pk_ui_down', 'pk_ui_idle', 'speak'] as const
const [IN, , TAPPED, , IDLE] = SPINEANIARRAY

/** Where a gate's light waits, and where it has passed. */
const LIGHT = { x: 79, y: -249 }
const PASSED = { x: 538, y: 107 }

/** From 10 to 25 seconds. */
const pause = () => getRandom(25_000, 10_000)

/** The arena's life: the companion and what it says, the lamps, and the light that passes the gates. */
export class ArenaShow {
  /** The gate that the light visits next, from 1. */
  private currentAniIndex = 1

  constructor(private readonly page: Moving) {}

  start() {
    const { spineLight, led, page } = { ...this.page, page: this.page }
    chain(spineLight, [
      [{ alpha: 0.9 }, 800],
      [{ alpha: 0.5 }, 400, { done: () => this.enter() }],
    ])
    chain(
      led,
      [
        [{ alpha: 0 }, 2000],
        [{ alpha: 1 }, 2000],
      ],
      true,
    )
    clock.once(pause(), page, () => this.talkShow())
    this.itemAni(page.btnSodoku, 1000)
  }

  /** The companion answers a tap. */
  greet() {
    if (this.page.sk.visible) this.page.sk.play(TAPPED)
  }

  stop() {
    this.page.sk.clear()
    stopTweens(this.page)
    stopTweens(this.page.spineLight)
  }

  private enter() {
    const { sk } = this.page
    sk.visible = true
    sk.play(IN)
    sk.addStopEvent(sk, () => this.rest())
  }

  /** After whatever it did it is idle again. */
  private rest() {
    const { sk } = this.page
    sk.play(IDLE, true)
    sk.addStopEvent(sk, () => this.rest())
  }

  private talkShow() {
    tween(this.page.imgTalk, { scaleX: 1, scaleY: 1, alpha: 1 }, 200)
    clock.once(getRandom(10_000, 5000), this.page, () => this.talkHide())
  }

  private talkHide() {
    tween(this.page.imgTalk, { scaleX: 0, scaleY: 0, alpha: 0 }, 200)
    clock.once(pause(), this.page, () => this.talkShow())
  }

  /** Lets light pass a gate, then the next one; after the last it pauses. */
  private itemAni(button: Node, duration: number) {
    this.currentAniIndex++
    const aniBox = button.childByName('aniBox')
    const light = aniBox?.childByName('light')
    if (!aniBox || !light) return
    aniBox.visible = true
    const done = () => {
      aniBox.visible = false
      light.pos(LIGHT.x, LIGHT.y)
      const { btnSodoku, btnObserve, btnCalculate, btnMemory } = this.page
      const next = [btnSodoku, btnObserve, btnCalculate, btnMemory][this.currentAniIndex - 1]
      if (next) return this.itemAni(next, duration)
      this.currentAniIndex = 1
      clock.once(pause(), this.page, () => this.itemAni(btnSodoku, duration))
    }
    light.pos(LIGHT.x, LIGHT.y)
    tween(light, PASSED, duration, { done })
  }
}
