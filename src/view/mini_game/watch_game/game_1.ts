import { clock } from '../../../clock/clock'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_1'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_1 as layout } from '../../../ui/mini_game/watch_game/game_1'
import { WatchGame } from './WatchGame'

/** A finger that moves so far to the side drags what it pressed. */
const DRAG = 2
/** The wrong picture is on the screen. */
const WRONG = 'lu6'
/** Clips that never end hold nobody for longer. */
const LONGEST_CLIP = 3000

const pictureOf = (choice: Node) => choice.childByName<CZinnyImage>('answerImg')!

/** Whose shadow is on the screen? One of three friends is dragged there. */
export class game_1 extends WatchGame(layout) {
  protected override readonly fingerTime = 2500
  /** Somebody is coming onto the screen. */
  private isComing = false
  /** The friend that was dragged there last, from 1; 0 for none. */
  private answerNumber = 0
  /** The one that the finger pressed, and where it did. */
  private pressed = 0
  private currentDownMouseX = 0

  constructor() {
    super()
    for (const box of this.boxes)
      for (const [i, choice] of box.children.entries())
        choice.on('press', this, (pointing: Pointing) => this.mouseDown(i + 1, pointing))
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc1Bg
  }

  private get boxes() {
    return [this.topic1, this.topic2, this.topic3, this.topic4]
  }

  private get topic() {
    return topics[this.currentLevel - 1]
  }

  private get box() {
    return this.boxes[this.currentLevel - 1]
  }

  protected override get fingerTarget() {
    return this.drop
  }

  // A topic

  protected override showTopic() {
    this.answerNumber = 0
    this.answerImg.visible = false
    this.hideShowDragArea()
    for (const [i, choice] of this.box.children.entries()) pictureOf(choice).skin = this.topic.answerImg[i]
    for (const box of this.boxes) {
      box.visible = false
      box.alpha = 0
    }
    sound.play(topicVoice.gc1_laba)
    this.isComing = true
    this.sk.play(this.topic.topicAniName)
    this.sk.addStopEvent(this, this.initAniPlayComplete)
    clock.once(LONGEST_CLIP, this, this.initAniPlayComplete)
  }

  /** It is the child's turn once somebody has come onto the screen. */
  protected override begin() {}

  private initAniPlayComplete() {
    if (!this.isComing) return
    this.isComing = false
    this.box.visible = true
    tween(this.box, { alpha: 1 }, 800)
    this.sk.play(this.topic.topicShadowAniName)
    super.begin()
  }

  protected override setAnswering(on: boolean) {
    this.box.mouseEnabled = on
    if (!on) this.endDrag()
  }

  protected override getAnwser() {
    return this.answerNumber === this.topic.answerArray
  }

  protected override nextLevel(isRight: boolean) {
    this.isComing = false
    this.answerImg.visible = false
    super.nextLevel(isRight)
  }

  protected override playCorrectAni() {
    tween(this.box, { alpha: 0 }, 1200)
    clock.once(1200, this, () => this.goOnAfterClip(this.topic.topicAnswerAniName, this.sk))
  }

  protected override mistakeAni() {
    this.goOnAfter(1000)
  }

  protected override gameEnd() {
    this.isComing = false
    super.gameEnd()
  }

  protected override stopFigures() {
    const [onlooker] = this.topicAniBox.children as QoSkeleton[]
    onlooker.stop()
  }

  // Dragging

  private mouseDown(choice: number, { x }: Pointing) {
    this.pressed = choice
    this.currentDownMouseX = x
    this.dragImg.skin = this.topic.answerImg[choice - 1]
    // Wherever it is let go: the buttons above belong to another page.
    stage.pointer.on('move', this, this.drawMouseMove)
    stage.pointer.on('up', this, this.drawMouseUp)
  }

  private drawMouseMove(x: number, y: number) {
    if (!this.drag.visible && (!this.isAnswering || Math.abs(x - this.currentDownMouseX) < DRAG)) return
    this.drag.visible = true
    const here = this.drag.parent!.fromStage(x, y)
    this.drag.pos(here.x, here.y)
  }

  private drawMouseUp(isCancelled: boolean) {
    const isDropped = this.drag.visible && !isCancelled && this.drop.isHit(stage.pointer.x, stage.pointer.y)
    this.endDrag()
    if (isDropped) this.dropped()
  }

  private endDrag() {
    this.drag.visible = false
    stage.pointer.offOwner(this)
  }

  private dropped() {
    this.answerNumber = this.pressed
    this.hideShowDragArea()
    const isRight = this.getAnwser()
    this.answerImg.visible = !isRight
    this.sk.clearStopEvent(this, this.showShadow)
    if (isRight) return this.sk.play(this.topic.topicAnswerDrag)
    this.answerImg.skin = this.topic.answerImg[this.answerNumber - 1]
    this.sk.play(WRONG)
    this.sk.addStopEvent(this, this.showShadow)
  }

  /** It comes back beside the wrong friend, so that the child can compare them. */
  private showShadow() {
    if (this.isAnswering && !this.getAnwser()) this.sk.play(this.topic.topicShadowAniName)
  }

  /** The friend who is on the screen isn't among the others. */
  private hideShowDragArea() {
    for (const [i, choice] of this.box.children.entries()) pictureOf(choice).visible = i + 1 !== this.answerNumber
  }
}
