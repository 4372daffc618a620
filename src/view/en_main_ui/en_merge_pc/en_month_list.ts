import { Page } from '../../../core/layout/page'
import { CEnOpenPage } from '../../../model/english/CEnOpenPage'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { en_month_list as layout } from '../../../ui/en_main_ui/en_merge_pc/lists'
import { type TestBox, TestStrip } from './TestStrip'

interface MonthTest {
  id: number
  year: number
  month: number
  /** 1 open, 2 taken, 3 not for this child; others wait for their lessons. */
  status: number
  finishClassNumber?: number
  url?: string
}

/** So many lessons open the next month's test. */
const NEEDED = 3

export function monthBox({ id, year, month, status, finishClassNumber = 0, url }: MonthTest): TestBox {
  const box = { id, name: `${year}年${month}月`, isTaken: status === 2 }
  if (status === 1 || status === 2)
    return { ...box, kind: 'unlock', detail: '', open: () => CEnOpenPage.onOpenMergeMonthly(url) }
  if (status === 3) return { ...box, kind: 'lock', name: '', detail: '敬请期待' }
  const left = NEEDED - finishClassNumber
  return { ...box, kind: 'lock', detail: left > 0 ? `本月完成${left}节课\n下月1日解锁哦` : '下月1日解锁哦' }
}

/** The tests of each month. */
export class en_month_list extends Page(layout) {
  private strip!: TestStrip<MonthTest>

  override setPageData(open: ParamRespOpenUI) {
    const path = '/api_index.php/stellan/evaluation/monthTestList'
    this.strip = new TestStrip(this, this, open, { path, name: '月度测评', boxOf: monthBox })
    this.strip.refreshView(true)
    open.pagePrepared()
  }

  override onPageUnfold() {
    this.strip.refreshView()
  }
}
