import { Page } from '../../core/layout/page'
import { omission } from '../../core/tools/texts'
import { card_split as layout } from '../../ui/main_ui/card_split'

/** Says which lessons follow. */
export class card_split extends Page(layout) {
  async setData(_where: number, { tips }: { tips: string }): Promise<this> {
    this.labelTips.text = omission(tips, 36)
    return this
  }

  clearData() {}
}
