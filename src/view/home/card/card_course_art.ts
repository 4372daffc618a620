import { QLColor } from '../../../common/colours'
import { STUDEY_STATUS } from '../../../common/lessons/home_cards'
import { card_course_cn } from './card_course_cn'

const { PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER } = STUDEY_STATUS

/** The card of an art lesson: as in Chinese, but the homework comes first. */
export class card_course_art extends card_course_cn {
  protected override dress() {
    super.dress()
    this.courseBg.skin = 'pages/card_art/img_course_art.png'
    this.colorStrip.skin = 'pages/card_art/icon_3_art.png'
    this.bigColorStrip.skin = 'pages/card_art/icon_2_art.png'
    this.img_detail.skin = 'pages/card_art/icon_detail.png'
    this.courseTitle.skin = 'pages/card_art/text_title.png'
    // Yellow on paper needs an edge.
    const stroke = this.labelCourseName.fontSize / 8
    Object.assign(this.labelCourseName, { color: QLColor.YELLOW, stroke, strokeColor: '#7E5BE0' })
  }

  protected override order(): STUDEY_STATUS[] {
    return [PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER]
  }
}
