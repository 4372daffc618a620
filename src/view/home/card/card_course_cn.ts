/*
 * Reskins the maths card and changes the order of its steps and the rule for its stars. The base
 * class calls these overrides from `initData`, once the lesson is set.
 */
import { QLColor } from '../../../common/colours'
import { STUDEY_STATUS } from '../../../common/lessons/home_cards'
import { E_CARD_WHERE, E_COURSE_STATUS } from '../../../common/lessons/states'
import { card_course_math, TRIAL } from './card_course_math'

const { PREVIEW, CLASS, LINE_WORK, LITTLE_TEACHER } = STUDEY_STATUS
/** `courseType` of a paid lesson. */
const REGULAR = 1

/** The card of a lesson of Chinese. */
export class card_course_cn extends card_course_math {
  protected override dress() {
    // Has to be set in here: the base class hands it to the button later in `initData`.
    this.mCardWhere = this.lesson.courseType === REGULAR ? E_CARD_WHERE.HOME : E_CARD_WHERE.TRIAL
    this.courseBg.skin = 'pages/card/img_course_cn.png'
    this.colorStrip.skin = 'pages/card/icon_3_cn.png'
    this.bigColorStrip.skin = 'pages/card/icon_2_cn.png'
    this.img_detail.skin = 'pages/card/icon_1_cn.png'
    this.labelCourseName.color = this.labelChapter.color = QLColor.DEEP_RED
    this.courseTitle.skin = `pages/card/card_title_${this.lesson.courseType === TRIAL ? 11 : 10}.png`
  }

  protected override order(): STUDEY_STATUS[] {
    return [PREVIEW, CLASS, LITTLE_TEACHER, LINE_WORK]
  }

  /** Also of a lesson that the child missed. */
  protected override hasStars(): boolean {
    // A missing score counts as -1 and hides the stars, while 0 shows them.
    return this.lesson.liveStatus === E_COURSE_STATUS.OVER && (this.lesson.score ?? -1) >= 0
  }
}
