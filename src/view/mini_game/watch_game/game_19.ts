import { getIsLong } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { chain, stopTweens } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_19'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_19 as layout } from '../../../ui/mini_game/watch_game/game_19'
import { WatchGame } from './WatchGame'

/** A picture's first child is the picture itself; the others mark the places in which the two differ. */
const marksOf = (box: Node) => box.children.slice(1) as QoSkeleton[]
const starsOf = (mark: QoSkeleton) => mark.children[0] as QoSkeleton

/** On long phones the pictures are so much smaller: the host's buttons lie over the stage's upper edge. */
const LOW = 0.86

/** Two pictures differ in three places. One that is found is marked in both. */
export class game_19 extends WatchGame(layout) {
  constructor() {
    super()
    if (getIsLong()) this.pictures.scale(LOW)
    for (const box of this.boxes)
      for (const [i, mark] of marksOf(box).entries()) mark.on('click', this, () => this.skClick(i))
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc19Bg
  }

  private get boxes() {
    return [this.pic1Box, this.pic2Box]
  }

  private get marks() {
    return this.boxes.flatMap(marksOf)
  }

  protected override showTopic(topic: number) {
    const { trueAnswerBg, aniPos, scale } = topics[topic - 1]
    for (const [i, box] of this.boxes.entries()) {
      ;(box.children[0] as CZinnyImage).skin = trueAnswerBg[i]
      for (const [j, mark] of marksOf(box).entries()) {
        stopTweens(mark)
        // Unseen it takes taps all the same.
        Object.assign(mark, { alpha: 0, mouseEnabled: true, x: aniPos[j][0], y: aniPos[j][1] })
        mark.scale(scale, scale)
        starsOf(mark).visible = false
      }
    }
  }

  /** Only the end closes the pictures: what is found after an answer is marked, and changes nothing. */
  protected override setAnswering(on: boolean) {
    if (on) for (const box of this.boxes) box.mouseEnabled = true
  }

  /** No place is left unseen. */
  protected override getAnwser() {
    return this.marks.every(({ alpha }) => alpha > 0)
  }

  protected override playCorrectAni() {
    for (const mark of this.marks) {
      starsOf(mark).visible = true
      starsOf(mark).play('idle')
    }
    this.goOnAfter(1500)
  }

  /** Shows all places, those that were missed too. */
  protected override mistakeAni() {
    for (const mark of this.marks) {
      mark.play('01')
      const blink = [1, 2, 3].flatMap(() => [[{ alpha: 0 }, 400] as const, [{ alpha: 1 }, 300] as const])
      chain(
        mark,
        blink.map(([to, ms]) => [to, ms]),
      )
    }
    this.goOnAfter(2600)
  }

  protected override gameEnd() {
    super.gameEnd()
    for (const box of this.boxes) box.mouseEnabled = false
  }

  private skClick(place: number) {
    sound.play(topicVoice.gc19_draw)
    for (const box of this.boxes) {
      const mark = marksOf(box)[place]
      mark.alpha = 1
      mark.play('01')
      mark.mouseEnabled = false
    }
  }
}
