/*
 * Shows what was bought during the visit, with the stars before, spent and left. setPageData()
 * chooses the board by the child's class: hightBox from 3 on, lowBox below. Without a bill the
 * board opens at once with its notice that there is nothing; with one, showBill() asks for the
 * balance first and opens the board when all figures are set.
 */
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { type BillRecord, costOf } from '../../../model/mini_game/store/bill'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { store_bill as layout } from '../../../ui/mini_game/store/store_bill'
import { closer, darken } from '../common_win/window'

/** From the last year of kindergarten on children can reckon with all that they have bought. */
const RECKONS = 3

/** What this visit to the store has cost. */
export class store_bill extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, bill?: Given<'store_bill'>) {
    const isLong = Number(CPlayerInfo.instance().getUserInfo()?.data?.attendClass ?? 0) >= RECKONS
    const board = isLong ? this.hightBox : this.lowBox
    const close = closer(this, board, this.bg)
    for (const node of [this.btnClose, this.lowBtnClose, this.bg]) node.on('click', this, close)
    darken(this.bg)
    if (Array.isArray(bill)) return void this.showBill(bill, isLong)
    this.underBox.visible = this.lowUiBox.visible = false
    this.hightNone.visible = this.lowNone.visible = true
    this.show(isLong)
  }

  private async showBill(bill: readonly BillRecord[], isLong: boolean) {
    const hub = CGameInfo.instance()
    // Both outcomes become a value, because setPageData() doesn't wait for this method and nobody
    // would catch a rejection.
    const asking = hub.reqSpriteInfo().then(
      () => true,
      () => false,
    )
    const isKnown = await this.still(asking)
    // Without the balance nothing would add up; a tap closes the page.
    if (!isKnown) return
    const later = hub.getmSpriteInfo()?.star ?? 0
    const cost = bill.reduce((sum, record) => sum + costOf(record), 0)
    for (const digits of [this.itemAllPriceFc, this.itemAllPriceFc2, this.costFc, this.lowCostFc, this.lowCostAllFc])
      digits.value = cost
    this.laterFc.value = this.lowLaterFc.value = later
    // Reckoned backwards, since the balance has already been lowered by the purchases: 80 left and
    // 20 spent make 100 before.
    this.brforeFc.value = this.lowBeforFc.value = later + cost
    // `jia` is hidden on the first entry, so three entries show it twice.
    this.itemBox.array = bill.map((record, i) => ({
      icon: record.storeItem.iconFileUrl,
      jia: { visible: i > 0 },
      itemFc: costOf(record),
    }))
    this.show(isLong)
  }

  private show(isLong: boolean) {
    const board = isLong ? this.hightBox : this.lowBox
    board.visible = true
    board.openSelf()
  }
}
