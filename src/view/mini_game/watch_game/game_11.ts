/*
 * Runs a puzzle in which the upper row of pieces has to be put into the order shown by the lower
 * row. showTopic() clears the last round, then deals pictures to both rows and gives each cell the
 * name of the piece it expects. The chest can be tapped only once soundComplete() has run, and a
 * tap hands the result to judge(). After a right answer the pieces fly down to the lower row,
 * where each one vanishes and a star takes its place.
 */
import { clock } from '../../../clock/clock'
import type { DragObj } from '../../../component/script/DragObj'
import type { FontClip } from '../../../engine/nodes/font_clip'
import { sound } from '../../../engine/sound/sound'
import { tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_11'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_11 as layout } from '../../../ui/mini_game/watch_game/game_11'
import { DragGame } from './DragGame'

/** The middle of the upper row, and the ms that its pictures take down to the lower one. */
const ROW = 627
const FLIGHT = 500

/** The upper row shall have the order of the lower one. Its button is a chest, which stays on the stage. */
export class game_11 extends DragGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc11Bg
  }

  private get lower() {
    return this.answerBox.children as FontClip[]
  }

  private star(place: FontClip) {
    return place.children[0] as QoSkeleton
  }

  protected override showTopic(topic: number) {
    const { topicFontClip: skin, topicImg, topicDropAnswerName } = topics[topic - 1]
    this.sk.stop()
    this.reset()
    // A flight leaves its piece low and hidden, so height and visibility are put back here for
    // every topic.
    for (const [i, piece] of this.pieces.entries()) {
      Object.assign(piece, { y: ROW, visible: true })
      Object.assign(piece.children[0], { skin, value: i })
    }
    for (const [i, cell] of this.cells.entries()) cell.rightDragObjName = topicDropAnswerName[i]
    for (const [i, place] of this.lower.entries()) {
      // The lower row sets the order: with topicImg [2, 0, 1] its first place shows picture 2,
      // while piece 0 always shows picture 0.
      Object.assign(place, { skin, value: topicImg[i] })
      this.star(place).visible = false
    }
  }

  protected override soundComplete() {
    super.soundComplete()
    this.btnJudge.mouseEnabled = true
  }

  protected override closeAnswer() {
    super.closeAnswer()
    this.btnJudge.visible = true
    // Comes after the base class has closed the answer, so the chest stays in sight but takes no
    // taps until soundComplete().
    this.btnJudge.mouseEnabled = false
  }

  protected override btnJudegClick() {
    // Read before reset(), and kept for judge() below.
    const isRight = this.getAnwser()
    this.sk.play('01')
    sound.play(topicVoice.gc11_btnJudgeClick)
    this.reset()
    this.judge(isRight)
  }

  protected override nextLevel(isRight: boolean) {
    this.reset()
    super.nextLevel(isRight)
  }

  protected override playCorrectAni() {
    for (const [i, piece] of this.pieces.entries()) this.fly(piece, this.lower[i])
    clock.once(FLIGHT, this, () => sound.play(topicVoice.gc11_succ))
    // The flight takes 500 of these 1400 ms, which leaves 900 for the stars.
    this.goOnAfter(1400)
  }

  protected override mistakeAni() {
    this.goOnAfter(1000)
  }

  private fly(piece: DragObj, place: FontClip) {
    // The two rows may have different parents, so the place goes through stage coordinates into
    // those of the piece's own parent, which the tween needs.
    const { x, y } = place.parent!.toStage(place.x, place.y)
    const done = () => {
      piece.visible = false
      const star = this.star(place)
      star.visible = true
      star.play('idle')
    }
    tween(piece, piece.parent!.fromStage(x, y), FLIGHT, { done })
  }
}
