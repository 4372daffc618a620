/*
 * Shows one thing for the pet, lets the child choose how many, and buys it. The chosen number
 * lives in the page's parameters and the price in the thing itself; showCount works out the total
 * from both, so it has to run after either changes. buy orders that number, then opens the success
 * page and closes this one, or shows a risen price and stays. When the page closes, it sends a
 * message at which the mall looks again.
 */
import { clock } from '../../../clock/clock'
import { E_GOODS_TYPE_LIST_VALUE, E_SIGN_NAME } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { sound } from '../../../engine/sound/sound'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Prop } from '../../../model/mini_game/nibos_mall/records'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { CostsMore } from '../../../model/pay'
import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { props_details as layout } from '../../../ui/mini_game/nibos_mall/props_details'
import { fitText } from '../../fit_text'

const { SPRITE_CLEAN, NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE

const NOT_BOUGHT = 'game_res/store/music/Shop_Voic7.wav'
/** The tip is read first. */
const SIGH = 1500

type Wanted = Given<'props_details'>

/** A thing for the pet, which stars buy. */
export class props_details extends Page(layout) {
  /**
   * The same object as `wanted.data`, not a copy: a price written here is in the page's
   * parameters, too.
   */
  private prop!: Prop
  /** The page's own parameters: after a restart as many are chosen again. */
  private wanted!: Wanted
  /**
   * False from the start of the spoken description until its `done` is called. describe ignores
   * taps meanwhile.
   */
  private isSilent = true

  override setPageData(_open: ParamRespOpenUI, wanted: Given<'props_details'>) {
    this.wanted = wanted
    this.prop = wanted.data
    this.btnClose.on('click', this, () => {
      sound.stopMusic()
      sound.stopEffects()
      this.close()
    })
    this.btnPlayMusic.on('click', this, this.describe)
    this.imgAddNum.on('click', this, () => this.choose(1))
    this.imgDelNum.on('click', this, () => this.choose(-1))
    this.btnGoExChange.on('click', this, this.buy)
    this.show()
  }

  /** The mall looks again what the child has. */
  override onPageClose() {
    terrok.sendMessageSyn({ messageName: E_SIGN_NAME.PROPS_DETAIL_FLUST_MUSIC, data: '' })
  }

  private show() {
    const { type, name, description, iconFileUrl, buyPrice, hunger, clean, mood, wisdom, descVoiceFileUrl } = this.prop
    // With these nodes hidden a story's number can't be changed here, so it stays at what the page
    // was given, or 1.
    const isStory = type === NIBOS_MUSIC
    // A story is had once, and does nothing for the pet's needs.
    for (const node of [this.boxThreeTypePropNoMusic, this.labSelNum, this.boxAddDelete]) node.visible = !isStory
    this.btnPlayMusic.visible = !isStory && !!descVoiceFileUrl
    if (isStory) this.boxBottomAllPrice.y = 555
    this.imgBigShow.skin = iconFileUrl
    this.labPropName.text = name
    fitText(this.labPropName)
    this.labPropDetail.text = description ?? ''
    const isForWashing = type === SPRITE_CLEAN
    if (isForWashing) this.imgOne.skin = 'nibos_mall/goods_details/img_57.png'
    // Things for washing show what they add to cleanliness, the others what they add against
    // hunger. A value that is missing counts as 0.
    this.labOne.text = isForWashing ? `清洁+${clean ?? 0}` : `饱腹+${hunger ?? 0}`
    this.labTwo.text = `心情+${mood ?? 0}`
    this.labThree.text = `智慧值+${wisdom ?? 0}`
    this.labOnePrice.text = `${buyPrice}`
    this.showCount()
  }

  /**
   * One, unless a number was chosen or came with the page.
   */
  private get count(): number {
    return this.wanted.count ?? 1
  }

  private choose(step: number) {
    // The number never goes from 1 to 0: at 1 a step of -1 gives 0 and ends here, before it is
    // reported or stored.
    if (this.count + step < 1) return
    this.report(step > 0 ? '虚拟商品详情-数量+号' : '虚拟商品详情-数量-号')
    this.wanted.count = this.count + step
    this.showCount()
  }

  private showCount() {
    this.labSelGoodsNum.text = `${this.count}`
    // At a price of 30 and a number of 3 this shows 90. The minus button is off at 1.
    this.labAllPrice.text = `${this.prop.buyPrice * this.count}`
    this.imgDelNum.disabled = this.count === 1
  }

  /** Says what it is, once at a time. */
  private describe() {
    const { descVoiceFileUrl } = this.prop
    if (!this.isSilent || !descVoiceFileUrl) return
    this.isSilent = false
    sound.play(descVoiceFileUrl, {
      page: this,
      done: () => {
        this.isSilent = true
      },
    })
  }

  private readonly buy = oneAtATime(async () => {
    this.report('虚拟商品详情-发起兑换按钮')
    const { id, iconFileUrl, type, buyPrice: price } = this.prop
    const order = { item_id: id, count: this.count, source: '购买道具' }
    const { store } = CGameInfo.instance()
    // Also after a refusal: the stars may be gone on another device.
    const showPurse = () => void NibosMallModel.getInstance().reqUserWallet().catch(debug)
    try {
      // The purse is asked for after success and refusal alike. showPurse returns nothing, so
      // `finally` has no promise to wait for, and a slow purse doesn't hold up the success page.
      const { count: selNum } = await loading(store.reqBuyItem(order, { price, type })).finally(showPurse)
      // The child may have come from where the pet gets it.
      CGameInfo.instance().getQlInfo.reqBaglist().catch(debug)
      // This page closes only if the success page really stands; otherwise the child stays here.
      const stands = await openPage('sprite_buy_success_tip', { selNum, spriteUrl: iconFileUrl, type })
      if (stands && !this.destroyed) await this.close()
    } catch (error) {
      // The store has told the child why.
      if (error instanceof CostsMore) this.showRise(error.price)
      else clock.once(SIGH, this, () => sound.play(NOT_BOUGHT))
    }
  })

  /** The child sees the new price before it pays that, or doesn't. */
  private showRise(price: number) {
    // Stored before the check, so the parameters hold the new price even if the page is gone by
    // now. The labels are touched only while it exists.
    this.prop.buyPrice = price
    if (this.destroyed) return
    this.labOnePrice.text = `${price}`
    this.showCount()
  }

  private report(button_name: string) {
    const { type, buyPrice } = this.prop
    const purse = NibosMallModel.getInstance().getUserWallet()
    // If the purse isn't known yet, the thing is reported as on sale, not as too dear.
    SENSOR.NIBOSMALL['青栗商城（学生端）_商品详情']({
      button_name,
      button_statue: purse && buyPrice > purse.star ? '星星不足' : '售卖中',
      detail_type: NibosMallControl.getInstance().getVirtualGoodsType(type),
    })
  }
}
