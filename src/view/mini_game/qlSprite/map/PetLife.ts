import { clock } from '../../../../clock/clock'
import { CDataStatistics } from '../../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../../core/analytics/event_keys'
import { log } from '../../../../core/tools/log'
import type { Pointing } from '../../../../engine/pointer/pointing'
import { stopTweens, tween } from '../../../../engine/tween'
import { E_SPRITE_STATUS } from '../../../../model/mini_game/qlSprite/needs'
import type { qlInfo } from '../../../../model/mini_game/qlSprite/qlInfo'
import type { QoSkeleton } from '../../../../runtime/QoSkeleton'
import { SIZES, STOPS } from '../../../../ui/mini_game/qlSprite/map_places'
import { click } from '../care/click'
import { Actor } from '../care/room/Actor'
import type { Camera } from './Camera'
import type { Hints } from './Hints'
import { FLY, HOVER, HUNGRY, IdleCycle, moodOf } from './moods'
import type { HomeNodes, Point, Spot } from './nodes'
import { PetVoice } from './PetVoice'

/** Ms of its flights, of its rest before it flies on, and until it thinks anew how it feels. */
const FLY_TIME = 3000
const IDLE_TIME = 20_000
const FEEL_TIME = 5000
/** The figure is drawn twice as large as it is shown. */
const DRAWN = 0.5
/** Taps send it between these lines of the world, and it is smaller on the far one. */
const [FAR, NEAR] = [STOPS[3].y, STOPS[1].y]

type Need = Exclude<Spot, 'sleepMode'>
/** Where it flies with a need, and how it is then. */
const NEEDS = {
  cleanMode: { stop: 1, state: E_SPRITE_STATUS.QJ },
  eatMode: { stop: 2, state: E_SPRITE_STATUS.JE },
}

/** What ended: it came, flew on by itself, or went where the child wanted. */
type Flight = 'entry' | 'hop' | 'call'

/** The pet at home: it shows how it is, flies about, comes when it is called, and goes where it gets what it needs. */
export class PetLife {
  readonly voice: PetVoice
  private readonly actor: Actor
  private readonly idle = new IdleCycle()
  private isFlying = false
  private need: Need | undefined
  /** Its place in the order of its flights, and the part of the world that the child looked at. */
  private mCurQlSkeIndex = 0
  private mFrontIndex = 0

  constructor(
    private readonly nodes: HomeNodes,
    private readonly camera: Camera,
    private readonly hints: Hints,
    private readonly pet: qlInfo,
    /** Whether nothing but the home itself is in view. */
    isServed: () => boolean,
  ) {
    this.actor = new Actor(nodes.qlSpSke)
    this.voice = new PetVoice(nodes, pet, () => !!this.need, isServed)
    nodes.panel.on('click', nodes, this.onClick)
    nodes.panel.scroll.on('rest', nodes, this.runSpriteFly)
    nodes.qlSpSke.on('click', nodes, this.onQlSpriteClick)
  }

  /** It comes flying. */
  enter() {
    this.flyTo(STOPS[0], SIZES[0], FLY_TIME, () => this.flyInitEnd('entry'))
  }

  /** It has gone to bed, or is up again. */
  showSprite(isAwake: boolean) {
    this.nodes.qlSpSke.visible = isAwake
    if (isAwake) return
    this.hints.found()
    this.showFlies(false)
    clock.clear(this.nodes, this.spriteFlyNextPos)
  }

  /** Something may have changed while the child was away. */
  wake() {
    this.playSpriteStatusAni()
    if (!this.pet.getSpiteIsSleep()) clock.once(IDLE_TIME, this.nodes, this.spriteFlyNextPos)
  }

  end() {
    this.voice.end()
    this.camera.stop()
    stopTweens(this.nodes.qlSpSke)
  }

  // How it feels

  private readonly playSpriteStatusAni = () => {
    const { pet, actor } = this
    if (pet.getSpiteIsSleep()) return
    this.showFlies(false)
    if (pet.getIsHungryStats()) return this.runNegativeState('eatMode')
    if (pet.getIsClean()) return this.runNegativeState('cleanMode')
    // It may have been fed elsewhere.
    if (this.need) this.hints.found(this.need)
    this.need = undefined
    const mood = moodOf(pet)
    const { curAniName, bLoop } = this.nodes.qlSpSke
    // What it is about it does once more, and only then shows its mood.
    if (this.isFlying || bLoop) this.feel(mood)
    else actor.play(`${curAniName}`, () => this.feel(mood))
  }

  private feel(mood: string) {
    if (this.isFlying) return this.actor.loop(FLY)
    this.face(1)
    this.actor.play(mood, this.playQlSpriteAni)
  }

  private readonly playQlSpriteAni = () => {
    if (this.need || this.isFlying) return
    this.face(1)
    this.actor.play(this.idle.clip, this.onQlSpSkeEnd)
  }

  private readonly onQlSpSkeEnd = () => {
    if (this.pet.getSpiteIsSleep()) return
    this.idle.next()
    if (this.need || this.isFlying) return
    log('------播放下个动画---')
    clock.once(FEEL_TIME, this.nodes, this.playSpriteStatusAni)
    this.actor.play(this.idle.clip, this.onQlSpSkeEnd)
  }

  /** It flies to where it gets what it needs, and waits there. */
  private runNegativeState(need: Need) {
    const { stop, state } = NEEDS[need]
    this.need = need
    this.mFrontIndex = stop
    this.hints.finger(need)
    this.pet.setState(state)
    const ms = this.flyTo(STOPS[stop], SIZES[stop], FLY_TIME, () => this.flyEnd(need))
    if (need === 'cleanMode') this.camera.moveToStart(ms)
    else this.camera.moveBy(this.distance(STOPS[stop]) / 2, ms)
  }

  private flyEnd(need: Need) {
    this.land()
    this.face(1)
    this.mCurQlSkeIndex = NEEDS[need].stop
    this.hints.arrow(undefined)
    this.showNeed(need)
  }

  private showNeed(need: Need) {
    this.showFlies(need === 'cleanMode')
    this.actor.loop(need === 'cleanMode' ? HOVER : HUNGRY)
  }

  /** Its flies go where it goes. */
  private showFlies(isShown: boolean) {
    const { cangYSke: flies, qlSpSke: pet } = this.nodes
    flies.visible = isShown
    if (!isShown) return flies.stop()
    flies.pos(pet.x, pet.y)
    flies.scale(Math.abs(pet.scaleX), pet.scaleY)
    flies.play('spirit_dirty', true)
  }

  // Its flights

  private flyInitEnd(flight: Flight) {
    this.land()
    if (flight === 'entry') this.mCurQlSkeIndex = this.mFrontIndex + 1
    this.playSpriteStatusAni()
    this.setJtSkeAniPlay(flight)
    clock.clear(this.nodes, this.spriteFlyNextPos)
    if (this.need) return
    clock.once(FEEL_TIME, this.nodes, this.playSpriteStatusAni)
    clock.once(IDLE_TIME, this.nodes, this.spriteFlyNextPos)
  }

  private readonly spriteFlyNextPos = () => {
    if (this.need || this.pet.getSpiteIsSleep()) return
    const stop = (this.mCurQlSkeIndex + 1) % STOPS.length
    this.mCurQlSkeIndex = stop
    const half = this.distance(STOPS[stop]) / 2
    const ms = this.flyTo(STOPS[stop], SIZES[stop], FLY_TIME, () => this.flyInitEnd('hop'))
    if (stop === 1) this.camera.moveToStart(ms)
    else if (stop === 4) this.camera.moveToEnd(ms)
    else if (stop === 3) this.camera.moveToEnd(ms, 100)
    else this.camera.moveBy(half, ms)
  }

  /** The child taps the land: the pet comes there. */
  private readonly onClick = (event: Pointing) => {
    const { nodes, camera } = this
    camera.stop()
    stopTweens(nodes.qlSpSke)
    click()
    const at = event.pointIn(nodes.boxBg)
    this.hints.ripple(at)
    if (this.pet.getSpiteIsSleep()) return
    const target = { x: at.x, y: Math.max(FAR, Math.min(at.y, NEAR)) }
    const distance = this.distance(target)
    const size = SIZES[3] + ((target.y - FAR) / (NEAR - FAR)) * (SIZES[0] - SIZES[3])
    this.showFlies(false)
    const arrive = () => {
      if (!this.need) return this.flyInitEnd('call')
      this.land()
      this.showNeed(this.need)
    }
    camera.moveBy(distance / 2, this.flyTo(target, size, Math.max(2 * Math.abs(distance), 1000), arrive))
  }

  /** The child looks at another part of the world: the pet follows. */
  private readonly runSpriteFly = () => {
    const { quarter } = this.camera
    if (quarter === this.mFrontIndex || this.pet.getSpiteIsSleep()) return
    this.mFrontIndex = quarter
    this.showFlies(false)
    this.flyTo(STOPS[quarter + 1], SIZES[quarter + 1], FLY_TIME, () => this.flyInitEnd('call'))
  }

  /** Tells how long it takes. A flight that is under way ends where it is. */
  private flyTo(target: Point, size: number, ms: number, arrive: () => void): number {
    const { qlSpSke } = this.nodes
    const distance = this.distance(target)
    const side = distance > 0 ? -1 : 1
    const scale = size * DRAWN
    this.isFlying = true
    this.face(side)
    this.actor.loop(FLY)
    const time = distance ? ms : 1
    const to = { x: target.x, y: target.y, scaleX: scale * side, scaleY: scale }
    tween<QoSkeleton>(qlSpSke, to, time, { done: arrive })
    return time
  }

  private land() {
    this.isFlying = false
    this.mFrontIndex = this.camera.quarter
  }

  private distance = (target: Point) => target.x - this.nodes.qlSpSke.x

  /** It flies to the left as it is drawn; -1 turns it round. */
  private face(side: 1 | -1) {
    const { qlSpSke } = this.nodes
    qlSpSke.scaleX = Math.abs(qlSpSke.scaleX) * side
  }

  /** An arrow over the place that is nearest to it. */
  private setJtSkeAniPlay(flight: Flight) {
    const { need, pet, hints } = this
    if (need || pet.getSpiteIsSleep()) return hints.arrow(undefined)
    if (flight === 'call') return hints.arrow(placeNear(this.nodes.qlSpSke.x))
    hints.arrow(PLACES[flight === 'hop' ? this.mCurQlSkeIndex : this.mFrontIndex + 1])
  }

  private readonly onQlSpriteClick = (event: Pointing) => {
    event.stop()
    this.hints.ripple(event.pointIn(this.nodes.boxBg))
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.ELF_CLICKELF })
    this.voice.answer()
  }
}

/** The place beside each of its stops. */
const PLACES: readonly (Spot | undefined)[] = [undefined, 'cleanMode', 'eatMode', 'sleepMode', undefined]

function placeNear(x: number): Spot | 'park' | undefined {
  if (x <= 1314) return 'cleanMode'
  if (x < 2610) return 'eatMode'
  if (x <= 3390) return 'park'
  return x < 4184 ? 'sleepMode' : undefined
}
