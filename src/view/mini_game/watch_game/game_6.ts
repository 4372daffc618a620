/*
 * Gives FigureGame a layout, two clip names, topics and a voice; everything that happens during
 * play comes from the base class.
 */
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_6'
import { game_6 as layout } from '../../../ui/mini_game/watch_game/game_6'
import { FigureGame } from './FigureGame'

/** Which two of five pictures are the same? */
export class game_6 extends FigureGame(layout, 'tiao', 'yaotou') {
  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc6Bg
  }
}
