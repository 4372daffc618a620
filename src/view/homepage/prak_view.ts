import { Page } from '../../core/layout/page'
import { prak_view as layout } from '../../ui/homepage/prak_view'

/** Says that the playground is being built. */
export class prak_view extends Page(layout) {
  override setPageData() {
    this.btn_return.on('click', this, () => this.close())
  }
}
