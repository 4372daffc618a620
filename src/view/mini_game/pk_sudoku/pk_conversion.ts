import { EVENT_BUYAFTER_OPGM, EVENT_BUYAFTER_OPGM_TIP } from '../../../common/playground/game_events'
import { E_RES_TYPE } from '../../../common/playground/tickets'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { entryOf } from '../../../model/mini_game/qlSprite/ask_pet'
import type { Given } from '../../../model/pages/all'
import { CostsMore, tellUnpaid } from '../../../model/pay'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { pk_conversion as layout } from '../../../ui/mini_game/pk_sudoku/pk_conversion'
import { closer, darken } from '../common_win/window'

/** Stars for a ticket, as the picture has it. */
const USUAL = 10

/** Turns stars into one ticket. The server knows the price, and whether the stars suffice. */
export class pk_conversion extends Page(layout) {
  private isOpenGame = false
  private buyEventName = EVENT_BUYAFTER_OPGM
  private isBuySuccess = false
  /** Stars for a ticket, as the child sees it. */
  private price = USUAL

  override setPageData(_open: ParamRespOpenUI, { isOpGm, isTipAgain }: Given<'pk_conversion'>) {
    this.isOpenGame = !!isOpGm
    if (isTipAgain) this.buyEventName = EVENT_BUYAFTER_OPGM_TIP
    const hub = CGameInfo.instance()
    if (hub.tickets === 0) this.topic.text = '挑战券不足,使用星星兑换么?'
    if (hub.stars !== undefined) this.numLab.text = `(剩余${hub.stars})`
    this.showPrice(entryOf(hub.getSpriteData()?.data, E_RES_TYPE.TICKETS)?.bugPrice || USUAL)
    const close = closer(this, this.board, this.bg)
    const leave = () => {
      // A ticket that is still being bought starts no game any more.
      this.isOpenGame = false
      close()
    }
    for (const node of [this.btnClose, this.bg]) node.on('click', this, leave)
    this.btnOne.on('click', this, () => this.conversion(close))
    darken(this.bg)
  }

  /** The game begins when the window has gone. */
  override onPageClose() {
    if (this.isBuySuccess && this.isOpenGame) EventNotice.instance().Emit(this.buyEventName)
  }

  private showPrice(price: number) {
    this.price = price
    this.imgUsual.visible = price === USUAL
    this.labPrice.text = price === USUAL ? '' : `${price}颗星星换一张`
  }

  private readonly conversion = oneAtATime(async (close: () => unknown) => {
    this.bg.mouseEnabled = false
    const hub = CGameInfo.instance()
    try {
      await hub.pk.reqOrderItemFromStar(1, this.price)
      hub.reqSpriteInfo().catch(debug)
      this.isBuySuccess = true
    } catch (error) {
      tellUnpaid(error)
      if (error instanceof CostsMore) {
        if (!this.destroyed) this.showPrice(error.price)
        this.bg.mouseEnabled = true
        return
      }
      // It may have got an earlier one.
      hub.reqSpriteInfo(debug).catch(debug)
    }
    // The child may have closed it already: then it is still on its way out.
    this.btnOne.disabled = true
    await close()
  }, this.btnOne)
}
