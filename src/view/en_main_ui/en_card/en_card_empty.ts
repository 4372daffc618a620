import { Page } from '../../../core/layout/page'
import { en_card_empty as layout } from '../../../ui/en_main_ui/en_card/en_card_empty'

/** Shows nothing. */
export class en_card_empty extends Page(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
