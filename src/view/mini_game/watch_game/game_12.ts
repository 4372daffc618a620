/*
 * Gives FrameGame the layout, topics and voice of this game; showing a topic and judging the
 * answer are left to the base class.
 */
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_12'
import { game_12 as layout } from '../../../ui/mini_game/watch_game/game_12'
import { FrameGame } from './FrameGame'

/** The row lies above what the frame has. */
export class game_12 extends FrameGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc12Bg
  }
}
