/*
 * Offers the choices of each topic through ChoiceGame and sets how long the game waits after an
 * answer: 1400 ms for a right one, 1500 for a wrong one.
 */
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_14'
import { game_14 as layout } from '../../../ui/mini_game/watch_game/game_14'
import { ChoiceGame } from './ChoiceGame'

/** Which two of four things are alike? */
export class game_14 extends ChoiceGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc14Bg
  }

  protected override showTopic(topic: number) {
    // Topics count from 1 and the array from 0, so topic 4 reads topics[3].
    this.offer(topics[topic - 1])
    // The last ones are long.
    if (topic === 4) for (const choice of this.choices) choice.scale(1.3, 1.3)
  }

  protected override playCorrectAni() {
    this.goOnAfter(1400)
  }

  protected override mistakeAni() {
    this.goOnAfter(1500)
  }
}
