import { clock } from '../../../clock/clock'
import { getRandom, getRandomNoRepetition } from '../../../core/tools/random'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { linkPath } from '../../../model/mini_game/watch_game/link_path'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_20'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game_20 as layout } from '../../../ui/mini_game/watch_game/game_20'
import { WatchGame } from './WatchGame'

const PAIRS = 8
/** Ms for which the line between two cards shows. */
const LINE = 1200
/** Stars that never end don't keep a card for longer. */
const LONGEST_STARS = 3000

const picture = (card: Node) => card.childByName<CZinnyImage>('item')!
const frame = (card: Node) => card.childByName('line')!
const stars = (card: Node) => card.childByName<QoSkeleton>('sk')!

/** Sixteen cards, eight pairs: two of a pair are tapped, linked by a line, and gone. */
export class game_20 extends WatchGame(layout) {
  /** The card that waits for its partner. */
  private currentSelect: Node | undefined
  /** Owns what is under way in this topic. */
  private links = {}

  constructor() {
    super()
    for (const card of this.cards) card.on('click', this, () => this.itemClick(card))
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc20Bg
  }

  private get cards() {
    return this.itemBox.children
  }

  protected override showTopic(topic: number) {
    this.endLinks()
    this.lineBox.removeChildren(true)
    this.currentSelect = undefined
    const deal = shuffle(topics[topic - 1])
    for (const [i, card] of this.cards.entries()) {
      card.visible = card.mouseEnabled = true
      frame(card).visible = stars(card).visible = false
      picture(card).skin = deal[i]
    }
  }

  /** A time-out leaves the cards as they are: the next topic comes soon. */
  protected override setAnswering() {}

  /** There is no button to ask: the last pair ends the topic. */
  protected override soundComplete() {
    this.isAnswering = true
  }

  protected override getAnwser() {
    return this.judgeCurrentLevel()
  }

  protected override playCorrectAni() {
    this.goOnAfter(1400)
  }

  protected override mistakeAni() {
    this.goOnAfter(1000)
  }

  protected override gameEnd() {
    super.gameEnd()
    for (const card of this.cards) card.mouseEnabled = false
  }

  override onPageClose() {
    super.onPageClose()
    this.endLinks()
  }

  private endLinks() {
    clock.clearAll(this.links)
    this.links = {}
  }

  private itemClick(card: Node) {
    frame(card).visible = true
    const first = this.currentSelect
    this.currentSelect = first ? undefined : card
    if (!first) return
    if (first !== card && picture(first).skin === picture(card).skin) return this.link(card, first)
    sound.play(topicVoice.gc20_wrong)
    frame(first).visible = frame(card).visible = false
  }

  private link(...pair: [Node, Node]) {
    for (const card of pair) card.mouseEnabled = false
    const lines = linkPath(...pair).map((segment) => {
      const line = Object.assign(new CZinnyImage(), { skin: 'watch_game/page/gc20_line.png', height: 22, anchorY: 0.5 })
      return this.lineBox.addChild(Object.assign(line, segment))
    })
    sound.play(topicVoice.gc20_right)
    clock.once(LINE, this.links, () => {
      for (const line of lines) line.destroy()
      for (const card of pair) this.burst(card)
    })
  }

  private burst(card: Node) {
    const { links } = this
    const gone = () => {
      // The next topic has the card back.
      if (links !== this.links || !card.visible) return
      card.visible = false
      if (this.isAnswering && this.judgeCurrentLevel()) this.judge(true)
    }
    const star = stars(card)
    star.visible = true
    star.addStopEvent(links, gone)
    star.play('idle')
    clock.once(LONGEST_STARS, links, gone)
  }

  /** No two cards are left that show the same. */
  private judgeCurrentLevel() {
    const left = this.cards.filter((card) => card.visible).map((card) => picture(card).skin)
    return new Set(left).size === left.length
  }
}

/** Eight of the pictures, twice each, in any order. */
function shuffle(pictures: readonly string[]): string[] {
  const chosen: number[] = []
  while (chosen.length < PAIRS) chosen.push(getRandomNoRepetition(pictures.length - 1, 0, chosen))
  const deal = chosen.flatMap((i) => [pictures[i], pictures[i]])
  for (const i of deal.keys()) {
    const other = getRandom(deal.length - 1, 0)
    ;[deal[i], deal[other]] = [deal[other], deal[i]]
  }
  return deal
}
