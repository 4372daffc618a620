import { Page } from '../../../core/layout/page'
import { CEnOpenPage } from '../../../model/english/CEnOpenPage'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_phase_list as layout } from '../../../ui/en_main_ui/en_merge_pc/lists'
import { type TestBox, TestStrip } from './TestStrip'

interface StageTest {
  id: number
  name: string
  /** 1 leads to the next level. */
  type?: number
  /** 1 taken. */
  state?: number
  url?: string
}

const stageBox = ({ id, name, type, state, url }: StageTest): TestBox => ({
  ...{ id, name, kind: type === 1 ? 'upgrade' : 'common', isTaken: !!state },
  detail: type === 1 ? '通过了就能升级' : '',
  open: () => CEnOpenPage.onOpenMergePhase(url),
})

/** The tests of each stage. */
export class en_phase_list extends Page(layout) {
  private strip!: TestStrip<StageTest>

  override async setPageData(open: ParamRespOpenUI) {
    const path = '/api_index.php/stellan/evaluation/stageTestList'
    this.strip = new TestStrip(this, this, open, { path, name: '阶段测评', boxOf: stageBox })
    await this.strip.refreshView(true)
    open.pagePrepared()
  }

  override onPageUnfold() {
    this.strip.refreshView()
  }
}
