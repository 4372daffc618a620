import type { Area } from '../../common/area_code'
import { Page } from '../../core/layout/page'
import { AreaConfig } from '../../core/session/AreaConfig'
import { AreaSearch } from '../../core/session/AreaSearch'
import { onShowTips } from '../../core/tools/overlays'
import { groupAreas } from '../../model/new_login/dial_codes'
import { sms_code_big as layout } from '../../ui/new_login/sms_code_big'
import { type DialRow, dialRows, fillIndex, takeCode } from './dial_rows'

const TITLE = { fontSize: 32, bold: true }
const LOOK = { hot: TITLE, letter: TITLE, name: { fontSize: 32, bold: false }, sign: '+' } as const

/** So far beyond its ends the list can be pulled, and so many ms it takes to spring back. */
const ELASTIC = 180

/** Every dial code there is, to choose from or to search. */
export class sms_code_big extends Page(layout) {
  /** What the typing found so far; further letters narrow it. */
  private lastSearchAreas: Area[] = []

  override setPageData() {
    this.bindEvent()
    this.initListView()
  }

  private bindEvent() {
    const { findInput, listArea, listFind } = this
    this.btnBack.on('click', this, this.close)
    this.btnFind.on('click', this, this.updateFindListOnce)
    this.btnClear.on('click', this, this.onClearInputText)
    findInput.on('input', this, this.updateFindListOneByOne)
    findInput.on('enter', this, () => {
      findInput.blur()
      this.updateFindListOneByOne()
    })
    for (const list of [listArea, listFind]) {
      list.selectEnable = true
      list.onSelect((index) => this.choose((list.array[index] as DialRow | undefined)?.areaCode))
    }
  }

  private initListView() {
    const { listArea, listCh } = this
    const { isAbroad } = AreaConfig.instance()
    const groups = groupAreas(isAbroad ? AreaSearch.AbroadHotArea : undefined)
    listArea.array = dialRows(groups, LOOK)
    listArea.scroll.elasticDistance = listArea.scroll.elasticTime = ELASTIC
    fillIndex(listCh, listArea, groups, 'HOT')
    // The whole index is in view, however low the window is.
    const letter = listCh.pitch - listCh.spaceY
    listCh.spaceY = (listCh.height - letter) / (groups.length - 1) - letter
  }

  /** Searches the whole table, as the button does. */
  private updateFindListOnce() {
    const { findInput, labfindNo } = this
    findInput.blur()
    const { text } = findInput
    if (!text) {
      onShowTips('请输入搜索字符！')
      return this.setDefaultVisible(true)
    }
    const found = AreaSearch.findBykeyOnce(keyOf(text))
    this.setDefaultVisible(false)
    this.showFound(found)
    this.boxFindNo.visible = !found.length
    labfindNo.text = `找不到“${text}”相关的内容，请换个搜索词试下吧`
  }

  /** Searches while somebody types: whatever finds nothing changes nothing. */
  private updateFindListOneByOne() {
    const key = keyOf(this.findInput.text)
    const { lastSearchAreas: last } = this
    const found = last.length ? AreaSearch.findBykeyOneByOne(key, last) : AreaSearch.findBykeyOnce(key)
    this.lastSearchAreas = found
    this.setDefaultVisible(false)
    if (!found.length) return
    this.showFound(found)
    this.boxFindNo.visible = false
  }

  private onClearInputText() {
    this.findInput.text = ''
    this.lastSearchAreas = []
    this.setDefaultVisible(true)
  }

  /** The grouped table and its index, or room for what was found. */
  private setDefaultVisible(isDefault: boolean) {
    this.listArea.visible = this.listCh.visible = isDefault
    if (!isDefault) return
    this.boxFindNo.visible = false
    this.showFound([])
  }

  private showFound(areas: readonly Area[]) {
    const { listFind } = this
    listFind.visible = areas.length > 0
    listFind.array = areas.map(({ country, areaCode }) => ({ labName: country, labSMS: `+${areaCode}`, areaCode }))
    listFind.scrollTo(0)
  }

  private choose(code: string | undefined) {
    if (!code) return
    takeCode(code)
    this.close()
  }
}

/** What is looked for, as people type what they read: "+65", or with wide digits and spaces. */
const keyOf = (text: string) => text.normalize('NFKC').replace(/[\s+]/g, '')
