/*
 * Puts the given tips into its label, cut by omission at 36; it keeps no state and handles no
 * taps.
 */
import { omission } from '../../core/tools/texts'
import { card_split as layout } from '../../ui/main_ui/card_split'
import { Card } from './strip/Card'

/** Says which lessons follow. */
export class card_split extends Card(layout) {
  async setData(_where: number, { tips }: { tips: string }): Promise<this> {
    this.labelTips.text = omission(tips, 36)
    return this
  }

  clearData() {}
}
