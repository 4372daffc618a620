import { card_empty as layout } from '../../ui/main_ui/card_empty'
import { Card } from './strip/Card'

/** Keeps a place free on a strip. */
export class card_empty extends Card(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
