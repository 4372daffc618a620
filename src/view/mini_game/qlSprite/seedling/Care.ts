import { clock } from '../../../../clock/clock'
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../core/analytics/event_keys'
import type { NodesOf } from '../../../../core/layout/layout'
import { debug } from '../../../../core/tools/log'
import type { Node } from '../../../../engine/node'
import type { Image } from '../../../../engine/nodes/image'
import { sound } from '../../../../engine/sound/sound'
import { chain } from '../../../../engine/tween'
import type { qlInfo } from '../../../../model/mini_game/qlSprite/qlInfo'
import type { BoxReward } from '../../../../model/mini_game/qlSprite/records'
import type { qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'
import { click } from '../care/click'
import { tenSound, write } from './Garden'
import { NEEDS, type NeedPanel } from './NeedPanel'
import type { Seedling } from './Seedling'

/** What is said, and the ms for which nothing else happens then. */
type Line = readonly [name: string, ms: number]
const THANKS: readonly Line[] = [
  ['ok1', 3000],
  ['ok2', 5000],
]
/** Something else is needed more. */
const OTHERS: readonly Line[] = [
  ['error1', 7000],
  ['error2', 7000],
  ['error3', 19_000],
  ['error4', 8000],
]
const FULL: Line = ['man', 4000]
/** What each help adds. */
const GAIN = 25

interface Told {
  earned(box: BoxReward | null | undefined): void
  asleep(): void
  /** The seedling isn't known yet. */
  ask(): void
  /** Its needs are other ones. */
  changed(): void
}

/** The button of a need that waits stands higher by so much. */
const STEP = 30

/** What a child's finger does for the seedling: one thing at a time, the others wait their turn. */
export class Care {
  private mEnd = true
  /** Nothing but words is under way: who wants to help on needn't hear them out. */
  private isTalking = false
  /** The need that was seen to last, and those that wait. */
  private last = -1
  private waiting: number[] = []
  /** The need whose answer is still to come. */
  private asked: number | undefined
  private readonly ground: number
  private isFine = true
  private thanks = 0
  private others = 0

  constructor(
    private readonly page: Node & NodesOf<typeof qlOne>,
    private readonly pet: qlInfo,
    private readonly seedling: Seedling,
    private readonly needs: NeedPanel,
    private readonly told: Told,
  ) {
    this.ground = page[NEEDS[0].box].y
    for (const [i, { box }] of NEEDS.entries()) page[box].on('click', page, () => this.onSpClick(i))
    page.upRect.on('click', page, () => this.onSpriteRectClick(true))
    page.downRect.on('click', page, () => this.onSpriteRectClick(false))
  }

  /** What each thing costs. */
  async askPrices() {
    try {
      await this.page.still(this.pet.reqPropConf())
    } catch (error) {
      return debug(error)
    }
    this.showPrices()
  }

  private showPrices() {
    for (const { prop, stem } of NEEDS) write(this.page[`m${stem}Font`], this.pet.getPrice()?.[prop])
  }

  /** Nothing is under way. */
  rest() {
    this.seedling.idle(this.needs.fine < NEEDS.length)
    this.free()
  }

  /** Whether all is well at last. */
  becomes(isFine: boolean): boolean {
    const isNews = isFine && !this.isFine
    this.isFine = isFine
    return isNews
  }

  private onSpClick(index: number) {
    click()
    if (this.mEnd) return this.see(index)
    // Whoever taps on in one place gets one thing.
    if (index === this.last || this.waiting.includes(index)) return this.stand(index, true)
    if (!this.isTalking) {
      this.waiting.push(index)
      return this.stand(index)
    }
    sound.stopEffects()
    this.see(index)
  }

  /** Sees to a need. */
  private see(index: number) {
    const { seedling, needs, pet, told } = this
    this.hush()
    if (seedling.isAsleep) return told.asleep()
    const price = pet.getPrice()?.[NEEDS[index].prop]
    const one = pet.getSeedling()
    if (price === undefined) this.askPrices()
    if (!one) told.ask()
    if (price === undefined || !one) return
    this.mEnd = false
    this.last = index
    needs.sign(index, false)
    if (one.star < price) {
      this.sendBack()
      sound.play(tenSound('nostar.wav'))
      return seedling.once('qita03', () => this.rest())
    }
    if (!needs.isFull(index)) return void this.serve(index, price)
    const isFine = needs.fine === NEEDS.length
    this.sendBack()
    sound.stopEffects()
    this.say(isFine ? FULL : this.other())
    seedling.once('qita02', () => seedling.idle(needs.fine < NEEDS.length))
  }

  private async serve(index: number, price: number) {
    const { page, pet, needs, seedling } = this
    const { prop, sound: name } = NEEDS[index]
    const wasFine = needs.fine === NEEDS.length
    sound.play(tenSound(`${name}.wav`))
    this.asked = index
    this.stand(index)
    const isServed = await page.still(pet.usingProp(prop).then(() => true, debug))
    this.asked = undefined
    this.stand(index)
    // They may have risen since.
    this.showPrices()
    if (!isServed) {
      this.sendBack()
      return this.free()
    }
    const data = pet.getQl10Info()?.data
    if (!data) return
    const reqObj = { event_type: index + 1, switchID: index + 1 }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.BEAN_EVENTCLICK, reqObj })
    this.pay(index, price)
    needs.preview(index, GAIN)
    this.told.earned(data.rewards)
    seedling.serve(index, () => {
      needs.initPro(data)
      seedling.once('biaoqing01', () => this.told.changed())
      if (wasFine || this.waiting.length) this.free()
      else {
        sound.stopEffects()
        this.say(THANKS[this.thanks++ % THANKS.length])
      }
    })
  }

  /** Stars fly up from what was bought. */
  private pay(index: number, price: number) {
    const { usrStar, count, starImg, starFont } = this.page
    const box = this.page[NEEDS[index].box]
    count.text = `-${price}`
    usrStar.visible = true
    usrStar.pos(box.x, box.y - box.height / 2)
    usrStar.alpha = 0
    chain<Image>(usrStar, [
      [{ y: usrStar.y - 100, alpha: 1 }, 800],
      [{ y: usrStar.y - 150, alpha: 0 }, 400, { done: () => (usrStar.visible = false) }],
    ])
    sound.play(tenSound('kouchuxinngxing.wav'))
    chain<Image>(starImg, [
      [{ scaleX: 0.9, scaleY: 0.9 }, 300],
      [{ scaleX: 1, scaleY: 1 }, 300],
    ])
    write(starFont, this.pet.getSeedling()?.star)
  }

  /** The child taps the seedling itself. */
  private onSpriteRectClick(isHead: boolean) {
    const { seedling } = this
    click()
    if (seedling.isAsleep) {
      sound.stop(tenSound('sleep2.wav'))
      sound.play(tenSound('sleep2.wav'))
      return this.told.asleep()
    }
    if (!this.mEnd || !seedling.isIdle) return
    this.mEnd = false
    this.last = -1
    if (isHead) sound.play(tenSound('haha.wav'))
    seedling.once(isHead ? 'jiaohu01' : 'jiaohu02', () => this.rest())
  }

  private other(): Line {
    return OTHERS[this.others++ % OTHERS.length]
  }

  private say([name, ms]: Line) {
    sound.play(tenSound(`${name}.wav`))
    this.isTalking = true
    clock.once(ms, this.page, this.free)
  }

  private hush() {
    this.isTalking = false
    clock.clear(this.page, this.free)
  }

  /** Whatever was under way is over: the next one's turn. */
  private readonly free = () => {
    this.hush()
    this.mEnd = true
    const next = this.waiting.shift()
    if (next === undefined) return
    this.stand(next)
    this.see(next)
  }

  /** What can't be had now isn't tried again by itself, nor is what waits behind it. */
  private sendBack() {
    for (const index of this.waiting.splice(0)) this.stand(index)
  }

  /** Shows whether a need waits; one that needn't be told so nods. */
  private stand(index: number, nods = false) {
    const box = this.page[NEEDS[index].box]
    const y = this.ground - (this.waiting.includes(index) || index === this.asked ? STEP : 0)
    chain<Node>(box, [
      [{ y: nods ? y - STEP / 2 : y }, 150],
      [{ y }, 150],
    ])
  }
}
