/*
 * Fills its owner node with icon buttons and sends each tap on to the tools callback, HomeControl
 * or HomeMethod. The owner's child list is the only record of the row: its length decides where
 * the next icon goes, and the activity icon is found in it by name. Order of the addIconItem calls
 * is therefore the order from right to left.
 */
import { E_ENTER_TYPE } from '../../../common/home'
import { SENSOR } from '../../../core/analytics/sensor'
import { Component } from '../../../engine/component'
import { HomeControl } from '../../../model/home/HomeControl'
import { HomeData } from '../../../model/home/HomeData'
import { HomeMethod } from '../../../model/home/HomeMethod'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

const ICONS = {
  [E_ENTER_TYPE.TOOLS]: 'pages/home/btn_tool.png',
  [E_ENTER_TYPE.OPTIONS]: 'pages/home/btn_optins.png',
  [E_ENTER_TYPE.MYCOURSE]: 'pages/home/btn_mycourse.png',
  [E_ENTER_TYPE.ACTIVITY]: '',
}

const ACTIVITY = 'icon_activity'

/** The round buttons in the upper right corner of the home page. */
export class BoxEnterComp extends Component {
  constructor(private readonly openTools: () => void) {
    super()
  }

  /**
   * Puts a button to the left of the others. An activity brings its own picture, and takes the last one's place; without a
   * picture there is none.
   */
  addIconItem(kind: E_ENTER_TYPE, address = '') {
    const row = this.owner
    const isActivity = kind === E_ENTER_TYPE.ACTIVITY
    // Goes before the address check, so a call without an address still takes the old activity
    // icon away.
    if (isActivity) row.childByName(ACTIVITY)?.destroy()
    if (isActivity && !address) return
    const [size, gap] = HomeData.instance().isIpad ? [120, 30] : [98, 36]
    const icon = new ImageRunTime()
    icon.skin = isActivity ? address : ICONS[kind]
    icon.name = isActivity ? ACTIVITY : E_ENTER_TYPE[kind]
    icon.size(size, size)
    icon.top = 0
    // Counted before addChild, so the first icon sits at 0. With two icons there, a third gets 2 *
    // (36 + 98) = 268, or 300 on an iPad.
    icon.right = row.numChildren * (gap + size)
    icon.on('click', this, () => this.open(kind))
    row.addChild(icon)
  }

  protected override disable() {
    // With the row empty, the count starts from 0 again for icons added later.
    this.owner.removeChildren(true)
  }

  private open(kind: E_ENTER_TYPE) {
    const home = HomeControl.instance()
    switch (kind) {
      case E_ENTER_TYPE.TOOLS:
        return this.openTools()
      case E_ENTER_TYPE.OPTIONS:
        SENSOR.STUDENT.学生端_首页_意见反馈({})
        return home.openFeedbackView()
      case E_ENTER_TYPE.MYCOURSE:
        SENSOR.STUDENT.学生端_首页_我的课程({})
        SENSOR.HOME['我的课程-上课页']({})
        return home.openMycourseView()
      case E_ENTER_TYPE.ACTIVITY:
        return HomeMethod.instance().openActivityView()
    }
  }
}
