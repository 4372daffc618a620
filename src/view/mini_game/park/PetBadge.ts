import { clock } from '../../../clock/clock'
import type { NodesOf } from '../../../core/layout/layout'
import { debug } from '../../../core/tools/log'
import { GROWN, type qlInfo } from '../../../model/mini_game/qlSprite/qlInfo'
import type { property } from '../../../ui/mini_game/property'

const PET = 'game_res/game_homepage/spine/sprite'

/** The ring's middle, and the two ends of the gap at its foot, in degrees. */
const RING = { x: 112, y: 115, radius: 110 }
const START = 32
const GAP = 146
/** Degrees that it grows by, and the ms between two steps. */
const STEP = 2
const BEAT = 25

type Nodes = Pick<NodesOf<typeof property>, 'sp' | 'level' | 'masks'>

/** The pet's face in the corner, its level, and the ring of what it has learnt. */
export class PetBadge {
  private end = 0
  private target = 0

  constructor(private readonly nodes: Nodes) {
    this.fill(GAP)
  }

  /** Shows the pet as it is now. */
  show(pet: qlInfo) {
    const { level = 0, wisdom = 0 } = pet.getSpriteInfo() ?? {}
    const { wisdom: from = 0, nextWisdom = 0 } = pet.getLevelLimit() ?? {}
    this.nodes.level.value = level
    this.drawRing(Math.max(Math.min(wisdom, nextWisdom) - from, 0), nextWisdom - from)
    this.showHead(level)
  }

  private showHead(level: number) {
    const { sp } = this.nodes
    const isGrown = level >= GROWN
    const url = `${PET}/${isGrown ? 'qingli_head' : 'qingli'}.sk`
    if (sp.url !== url) sp.url = url
    sp.scale(isGrown ? 1 : 0.2)
    sp.y = isGrown ? 227 : 240
    sp.play(isGrown ? 'head_stand' : `biaoqing01_${level}`, true)
  }

  /** Fills the ring from its lower left to its lower right. */
  private drawRing(current: number, max: number) {
    const { masks } = this.nodes
    clock.clear(masks, this.grow)
    this.fill(GAP)
    if (!current || !max) return debug('接口数据不足,无法计算出当前数值与度数')
    if (current === max) return void masks.drawPie(RING.x, RING.y, RING.radius, 0, 360, WHITE)
    this.end = GAP + 0.5
    this.target = GAP + (360 - (GAP - START)) * (current / max)
    clock.loop(BEAT, masks, this.grow)
  }

  private readonly grow = () => {
    this.end = Math.min(this.end + STEP, this.target)
    this.fill(this.end)
    if (this.end === this.target) clock.clear(this.nodes.masks, this.grow)
  }

  /** From the ring's foot, which is always seen, to an angle. */
  private fill(end: number) {
    this.nodes.masks.clear().drawPie(RING.x, RING.y, RING.radius, START, end, WHITE)
  }
}

const WHITE = { fillColor: '#FFFFFF' }
