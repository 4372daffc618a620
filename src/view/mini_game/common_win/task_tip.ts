import { Page } from '../../../core/layout/page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { task_tip as layout } from '../../../ui/mini_game/common_win/task_tip'
import { closer } from './window'

/** Says that something is switched off; any tap closes it. It is opened with the bare text. */
export class task_tip extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(_open: ParamRespOpenUI, text: Given<'task_tip'>) {
    if (typeof text === 'string') this.lab.text = text
    this.on('click', this, closer(this, this.board))
  }
}
