import { clock } from '../../../../../clock/clock'
import { FINGER_RATIO } from '../../../../../common/motion'
import type { NodesOf } from '../../../../../core/layout/layout'
import type { Node } from '../../../../../engine/node'
import type { Image } from '../../../../../engine/nodes/image'
import { stage } from '../../../../../engine/stage'
import { stopTweens, tween } from '../../../../../engine/tween'
import { E_TIP_TIME } from '../../../../../model/mini_game/qlSprite/care'
import type { eatMode } from '../../../../../ui/mini_game/qlSprite/care/eatMode'
import { pets } from '../../../../../ui/mini_game/qlSprite/care/parts'
import type { PageSounds } from './PageSounds'

/** What the hand shows: where to buy something, what to take, where to use it. */
export enum Hint {
  SHOP = 1,
  TAKE = 2,
  PLATE = 3,
}

type Nodes = Pick<NodesOf<typeof eatMode>, 'szClickAni' | 'szClickAni2' | 'tipImg1' | 'tipImg2' | 'tipImg3'>

/** A hand that shows a child who has done nothing for a while what it can do next. */
export class HandGuide {
  constructor(
    private readonly page: Node & Nodes,
    private readonly sounds: PageSounds,
    /** What there is to show at this moment. */
    private readonly choose: () => Hint | undefined,
  ) {}

  /** From now on it waits for a child who does nothing. */
  start() {
    stage.on('click', this.page, this.onStageChange)
    this.wait()
  }

  wait() {
    clock.once(E_TIP_TIME, this.page, this.startGuideTip)
  }

  /** The child does something. */
  cancel() {
    clock.clear(this.page, this.startGuideTip)
  }

  /** The room closes. */
  end() {
    stage.off('click', this.page, this.onStageChange)
    this.hide()
  }

  readonly startGuideTip = () => {
    const hint = this.choose()
    if (!hint) return
    const { szClickAni, szClickAni2 } = this.page
    const hand = this.page[`tipImg${hint}`]
    this.sounds.again('31_guidance_click')
    const isAtPlate = hint === Hint.PLATE
    const ring = isAtPlate ? szClickAni2 : szClickAni
    ring.pos(hand.x, hand.y)
    ring.play('click', true)
    szClickAni2.visible = isAtPlate
    szClickAni.visible = !isAtPlate
    hand.visible = true
    this.guideTip(hand)
  }

  /** The hand goes, and comes again when nothing happens for a while. */
  readonly onStageChange = () => {
    this.hide()
    this.wait()
  }

  hide() {
    const { szClickAni, szClickAni2, tipImg1, tipImg2, tipImg3 } = this.page
    this.cancel()
    for (const hand of [tipImg1, tipImg2, tipImg3]) {
      stopTweens(hand)
      hand.visible = false
    }
    for (const ring of [szClickAni, szClickAni2]) {
      // It would go on unseen, and cost frames.
      if (ring.visible) ring.stop()
      ring.visible = false
    }
  }

  /** Presses, and lets go. */
  private guideTip(hand: Image) {
    hand.skin = pets('jsqje_pic_shouzhi2')
    this.scale(hand, 0.9, () => {
      hand.skin = pets('jsqje_pic_shouzhi')
      this.scale(hand, 1, () => this.guideTip(hand))
    })
  }

  private scale(hand: Image, to: number, done: () => void) {
    const scale = to * FINGER_RATIO
    tween<Image>(hand, { scaleX: scale, scaleY: scale }, 300, { done })
  }
}
