/*
 * Confirms a purchase and offers to use the thing right away. closeBtn and btnNot only close the
 * page; btnGo goes through goView(), which also reports the choice and emits EVENT_STORE_GO with
 * the type of the thing, on which the store and the page of the thing close. A story is reported
 * once more on its own as the page opens.
 */
import { EVENT_STORE_GO } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsOpenSpriteHome } from '../../../core/tools/pages'
import { E_ITEM_TYPE, type StoreItem } from '../../../model/mini_game/store/CSTORE'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { store_succeed as layout } from '../../../ui/mini_game/store/store_succeed'
import { closer, darken } from '../common_win/window'

/** Something was bought, and can be used at once. */
export class store_succeed extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { data: item, num }: Given<'store_succeed'>) {
    const close = closer(this, this.board, this.bg)
    for (const button of [this.closeBtn, this.btnNot]) button.on('click', this, close)
    // Once only: the page takes time to close, and a second tap would report and emit again.
    this.btnGo.once('click', this, () => this.goView(item, close))
    this.icon.skin = item.iconFileUrl
    this.numLab.text = `${num}`
    darken(this.bg)
    if (item.type !== E_ITEM_TYPE.MUSIC) return
    const reqObj = { buyStoryID: item.id, buyStoryName: item.name, buyStory: 1, storyStar: item.buyPrice }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.VIOCESTORYSPENDSTAR, reqObj })
  }

  private goView({ type }: StoreItem, close: () => Promise<boolean>) {
    const isOpen = getIsOpenSpriteHome()
    const userId = CPlayerInfo.instance().getPlayerInfo().id
    SENSOR.RURIRE.游乐园_打开精灵之家({ entrance: '星星商城', switchStatus: isOpen ? '开' : '关', userId })
    // If getIsOpenSpriteHome() says no, there is nowhere to go: only this page closes, and the
    // store stays open.
    if (isOpen) EventNotice.instance().Emit(EVENT_STORE_GO, type)
    close()
  }
}
