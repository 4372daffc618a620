/*
 * Shows the newest wish with its price, date and state, or else says that there is none or that
 * asking failed. `load` asks and hands the answer to `draw`, which shows or hides all of these
 * nodes together. Whether an answer has ever come is remembered, because only then does a missing
 * wish mean that the child has none.
 */
import { SENSOR } from '../../../core/analytics/sensor'
import { sayAlone } from '../../../core/sound/say_alone'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getIsPc, getIsSmall } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { omission } from '../../../core/tools/texts'
import { listOf } from '../../../model/answers'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Wish } from '../../../model/mini_game/nibos_mall/records'
import { fitText } from '../../fit_text'
import { NoCards } from '../../main_ui/strip/NoCards'
import type { MallNodes } from './nodes'

const VOICE = 'nibos_mall/nibos_sound/w1.wav'
/**
 * Length of a date written as YYYY-MM-DD, which leaves off the time behind it.
 */
const DATE = 10

/** The child's latest wish, beside the goods. */
export class MallWish {
  private readonly failure: NoCards
  private isKnown = false

  constructor(private readonly page: MallNodes) {
    const { labGoodsEmtny, btnWishAgain } = page
    this.failure = new NoCards(labGoodsEmtny, { labNothing: labGoodsEmtny, btnAgain: btnWishAgain }, () => this.load())
    page.imgNibosNoSound.on('click', page, () => sayAlone(VOICE, page))
    page.imgLookAllNibos.on('click', page, () => {
      SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name: '青栗商城（学生端）-查看更多心愿' })
      NibosMallControl.getInstance().openWishPage()
    })
    // Nothing is known yet, so this hides the wish without claiming that there is none.
    this.draw(undefined)
  }

  set visible(value: boolean) {
    this.page.boxNibosImgAll.visible = this.page.boxNibosLabAll.visible = value
  }

  /** Asks for it; without an answer the one that is known stays. */
  async load() {
    const wishes = await this.page.still(NibosMallModel.getInstance().reqMyOrderList(1, 1).catch(debug))
    if (wishes) {
      // Set before drawing, since `draw` reads it to tell "none" from "not known".
      this.isKnown = true
      // Entries without goods are passed over: `draw` takes picture, price and name from there.
      this.draw(listOf(wishes.list).find(({ goodsInfo }) => goodsInfo))
    } else if (!this.isKnown) this.failure.show('failed')
  }

  private draw(wish: Wish | undefined) {
    const { page } = this
    const { labWishPrice, labNewWish, labExChangeDate, labExChangeStatus } = page
    const ofWish = [page.imgLookAllNibos, page.imgWish, page.imgNibosMoneyIcon]
    for (const node of [...ofWish, labWishPrice, labNewWish, labExChangeDate, labExChangeStatus]) node.visible = !!wish
    const hasNone = this.isKnown && !wish
    this.failure.show(hasNone ? 'none' : undefined)
    for (const node of [page.imgNibosNoSound, page.imgPcNoNibosLikeGoods]) node.visible = hasNone
    // From here on a wish is certain; the nodes hidden above keep their old contents.
    if (!wish) return
    const { thumb, price, name } = wish.goodsInfo
    page.imgWish.skin = thumb
    labWishPrice.text = `${price}`
    labNewWish.text = `最新心愿：${shorten(name)}`
    fitText(labNewWish)
    labExChangeDate.text = `兑换日期：${CTimeTool.ownTime(wish.applyTime).slice(0, DATE)}`
    labExChangeStatus.text = `兑换状态：${NibosMallControl.getInstance().getStatusStrByBuyType(wish.status)}`
  }
}

/** A name that is a little too long is cut by more than that, for the dots behind it. */
function shorten(name: string): string {
  const room = getIsSmall() ? 14 : getIsPc() ? 16 : undefined
  // With room for 14, a name that fits stays whole and a longer one is cut with 12. Without a
  // limit the name is left alone.
  return room && omission(name, room) !== name ? omission(name, room - 2) : name
}
