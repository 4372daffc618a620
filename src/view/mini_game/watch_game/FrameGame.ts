/*
 * Steps a frame along four places with two arrows and judges the place it was sent to. An arrow
 * changes `currentIndex` at once and the frame slides after it, so an answer given in mid-slide
 * counts the place ahead. The base class calls `showTopic` for each topic, which puts index and
 * frame back to the first place.
 */
import { sound } from '../../../engine/sound/sound'
import { tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import type { FrameTopic } from '../../../model/mini_game/watch_game/topics/frame'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { frameScene } from '../../../ui/mini_game/watch_game/frame_scene'
import { WatchGame } from './WatchGame'

const LEFT = -1
const RIGHT = 1
/** Pictures in the row. */
const PLACES = 4

/** A watch game in which a frame with a picture is moved along a row, over the picture that is the same. */
export const FrameGame = (layout: ReturnType<typeof frameScene>) => {
  abstract class Game extends WatchGame(layout) {
    /** Where the frame stands, from 1; it may still be on its way there. */
    private currentIndex = 1

    constructor() {
      super()
      this.btnLeft.on('click', this, () => this.moveClick(LEFT))
      this.btnRight.on('click', this, () => this.moveClick(RIGHT))
    }

    protected abstract override get topics(): readonly FrameTopic[]

    /**
     * The first four children of `answerBox` must be the pictures, in the order of the places: the
     * frame takes its x from them.
     */
    private get row() {
      return this.answerBox.children.slice(0, PLACES) as CZinnyImage[]
    }

    protected override showTopic(topic: number) {
      const { answerImg, topicImg } = this.topics[topic - 1]
      for (const [i, picture] of this.row.entries()) picture.skin = answerImg[i]
      this.answerPic.skin = topicImg
      this.currentIndex = 1
      tween(this.moveBox, { x: this.row[0].x }, 0).finish()
      this.sk1.visible = this.sk2.visible = false
    }

    protected override setAnswering(on: boolean) {
      this.answerBox.mouseEnabled = on
    }

    protected override getAnwser() {
      return this.currentIndex === this.topics[this.currentLevel - 1].topicDropAnswerName
    }

    /**
     * Timed, not tied to the end of the stars' clip; `showTopic` hides them again.
     */
    protected override playCorrectAni() {
      for (const stars of [this.sk1, this.sk2]) {
        stars.visible = true
        stars.play('idle')
      }
      this.goOnAfter(1400)
    }

    protected override mistakeAni() {
      this.goOnAfter(1000)
    }

    /**
     * The ends hold: at place 4 a step right gives min(5, 4) = 4, so `row[3]` is still found.
     */
    private moveClick(direction: typeof LEFT | typeof RIGHT) {
      sound.play(topicVoice.gc12_click)
      this.currentIndex = Math.max(1, Math.min(this.currentIndex + direction, PLACES))
      tween(this.moveBox, { x: this.row[this.currentIndex - 1].x }, 500)
    }
  }
  return Game
}
