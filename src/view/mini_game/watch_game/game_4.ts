import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_4'
import { game_3 } from './game_3'

/** Which of three pictures does a rabbit think of? */
export class game_4 extends game_3 {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc4Bg
  }
}
