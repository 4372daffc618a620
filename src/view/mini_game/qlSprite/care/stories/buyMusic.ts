/*
 * Asks the child to confirm the price of a story, sends the purchase and closes once it is
 * settled. The price on the page and the price that is sent are set together by ask, which runs
 * again when the purchase fails with CostsMore. A success goes out as EVENT_BUY_SUCCESS_CLOSE with
 * the buyId, so whoever offered the story can unlock it.
 */
import { EVENT_BUY_SUCCESS_CLOSE, EVENT_UPDATE_TICKETS_NUMBER } from '../../../../../common/playground/game_events'
import { EventNotice } from '../../../../../core/event/EventNotice'
import { Page } from '../../../../../core/layout/page'
import { getIsSmall } from '../../../../../core/tools/device'
import { debug } from '../../../../../core/tools/log'
import { oneAtATime } from '../../../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../../../core/tools/overlays'
import { cutStr } from '../../../../../core/tools/texts'
import { loading } from '../../../../../model/loading'
import { CGameInfo } from '../../../../../model/mini_game/CGameInfo'
import type { Given } from '../../../../../model/pages/all'
import { CostsMore } from '../../../../../model/pay'
import type { ParamRespOpenUI } from '../../../../../terrok/ui/page_contract'
import { buyMusic as layout } from '../../../../../ui/mini_game/qlSprite/care/buyMusic'

const LONG = 29

/** Buys a story for stars. */
export class buyMusic extends Page(layout) {
  private readonly hub = CGameInfo.instance()
  private price = 0

  override setPageData(_open: ParamRespOpenUI, { imgUrl, price, buyId, buyName = '' }: Given<'buyMusic'>) {
    if (getIsSmall()) this.boxChange.scale(1.08)
    EventNotice.instance().AddNotice(EVENT_UPDATE_TICKETS_NUMBER, this, this.showStars)
    this.showStars()
    this.hub.reqSpriteInfo().catch(debug)
    // A name of 29 characters stays whole; one of 30 goes through cutStr and gets three dots.
    this.labLenName.text = buyName.length > LONG ? `${cutStr(buyName, LONG * 2)}...` : buyName
    this.imgDetail.skin = imgUrl ?? ''
    this.btnReset.on('click', this, () => this.close())
    // A second tap must not cost a second time.
    this.btnYes.on('click', this, () => this.buyMusicByXing(buyId))
    this.ask(price ?? 0)
  }

  private showStars() {
    this.labQosNum.text = `${this.hub.stars ?? ''}`
  }

  private ask(price: number) {
    this.price = price
    this.fontQosNum.text = `${price} 购买吗`
  }

  private readonly buyMusicByXing = oneAtATime(async (buyId: number) => {
    try {
      await loading(this.hub.getQlInfo.reqVioceBuy(buyId, this.price))
      onShowTips('购买成功！', true)
      EventNotice.instance().Emit(EVENT_BUY_SUCCESS_CLOSE, buyId)
      this.hub.reqSpriteInfo().catch(debug)
      // The pet's overlay shows the child's stars, too.
      this.hub.getQlInfo.reqBaglist().catch(debug)
    } catch (reason) {
      // The page stays open with the new price, and nothing is bought until the child says yes
      // again. Every other failure shows its reason and goes on to the close below.
      if (reason instanceof CostsMore) {
        onShowTips(reason.message)
        return this.destroyed ? undefined : this.ask(reason.price)
      }
      onShowTips(`${reason}`)
    }
    // The child may have closed the page with btnReset while the purchase was under way.
    if (!this.destroyed) await this.close()
  }, this.btnYes)
}
