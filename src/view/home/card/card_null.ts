import { CARD_NULL, CardConst } from '../../../common/lessons/home_cards'
import { Page } from '../../../core/layout/page'
import { card_null as layout } from '../../../ui/home/card_null'
import { fillHome } from '../comp/fill_home'

/** Stands in the middle of a tab that has nothing to show, and says so. */
export class card_null extends Page(layout) {
  constructor(tab: CARD_NULL) {
    super()
    this.name = 'card_null'
    this.lab_desc.text = CardConst.CARD_NULL_DESC[tab]
    this.lab_tip.visible = tab === CARD_NULL.CLASS
    this.centerX = 0
    fillHome(this, this.height)
  }
}
