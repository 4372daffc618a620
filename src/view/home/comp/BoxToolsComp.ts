import { E_TOOL_ITEM, HomeConst } from '../../../common/home'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import type { NodesOf } from '../../../core/layout/layout'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { Component } from '../../../engine/component'
import { backInOut, circOut } from '../../../engine/ease'
import type { Pointing } from '../../../engine/pointer/pointing'
import { tween } from '../../../engine/tween'
import { HomeControl } from '../../../model/home/HomeControl'
import { openHostPage } from '../../../model/host_page'
import type { home_enter } from '../../../ui/home/home_enter'

const { IMG_TOOL_ITEM, EVENT_HOME_REFRESH_BTN_CLICK } = HomeConst

/** Switches that take a tool away; a tool whose switch the service doesn't know stays. */
const SWITCHES = {
  [E_TOOL_ITEM.REFRESH]: 'renovate',
  [E_TOOL_ITEM.EYE]: 'check',
  [E_TOOL_ITEM.MESSAGE]: 'informathon',
  [E_TOOL_ITEM.SETTING]: 'set_up',
}

/** What the tools ask of the page that they stand on. */
export interface ToolsHome {
  /** Loads the shown tab anew. */
  onFlushTabData(): void
  onPlayerLogout(): void
}

/** The box of tools that unfolds from its icon in the upper right corner. */
export class BoxToolsComp extends Component {
  private tools: readonly (typeof IMG_TOOL_ITEM)[number][] = IMG_TOOL_ITEM

  constructor(
    private readonly nodes: NodesOf<typeof home_enter>,
    private readonly home: ToolsHome,
  ) {
    super()
  }

  /** Applies the service's switches. */
  refreshSwitch() {
    const modules = CPlayerInfo.instance().getAppConfig()?.data?.module_config ?? {}
    this.tools = IMG_TOOL_ITEM.filter(({ id }) => {
      const found = modules[SWITCHES[id]]
      return !found || !!found.value
    })
    this.showTools()
  }

  /** Folds the box out. */
  showByTween() {
    const { owner } = this
    const [folded, open] = heights(owner.scaleX)
    SENSOR.STUDENT.学生端_首页_收藏夹_开({})
    owner.visible = true
    owner.alpha = 0
    owner.scaleY = folded
    tween(owner, { alpha: 1, scaleY: open }, 200, { ease: backInOut })
  }

  /** Folds it away. */
  hideByTween() {
    const { owner } = this
    if (!owner.visible) return
    const [folded, open] = heights(owner.scaleX)
    SENSOR.STUDENT.学生端_首页_收藏夹_关({})
    owner.scaleY = open
    tween(owner, { alpha: 0, scaleY: folded }, 200, { ease: backInOut, done: () => (owner.visible = false) })
  }

  protected override enable() {
    const { img_all, btn_fold, list_tool } = this.nodes
    img_all.on('click', this, this.hideByTween)
    btn_fold.on('click', this, this.hideByTween)
    list_tool.onPointer((event, index) => this.pointed(event, index))
    // Between the tools a tap must not reach what lies beneath the box.
    this.owner.mouseEnabled = true
    // Its icon lies beneath the finger that folds it out: who drums there doesn't fold it away at once.
    this.owner.coversTaps = true
    this.showTools()
  }

  protected override disable() {
    this.nodes.img_all.offOwner(this)
    this.nodes.btn_fold.offOwner(this)
  }

  private showTools() {
    const { list_tool, btn_fold } = this.nodes
    const { length } = this.tools
    list_tool.array = this.tools.map(({ skin, text }) => ({ icon: skin, text }))
    list_tool.height = length * list_tool.pitch - list_tool.spaceY
    this.owner.height = (list_tool.top ?? 0) + btn_fold.height + length * list_tool.pitch
  }

  private pointed({ type }: Pointing, index: number) {
    const tool = this.tools[index]
    if (type !== 'click' || !tool) return
    const home = HomeControl.instance()
    switch (tool.id) {
      case E_TOOL_ITEM.REFRESH:
        return this.refresh(index)
      case E_TOOL_ITEM.EYE:
        SENSOR.STUDENT.学生端_首页_设备检测({})
        CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.TEST_TAP })
        openHostPage('device_testing')
        break
      case E_TOOL_ITEM.MESSAGE:
        SENSOR.STUDENT.学生端_首页_消息通知({})
        home.openMessageCenter()
        break
      case E_TOOL_ITEM.SETTING:
        SENSOR.STUDENT.学生端_首页_家长设置({})
        // Settings are the host's; without one there is only the sign-out.
        if (CPlayerInfo.instance().getIsH5()) return this.home.onPlayerLogout()
        home.onOpenSetting()
    }
    this.hideByTween()
  }

  /** The tab loads at once; the box goes when its icon has spun. */
  private refresh(index: number) {
    SENSOR.STUDENT.学生端_首页_刷新({})
    this.home.onFlushTabData()
    EventNotice.instance().Emit(EVENT_HOME_REFRESH_BTN_CLICK)
    const icon = this.nodes.list_tool.getCell(index)?.icon
    if (!icon) return
    const done = () => {
      CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.RENOVATE_TAP })
      icon.rotation = 0
      this.hideByTween()
    }
    tween(icon, { rotation: 720 }, 1000, { ease: circOut, done })
  }
}

/** The box's vertical scale when it is folded away and when it is open. */
const heights = (scale: number) => [0.8 * scale, scale]
