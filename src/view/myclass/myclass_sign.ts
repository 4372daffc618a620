/*
 * Writes the counts of a sign-in record into four labels; a tap on the background or the cross
 * closes the page.
 */
import { Page } from '../../core/layout/page'
import { recordsIn } from '../../model/live_lesson/course_centre'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { myclass_sign as layout } from '../../ui/myclass/myclass_sign'

/** How often the child was at its lessons. */
export class myclass_sign extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { signInfo }: Given<'myclass_sign'>) {
    for (const node of [this.img_bg, this.img_close])
      node.on('click', this, () => MyClassControl.ins().closeMyClassSignTip())
    const labels = [this.lab_sign, this.lab_lose, this.lab_sick, this.lab_miss]
    // Types count from 1: type 4 goes to labels[3], the missed ones. Type 5 finds no label and is
    // skipped, and a label without a record keeps its text.
    for (const { type, count } of recordsIn(signInfo)) if (labels[type - 1]) labels[type - 1].text = `${count}`
  }
}
