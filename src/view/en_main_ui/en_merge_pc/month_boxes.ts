/*
 * Turns the record of a month's test into one of two boxes, chosen by status. A box sets its parts
 * once, in its constructor, and doesn't follow later changes of the record, so a new state needs a
 * new box.
 */
import { Page } from '../../../core/layout/page'
import type { Image } from '../../../engine/nodes/image'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import * as layouts from '../../../ui/en_main_ui/en_merge_pc/boxes'
import { inMacFont } from './mac_font'
import { reportTest } from './report_test'

export interface MonthTest {
  id: number
  year: number
  month: number
  /** 1 open, 2 taken, 3 there is none; all others wait for their lessons. */
  status: number
  finishClassNumber?: number | null
  url?: string
}

/** So many lessons open the next month's test. */
const NEEDED = 3

/**
 * Without a year or a month the name is empty, on the label and in reports alike.
 */
const nameOf = ({ year, month }: MonthTest) => (year && month ? `${year}年${month}月` : '')

/** A month whose test can be taken, or was taken. */
class box_unlock extends Page(layouts.box_unlock, 'wide') {
  constructor(test: MonthTest) {
    super()
    // monthBox sends only 1 and 2 here, so what isn't taken is open.
    const isTaken = test.status === 2
    this.labTime.text = nameOf(test)
    inMacFont(this.labTime)
    this.btnEvalation.visible = !isTaken
    for (const node of [this.btnLookReport, this.imgLight1, this.imgLight2]) node.visible = isTaken
    // Both buttons open the same url and only one of them is seen; isTaken decides which tap is
    // reported.
    for (const button of [this.btnEvalation, this.btnLookReport])
      button.on('click', this, () => {
        reportTest('月度测评', nameOf(test), test.id, isTaken)
        CEnOpenPage.onOpenMergeMonthly(test.url)
      })
  }
}

/** A month whose test waits for its lessons. */
class box_lock extends Page(layouts.box_lock, 'wide') {
  constructor(test: MonthTest) {
    super()
    const hasNone = test.status === 3
    const done = test.finishClassNumber ?? 0
    // At most one of these three holds. With status 0, one lesson is waiting and three are ready;
    // status 3 outweighs any count.
    const isReady = !hasNone && done >= NEEDED
    const isWaiting = !hasNone && !isReady
    this.labTime.text = nameOf(test)
    inMacFont(this.labTime, this.labDetail)
    this.labTime.visible = !hasNone
    this.imgLevel7.visible = hasNone
    for (const node of [this.labDetail, this.imgSuccess, this.imgLight1, this.imgLight2]) node.visible = isReady
    for (const node of [this.boxText, this.boxThree]) node.visible = isWaiting
    // One finished lesson leaves 3 - 1, shown as 2节.
    this.labNum.text = `${NEEDED - done}节`
    // Marks light from the first on, and slice ends at the last one even if more lessons are done.
    for (const mark of this.boxThree.children.slice(0, done) as Image[])
      mark.skin = 'en_student_res/en_merge_pc/month/img_qo.png'
  }
}

/**
 * Any status but 1 and 2, also an unknown one, gets the locked box.
 */
export const monthBox = (test: MonthTest) =>
  test.status === 1 || test.status === 2 ? new box_unlock(test) : new box_lock(test)
