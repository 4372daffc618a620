/*
 * Dresses the pet's corner for a tab, asks which things pets like there, and shows them as
 * pictures that turn. `show` first clears the former tab, then fills in the answer if that tab is
 * still wanted. The strip holds the index of the current picture and calls back whenever name and
 * price must follow. Tapping a picture opens its details; the button leads to the pet.
 */
import { E_GOODS_TYPE_LIST_VALUE, E_SPREIE_GOODS_TYPE } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { getIsOther, getIsPc, getIsSmall } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { omission } from '../../../core/tools/texts'
import type { Image } from '../../../engine/nodes/image'
import { listOf } from '../../../model/answers'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Prop } from '../../../model/mini_game/nibos_mall/records'
import type { MallNodes } from './nodes'
import { TurningStrip } from './TurningStrip'

const { SPRITE_FOOD, SPRITE_CLEAN, NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE
const { FOOD, CLEAR, SOUND } = E_SPREIE_GOODS_TYPE

/** What the way to the pet says in each tab, and how it looks. */
const LOOKS = {
  [FOOD]: { kind: SPRITE_FOOD, text: '去喂食', color: '#1E83C5', button: 'img_26', wide: 'img_1', pad: 'img_37' },
  [CLEAR]: { kind: SPRITE_CLEAN, text: '去洗澡', color: '#C47000', button: 'img_25', wide: 'img_4', pad: 'img_39' },
  [SOUND]: { kind: NIBOS_MUSIC, text: '去听故事', color: '#C47000', button: 'img_25', wide: 'img_2', pad: 'img_38' },
}

/** Share of a picture that a swipe must pass to turn it. */
const FAR = 0.4

/** What pets like most of a tab's things, and the way to the pet. */
export class MallShowcase {
  private tab: E_SPREIE_GOODS_TYPE | undefined
  private props: Prop[] = []
  private readonly strip: TurningStrip

  constructor(private readonly page: MallNodes) {
    const { panSpriteOne } = page
    // A picture 500 pixels wide turns after a swipe of more than 200.
    this.strip = new TurningStrip(panSpriteOne, panSpriteOne.width * FAR, () => this.label())
    this.slots.forEach((slot, i) => {
      slot.on('click', page, () => {
        // The slots stay while their props change, so the prop is looked up at the moment of the
        // tap. An empty slot does nothing.
        if (this.props[i]) NibosMallControl.getInstance().openSpritePropsDetail(this.props[i])
      })
    })
    page.imgSpriteButton.on('click', page, () => this.visitPet())
  }

  /** Dresses it for a tab, and asks what pets like most there. */
  async show(tab: E_SPREIE_GOODS_TYPE) {
    const { page } = this
    const { kind, text, color, button, wide, pad } = LOOKS[tab]
    // Must come before the tab is set, because it unsets the tab.
    this.hide()
    this.tab = tab
    page.imgWishSpriteBg.skin = getIsOther() ? `nibos_mall/mall_main_pc/${wide}.png` : `nibos_mall/mall_main/${pad}.png`
    page.imgSpriteButton.skin = `nibos_mall/mall_public/${button}.png`
    Object.assign(page.labSpriteBtnType, { text, color })
    this.visible = true
    const liked = await page.still(NibosMallModel.getInstance().reqSpriteLikeProps(kind).catch(debug))
    // `hide` or another tab may have come during the wait; the answer then no longer belongs here.
    if (liked && tab === this.tab) this.fill(listOf(liked.list))
  }

  /** Nothing of this tab's may be tapped in the next one. */
  hide() {
    this.tab = undefined
    this.strip.stop()
    // An empty list blanks every slot and, by way of the strip, sets the price to '---'.
    this.fill([])
    this.visible = false
  }

  private set visible(value: boolean) {
    const { boxSpriteAllImg, labSpriteGoodsName, lableSpriteStarNum, labSpriteBtnType } = this.page
    for (const node of [boxSpriteAllImg, labSpriteGoodsName, lableSpriteStarNum, labSpriteBtnType]) node.visible = value
  }

  private get slots(): Image[] {
    return this.page.boxPanSprite.children as Image[]
  }

  private fill(props: readonly Prop[]) {
    // Props beyond the number of slots are dropped; there is no node to show them.
    this.props = props.slice(0, this.slots.length)
    this.slots.forEach((slot, i) => {
      slot.skin = this.props[i]?.iconFileUrl ?? ''
      slot.visible = !!this.props[i]
    })
    // Two props on a 500 pixel panel make 1000. The width never falls below one picture, even with
    // none.
    this.page.boxPanSprite.width = Math.max(1, this.props.length) * this.page.panSpriteOne.width
    // Goes back to the first picture and calls `label`, so `props` must be set before.
    this.strip.start(this.props.length)
  }

  private label() {
    const prop = this.props[this.strip.index]
    this.page.labSpriteGoodsName.text = shorten(prop?.name ?? '')
    this.page.lableSpriteStarNum.text = prop ? `${prop.buyPrice}` : '---'
  }

  private visitPet() {
    // While hidden there is no tab, and so no pet's page to choose.
    if (!this.tab) return
    SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name: '青栗商城（学生端）-青栗精灵入口' })
    NibosMallControl.getInstance().openSpriteHome(LOOKS[this.tab].kind)
  }
}

/**
 * Only names over 8 characters on PCs, or over 5 on small devices, are cut; elsewhere they are
 * shown whole.
 */
function shorten(name: string): string {
  if (getIsPc() && name.length > 8) return omission(name, 14)
  if (getIsSmall() && name.length > 5) return omission(name, 8)
  return name
}
