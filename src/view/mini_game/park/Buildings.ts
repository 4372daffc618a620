import { clock } from '../../../clock/clock'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { getRandom } from '../../../core/tools/random'
import type { Node } from '../../../engine/node'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'
import { buildings, E_BUILD_TYPE } from '../../../ui/mini_game/park_buildings'

const { TOWER, CIRCUS, MUSHROOM, GLASS } = E_BUILD_TYPE

/** A building jumps for so long before it opens. */
const JUMP = 500
/** Seconds until the first of the others stirs. */
const FIRST = 6

/** The buildings on the map: two always live, of the others one stirs now and then, and all jump at a tap. */
export class Buildings {
  private readonly figures: QoSkeleton[]
  private passed = 0
  private next = FIRST
  /** One is jumping: it opens before another is heard. */
  private busy = false
  private jumping = TOWER

  constructor(
    private readonly page: Node,
    holders: Node,
    private readonly open: (type: E_BUILD_TYPE) => void,
  ) {
    this.figures = holders.children as QoSkeleton[]
  }

  /** Puts them up, by day or by night. */
  show(isDay: boolean) {
    buildings.forEach(({ x, y, scale, day, night }, type) => {
      const figure = this.figures[type]
      figure.scale(scale)
      figure.pos(x, y)
      figure.url = `game_res/game_homepage/spine/${isDay ? day : night}.sk`
      figure.bLoop = false
      figure.curAniName = 'idle'
    })
    for (const type of [TOWER, CIRCUS]) this.figures[type].play('idle', true)
    clock.loop(1000, this.page, this.tick)
  }

  /** A finger has tapped one of them. */
  tap(type: E_BUILD_TYPE, isMoved: boolean) {
    playPkBtnSound()
    if (isMoved || this.busy) return
    this.busy = true
    this.jumping = type
    this.figures[type].play('click')
    clock.once(JUMP, this.page, this.landed)
  }

  /** Something else was tapped since: the building that jumps stays closed. */
  forget() {
    clock.clear(this.page, this.landed)
    if (this.busy) this.figures[this.jumping].play('idle', true)
    this.busy = false
  }

  clear() {
    for (const figure of this.figures) figure.clear()
  }

  private readonly landed = () => {
    sound.stopEffects()
    this.busy = false
    this.figures[this.jumping].play('idle', true)
    this.open(this.jumping)
  }

  private readonly tick = () => {
    // One that jumps at a tap goes on with that.
    if (++this.passed < this.next || this.busy) return
    this.passed = 0
    this.next = getRandom(8, 3)
    this.figures[getRandom(GLASS, MUSHROOM)].play('idle')
  }
}

/** Hears taps on the places of the buildings, which are in the order of their types. */
export function onBuilding(places: Node, page: Node, tap: (type: E_BUILD_TYPE, event: Pointing) => void) {
  for (const [type, place] of places.children.entries()) place.on('click', page, (event) => tap(type, event))
}
