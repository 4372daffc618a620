/*
 * Shows one good with its price, pictures and limits, lets the child choose how many, and starts
 * the exchange. load repeats its request until a good is there, then draw fills the texts and
 * showPictures the images. The exchange button asks for the good anew, draws it again and goes on
 * to the confirming page if stock and purse allow it. The field good tells both paths whether the
 * page has been filled, and the chosen number lives in the page's parameters.
 */
import { clock } from '../../../clock/clock'
import { E_NIBOS_EVENT, SALE_STATUS_STR } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { urlIsImage } from '../../../core/tools/texts'
import { Image } from '../../../engine/nodes/image'
import type { Label } from '../../../engine/nodes/label'
import { listOf, tellFailed } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Good } from '../../../model/mini_game/nibos_mall/records'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { Exchange } from '../../../model/pages/mini_game/nibos_mall'
import { whyUnpaid } from '../../../model/pay'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { goods_details as layout } from '../../../ui/mini_game/nibos_mall/goods_details'
import { fitText } from '../../fit_text'
import { listPrice, sentAfter } from './words'

/** The bar with the price comes up while the child reads on, and is up whole at this place. */
const BAR_UP = 888
/**
 * Height by which the bar is pushed below the edge while it is hidden.
 */
const BAR = 252

/** Ms until a good that didn't come is asked for again. */
const ASK_AGAIN = 8000

/** Limits by their kinds. */
const LIMITS: Record<number, string> = { 2: '每人每天', 3: '每人每周', 4: '每人每月' }

type Wanted = Given<'goods_details'>

/** A good that coins buy. */
export class goods_details extends Page(layout) {
  /** The page's own parameters: after a restart it is asked for as many again. */
  private wanted!: Wanted
  /**
   * Undefined until the first draw; state and showCount rely on it being set.
   */
  private good: Good | undefined
  private readonly control = NibosMallControl.getInstance()
  /**
   * showPurse is handed over unbound, so the page itself is given to AddNotices along with this
   * table.
   */
  private readonly notices = { [E_NIBOS_EVENT.EVENT_FLUSH_WALLET]: this.showPurse }

  override setPageData(_open: ParamRespOpenUI, wanted: Given<'goods_details'>) {
    this.wanted = wanted
    EventNotice.instance().AddNotices(this, this.notices)
    this.btnBack.on('click', this, () => this.close())
    this.boxQlb.on('click', this, () => this.report('实体商品详情-查看青栗币'))
    this.btnAdd.on('click', this, () => this.choose(1))
    this.btnDelete.on('click', this, () => this.choose(-1))
    this.btnGoBuy.on('click', this, () => this.exchange('实体商品详情-发起兑换按钮'))
    this.btnBigGoBuy.on('click', this, () => this.exchange('实体商品详情-浮窗-发起兑换按钮'))
    this.panelOne.scroll.on('change', this, (value) => {
      // Follows the scroll between two stops: at 0 it stays at -252, at 700 it is at -188, and
      // from 887 on it rests at -1.
      this.boxBigBottom.bottom = Math.max(-BAR, Math.min(value - BAR_UP, -1))
    })
    this.labGoodsName.text = ''
    this.showPurse()
    this.load()
  }

  /** Asks until it is here. The child hears once that it takes longer. */
  private async load(tell = tellFailed) {
    try {
      const good = await this.still(loading(NibosMallModel.getInstance().reqGoodsDetailById(this.wanted.goodsId), this))
      // An exchange may have brought the good meanwhile; going on would add its pictures a second
      // time.
      if (this.good) return
      this.draw(good)
      this.showPictures(good)
    } catch (error) {
      if (this.good) return
      tell(error)
      // Later rounds get debug instead of tellFailed, so the child isn't told again every eight
      // seconds.
      clock.once(ASK_AGAIN, this, () => this.load(debug))
    }
  }

  private draw(good: Good) {
    // Set first, because showCount and state below read it.
    this.good = good
    const [{ niboPrice, rmbPrice }] = good.skuList
    this.labGoodsName.text = good.goodsName
    fitText(this.labGoodsName)
    this.labPriceOne.text = `${niboPrice}`
    this.labBigPrice.text = `单价${niboPrice}`
    this.labRmbGray.text = this.labBigRmbGray.text = listPrice(rmbPrice)
    // Each x builds on the width of the text before it, so the texts are set above and the order
    // of these two lines matters.
    this.labBigChangeX.x = this.labBigPrice.x + this.labBigPrice.textWidth + 12
    this.labBigRmbGray.x = this.labBigChangeX.x + this.labBigChangeX.textWidth + 15
    strike(this.imgTopLine, this.labRmbGray)
    strike(this.imgBottomLine, this.labBigRmbGray)
    this.labSelRule.text = limitText(good)
    this.labTipOne.text = sentAfter('家长确认兑换', good.settlementDate)
    this.showCount()
    const text = this.control.getListLabelText(this.state) || '发起兑换'
    const skin = this.control.getListBtnSkin(this.state)
    // There are two sets of button and label, one on the page and one on the bar, and they have to
    // look alike.
    for (const button of [this.btnGoBuy, this.btnBigGoBuy]) button.skin = skin
    for (const label of [this.labGoToBuy, this.labBigGoBuy]) label.text = text
  }

  private showPurse() {
    // A purse with 0 coins shows 0; the dashes mean that it isn't known.
    this.labMyQlb.text = `${NibosMallModel.getInstance().getUserWallet()?.qlb ?? '---'}`
  }

  /** The large picture and the small ones, then those that tell more. */
  private showPictures(good: Good) {
    const img = listOf(good.img)
    this.imgBigShow.skin = img[0] ?? ''
    const small = this.boxFourImg.children as Image[]
    // The small places are fixed in the layout: one without a picture is hidden, and gets no
    // click.
    small.forEach((picture, i) => {
      picture.visible = !!img[i]
      if (!img[i]) return
      picture.skin = img[i]
      picture.on('click', this, () => {
        this.imgBigShow.skin = img[i]
      })
    })
    if (img.length > 4) this.boxFourImg.direction = 'x'
    for (const url of listOf(good.detailsMedia).filter(urlIsImage)) {
      const picture = Object.assign(new Image(), { centerX: 0 })
      this.boxAddImg.addChild(picture)
      // Pictures that are there already arrive at once: whoever stacks them has to listen by then.
      picture.on('resize', this, this.stack).on('loaded', this, this.stack)
      picture.skin = url
    }
  }

  /** One below the other, however late each of them comes. */
  private stack() {
    // Starts over at each call, as a late picture shifts those after it. Heights of 300 and 200
    // give places 0 and 300, a box of 500, a background of 682 and a parent of 742.
    let y = 0
    for (const picture of this.boxAddImg.children) {
      picture.y = y
      y += picture.height
    }
    this.boxAddImg.height = y
    this.imgWriteBg.height = 182 + y
    this.imgWriteBg.parent!.height = 182 + y + 60
  }

  private get count(): number {
    return this.wanted.count ?? 1
  }

  private get state() {
    // Needs a good: draw and exchange read the state after it is set, and report leaves early
    // without one.
    const [{ nowStock, niboPrice }] = this.good!.skuList
    return this.control.getGoodSaleState(nowStock, niboPrice)
  }

  private choose(step: number) {
    // Keeps the number at 1 or more; the upper limit is handled in showCount by disabling btnAdd.
    if (!this.good || this.count + step < 1) return
    this.report(step > 0 ? '实体商品详情-数量+号' : '实体商品详情-数量-号')
    // Written into the object the page was opened with, which is how the number outlives the page.
    this.wanted.count = this.count + step
    this.showCount()
  }

  private showCount() {
    const { restricteType, restricteNum, skuList } = this.good!
    this.labSelNum.text = `${this.count}`
    this.labPriceAll.text = `${skuList[0].niboPrice * this.count}`
    this.btnDelete.disabled = this.count === 1
    // Without a kind of limit the button stays enabled. With a limit of 3 it is disabled as soon
    // as 3 are chosen.
    this.btnAdd.disabled = !!restricteType && this.count >= restricteNum
  }

  /** Asks whether it can still be had before anything is exchanged. */
  private readonly exchange = oneAtATime(async (button: string) => {
    this.report(button)
    const isWanted = newWish(this)
    try {
      const good = await loading(NibosMallModel.getInstance().reqGoodsDetailById(this.wanted.goodsId))
      if (!isWanted()) return
      // The pictures never came if the first answer didn't.
      if (!this.good) this.showPictures(good)
      // Must follow the check above: draw sets good, and after it the pictures would be skipped.
      this.draw(good)
      // The state is the index: 1 is sold out, 2 is too few coins. A state without a text here
      // opens the confirming page.
      const why = ['', '该商品已售罄', '青栗币数量不足哦'][this.state]
      if (why) this.control.openGoodsBuySuccessTip(false, why)
      else openPage('nibos_buy_yes', { buyData: this.exchangeOf(good) })
    } catch (error) {
      if (isWanted()) this.control.openGoodsBuySuccessTip(false, whyUnpaid(error))
    }
  })

  private exchangeOf({ goodsName, classifyName, img, goodsId, skuList, settlementDate }: Good): Exchange {
    // The first entry of skuList supplies price, stock and id, the same one that draw and state
    // use.
    const [{ niboPrice, rmbPrice, nowStock, skuId }] = skuList
    return {
      goodsName,
      selNum: this.count,
      onePrice: niboPrice,
      beforeRmb: rmbPrice,
      goodsTypeStr: classifyName,
      goodsImgUrl: img?.[0] ?? '',
      goodsRemainimg: nowStock,
      goodsId: Number(goodsId),
      skuId,
      settlementDate,
    }
  }

  private report(button_name: string) {
    if (!this.good) return
    const button_statue = SALE_STATUS_STR[this.state]
    SENSOR.NIBOSMALL['青栗商城（学生端）_商品详情']({ button_name, button_statue, detail_type: '青栗商品' })
  }
}

/** Draws a line through words, if there are any. */
function strike(line: Image, words: Label) {
  line.visible = !!words.text
  // The line sticks out by 4 on either side: words at 100 with a width of 60 are crossed from 96
  // to 164.
  line.pos(words.x - 4, words.y + words.height / 2)
  line.width = words.textWidth + 8
}

function limitText({ restricteType, restricteNum }: Good): string {
  // Kind 3 with a number of 2 gives 每人每周仅能兑换2个. An unknown kind loses its period but keeps the
  // number; if either value is missing there is no text.
  return restricteType && restricteNum ? `${LIMITS[restricteType] ?? ''}仅能兑换${restricteNum}个` : ''
}
