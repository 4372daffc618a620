import { getIsAndroid, getIsPhoneX } from '../../../core/tools/device'
import type { ChapterCard } from '../../../model/record/chapter_cards'
import { CampRow } from '../CampRow'
import type { CampNodes, ChapterCell } from './parts'

/** Below a notch there is more room than above the row. */
const BELOW_NOTCH = 30

/** The row of chapters. Every one of them can be its first card, which fades as it leaves. */
export class ChapterRow extends CampRow {
  /** Where the search stands while one can go back to the start: it takes that button's place otherwise. */
  private readonly mSearchBtnPosX: number | undefined

  /** `at` is told which card is the first in view, counted from 1. */
  constructor(
    private readonly page: CampNodes,
    private readonly at: (card: number) => void,
  ) {
    super(page)
    if (getIsAndroid()) page.btnSearch.right = page.btn_left.right
    this.mSearchBtnPosX = page.btnSearch.right
    this.setBtnStartVisible(false)
    if (getIsPhoneX()) page.list.centerY = BELOW_NOTCH
    page.list.scroll.on('change', this, this.onChange)
  }

  /** Begins with a card; without one it stays where it is. */
  begin(cards: ChapterCard[], card?: number) {
    const { list } = this.page
    const start = card ?? list.startIndex
    this.show(cards)
    this.goTo(start)
  }

  /** Has a card in the first place at once, and gives it. */
  goTo(card: number): ChapterCell | undefined {
    const { list } = this.page
    list.scrollTo(card)
    this.setBtnStartVisible(list.startIndex > 0)
    this.onChange(list.scroll.value)
    return list.getCell(card)
  }

  /** They stand along the way, however few there are. */
  protected override gather() {}

  protected override get reach(): number {
    return this.list.length - 1
  }

  protected override setBtnStartVisible(isAway: boolean) {
    super.setBtnStartVisible(isAway)
    // The row's own set-up comes first.
    if (!this.page) return
    const { btnSearch, btn_start, btn_right } = this.page
    btnSearch.right = isAway ? this.mSearchBtnPosX : (this.turns ? btn_start : btn_right).right
  }

  private onChange(value: number) {
    const { list } = this.page
    if (value < 0 || !list.length) return
    const { startIndex, pitch } = list
    // All that are in view: a quick finger leaves none of them half faded.
    for (let i = startIndex; i <= startIndex + list.repeatX; i++) {
      const cell = list.getCell(i)
      if (cell) cell.alpha = i === startIndex ? 1 - (value % pitch) / pitch : 1
    }
    this.at(Math.round(value / pitch) + 1)
  }
}
