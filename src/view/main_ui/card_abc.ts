import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import { SENSOR } from '../../core/analytics/sensor'
import { openPage } from '../../model/open_page'
import { card_abc as layout } from '../../ui/main_ui/card_abc'
import { fitLines } from '../fit_text'
import { Card } from './strip/Card'

const COVER = 'pages/main_ui/cards/card_cont_1.png'

/** A recorded course for beginners. */
interface Course {
  name?: string | null
  coverUrl?: string | null
  /** Lessons, and how many of them the child has seen. */
  chapterCount?: number | null
  studyCount?: number | null
  recordCid: number
  campId: number
}

/** The card of the beginners' course on the old home's strip. */
export class card_abc extends Card(layout) {
  private mCardInfo: Course | undefined

  constructor() {
    super()
    this.btnMid.on('click', this, this.onGoToCourse)
  }

  /** Shows a course; the card looks the same on every strip. */
  async setData(_where: number, course: Course): Promise<this> {
    this.mCardInfo = course
    const all = Number(course.chapterCount) || 0
    this.labelCourseName.text = course.name || '课题缺失'
    fitLines(this.labelCourseName)
    this.imgCoursePic.skin = course.coverUrl || COVER
    this.labelTips.text = `(共${all}节/剩余${all - (Number(course.studyCount) || 0)}节)`
    return this
  }

  /** It waits for another course. */
  clearData() {
    this.imgCoursePic.skin = ''
  }

  private onGoToCourse() {
    if (!this.mCardInfo) return
    const { recordCid: id, campId } = this.mCardInfo
    SENSOR.STUDENT['学习入门课（入门课卡片）']({})
    openPage('cousel_view', [null, false, { id, campId }, EENTRANCE_TYPE.RM])
  }
}
