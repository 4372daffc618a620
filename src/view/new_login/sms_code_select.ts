/*
 * Shows the grouped dial codes with an index beside them, at the position that the opener passes.
 * A tap on a row goes through `choose`, which hands the code to `takeCode` and closes the box.
 */
import { Page } from '../../core/layout/page'
import { getIsAndroid, getIsOther } from '../../core/tools/device'
import { groupAreas } from '../../model/new_login/dial_codes'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { sms_code_select as layout } from '../../ui/new_login/sms_code_select'
import { type DialRow, dialRows, fillIndex, takeCode } from './dial_rows'

/** The dial codes in a small box beside the field that they are for. */
export class sms_code_select extends Page(layout) {
  override setPageData(_open: ParamRespOpenUI, { x = 0, y = 0 }: Given<'sms_code_select'>) {
    this.btnCodeBg.pos(x, y)
    this.btnCodeBg.visible = true
    this.btnAreaCode.on('click', this, this.close)
    this.initList()
  }

  private initList() {
    const { listArea, listCh } = this
    const groups = groupAreas()
    const isWide = getIsOther()
    const text = { fontSize: isWide ? 30 : 34 }
    // The empty `sign` differs from the big page, which passes '+'. Sizes depend on the kind of
    // device: names are 30 where `getIsOther()` holds, else 34.
    listArea.array = dialRows(groups, { hot: { fontSize: isWide ? 30 : 36 }, letter: text, name: text, sign: '' })
    listArea.selectEnable = true
    listArea.onSelect((index) => this.choose((listArea.array[index] as DialRow).areaCode))
    listCh.spaceY = getIsAndroid() ? 0 : 1
    fillIndex(listCh, listArea, groups, '#')
  }

  private choose(code: string | undefined) {
    // A row can have no code; tapping one leaves the box open.
    if (!code) return
    takeCode(code)
    this.close()
  }
}
