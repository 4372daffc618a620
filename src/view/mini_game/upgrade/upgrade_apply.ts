/*
 * Tells when sign-up opens and leads to the course page while it is open. The opening hours come
 * from the apply data in seconds; a loop compares them with the clock once a second and greys the
 * button outside of them. A tap asks the time anew and opens either the course page or a short
 * tip.
 */
import { clock } from '../../../clock/clock'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { Page } from '../../../core/layout/page'
import { getNowTime } from '../../../core/tools/now'
import { dateText } from '../../../model/mini_game/upgrade/badges'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_apply as layout } from '../../../ui/mini_game/upgrade/upgrade_apply'
import { closer, darken } from '../common_win/window'
import { playArenaMusic } from './music'
import { tipState } from './upgrade_showtip'

/** When the child can be signed up. */
export class upgrade_apply extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, { activity, apply }: Given<'upgrade_apply'>) {
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg])
      node.on('click', this, () => {
        // Taps are shut off before closing starts, so a second one can't begin the music and the
        // closing again.
        this.mouseEnabled = false
        playArenaMusic()
        close()
      })
    // Without an end, sign-up stays open from the start on; without a start, isOpen stays false.
    const [start, end = Number.POSITIVE_INFINITY] = (apply?.activityTime ?? []) as number[]
    const isOpen = () => {
      // getTime gives milliseconds, activityTime is in seconds. Both bounds are exclusive.
      const now = getNowTime().getTime() / 1000
      return start !== undefined && now > start && now < end
    }
    if (start !== undefined) this.labApply.text = `(报名时间:${dateText(start)}开始报名)`
    // Families wait here for the hour.
    const look = () => (this.btnDetail.gray = !isOpen())
    clock.loop(1000, this, look)
    look()
    this.btnDetail.on('click', this, () => {
      CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.COURSECONTENT })
      if (isOpen()) openPage('upgrade_url', { imgUrl: activity?.url })
      else openPage('upgrade_showtip', tipState.END)
    })
    darken(this.bg)
  }
}
