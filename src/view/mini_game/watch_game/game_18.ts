/*
 * Hands each topic's choices to ChoiceGame and adds no animation of its own: right and wrong
 * answers alike go on after 1500 ms, and selecting and judging are left to the base class.
 */
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_18'
import { game_18 as layout } from '../../../ui/mini_game/watch_game/game_18'
import { ChoiceGame } from './ChoiceGame'

/** Which two of five friends in the park are the same? */
export class game_18 extends ChoiceGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc18Bg
  }

  protected override showTopic(topic: number) {
    this.offer(topics[topic - 1])
  }

  protected override playCorrectAni() {
    this.goOnAfter(1500)
  }

  protected override mistakeAni() {
    this.goOnAfter(1500)
  }
}
