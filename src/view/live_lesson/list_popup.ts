import { ECLOSE_POPUP, EVENT_DEST_UN_MAIN } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { list_popup as layout } from '../../ui/live_lesson/list_popup'

interface Year {
  year: number | string
  month: string[]
}

/** What is chosen from, and how it is shown. */
type Params = [
  entries: readonly unknown[] | undefined,
  kind: 'date' | 'grade',
  /** Months stand without their year. */
  isShort: boolean,
  prefix: string,
  /** Counted without the first row. */
  chosen: number,
  year: number,
  ...fromTheLastYear: boolean[],
]

const ALL = '全部'

/** Has the child choose a month of a year, or a grade, and tells by an event what it was. */
export class list_popup extends Page(layout) {
  private kind: Params[1] = 'date'
  private years: Year[] = []
  private mCurYear = 0
  private texts: string[] = []
  private mCurSelText = ''
  private isShort = false

  override setPageData(_open: ParamRespOpenUI, params: unknown) {
    const [entries = [], kind, isShort, prefix, chosen, year] = params as Params
    this.kind = kind
    this.isShort = isShort
    const isDate = kind === 'date'
    this.titleLab.visible = !isDate
    for (const node of [this.yearLab, this.btn_left, this.btn_right]) node.visible = isDate
    this.btn_left.on('click', this, () => this.showYear(this.mCurYear - 1))
    this.btn_right.on('click', this, () => this.showYear(this.mCurYear + 1))
    this.bg.on('click', this, () => this.choose(-1))
    this.list.onPointer((event, index) => event.type === 'click' && this.choose(index))
    EventNotice.instance().AddNotice(EVENT_DEST_UN_MAIN, this, this.leave)
    if (isDate) {
      this.years = entries as Year[]
      this.showYear(year < 0 ? this.years.length - 1 : year, chosen)
    } else {
      this.show(
        entries.map((entry) => `${prefix} ${entry}`),
        chosen,
      )
    }
  }

  private showYear(index: number, chosen = -1) {
    this.mCurYear = Math.max(0, Math.min(index, this.years.length - 1))
    const { year = '', month = [] } = this.years[this.mCurYear] ?? {}
    this.yearLab.text = `${year}`
    this.btn_left.disabled = this.mCurYear === 0
    this.btn_right.disabled = this.mCurYear >= this.years.length - 1
    this.show(
      month.map((text) => (this.isShort ? text : `${year}-${text}`)),
      chosen,
    )
  }

  private show(entries: string[], chosen: number) {
    this.texts = entries.length ? [ALL, ...entries] : []
    this.list.array = this.texts.map((lab, i) => ({
      lab: { text: lab, color: i === chosen + 1 ? '#149D7D' : '#5C7D90' },
      bg: { visible: i === chosen + 1 },
    }))
  }

  /** −1 leaves it as it was. */
  private async choose(index: number) {
    if (index >= 0) this.mCurSelText = this.texts[index]
    if (await this.leave()) EventNotice.instance().Emit(ECLOSE_POPUP, [this.mCurSelText, index, this.kind])
  }

  private leave() {
    return this.close()
  }
}
