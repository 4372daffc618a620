/*
 * A variant of FrameGame that differs from game_12 only in its layout, topics and voice, and adds
 * no behaviour of its own.
 */
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_13'
import { game_13 as layout } from '../../../ui/mini_game/watch_game/game_13'
import { FrameGame } from './FrameGame'

/** The row lies below what the frame has. */
export class game_13 extends FrameGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc13Bg
  }
}
