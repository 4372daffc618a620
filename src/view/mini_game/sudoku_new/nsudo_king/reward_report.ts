/*
 * Shows the tournament's prizes: it scales its content to 0.8 where getIsOther holds, closes
 * through the shared closer, and reports to SENSOR whenever the page is set up.
 */
import { SENSOR } from '../../../../core/analytics/sensor'
import { Page } from '../../../../core/layout/page'
import { getIsOther } from '../../../../core/tools/device'
import { reward_report as layout } from '../../../../ui/mini_game/sudoku_new/nsudo_king/reward_report'
import { closer } from '../../common_win/window'

/** The tournament's prizes. */
export class reward_report extends Page(layout) {
  constructor() {
    super()
    if (getIsOther()) this.boxAll.scale(0.8)
  }

  override setPageData() {
    this.btnClose.on('click', this, closer(this, this.boxAll, this.bg))
    SENSOR.RURIRE.游乐园_数独大赛_查看奖品({})
  }
}
