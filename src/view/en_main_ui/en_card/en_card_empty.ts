/*
 * Fills a card's place without painting or clearing anything, whatever it is given.
 */
import { en_card_empty as layout } from '../../../ui/en_main_ui/en_card/en_card_empty'
import { Card } from '../../main_ui/strip/Card'

/** Shows nothing. */
export class en_card_empty extends Card(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
