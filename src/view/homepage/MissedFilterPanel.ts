/*
 * Lets the child filter missed lessons by subject, course and state, in three lists that lie over
 * the page. The options are fetched once and fill the lists at the first opening; after that the
 * lists themselves hold the choice, through their selected index. `filter` reads it from there at
 * any time, and `chosen` tells the page that the child has confirmed.
 */
import { stretched } from '../../component/look/controls'
import type { NodesOf } from '../../core/layout/layout'
import type { Label } from '../../engine/nodes/label'
import type { List } from '../../engine/nodes/list'
import { askMissedOptions, type Choice, type MissedFilter, type MissedOptions } from '../../model/homepage/make_up'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import type { missedlessons } from '../../ui/homepage/missedlessons'

type Row = List<{ bg: CZinnyImage; txt: Label }>

/** Lessons that nothing has made up for yet. */
const WAITING = 1

/** Chooses which missed lessons are listed. */
export class MissedFilterPanel {
  private options: MissedOptions | undefined
  private isFilled = false
  /**
   * The choices behind each list's rows, since the rows themselves carry only names. It must
   * change together with the row's array, which `show` takes care of.
   */
  private readonly choices = new Map<Row, readonly Choice[]>()

  /** `chosen` is called when the child wants to see what it has chosen. */
  constructor(
    private readonly on: NodesOf<typeof missedlessons>,
    private readonly chosen: () => void,
  ) {
    for (const list of this.rows) {
      list.selectEnable = true
      list.onRender((cell, index) => {
        const isChosen = index === list.selectedIndex
        Object.assign(cell.bg, stretched('row', isChosen ? 'green' : 'white'))
        cell.txt.color = isChosen ? '#149D7D' : '#36515B'
      })
    }
    // Courses belong to a subject, so another subject replaces the list of courses and selects its
    // first.
    on.list_subject.onSelect(() => this.showCourses())
    for (const node of [on.btn_close, on.img_mask]) node.on('click', this, this.close)
    on.btn_reset.on('click', this, this.reset)
    // Confirming alone calls `chosen`; the close button and the mask hide the panel without it.
    // Closing comes first, so the page's button is up to date when `chosen` runs.
    on.btn_sure.on('click', this, () => {
      this.close()
      this.chosen()
    })
  }

  /** Before the child has chosen anything: all that still can be made up for. */
  get filter(): MissedFilter {
    // Before the lists are filled there are no choices to find, so the result is -1, -1 and
    // WAITING.
    const [subject, course, state] = this.rows.map((row) => this.choiceOf(row)?.value)
    return { subjectType: subject ?? -1, typeCatePid: course ?? -1, missedLessonStatus: state ?? WAITING }
  }

  /** Fetches the choices ahead of the first tap. */
  async load() {
    // An answer that came is kept; if there was none, the next call asks again.
    this.options ??= await askMissedOptions()
  }

  async open() {
    await this.on.box_select.still(this.load())
    if (!this.options) return
    // Filling again would put the selection back to its start and lose what the child chose.
    if (!this.isFilled) this.fill(this.options)
    this.on.box_select.visible = true
  }

  private get rows(): Row[] {
    return [this.on.list_subject, this.on.list_pid, this.on.list_status]
  }

  private choiceOf(row: Row) {
    return this.choices.get(row)?.[row.selectedIndex]
  }

  private fill({ courseCateType, missedLessonStatus }: MissedOptions) {
    this.isFilled = true
    this.show(this.on.list_subject, courseCateType, 0)
    this.showCourses()
    this.show(this.on.list_status, missedLessonStatus, 1)
  }

  private show(row: Row, choices: readonly Choice[], selected: number) {
    this.choices.set(row, choices)
    row.array = choices.map(({ name }) => ({ txt: name }))
    row.selectedIndex = selected
  }

  private showCourses() {
    const subject = this.options?.courseCateType[this.on.list_subject.selectedIndex]
    // A subject brings its courses under one of two fields; with neither, or without a subject,
    // the list is empty.
    this.show(this.on.list_pid, subject?.subjectType ?? subject?.typeCatePid ?? [], 0)
  }

  private reset() {
    for (const row of this.rows) row.selectedIndex = 0
  }

  /** What was chosen stays; the page's button says it. */
  private close() {
    this.on.box_select.visible = false
    // An index of 0 is the first row and -1 none, so both count as unfiltered. With 0, 0 and 1 the
    // button shows the names of all three choices, joined by commas.
    const isAll = this.rows.every(({ selectedIndex }) => selectedIndex <= 0)
    const names = this.rows.map((row) => this.choiceOf(row)?.name).filter(Boolean)
    this.on.lab_select.text = isAll ? '筛选' : names.join()
  }
}
