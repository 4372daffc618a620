import type { NodesOf } from '../../../../core/layout/layout'
import type { Image } from '../../../../engine/nodes/image'
import { chain, stopTweens } from '../../../../engine/tween'
import type { SeedlingNeeds, SeedlingProp } from '../../../../model/mini_game/qlSprite/records'
import { inTen, type qlOne } from '../../../../ui/mini_game/qlSprite/qlOne'

/** Of each need. */
const MOST = 100
/** Below this share it is low. */
const LOW = 0.5

/** The seedling's needs in the order of their buttons, with the names of their nodes and the sound of their help. */
export const NEEDS = [
  { prop: 'sunlight', stem: 'Gz', box: 'gzBox', sound: 'taiyang' },
  { prop: 'moisture', stem: 'Js', box: 'jsBox', sound: 'xiayu' },
  { prop: 'health', stem: 'Sc', box: 'scBox', sound: 'chuchong1' },
  { prop: 'fertility', stem: 'Sf', box: 'sfBox', sound: 'shifei' },
] as const

const SKINS = {
  low: { ring: inTen('jl10_pic_andz_qs'), dot: inTen('jl10_pic_andz_qs_yuan') },
  fine: { ring: inTen('jl10_pic_andz_zc'), dot: inTen('jl10_pic_andz_zc_yuan') },
}

/** Four gauges, which blink as long as their need is low. */
export class NeedPanel {
  private readonly values: SeedlingNeeds = { sunlight: 0, moisture: 0, health: 0, fertility: 0 }

  constructor(private readonly nodes: NodesOf<typeof qlOne>) {}

  /** Shows them at once; one that isn't told stays as it was. */
  initPro(needs: Partial<SeedlingNeeds>) {
    for (const { prop, stem } of NEEDS) {
      this.values[prop] = needs[prop] ?? this.values[prop]
      this.nodes[`m${stem}Sp`].initPie(degrees(this.values[prop]))
    }
  }

  /** Shows what something will do, before the server has said so. */
  preview(index: number, more: number) {
    const { prop, stem } = NEEDS[index]
    this.values[prop] = Math.min(this.values[prop] + more, MOST)
    this.nodes[`m${stem}Sp`].setValue(degrees(this.values[prop]), true)
  }

  /** How many of them are fine. */
  get fine(): number {
    return NEEDS.filter(({ prop }) => !this.isLow(prop)).length
  }

  isFull = (index: number) => this.values[NEEDS[index].prop] >= MOST

  /** Shows which are low, also round the seedling. */
  mark() {
    for (const [i, { prop, stem }] of NEEDS.entries()) {
      const isLow = this.isLow(prop)
      const ring = this.nodes[`m${stem}ProImg`]
      const { ring: skin, dot } = isLow ? SKINS.low : SKINS.fine
      const isNews = ring.skin !== skin
      this.sign(i, isLow)
      ring.skin = skin
      this.nodes[`m${stem}ProSign`].skin = dot
      if (!isNews) continue
      stopTweens(ring)
      ring.alpha = 1
      if (!isLow) continue
      ring.alpha = 0.2
      chain<Image>(
        ring,
        [
          [{ alpha: 1 }, 1000],
          [{ alpha: 0.2 }, 1000],
        ],
        true,
      )
    }
  }

  /** What lacks, beside the seedling. */
  sign(index: number, isShown: boolean) {
    const sign = [this.nodes.bxSke1, this.nodes.bxSke2, this.nodes.bxSke3, this.nodes.bxSke4][index]
    if (sign.visible === isShown && isShown) return
    sign.visible = isShown
    if (isShown) sign.play(`biaoxian0${index + 1}`, true)
    else sign.stop()
  }

  private isLow = (prop: SeedlingProp) => this.values[prop] / MOST < LOW
}

/** Never quite a full circle. */
const degrees = (value: number) => Math.min((value / MOST) * 360, 359.9)
