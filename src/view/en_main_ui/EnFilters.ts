/*
 * Drives the level menu and the month menu above the course list. Choices are written straight
 * into the filter object that the caller handed in, so caller and menus share it. Closing a menu
 * sets its label from the filter and calls apply, which learns whether something was chosen since
 * the last closing. Both menus use the same isChanged flag for that.
 */
import type { NodesOf } from '../../core/layout/layout'
import { getNowTime } from '../../core/tools/now'
import type { Node } from '../../engine/node'
import type { List } from '../../engine/nodes/list'
import type { LessonFilter } from '../../model/en_main_ui/records'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import { CHOICE, type en_course_list } from '../../ui/en_main_ui/en_course_list'

const FIRST_YEAR = 2016
const counted = (count: number) => Array.from({ length: count }, (_, i) => i + 1)
const LEVELS = counted(7)
/** The last one stands for all of them. */
const STAGES = [...counted(4), null]
const MONTHS = counted(12)

/** The two menus of the list: which level, and which month. A menu that closes tells whether something was chosen. */
export class EnFilters {
  private isChanged = false
  private lastYear = 0

  constructor(
    private readonly page: Node,
    private readonly on: NodesOf<typeof en_course_list>,
    private readonly filter: LessonFilter,
    private readonly apply: (isChanged: boolean) => void,
  ) {
    this.bindLevels()
    this.bindTimes()
    // Tall enough for all months.
    on.boardTime.height += on.listFilterTime.height
  }

  show() {
    const { btnLevelFilter, btnTimeFilter, labelLevelFilter, labelTimeFilter } = this.on
    btnLevelFilter.visible = btnTimeFilter.visible = true
    labelLevelFilter.text = '全部级别'
    labelTimeFilter.text = '全部时间'
  }

  // Levels

  private bindLevels() {
    const { page, on } = this
    on.listFilterLevel.array = LEVELS.map((level) => ({ level: `Level${level}` }))
    on.listFilterStage.array = STAGES.map((stage) => ({ level: stage ? `Stage${stage}` : '全部' }))
    on.listFilterStage.visible = false
    on.btnLevelFilter.on('click', page, () => {
      on.boxFilterLevel.visible = true
    })
    // Wherever else the finger comes down, the menu closes.
    on.boxFilterLevel.on('click', page, this.closeLevels)
    on.imgCloseLevel.on('click', page, this.closeLevels)
    // A tap on the board itself must not travel on to the box behind it, whose listener would
    // close the menu.
    on.boardLevel.on('click', page, (event) => event.stop())
    on.listFilterLevel.onPointer((event, index) => {
      // The handler also gets other pointer events; without this test a mere touch could choose.
      if (event.type !== 'click') return
      mark(on.listFilterStage, -1)
      mark(on.listFilterLevel, index)
      // A new level drops the old stage, in the filter as well as in the marks. The menu stays
      // open, and the stages appear for the second choice.
      this.choose({ level: LEVELS[index], stage: null })
      on.listFilterStage.visible = true
    })
    on.listFilterStage.onPointer((event, index) => {
      if (event.type !== 'click') return
      mark(on.listFilterStage, index)
      // The last cell gives null, which means the whole level.
      this.choose({ stage: STAGES[index] })
      this.closeLevels()
    })
    on.btnStageAll.on('click', page, () => {
      mark(on.listFilterStage, -1)
      mark(on.listFilterLevel, -1)
      on.listFilterStage.visible = false
      this.choose({ level: null, stage: null })
      this.closeLevels()
    })
    mark(on.listFilterLevel, -1)
    mark(on.listFilterStage, -1)
  }

  private choose(change: Partial<LessonFilter>) {
    this.isChanged = true
    // Changes the object in place. A new object would leave the caller with the old filter.
    Object.assign(this.filter, change)
  }

  /**
   * An arrow function, as it is handed over as a bare listener and still needs this.
   */
  private readonly closeLevels = () => {
    const { level, stage } = this.filter
    this.on.boxFilterLevel.visible = false
    // Level 3 with stage 2 reads L3 S2, level 3 alone reads Level3.
    this.on.labelLevelFilter.text = !level ? '全部级别' : stage ? `L${level} S${stage}` : `Level${level}`
    this.done()
  }

  // Months

  private bindTimes() {
    const { page, on } = this
    on.listFilterTime.array = MONTHS.map((month) => ({ month: `${month}` }))
    mark(on.listFilterTime, -1)
    on.btnTimeFilter.on('click', page, () => {
      // Read at each opening, so the upper limit follows the turn of the year while the page stays
      // open.
      this.lastYear = getNowTime().getFullYear()
      // Writes a year into the filter on opening, but doesn't count as a change; that takes a tap
      // on an arrow, a month or the button for all.
      this.selectYear(this.filter.year ?? this.lastYear)
      on.boxFilterTime.visible = true
    })
    on.boxFilterTime.on('click', page, this.closeTimes)
    on.imgCloseTime.on('click', page, this.closeTimes)
    on.boardTime.on('click', page, (event) => event.stop())
    for (const [arrow, step] of [
      [on.btnTimeLeft, -1],
      [on.btnTimeRight, 1],
    ] as const)
      arrow.on('click', page, () => {
        this.isChanged = true
        this.selectYear((this.filter.year ?? this.lastYear) + step)
      })
    on.listFilterTime.onPointer((event, index) => {
      if (event.type !== 'click') return
      mark(on.listFilterTime, index)
      this.choose({ month: MONTHS[index] })
      this.closeTimes()
    })
    on.btnTimeAll.on('click', page, () => {
      mark(on.listFilterTime, -1)
      // With the year at null the next opening starts at the present year again.
      this.choose({ year: null, month: null })
      this.closeTimes()
    })
  }

  private selectYear(year: number) {
    const { labelTimeYear, btnTimeLeft, btnTimeRight } = this.on
    // Keeps the year between FIRST_YEAR and lastYear: if lastYear is 2020, then 2021 becomes 2020
    // and 2015 becomes 2016. At either end the arrow that would lead further is hidden.
    const shown = Math.max(FIRST_YEAR, Math.min(year, this.lastYear))
    this.filter.year = shown
    labelTimeYear.text = `${shown}`
    btnTimeLeft.visible = shown > FIRST_YEAR
    btnTimeRight.visible = shown < this.lastYear
  }

  private readonly closeTimes = () => {
    const { year, month } = this.filter
    this.on.boxFilterTime.visible = false
    // The month decides: year 2020 with month 5 reads 2020年5月.
    this.on.labelTimeFilter.text = month ? `${year}年${month}月` : '全部时间'
    this.done()
  }

  private done() {
    const { isChanged } = this
    // Reset before apply runs, so the next closing of either menu starts afresh.
    this.isChanged = false
    this.apply(isChanged)
  }
}

/** Shows which cell of a list was chosen; −1 for none. */
function mark<F extends { readonly btn: CZinnyImage }>(list: List<F>, chosen: number) {
  // The choice lives in this render function, so marking another cell means setting a new one. No
  // index equals −1, which leaves each cell open.
  list.onRender((cell, index) => {
    cell.btn.skin = index === chosen ? CHOICE.chosen : CHOICE.open
  })
}
