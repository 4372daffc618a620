/*
 * Shows how a play ended: points, right answers and seconds, with a sound and animations. It emits
 * PK_SELT_OPEN as it is set up. Both plain exits and the ranking button go through leave, which
 * closes the page and then emits PK_SELT_YES with the page wanted next, if there is one. If the
 * result is late, praise stands in for the points until endLater brings them.
 */
import { KING_NAME } from '../../../../common/playground/arena'
import { PK_SELT_OPEN, PK_SELT_YES } from '../../../../common/playground/game_events'
import { KING_GAME_TYPE } from '../../../../common/playground/tournament'
import { SENSOR } from '../../../../core/analytics/sensor'
import { EventNotice } from '../../../../core/event/EventNotice'
import { Page } from '../../../../core/layout/page'
import { CPlayerInfo } from '../../../../core/session/CPlayerInfo'
import { onShowTips } from '../../../../core/tools/overlays'
import { sound } from '../../../../engine/sound/sound'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { Given } from '../../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../../terrok/ui/page_contract'
import { king_set_score as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/king_set_score'
import { openHolidayClass } from './holiday_class'

/** The end of a play. It tells the game below when it opens, and when it has closed what the child wants to see next. */
export class king_set_score extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { score, isLate, cross, time }: Given<'king_set_score'>) {
    EventNotice.instance().Emit(PK_SELT_OPEN)
    sound.play('game_res/start_pk/bgsound/win2.wav')
    this.showPoints(score)
    if (isLate) this.waitForPoints()
    this.labCount.text = `答对：${cross}题`
    this.labTime.text = `用时：${time}秒`
    this.friend.play(cross ? 'cheer' : 'wave', true)
    this.star.visible = cross > 0
    this.star.play('pop')
    for (const button of [this.btnClose, this.btnGet]) button.on('click', this, () => this.leave())
    this.btnLookRa.on('click', this, () => this.leave('king_rank'))
    this.btnApply.on('click', this, () => openHolidayClass('结算界面'))
    report()
  }

  private showPoints(score: number | undefined) {
    // Points are rounded up, so 12.3 shows as 13分. Undefined means not known yet; 0 is a real
    // score and shows as 0分.
    this.labFen.text = score === undefined ? '太棒了！' : `${Math.ceil(score)}分`
  }

  /**
   * setPageData doesn't await this, so the rest of the page is set up while the points are on
   * their way.
   */
  private async waitForPoints() {
    onShowTips('成绩还没有送到，过一会儿会再送一次')
    this.showPoints(await this.still(CGameInfo.instance().getSudoKingProto.endLater()))
  }

  private async leave(next?: 'king_rank') {
    // The event waits for a close that succeeded, so listeners don't move on while this page is
    // still up.
    if (await this.close()) EventNotice.instance().Emit(PK_SELT_YES, next)
  }
}

function report() {
  SENSOR.RURIRE.游乐园_PK竞技场_闯关成功({
    gameType: `${KING_GAME_TYPE}`,
    gameMold: '',
    gameStage: '',
    userId: CPlayerInfo.instance().getPlayerInfo().id,
    tournament: KING_NAME,
  })
}
