/*
 * Three photos stand for three friends, matched by index: showTopic fills friend i and card i from
 * entry i of the topic. A tap turns a card to the next picture of its cycle, so the skins
 * themselves are the child's answer, and getAnwser compares them with the right ones. Judging
 * locks the cards until answering is switched on again.
 */
import { log } from '../../../core/tools/log'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { cycles, topics } from '../../../model/mini_game/watch_game/topics/game_8'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_8 as layout } from '../../../ui/mini_game/watch_game/game_8'
import { WatchGame } from './WatchGame'

/** Three friends pose: each photo is tapped until it shows the pose. */
export class game_8 extends WatchGame(layout) {
  constructor() {
    super()
    for (const card of this.cards) card.on('click', this, () => this.imgClick(card))
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc8Bg
  }

  private get cards() {
    return this.answerBox.children as CZinnyImage[]
  }

  private get friends() {
    return this.topicAniBox.children as QoSkeleton[]
  }

  protected override showTopic(topic: number) {
    for (const [i, { topicAniUrl, topicSKPlayName, answerImg }] of topics[topic - 1].entries()) {
      this.friends[i].url = topicAniUrl
      this.friends[i].play(topicSKPlayName)
      this.cards[i].skin = answerImg
    }
  }

  /** Only an answer locks the cards: after a time-out the next topic changes them anyway. */
  protected override setAnswering(on: boolean) {
    if (on) this.answerBox.mouseEnabled = true
  }

  protected override getAnwser() {
    return topics[this.currentLevel - 1].every(({ rightAnswerUrl }, i) => this.cards[i].skin === rightAnswerUrl)
  }

  protected override judge(isRight: boolean) {
    // From here until setAnswering(true), taps no longer reach the cards, so the judged photos
    // stay as they are.
    this.answerBox.mouseEnabled = false
    super.judge(isRight)
  }

  protected override nextLevel(isRight: boolean) {
    super.nextLevel(isRight)
    log(`当前游戏对错${isRight}`)
  }

  protected override playCorrectAni() {
    this.goOnAfter(1000)
  }

  protected override mistakeAni() {
    this.goOnAfter(1000)
  }

  protected override stopFigures() {
    for (const friend of this.friends) friend.stop()
  }

  private imgClick(card: CZinnyImage) {
    const cycle = cycles.find((photos) => photos.includes(card.skin))
    // The last picture leads back to the first: in a cycle of three, index 2 gives (2 + 1) % 3 =
    // 0. A skin that is in no cycle stays.
    if (cycle) card.skin = cycle[(cycle.indexOf(card.skin) + 1) % cycle.length]
  }
}
