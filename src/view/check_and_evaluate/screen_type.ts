import { clock } from '../../clock/clock'
import { EVENT_ASS_RECORD_OPEN_MTACH, EVENT_ASSESSMENT_SCREEN } from '../../common/events'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import type { Choice } from '../../component/script/SelectBox'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsOther } from '../../core/tools/device'
import { screen_type as layout, WIDTH } from '../../ui/check_and_evaluate/screen_type'

/** The categories in the order of the options. */
const { MATH_COUSE, CAL_COUSE, SD_COUSE, YOUNG_JOIN, ACTIVITY_COUSE } = ECLASS_TYPE
export const assessmenType = [MATH_COUSE, CAL_COUSE, SD_COUSE, YOUNG_JOIN, ACTIVITY_COUSE] as const

/** The category bar that the lists of evaluations lay over themselves. Whoever lists tells by an event what was chosen. */
export class screen_type extends Page(layout) {
  private mCurSel: string

  /** `category` is the one whose list shows at first. */
  constructor(isActivityOn = false, isAdvanceOn = false, category: ECLASS_TYPE = MATH_COUSE) {
    super()
    const { selBox, selectActivtiy, selectYoungJoin } = this
    selectYoungJoin.visible = isAdvanceOn
    selectActivtiy.visible = isActivityOn
    const width = getIsOther() ? WIDTH.wide : WIDTH.pad
    selBox.width = width * (3 + Number(isAdvanceOn) + Number(isActivityOn))
    if (!isAdvanceOn) selectActivtiy.x -= width
    const first = Math.max(0, assessmenType.indexOf(category))
    for (const [i, option] of selBox.children.entries()) (option as Choice).setSelected(i === first)
    this.mCurSel = `sel${first}`
    selBox.clickHandler = (choice) => this.choose(choice)
    EventNotice.instance().AddOnceNotice(EVENT_ASS_RECORD_OPEN_MTACH, this, this.onMatch)
  }

  private choose({ name, isSelected }: Choice) {
    if (!isSelected || name === this.mCurSel) return
    this.mCurSel = name
    EventNotice.instance().Emit(EVENT_ASSESSMENT_SCREEN, assessmenType[Number(name.at(-1))])
  }

  /** A recorded lesson has led here: it belongs to the activities. */
  private onMatch() {
    clock.once(60, this, () => {
      // One more has to fit a pad.
      if (!this.selectActivtiy.visible) this.selBox.width += getIsOther() ? WIDTH.wide : WIDTH.pad
      this.selectActivtiy.visible = true
      this.selectActivtiy.isSelected = true
    })
  }
}
