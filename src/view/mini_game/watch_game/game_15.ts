import { clock } from '../../../clock/clock'
import { EVENT_WATCH_GAME_JUDGE } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { getRandomNoRepetition } from '../../../core/tools/random'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import { stage } from '../../../engine/stage'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { game_15 as layout } from '../../../ui/mini_game/watch_game/game_15'
import { type Hole, holesIn } from './Hole'
import { WatchGame } from './WatchGame'

/** Who may live in a hole. */
const topicAniSkin = ['banyashu', 'damao', 'ermao', 'haidaoshu']
/** Hits that win a topic, and misses that lose it. */
const maxHit = 3
const WAVE = 4

/** One of four friends is to be hit with a soft hammer, three times, whenever it looks out of its hole. */
export class game_15 extends WatchGame(layout) {
  private readonly holes = holesIn(this.selectBox)
  private target = topicAniSkin[0]
  private currentTrueCount = 0
  private currentFalseCount = 0
  /** Those that came up together and are still up, and those that were hit in this topic. */
  private currentShowArr: Hole[] = []
  private currentHitArr: Hole[] = []

  constructor() {
    super()
    this.on('press', this, this.czClick)
    this.on('move', this, this.startDragcz)
    this.chuizi.mouseEnabled = false
    // It lies beside the holes until a finger comes.
    this.chuizi.pos(stage.width - 250, 700)
    for (const [i, hole] of this.holes.entries())
      this.selectBox.children[i].on('click', this, () => this.seleClick(hole))
  }

  protected override get voice() {
    return topicVoice.gc15Bg
  }

  protected override showTopic() {
    this.currentTrueCount = this.currentFalseCount = 0
    this.labCount.text = `${maxHit}`
    clock.once(500, this, this.showTarget)
  }

  private showTarget() {
    this.target = draw(topicAniSkin)
    this.sk.skinName = this.target
    this.sk.play('idle', true)
    clock.once(500, this, this.onAniShow)
  }

  protected override setAnswering(on: boolean) {
    this.selectBox.mouseEnabled = on
  }

  /** Nobody asks: hits and misses are counted. */
  protected override getAnwser() {
    return this.currentTrueCount === maxHit
  }

  /** Four come up, one of them surely the right one. */
  private onAniShow() {
    const chosen: number[] = []
    const hit = this.currentHitArr.map((hole) => this.holes.indexOf(hole))
    while (chosen.length < WAVE) chosen.push(getRandomNoRepetition(this.holes.length - 1, 0, [...chosen, ...hit]))
    const lowest = Math.min(...chosen)
    this.currentShowArr = chosen.map((i) => this.holes[i])
    for (const i of chosen) this.holes[i].rise(i === lowest ? this.target : draw(topicAniSkin))
  }

  private seleClick(hole: Hole) {
    if (hole.state !== 'standing') return
    this.currentShowArr = this.currentShowArr.filter((other) => other !== hole)
    if (hole.skin === this.target) this.hit(hole)
    else this.miss(hole)
    if (this.currentTrueCount === maxHit) this.judge(true)
    else if (this.currentFalseCount === maxHit) this.judge(false)
  }

  private hit(hole: Hole) {
    sound.play(topicVoice.gc15_hit)
    hole.daze()
    this.currentHitArr.push(hole)
    this.currentTrueCount++
    this.labCount.text = `${maxHit - this.currentTrueCount}`
    this.onAniHide()
  }

  private miss(hole: Hole) {
    sound.play(topicVoice.gc15_miss)
    hole.duck()
    this.currentFalseCount++
  }

  /** The others duck. When the first of them is down all are, and the next four come. */
  private onAniHide() {
    const [first, ...others] = this.currentShowArr
    for (const hole of others) hole.duck()
    first?.duck(() => {
      for (const hole of this.holes) if (hole.state !== 'dazed') hole.hide()
      if (this.isAnswering) this.onAniShow()
    })
  }

  /** The host hears last: whoever is up is gone by then. */
  protected override judge(isRight: boolean) {
    this.nextLevel(isRight)
    EventNotice.instance().Emit(EVENT_WATCH_GAME_JUDGE, [isRight])
  }

  protected override nextLevel(isRight: boolean) {
    clock.clear(this, this.showTarget)
    clock.clear(this, this.onAniShow)
    this.currentHitArr = []
    for (const hole of this.holes) hole.hide()
    super.nextLevel(isRight)
  }

  protected override playCorrectAni() {
    this.goOnAfter(1500)
  }

  protected override mistakeAni() {
    this.goOnAfter(1500)
  }

  protected override stopFigures() {
    this.sk.stop()
  }

  // The hammer

  private czClick(pointing: Pointing) {
    this.startDragcz(pointing)
    this.cz.play('cz')
  }

  private startDragcz({ x, y }: Pointing) {
    const here = this.fromStage(x, y)
    this.chuizi.pos(here.x, here.y)
  }
}

const draw = (skins: readonly string[]) => skins[getRandomNoRepetition(skins.length - 1, 0)]
