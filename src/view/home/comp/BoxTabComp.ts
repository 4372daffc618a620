import { clock } from '../../../clock/clock'
import { E_HOME_TAB_ITEM, HomeConst } from '../../../common/home'
import { SENSOR } from '../../../core/analytics/sensor'
import { onShowTipsBeside } from '../../../core/tools/overlays'
import { Component } from '../../../engine/component'
import { HomeData } from '../../../model/home/HomeData'
import { asHome } from '../as_home'
import { BoxTabItemComp } from './BoxTabItemComp'

/** So long after a tap the next one is refused. */
const TAP_BLOCK = 800

const TAPPED = {
  [E_HOME_TAB_ITEM.ADVICE]: SENSOR.HOME['推荐TAB-点击'],
  [E_HOME_TAB_ITEM.CLASS]: SENSOR.HOME['上课TAB-点击'],
  [E_HOME_TAB_ITEM.STUDY]: SENSOR.HOME['学习TAB-点击'],
}

/** The home's tab bar. Its node raises `EVENT_HOME_TAB_ITEM_CLICK` with the tapped tab. */
export class BoxTabComp extends Component {
  private readonly items: BoxTabItemComp[] = []
  private isFastClick = false

  /** Builds a button for each tab. */
  createItem(tabs: E_HOME_TAB_ITEM[]) {
    const { isIpad } = HomeData.instance()
    const pitch = isIpad ? 160 + 120 : 110 + 150
    for (const item of this.items.splice(0)) item.destroy()
    for (const tab of [...tabs].sort((a, b) => a - b)) {
      const item = asHome(() => new BoxTabItemComp())
      item.unionId = tab
      item.setSelect(false)
      item.x = this.items.length * pitch
      item.on('click', this, () => this.clickAction(tab))
      this.items.push(this.owner.addChild(item))
    }
  }

  /** Marks the tab that is shown. */
  changeTabStatus(tab: E_HOME_TAB_ITEM) {
    for (const item of this.items) item.setSelect(item.unionId === tab)
  }

  private clickAction(tab: E_HOME_TAB_ITEM) {
    // Its next tap is for a tab again, not for the note.
    if (this.isFastClick) return onShowTipsBeside('宝宝，点太快了哦~')
    this.isFastClick = true
    clock.once(TAP_BLOCK, this, () => (this.isFastClick = false))
    this.owner.event(HomeConst.EVENT_HOME_TAB_ITEM_CLICK, tab)
    this.changeTabStatus(tab)
    TAPPED[tab]({})
  }
}
