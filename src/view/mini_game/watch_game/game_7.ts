/*
 * Each press on a picture plays the same click sound, whichever it is, and each topic brings its
 * own background along with what the base class shows.
 */
import { sound } from '../../../engine/sound/sound'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_7'
import { game_7 as layout } from '../../../ui/mini_game/watch_game/game_7'
import { FigureGame } from './FigureGame'

/** Which of four pictures is thought of? */
export class game_7 extends FigureGame(layout, 'tiao', 'yaotou') {
  constructor() {
    super()
    for (const choice of this.choices) choice.on('press', this, () => sound.play(topicVoice.gc3_click))
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc7Bg
  }

  protected override showTopic(topic: number) {
    super.showTopic(topic)
    // Topics count from 1 and the array from 0: topic 1 reads topics[0].
    this.bg.skin = topics[topic - 1].topicBG
  }
}
