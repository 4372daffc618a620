/*
 * Ties the shared strip to the stage tests, loading on opening and on each unfolding.
 */
import { Page } from '../../../core/layout/page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_phase_list as layout } from '../../../ui/en_main_ui/en_merge_pc/lists'
import { type StageTest, stageBox } from './stage_boxes'
import { TestStrip } from './TestStrip'

/** The tests of each stage. */
export class en_phase_list extends Page(layout) {
  private strip!: TestStrip<StageTest>

  override async setPageData(open: ParamRespOpenUI) {
    this.strip = new TestStrip(this, this, open, { what: 'enStageTestList', name: '阶段测评页', boxOf: stageBox })
    // Awaited, so setPageData ends only with the first load. refreshView catches a failed request
    // itself, so that doesn't reject here.
    await this.strip.refreshView(true)
  }

  override onPageUnfold() {
    this.strip.refreshView()
  }
}
