import { Page } from '../../core/layout/page'
import { record_point as layout } from '../../ui/record/hub'

/** Shows round where the recorded lessons begin, step by step. */
export class record_point extends Page(layout) {
  override setPageData() {
    const [, ...steps] = this.boxAllBig.children
    for (const [i, step] of steps.entries())
      step.on('click', this, () => {
        const next = steps[i + 1]
        if (!next) return this.close()
        step.visible = false
        next.visible = true
      })
  }
}
