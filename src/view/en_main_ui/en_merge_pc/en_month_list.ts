/*
 * Ties the shared strip to the monthly tests: opening builds and loads it, unfolding loads it
 * again.
 */
import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_month_list as layout } from '../../../ui/en_main_ui/en_merge_pc/lists'
import { type MonthTest, monthBox } from './month_boxes'
import { TestStrip } from './TestStrip'

/** The tests of each month. */
export class en_month_list extends Page(layout) {
  private strip!: TestStrip<MonthTest>

  override setPageData(open: ParamRespOpenUI) {
    this.strip = new TestStrip(this, this, open, { what: 'enMonthTestList', name: '月度测评页', boxOf: monthBox })
    // True keeps a failed first load without a tip. The page doesn't wait for the list.
    this.strip.refreshView(true)
  }

  override onPageUnfold() {
    this.strip.refreshView()
  }
}
