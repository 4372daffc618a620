import { E_SIGN_NAME } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { atMost } from '../../../core/tools/at_most'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { LONGEST_WAIT } from '../../../model/claim'
import { loading } from '../../../model/loading'
import { numberOrder, placeOrder } from '../../../model/mini_game/nibos_mall/exchange'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { OrderNumber } from '../../../model/mini_game/nibos_mall/records'
import type { Given } from '../../../model/pages/all'
import type { Exchange } from '../../../model/pages/mini_game/nibos_mall'
import { CostsMore, whyUnpaid } from '../../../model/pay'
import { terrok } from '../../../terrok/terrok'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { nibos_buy_yes as layout } from '../../../ui/mini_game/nibos_mall/nibos_buy_yes'
import { fitText } from '../../fit_text'
import { listPrice, sentAfter } from './words'

/** Asks once more before coins are spent. The order has a number by then, so that it can't be placed twice. */
export class nibos_buy_yes extends Page(layout) {
  private buyData!: Exchange
  private order: OrderNumber | undefined

  override setPageData(_open: ParamRespOpenUI, { buyData }: Given<'nibos_buy_yes'>) {
    this.buyData = buyData
    this.btnYesChange.disabled = true
    this.btnYesChange.on('click', this, this.confirm)
    this.btnClose.on('click', this, () => {
      this.report('实体商品-关闭按钮')
      this.close()
    })
    this.show()
    this.number()
  }

  private show() {
    const { buyData: data } = this
    this.labGoodsName.text = data.goodsName
    fitText(this.labGoodsName)
    this.imgGoodsShow.skin = data.goodsImgUrl
    this.labGoodsType.text = data.goodsTypeStr
    fitText(this.labGoodsType)
    this.labGoodsPrice.text = `${data.onePrice}`
    this.labRmbPrice.text = listPrice(data.beforeRmb)
    this.imgRedLine.visible = !!this.labRmbPrice.text
    this.imgRedLine.width = this.labRmbPrice.textWidth
    this.labRemaining.text = `${data.goodsRemainimg}`
    this.labSelNum.text = `x${data.selNum}`
    this.labAllPrice.text = `${data.onePrice * data.selNum}`
    this.labBuyType.text = `${sentAfter('确认兑换', data.settlementDate)}…`
  }

  /** Without a number the child can only close the window, and hears why. */
  private async number() {
    try {
      // It counts, too, if it comes when the child was told already.
      const isThere = numberOrder(this.buyData).then((order) => this.take(order))
      if (!(await this.still(loading(atMost(LONGEST_WAIT, isThere), this)))) throw new Error('没有订单号')
    } catch (error) {
      debug(error)
      onShowTips(whyUnpaid(error))
    }
  }

  private take(order: OrderNumber | null): boolean {
    if (!order?.orderNumber) return false
    this.order = order
    this.btnYesChange.disabled = false
    return true
  }

  private readonly confirm = oneAtATime(async () => {
    const { buyData, order } = this
    if (!order) return
    this.report('实体商品-确认兑换')
    try {
      const { num } = await loading(placeOrder(buyData, order))
      // The latest wish is another one now.
      terrok.sendMessageSyn({ messageName: E_SIGN_NAME.SUCCESS_SEND_BUY, data: '' })
      const what = num === buyData.selNum ? '' : `上次的${num}个`
      NibosMallControl.getInstance().openGoodsBuySuccessTip(true, `${what}兑换成功，请耐心等待家长确认哦`)
      if (!this.destroyed) await this.close()
    } catch (error) {
      if (error instanceof CostsMore) return this.showRise(error)
      NibosMallControl.getInstance().openGoodsBuySuccessTip(false, whyUnpaid(error))
    } finally {
      // Also after a refusal: the coins may be gone on another device.
      NibosMallModel.getInstance().reqUserWallet().catch(debug)
    }
  }, this.btnYesChange)

  /** The child sees the new price before it pays that, or doesn't. The number was given for the old one. */
  private showRise({ price, message }: CostsMore) {
    if (this.destroyed) return
    this.buyData.onePrice = price
    this.order = undefined
    this.btnYesChange.disabled = true
    this.show()
    onShowTips(message)
    this.number()
  }

  private report(button_statue: string) {
    SENSOR.NIBOSMALL['青栗商城（学生端）-详情-二次确认']({ button_statue, detail_type: '青栗商品' })
  }
}
