import { clock } from '../../../clock/clock'
import { tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_17'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_17 as layout } from '../../../ui/mini_game/watch_game/game_17'
import { DragGame, show } from './DragGame'

/** The middle of the outlines, where the pieces slide after a right answer, and the ms that they take. */
const OUTLINES = 750
const SLIDE = 1000

/** Three buildings and three outlines: each building belongs beside its own. */
export class game_17 extends DragGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc17Bg
  }

  protected override showTopic(topic: number) {
    this.starBox.visible = false
    this.lay(topics[topic - 1])
    show(this.answerBox.children, topics[topic - 1].topicImg ?? [])
  }

  protected override playCorrectAni() {
    for (const piece of this.pieces) tween(piece, { x: OUTLINES, alpha: 0 }, SLIDE)
    clock.once(SLIDE, this, this.starPlay)
    this.goOnAfter(2400)
  }

  protected override mistakeAni() {
    this.goOnAfter(1400)
  }

  private starPlay() {
    this.starBox.visible = true
    for (const stars of this.starBox.children as QoSkeleton[]) stars.play('idle')
  }
}
