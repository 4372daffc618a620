/*
 * Runs the level menu and the month menu over the nodes that the page hands in, and reports a
 * choice through `choose`. The choices arrive later through `learn`, and a list is filled only
 * when its menu opens. The button labels are themselves the state: `texts` reads them and
 * `restore` writes them without calling `choose`, so the page can take back a choice that failed.
 */
import type { NodesOf } from '../../core/layout/layout'
import { getIsOther } from '../../core/tools/device'
import type { CentrePage, CourseFilter } from '../../model/live_lesson/course_centre'
import type { course_list_v2 } from '../../ui/live_lesson/course_list_v2'
import { MENU } from '../../ui/live_lesson/parts'

type Nodes = NodesOf<typeof course_list_v2>
type Year = NonNullable<CentrePage['yearList']>[number]

const ALL_LEVELS = '全部级别'
const ALL_TIMES = '全部时间'

/** The two menus of a course: which level, and which month. */
export class CourseMenus {
  private levels: CentrePage['cateList'] = []
  private years: Year[] = []
  /** The year that is shown, by its place in the list. */
  private mYearIndexNow = 0
  /**
   * Heights of the boards as laid out, without rows. Opening adds the rows to these and not to the
   * current height, or a board would grow each time.
   */
  private readonly base: { level: number; time: number }

  /** `choose` gets what changes in the filter; a value that isn't there any more is `undefined`. */
  constructor(
    private readonly on: Nodes,
    private readonly choose: (change: Partial<CourseFilter>) => void,
  ) {
    this.base = { level: on.boardLevel.height, time: on.boardTime.height }
    on.btnLevelFilter.on('click', this, this.openLevels)
    on.btnTimeFilter.on('click', this, this.openTimes)
    // Wherever the finger comes down, the menu closes; the arrows keep their tap to themselves.
    for (const menu of [on.boxFilterLevel, on.boxFilterTime]) menu.on('click', this, this.close)
    on.btnTimeLeft.on('click', this, (event) => {
      event.stop()
      this.showYear(this.mYearIndexNow - 1)
    })
    on.btnTimeRight.on('click', this, (event) => {
      event.stop()
      this.showYear(this.mYearIndexNow + 1)
    })
    on.btnTimeAll.on('click', this, () => this.pickTime(ALL_TIMES))
    on.listFilterLevel.onPointer((event, index) => {
      if (event.type === 'click') this.pickLevel(index)
    })
    on.listFilterTime.onPointer((event, index) => {
      if (event.type === 'click') this.pickMonth(index)
    })
    this.restore()
  }

  /** What the buttons say, to be said again later. */
  get texts() {
    return { levelFilterText: this.on.labelLevelFilter.text, timeFilterText: this.on.labelTimeFilter.text }
  }

  restore({ levelFilterText = ALL_LEVELS, timeFilterText = ALL_TIMES }: Partial<CourseMenus['texts']> = {}) {
    this.on.labelLevelFilter.text = levelFilterText
    this.on.labelTimeFilter.text = timeFilterText
  }

  /** Takes the choices from the first answer that has them. After a restart a `year` may be chosen already. */
  learn({ cateList, yearList }: CentrePage, year?: number) {
    // The first list that isn't empty stays, so a later answer to a narrower filter can't shorten
    // the menu.
    if (!this.levels.length) this.levels = cateList
    if (this.years.length || !yearList.length) return
    // Sorts a copy, oldest first, so that the right arrow leads to the later year.
    this.years = [...yearList].sort((a, b) => Number(a.year) - Number(b.year))
    // With 2021, 2020 and 2019 sorted to 2019, 2020, 2021, a `year` of 2019 gives place 0; no
    // `year`, or one that isn't listed, gives place 2, the latest.
    const chosen = this.years.findIndex((one) => Number(one.year) === year)
    this.mYearIndexNow = chosen < 0 ? this.years.length - 1 : chosen
  }

  readonly close = () => {
    this.on.boxFilterLevel.visible = this.on.boxFilterTime.visible = false
  }

  private get sizes() {
    return getIsOther() ? MENU.wide : MENU.pad
  }

  private openLevels() {
    const { listFilterLevel, boardLevel, boxFilterLevel } = this.on
    const names = [ALL_LEVELS, ...this.levels.map(({ name }) => name)]
    listFilterLevel.array = names.map((level) => ({ level }))
    boardLevel.height = this.base.level + names.length * this.sizes.row
    boxFilterLevel.visible = true
  }

  private pickLevel(index: number) {
    // Row 0 is the entry for all levels, so row 1 is `levels[0]`. Row 0 finds nothing, and `grade:
    // undefined` then lifts the filter.
    const level = this.levels[index - 1]
    this.on.labelLevelFilter.text = level?.name ?? ALL_LEVELS
    this.choose({ grade: level?.grade })
  }

  private openTimes() {
    this.showYear(this.mYearIndexNow)
    this.on.boxFilterTime.visible = true
  }

  private showYear(index: number) {
    // Stays within the list. Without years the upper bound is -1 and the result 0, where the
    // fallback below gives an empty title and no months.
    this.mYearIndexNow = Math.max(0, Math.min(index, this.years.length - 1))
    const { year = '', month = [] } = this.years[this.mYearIndexNow] ?? {}
    const { listFilterTime, boardTime, labelTimeYear, btnTimeLeft, btnTimeRight } = this.on
    labelTimeYear.text = `${year}`
    listFilterTime.array = month.map((text) => ({ month: text }))
    // A row that is only partly filled counts in full: 7 months at 3 to a row need 3 rows.
    boardTime.height = this.base.time + Math.ceil(month.length / listFilterTime.repeatX) * this.sizes.month
    btnTimeLeft.visible = this.mYearIndexNow > 0
    btnTimeRight.visible = this.mYearIndexNow < this.years.length - 1
  }

  private pickMonth(index: number) {
    const { year, month } = this.years[this.mYearIndexNow]
    // The label keeps the month as it was sent, the filter gets a number: '01' reads 2020年01月 and
    // is asked for as 1.
    this.pickTime(`${year}年${month[index]}月`, Number(year), Number(month[index]))
  }

  private pickTime(text: string, year?: number, month?: number) {
    this.on.labelTimeFilter.text = text
    this.choose({ year, month })
  }
}
