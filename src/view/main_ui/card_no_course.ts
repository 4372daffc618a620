import { card_no_course as layout } from '../../ui/main_ui/card_no_course'
import { Card } from './strip/Card'

/** Says that there are no lessons. */
export class card_no_course extends Card(layout) {
  async setData(): Promise<this> {
    return this
  }

  clearData() {}
}
