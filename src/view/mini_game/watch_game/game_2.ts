/*
 * Lets pieces be dragged to three friends, each of whom thinks of something. showTopic() lays out
 * the pieces, shows the thoughts and starts the friends' idle loop; nextLevel() hides the thoughts
 * again before the base class moves on. The friends then answer with one clip for right and
 * another for wrong.
 */
import type { DragObj } from '../../../component/script/DragObj'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_2'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_2 as layout } from '../../../ui/mini_game/watch_game/game_2'
import { DragGame, show } from './DragGame'

/** Pieces are as large everywhere. */
const SCALE = 0.7

/** Three friends think of something to eat: who gets what? */
export class game_2 extends DragGame(layout) {
  protected override readonly fingerTime = 4000

  constructor() {
    super()
    // Both outcomes of a drag are listened to, so a piece ends at SCALE whether or not it found a
    // place.
    this.dv.on('dragSuccess', this, this.dragSucc).on('dragFail', this, this.dragFail)
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc2Bg
  }

  private get friends() {
    return this.topicAniBox.children as QoSkeleton[]
  }

  protected override showTopic(topic: number) {
    this.lay(topics[topic - 1])
    show(this.answerBox.children, topics[topic - 1].topicImg ?? [])
    // Needed for every topic, because nextLevel() has hidden the thoughts and their bubbles.
    this.showHideAnswerPic(true)
    for (const friend of this.friends) friend.play('daiji', true)
  }

  protected override nextLevel(isRight: boolean) {
    this.showHideAnswerPic(false)
    super.nextLevel(isRight)
  }

  protected override playCorrectAni() {
    // All the friends are passed along, since they react together and not one by one.
    this.goOnAfterClip('tiao', ...this.friends)
  }

  protected override mistakeAni() {
    this.goOnAfterClip('yaotou', ...this.friends)
  }

  protected override stopFigures() {
    for (const friend of this.friends) friend.stop()
  }

  /** What the friends think of, and their bubbles. */
  private showHideAnswerPic(visible: boolean) {
    this.answerBox.visible = this.cloud.visible = visible
  }

  /**
   * A drop can push another piece out of its place, and that one is scaled too; displaced is null
   * when none had to make way.
   */
  private dragSucc(piece: DragObj, displaced: DragObj | null) {
    piece.scale(SCALE, SCALE)
    displaced?.scale(SCALE, SCALE)
  }

  private dragFail(piece: DragObj) {
    piece.scale(SCALE, SCALE)
  }
}
