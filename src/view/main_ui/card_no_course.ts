import { Page } from '../../core/layout/page'
import { card_no_course as layout } from '../../ui/main_ui/card_no_course'

/** Says that there are no lessons. */
export class card_no_course extends Page(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
