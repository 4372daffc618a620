/*
 * Puts a yes or no question before the story box is closed. Both btnClose and btnNot just close
 * the page and announce nothing, while btnYes leads to EVENT_VIOCE_CLOSE, on which the story box
 * closes itself.
 */
import { EVENT_VIOCE_CLOSE } from '../../../../../common/playground/game_events'
import { EventNotice } from '../../../../../core/event/EventNotice'
import { Page } from '../../../../../core/layout/page'
import { CGameInfo } from '../../../../../model/mini_game/CGameInfo'
import type { VIOCE_EXIT_TYPE } from '../../../../../model/mini_game/qlSprite/care'
import { isNight } from '../../../../../model/mini_game/qlSprite/pictures'
import type { Given } from '../../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../../terrok/ui/page_contract'
import { exit_vioce as layout } from '../../../../../ui/mini_game/qlSprite/care/exit_vioce'

/** Asks whether a story may stop because the child goes elsewhere. */
export class exit_vioce extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { exitType }: Given<'exit_vioce'> = {}) {
    this.imgVioce.skin = `ql_sprite/public/xxjm_pic_yx_${isNight() ? 'blue' : 'red'}.png`
    for (const button of [this.btnClose, this.btnNot]) button.on('click', this, () => this.close())
    // Only once: the way that it opens would open twice.
    this.btnYes.once('click', this, () => this.emitFunCloseMusic(exitType))
  }

  /**
   * Waits until this page is closed, then reports the voice box as no longer open, and only then
   * sends the event, so listeners run last. The exitType is passed on as it came, even if
   * undefined.
   */
  private async emitFunCloseMusic(exitType: VIOCE_EXIT_TYPE | undefined) {
    await this.close()
    CGameInfo.instance().getQlInfo.setChangeVioceOpen(false)
    EventNotice.instance().Emit(EVENT_VIOCE_CLOSE, exitType)
  }
}
