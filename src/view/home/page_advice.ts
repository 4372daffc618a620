import { clock } from '../../clock/clock'
import { HomeConst } from '../../common/home'
import { CARD_NULL } from '../../common/lessons/home_cards'
import { SENSOR } from '../../core/analytics/sensor'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsPc } from '../../core/tools/device'
import { Node } from '../../engine/node'
import { listOf } from '../../model/answers'
import type { AdviceList, AdviceScreen } from '../../model/home/advice_records'
import { HomeData } from '../../model/home/HomeData'
import { page_advice as layout } from '../../ui/home/page_advice'
import { card_null } from './card/card_null'
import { placeAlone, placeInRow } from './comp/advice_places'
import { BoxAdvicePage } from './comp/BoxAdvicePage'
import { fillHome } from './comp/fill_home'

/** The screen with this number is in view first. */
const CENTRE = 2
/** Some room above and below them lets the next one be seen. */
const AIR = 1.08
/** Ms between the beginnings of two screens. */
const APART = 60

/** The recommend tab. The home page builds it when the tab is first shown, and keeps it. */
export class page_advice extends Page(layout) {
  private screens: AdviceScreen[] = []
  /** What the service said, to tell whether a later answer says anything new. */
  private told = ''
  private readonly seen = new Set<number>()
  private nothing: Node | undefined

  constructor() {
    super()
    this.img_msg_icon.visible = this.img_msg_bg.visible = false
    this.view_content.scroll.on('change', this, this.onScrollChange)
    this.on('display', this, () => {
      EventNotice.instance().AddNotice(HomeConst.EVENT_HOME_ADVICE_DATA_NET_EEROR, this, this.onError)
    })
    this.on('undisplay', this, () => {
      EventNotice.instance().RemoveNotice(HomeConst.EVENT_HOME_ADVICE_DATA_NET_EEROR, this, this.onError)
    })
  }

  /**
   * Shows what the service recommends; called at each showing of the tab and at each refresh. If nobody asked for it
   * (`isNews`) and it is as before, all stays where the child has it.
   */
  updateData(list: AdviceList, isNews = false) {
    const told = JSON.stringify(list)
    if (isNews && this.screens.length && told === this.told) return
    this.told = told
    this.clearChildren()
    const screens = chooseDataByDevice(list)
    if (!screens.length) return this.showNothing()
    this.screens = [...screens].sort((a, b) => a.pagePosition - b.pagePosition)
    if (screens.length === 1) this.creatSinglePage()
    else this.createMultePage()
  }

  /** The tab is shown, or another one is: then it keeps nothing. */
  changeVisible(visible: boolean) {
    if (!visible) this.clearChildren()
  }

  private creatSinglePage() {
    fillHome(this.view_content, this.view_content.height)
    const { width, height } = this.view_content
    const [screen] = this.screens
    const place = placeAlone(screen, width, height, getIsPc())
    const box = this.addScreen('bigBox', place)
    box.centerX = 0
    this.sendSensors(0)
    box.addComponent(new BoxAdvicePage(screen, place.scale))
  }

  private createMultePage() {
    const { view_content: panel, screens } = this
    const rows = panel.height * (HomeData.instance().isIpad ? 0.8 : 0.9)
    fillHome(panel, rows * AIR)
    const places = placeInRow(screens, rows)
    const centre = screens.findLastIndex(({ pagePosition }) => pagePosition === CENTRE)
    for (const [i, place] of places.entries()) {
      const box = this.addScreen(`bigBox${i}`, place)
      box.x = place.x
      // These timers end with the box, when the tab is cleared.
      clock.once(centre < 0 ? i * APART : APART, box, () => {
        if (i === centre) panel.scroll.value = place.x
        box.addComponent(new BoxAdvicePage(screens[i], place.scale))
      })
    }
    this.sendSensors(Math.max(centre, 0))
  }

  private addScreen(name: string, { width, height }: { width: number; height: number }): Node {
    const box = new Node()
    box.name = name
    box.size(width, height)
    box.centerY = 0
    return this.view_content.addChild(box)
  }

  private clearChildren() {
    this.view_content.removeChildren(true)
    this.nothing?.destroy()
    this.nothing = undefined
    this.screens = []
    this.seen.clear()
  }

  private onError() {
    if (!this.screens.length) this.showNothing()
  }

  private showNothing() {
    if (this.nothing) return
    this.nothing = this.addChild(new card_null(CARD_NULL.ADVICE))
  }

  private onScrollChange() {
    this.sendSensors(Math.ceil(this.view_content.scroll.value / this.view_content.width))
  }

  /** Reports what is on a screen when it is first seen. */
  private sendSensors(index: number) {
    const { moduleList, pageName, pagePosition } = this.screens[index] ?? {}
    const places = listOf(moduleList)
    if (!places.length || this.seen.has(index)) return
    this.seen.add(index)
    // An empty place is reported under the names of the one before it.
    let names: { resource_name?: string | null; strategy_resource?: string | null } = {
      resource_name: '',
      strategy_resource: '',
    }
    for (const { contentList } of places) {
      const content = contentList?.[0]
      if (content) names = { resource_name: content.contentName, strategy_resource: content.strategyName }
      SENSOR.HOME['资源位-推荐页-曝光']({ resource_page: pageName, screen_number: pagePosition, ...names })
    }
  }
}

function chooseDataByDevice(list: AdviceList): AdviceScreen[] {
  if (Array.isArray(list)) return []
  const { isPadByNative, isPcByNative, isPhoneByNative } = HomeData.instance()
  const kind = (isPadByNative && 'pad') || (isPcByNative && 'pc') || (isPhoneByNative && 'phone')
  return kind ? listOf(list[kind]) : []
}
