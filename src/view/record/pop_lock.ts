import { Page } from '../../core/layout/page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { pop_lock as layout } from '../../ui/record/pop_lock'
import { drop } from './drop_in'

/** Says why something can't be done: a title and a note. */
export class pop_lock extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, params: Given<'pop_lock'>) {
    const [title, note] = params
    const { lab_note } = this
    this.lab_title.text = title
    lab_note.text = note
    // One line stands in the middle, several read better from the left.
    if (note.length * lab_note.fontSize > lab_note.width) lab_note.align = 'left'
    const leave = drop(this)
    for (const button of [this.btn_sure, this.btn_close]) button.on('click', this, () => leave())
  }
}
