/*
 * Lets the child search a camp's chapters and offers recent words again as chips. The text field
 * holds the word for every way in: the buttons and the enter key end in `onSearch`, which asks
 * through the callback and then updates the history, while a chip merely fills the field. The
 * number of finds comes back from outside through `showTips`. The history is read from the device
 * after construction and written back when a new word comes to its front.
 */
import { E_LOCAL_DATA } from '../../../common/storage_keys'
import { ofChild } from '../../../core/session/of_child'
import { getIsOther } from '../../../core/tools/device'
import { plain } from '../../../engine/text/markup'
import type { CampNodes } from './parts'

const KEY = E_LOCAL_DATA.RECORD_SEARCH_HISTORY
const KEPT = 3
/** A longer word is cut on its chip. */
const LETTERS = 6

const FOUND = '#FFFFFF'
const WORD = '#67FFFD'

/** Finds chapters by a word, and remembers the last three. */
export class ChapterSearch {
  /**
   * Newest first and at most KEPT long; the word at place i belongs to chip i.
   */
  private allSearchHistoryArr: string[] = []

  /** `ask` has the service look for a word, or for the whole camp without one. */
  constructor(
    private readonly page: CampNodes,
    private readonly ask: (keyword: string) => void,
  ) {
    const { btnSearch, sprSearchBg, inputSearch, btnSearch2, btnSearchClose1, btnShowAll } = page
    btnSearch.on('click', this, () => (sprSearchBg.visible = true))
    for (const button of [btnSearch2, btnSearchClose1]) button.on('click', this, this.onSearch)
    inputSearch.on('enter', this, this.onSearch)
    btnShowAll.on('click', this, this.onShowAll)
    // The handler gets the place, not the word, since the words change after this wiring.
    for (const [i, { chip }] of this.chips.entries()) chip.on('click', this, () => this.onLabelHistory(i))
    this.load()
  }

  /** Says how many chapters were found; where all are shown, the place in the camp stands there instead. */
  showTips(count: number, keyword: string) {
    const { btnShowAll, htmlTips, page_lab } = this.page
    btnShowAll.visible = htmlTips.visible = keyword !== ''
    page_lab.visible = keyword === ''
    if (!keyword) return
    // The keyword is typed by the child and ends up in `innerHTML`, so each piece passes through
    // `plain` first.
    const said = (text: string, color = FOUND) => `<span style="color:${color}">${plain(text)}</span>`
    htmlTips.innerHTML = [
      said('在“课件名称”“内容名称”“专题名称”中搜索到“'),
      said(`${count}`),
      said('”个关于“'),
      said(keyword, WORD),
      said('”的结果'),
    ].join('')
  }

  private onSearch() {
    const { inputSearch } = this.page
    inputSearch.blur()
    this.ask(inputSearch.text)
    this.page.sprSearchBg.visible = false
    this.setSearchArr()
  }

  private onShowAll() {
    this.page.inputSearch.text = ''
    // Puts the place in the camp back at once, without waiting for the answer. The 0 is never
    // seen, as an empty keyword shows no count.
    this.showTips(0, '')
    this.onSearch()
  }

  /** The child still has to confirm it. */
  private onLabelHistory(i: number) {
    const word = this.allSearchHistoryArr[i]
    if (word) this.page.inputSearch.text = word
  }

  private setSearchArr() {
    const history = this.allSearchHistoryArr
    const word = this.page.inputSearch.text
    // An empty word, as after showing all, isn't remembered, and one already in front needs
    // neither drawing nor writing.
    if (!word || word === history[0]) return
    // From a, b, c a search for b makes b, a, c, and one for d makes d, a, b, which drops c.
    this.allSearchHistoryArr = [word, ...history.filter((other) => other !== word)].slice(0, KEPT)
    this.updateHistoryText()
    ofChild.disk.write(KEY, JSON.stringify(this.allSearchHistoryArr))
  }

  private async load() {
    const kept = await this.page.still(ofChild.disk.read(KEY))
    this.allSearchHistoryArr = wordsIn(kept)
    this.updateHistoryText()
  }

  private updateHistoryText() {
    // The gap between chips, the room beside a label, and the least width. With 16, 50 and 100, a
    // label 30 wide gets a chip of 100, and the next chip starts 116 further on; a label 80 wide
    // makes that 130 and 146.
    const [gap, more, least] = getIsOther() ? [16, 50, 100] : [28, 80, 160]
    let x = this.chips[0].chip.x
    this.chips.forEach(({ chip, label }, i) => {
      const word = this.allSearchHistoryArr[i]
      chip.visible = !!word
      if (!word) return
      // Six letters stay whole; `abcdefgh` becomes `abcde...`.
      label.text = word.length > LETTERS ? `${word.slice(0, LETTERS - 1)}...` : word
      chip.width = Math.max(least, label.width + more)
      chip.x = x
      x += chip.width + gap
    })
  }

  private get chips() {
    const { imgHis_0, imgHis_1, imgHis_2, labHis_0, labHis_1, labHis_2 } = this.page
    return [
      { chip: imgHis_0, label: labHis_0 },
      { chip: imgHis_1, label: labHis_1 },
      { chip: imgHis_2, label: labHis_2 },
    ]
  }
}

/** Whatever else the device holds under that name counts as nothing. */
function wordsIn(text: unknown): string[] {
  try {
    // Missing text is read as an empty list. Within a list, senseless entries go before the cut,
    // so `[1, "a", ""]` still gives `a`.
    const words = JSON.parse(`${text || '[]'}`)
    return Array.isArray(words) ? words.filter((word) => typeof word === 'string' && word).slice(0, KEPT) : []
  } catch {
    return []
  }
}
