/*
 * Fills one card's layout from what `faceOf` works out for a record and a kind of view: texts, one
 * of two pictures, a badge and the buttons. Clicks pass an action and the record on to
 * `doEnchAciotn`. `setCardData` adds listeners as it goes, and its callers make a new card for
 * each record instead of filling one again.
 */
import { Page } from '../../core/layout/page'
import { doEnchAciotn } from '../../model/myclass/card_actions'
import { faceOf, MYCLASS_CARD_ACTION } from '../../model/myclass/card_face'
import { MyClassConst, type ViewKind } from '../../model/myclass/MyClassConst'
import type { MyClassRecord } from '../../model/myclass/records'
import { card as layout } from '../../ui/myclass/card'
import { fitLines, fitText } from '../fit_text'
import { dress } from '../main_ui/strip/button_look'

const SKINS = {
  orange: MyClassConst.BTN_SKIN_YELLOW,
  blue: MyClassConst.BTN_SKIN_BLUE,
  grey: MyClassConst.BTN_SKIN_GRAY,
}

/** A lesson, a camp or an evaluation, with what the child can do about it. */
export class card extends Page(layout) {
  setCardData(record: MyClassRecord, viewType: ViewKind): this {
    const { title, desc, isWide, cover, badge, buttons } = faceOf(record, viewType)
    this.lab_title.text = title
    fitText(this.lab_title)
    this.lab_desc.text = desc
    fitLines(this.lab_desc)
    this.img_big.visible = isWide
    this.img_small.visible = !isWide
    // Both pictures get the cover, though only one is visible. Without a cover they keep the skin
    // they have.
    if (cover) this.img_big.skin = this.img_small.skin = cover
    this.check_status.visible = !!badge
    if (badge) this.check_status.skin = badge
    // One button takes the long place, two take the short ones. With a single button both short
    // places get undefined and are hidden; with none, all three are.
    const short = buttons.length > 1
    const places = [
      { button: this.img_btn_long, label: this.lab_btn_long, shows: short ? undefined : buttons[0] },
      { button: this.img_btn_short_1, label: this.lab_btn_short_1, shows: short ? buttons[0] : undefined },
      { button: this.img_btn_short_2, label: this.lab_btn_short_2, shows: buttons[1] },
    ]
    for (const { button, label, shows } of places) {
      button.visible = !!shows
      if (!shows) continue
      const { text, colour, action } = shows
      dress(button, label, text, colour, SKINS[colour])
      // Grey buttons get no clicks, even when they come with an action.
      button.mouseEnabled = colour !== 'grey'
      if (action) button.on('click', this, () => doEnchAciotn(action, record))
    }
    // In this view the big picture leads to the details as well, whatever the buttons do.
    if (viewType === MyClassConst.TYPE_TEST)
      this.img_big.on('click', this, () => doEnchAciotn(MYCLASS_CARD_ACTION.GO_DETAIL, record))
    return this
  }
}
