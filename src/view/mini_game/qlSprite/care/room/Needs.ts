import type { NodesOf } from '../../../../../core/layout/layout'
import type { FontClip } from '../../../../../engine/nodes/font_clip'
import type { Image } from '../../../../../engine/nodes/image'
import { chain, stopTweens, tween } from '../../../../../engine/tween'
import type { AttributeKey } from '../../../../../model/mini_game/qlSprite/needs'
import type { qlInfo } from '../../../../../model/mini_game/qlSprite/qlInfo'
import { pets } from '../../../../../ui/mini_game/qlSprite/care/parts'
import type { publicWnd } from '../../../../../ui/mini_game/qlSprite/care/publicWnd'

/** Where the water stands in an empty glass, and how far it rises. */
const mWaterInit = 112
const mOff = 97
/** From this share on a need is well; up to it the glass is red and warns. */
const LOW = 0.2
/** So far what was given rises beside its glass. */
const RISE = 77

type Nodes = Pick<NodesOf<typeof publicWnd>, `${Sign}${'Img' | 'Jg' | 'Icon'}`>

const keys = { eat: 'SatietyValue', mood: 'MoodValue', clean: 'CleanValue', sleep: 'StrengthValue' } as const
/** How pages call the glasses. */
export type Sign = keyof typeof keys
const signs = Object.keys(keys) as Sign[]

/** The pet's needs as glasses of water. */
export class Needs {
  private readonly warning = new Set<Sign>()

  constructor(
    private readonly nodes: Nodes,
    private readonly pet: () => qlInfo,
  ) {}

  /** Shows all as they are. */
  initAnnular() {
    for (const sign of signs) {
      this.water(sign).y = heightOf(this.share(sign))
      this.proWarningAni(sign)
    }
  }

  /** One has changed. */
  updatePro(key: AttributeKey) {
    const sign = signs.find((sign) => keys[sign] === key)
    if (!sign) return
    this.proWarningAni(sign)
    tween(this.water(sign), { y: heightOf(this.share(sign)) }, 300)
  }

  /** Something was given to the pet, which knows its new needs already. */
  addAngle(sign: Sign, value: number) {
    const key = keys[sign]
    const pet = this.pet()
    pet.setAttributeValue(key, pet.getAttributeValue(key))
    this.updatePro(key)
    this.iconShowAni(sign, value)
  }

  private water = (sign: Sign) => this.nodes[`${sign}Img`]

  private share(sign: Sign): number {
    const pet = this.pet()
    return pet.getAttributeValue(keys[sign]) / pet.getAttributeMaxValue(keys[sign])
  }

  /** Too little warns until there is enough; it doesn't begin anew with each answer. */
  private proWarningAni(sign: Sign) {
    const isLow = this.share(sign) <= LOW
    const glow = this.nodes[`${sign}Jg`]
    this.water(sign).skin = pets(isLow ? 'jsjm_pic_zhuangtai_hong' : 'jsjm_pic_zhuangtai_lv')
    if (isLow === this.warning.has(sign)) return
    stopTweens(glow)
    glow.alpha = isLow ? LOW : 0
    if (!isLow) return void this.warning.delete(sign)
    this.warning.add(sign)
    chain<Image>(
      glow,
      [
        [{ alpha: 1 }, 1000],
        [{ alpha: 0.2 }, 1000],
      ],
      true,
    )
  }

  private iconShowAni(sign: Sign, value: number) {
    const icon: Image & { restY?: number } = this.nodes[`${sign}Icon`]
    ;(icon.childAt(0) as FontClip).value = `+${value}`
    icon.restY ??= icon.y
    const { restY } = icon
    icon.y = restY
    chain<Image>(icon, [
      [{ alpha: 1, y: restY - RISE }, 800],
      [{ alpha: 0 }, 400, { done: () => (icon.y = restY) }],
    ])
  }
}

const heightOf = (share: number) => mWaterInit - Math.max(0, Math.min(share, 1)) * mOff
