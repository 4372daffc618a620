import { Page } from '../../core/layout/page'
import { card_empty as layout } from '../../ui/main_ui/card_empty'

/** Keeps a place free on a strip. */
export class card_empty extends Page(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
