/*
 * Shows one picture and offers the choices for it through ChoiceGame. A right answer puts a
 * looping shine on the chosen picture, and answerAniFeedback() takes it away again.
 */
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_16'
import { game_16 as layout } from '../../../ui/mini_game/watch_game/game_16'
import { ChoiceGame } from './ChoiceGame'

/** Which of six pictures is shown? */
export class game_16 extends ChoiceGame(layout) {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc16Bg
  }

  protected override showTopic(topic: number) {
    this.offer(topics[topic - 1])
    this.item.skin = topics[topic - 1].topicShowItem ?? ''
  }

  protected override playCorrectAni() {
    sound.play(topicVoice.gc16_win)
    // Relies on the choice still being selected at this point; if none is, the game goes on
    // without a shine.
    const chosen = this.choices.find(({ isSelected }) => isSelected)
    if (chosen) this.shineOn(chosen)
    this.goOnAfter(1500)
  }

  protected override mistakeAni() {
    this.goOnAfter(1500)
  }

  protected override answerAniFeedback() {
    // The shine is played in a loop, so it is hidden and stopped before the base class carries on.
    this.sk.visible = false
    this.sk.stop()
    super.answerAniFeedback()
  }

  private shineOn(choice: Node) {
    // The choice and the shine can have different parents, hence the way through stage
    // coordinates.
    const { x, y } = this.selectBox.toStage(choice.x, choice.y)
    const here = this.sk.parent!.fromStage(x, y)
    this.sk.pos(here.x, here.y)
    this.sk.visible = true
    this.sk.play('01', true)
  }
}
