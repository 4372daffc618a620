import { sound } from '../../../engine/sound/sound'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_10'
import { game_10 as layout } from '../../../ui/mini_game/watch_game/game_10'
import { ChoiceGame } from './ChoiceGame'

/** Which of four pictures is thought of? */
export class game_10 extends ChoiceGame(layout) {
  protected override get topics() {
    return topics
  }

  /** Crabs and shells are asked for in turn. */
  protected override get voice() {
    return this.currentLevel % 2 ? topicVoice.gc10_1Bg : topicVoice.gc10_2Bg
  }

  protected override showTopic(topic: number) {
    const { topicShowItem = '' } = topics[topic - 1]
    this.offer(topics[topic - 1])
    this.item.skin = topicShowItem
    this.cloud.visible = true
    this.sk.play('daiji', true)
    bubble()
  }

  protected override playSound() {
    super.playSound()
    bubble()
  }

  protected override playCorrectAni() {
    this.cloud.visible = false
    this.goOnAfterClip('right', this.sk)
  }

  protected override mistakeAni() {
    this.cloud.visible = false
    this.goOnAfterClip('wrong', this.sk)
  }

  protected override stopFigures() {
    this.sk.stop()
  }
}

/** The sound of the sea, for ever; one sea is enough. */
export function bubble() {
  sound.stop(topicVoice.gc9_pop)
  sound.play(topicVoice.gc9_pop, { times: 0 })
}
