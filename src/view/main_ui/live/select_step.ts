/*
 * Fetches the grades of a lesson, lists them and passes the chosen one on as an event. The fetched
 * rows and the choice are both held on the page; the list's renderer compares them, so a tap
 * changes the field and redraws the list. One button closes without a word, the other closes and
 * emits.
 */
import { EVENT_BIG_LIVE_SEL_STEP_CROSS } from '../../../common/events'
import { studentApi } from '../../../common/student_api'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { listOf } from '../../../model/answers'
import { fetchProto } from '../../../model/fetchProto'
import { loading } from '../../../model/loading'
import { select_step as layout } from '../../../ui/main_ui/live/sign_up'
import { drawChoice } from './choices'

interface Grade {
  label: string
  index: number
  /** Above 0: the service recommends it. */
  status?: number
}

/** Chooses the grade of a lesson. */
export class select_step extends Page(layout) {
  private mData: Grade[] = []
  private chosen: Grade | undefined

  override setPageData() {
    this.btnClose1.on('click', this, () => this.close())
    this.btnClose2.on('click', this, () => {
      const { index: indexSel, label: classSel } = this.chosen ?? {}
      this.close()
      // With nothing chosen the event still goes out, and both values in it are undefined.
      EventNotice.instance().Emit(EVENT_BIG_LIVE_SEL_STEP_CROSS, { indexSel, classSel })
    })
    this.mListTime.onRender((cell, i) => drawChoice(cell, this.mData[i] === this.chosen ? 'chosen' : 'free'))
    this.mListTime.onPointer((event, i) => {
      if (event.type !== 'click') return
      // The very object from mData is kept, because the renderer matches by identity and not by
      // index or label.
      this.chosen = this.mData[i]
      this.mListTime.refresh()
    })
    this.ask()
  }

  private async ask() {
    const asking = fetchProto[studentApi.pullGradeList]<Grade[] | null>({}, { force: true })
    const answer = await this.still(loading(asking)).catch(debug)
    if (!answer) return
    this.mData = listOf(answer.data)
    // A missing status counts as 0 and hides imgTui; a status of 1 shows it.
    this.mListTime.array = this.mData.map(({ label, status = 0 }) => ({
      labDate: label,
      imgTui: { visible: status > 0 },
    }))
    this.mListTime.visible = true
  }
}
