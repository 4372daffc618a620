/*
 * Sets up a FigureGame with its layout, two clip names, topics and voice, and adds a button sound
 * when a choice is pressed.
 */
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_3'
import { game_3 as layout } from '../../../ui/mini_game/watch_game/game_3'
import { FigureGame } from './FigureGame'

/** Which of three pictures is thought of? */
export class game_3 extends FigureGame(layout, 'zou_kaixin', 'zou_bukaixin') {
  constructor() {
    super()
    for (const choice of this.choices) choice.on('press', this, playPkBtnSound)
  }

  protected override get topics() {
    return topics
  }

  /**
   * The wide return type leaves game_4, which extends this class, free to return another voice.
   */
  protected override get voice(): string {
    return topicVoice.gc3Bg
  }
}
