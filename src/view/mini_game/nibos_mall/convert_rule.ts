import { Page } from '../../../core/layout/page'
import { tween } from '../../../engine/tween'
import { listOf, tellFailed } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Rule } from '../../../model/mini_game/nibos_mall/records'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { convert_rule as layout } from '../../../ui/mini_game/nibos_mall/convert_rule'
import { fitText } from '../../fit_text'

/** Between an open rule and the next one. */
const AIR = 60

const STARS = 0
const COINS = 1

/** The rules of stars and coins; one of the latter can be folded open. */
export class convert_rule extends Page(layout) {
  override readonly ready = 'never'
  private rules: Rule[] = []
  private openRule: number | undefined
  /** So far an open rule moves those below. */
  private shift = 0

  override setPageData(_open: ParamRespOpenUI, { type = STARS }: Given<'convert_rule'>) {
    this.btn_close.on('click', this, () => this.close())
    const tabs = [this.selObjStar, this.selQlbType]
    tabs.forEach((tab, i) => {
      tab.clickHanler = () => this.show(i)
    })
    // Its rows are moved by hand.
    this.rulelist.keepCells = true
    this.rulelist.onRender((row, index) => this.draw(row, index))
    // As wide as the panel, and as high as that makes it.
    const { imgRule } = this
    imgRule.on('loaded', this, () => (imgRule.height = (imgRule.width * imgRule.naturalHeight) / imgRule.naturalWidth))
    this.show(type)
    this.load(type)
  }

  private async load(type: number) {
    const asking = loading(NibosMallModel.getInstance().reqRuleList(), this)
    const rules = await this.still(asking).catch(tellFailed)
    if (!rules) return
    this.rules = listOf(rules.qlb)
    this.rulelist.length = this.rules.length
    const { starPictureUrl } = rules
    this.selObjStar.visible = !!starPictureUrl
    if (starPictureUrl) this.imgRule.skin = starPictureUrl
    this.show(starPictureUrl ? type : COINS)
  }

  private show(type: number) {
    const tab = type === COINS ? this.selQlbType : this.selObjStar
    if (!tab.isSelected) tab.isSelected = true
    this.rulelist.visible = type === COINS
    this.panRuleImg.visible = type === STARS
  }

  private draw(row: RuleRow, index: number) {
    const { title, content } = this.rules[index]
    row.lab_title.text = title || '------'
    fitText(row.lab_title)
    row.lab_content.text = cutting(content ?? '')
    row.btn_open.offAll('click').on('click', this, () => this.fold(index))
    if (this.openRule !== undefined && index > this.openRule) row.y += this.shift
  }

  /** Opens a rule, or shuts it; the one that was open before is shut. */
  private fold(index: number) {
    const before = this.openRule
    if (before !== undefined) this.move(before, false)
    if (before === index) return
    this.move(index, true)
    this.reveal(index)
  }

  /** Its text may lie below the edge, or all of it above: what was open before has made room. */
  private reveal(index: number) {
    const { scroll, height } = this.rulelist
    const { y, lab_content } = this.rulelist.getCell(index)!
    const end = y + lab_content.y + lab_content.height
    tween(scroll, { value: Math.min(y, Math.max(scroll.value, end - height)) }, 200)
  }

  private move(index: number, opens: boolean) {
    const { rulelist } = this
    const row = rulelist.getCell(index)!
    if (opens) this.shift = row.lab_content.height + AIR
    row.lab_content.visible = opens
    row.btn_open.rotation = opens ? 180 : 0
    const way = opens ? this.shift : -this.shift
    for (let i = index + 1; i < this.rules.length; i++) {
      const other = rulelist.getCell(i)
      if (other) other.y += way
    }
    rulelist.scroll.max += way
    this.openRule = opens ? index : undefined
  }
}

type RuleRow = convert_rule['rulelist'] extends { getCell(i: number): infer C | undefined } ? C : never

/** Each of a rule's numbered items on a line of its own. */
export function cutting(text: string): string {
  let lines = text
  for (let n = 2; lines.includes(`${n}.`); n++) lines = lines.replace(`${n}.`, `\n\n${n}.`)
  return lines
}
