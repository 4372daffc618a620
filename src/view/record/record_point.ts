import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { record_point as layout } from '../../ui/record/hub'
import { closePage } from '../close_page'

/** Shows round where the recorded lessons begin, step by step. */
export class record_point extends Page(layout) {
  override setPageData(open: ParamRespOpenUI) {
    const [, ...steps] = this.boxAllBig.children
    for (const [i, step] of steps.entries())
      step.on('click', this, () => {
        const next = steps[i + 1]
        if (!next) return closePage(open)
        step.visible = false
        next.visible = true
      })
    open.pagePrepared()
  }
}
