import { E_HOME_TAB_ITEM, HomeConst } from '../../../common/home'
import { SENSOR } from '../../../core/analytics/sensor'
import type { NodesOf } from '../../../core/layout/layout'
import { warn } from '../../../core/tools/log'
import type { Node } from '../../../engine/node'
import { HomeData } from '../../../model/home/HomeData'
import { HomeModel } from '../../../model/home/HomeModel'
import { turnTab } from '../../../model/while_here'
import type { home_enter } from '../../../ui/home/home_enter'
import type { Freshness } from '../../freshness'
import { asHome } from '../as_home'
import { page_advice } from '../page_advice'
import { page_class } from '../page_class'
import { page_study } from '../page_study'
import type { BoxCloudComp } from './BoxCloudComp'
import { TabRefresh } from './TabRefresh'

const { ADVICE, CLASS, STUDY } = E_HOME_TAB_ITEM

const SHOWN = {
  [ADVICE]: SENSOR.HOME['推荐页-曝光'],
  [CLASS]: SENSOR.HOME['上课页-曝光'],
  [STUDY]: SENSOR.HOME['学习页-曝光'],
}

/** The home page, as far as its tabs need it. */
type Home = Node & NodesOf<typeof home_enter> & { boxCloudComp: BoxCloudComp; clickBgSky(): void }

/** The pages of the home's three tabs. Each is built when it is first shown, in its place, and kept. */
export class HomeTabs {
  /** The tab that is shown; none before the first. */
  current: E_HOME_TAB_ITEM | undefined
  private advice: page_advice | undefined
  private lessons: page_class | undefined
  private study: page_study | undefined

  private readonly refreshes = {
    [ADVICE]: new TabRefresh(
      (isNews) => this.fresh.note(HomeModel.instance().reqPageAdvice(isNews)),
      (list, isNews) => this.current === ADVICE && this.advice?.updateData(list, isNews),
      HomeConst.EVENT_HOME_ADVICE_DATA_NET_EEROR,
      '推荐页刷新过快！',
    ),
    [CLASS]: new TabRefresh(
      (isNews) => this.fresh.note(HomeModel.instance().reqCardListInfo(undefined, isNews)),
      // Nothing at all means that the same was asked a moment ago: the cards stay.
      (cards, isNews) => this.current === CLASS && cards && this.lessons?.initDate(cards, isNews),
      HomeConst.EVENT_HOME_CLASS_CARD_NET_EEROR,
      '卡片刷新过快！',
    ),
  }

  constructor(
    private readonly home: Home,
    private readonly fresh: Freshness,
  ) {}

  /** Shows a tab and loads its content anew. */
  show(tab: E_HOME_TAB_ITEM) {
    if (this.current && tab !== this.current) turnTab()
    this.current = tab
    if (!SHOWN[tab]) return
    const { home } = this
    // The cards need a calm ground.
    home.box_cloud.visible = home.img_sprite.visible = tab !== CLASS
    home.boxCloudComp.startTween()
    SHOWN[tab]({})
    const isFirst = !this.page(tab)
    if (isFirst) this.build(tab)
    for (const other of [ADVICE, CLASS, STUDY]) if (other !== tab) this.turn(other, false)
    this.turn(tab, true)
    if (isFirst && tab === CLASS) this.checkModuleEnter().catch(warn)
    if (isFirst && tab === STUDY) this.study!.initAppEnterUI()
    this.refresh(tab === CLASS)
  }

  /** Nobody has tapped: looks whether there is anything new, and leaves all else as the child has it. */
  lookForNews() {
    if (this.current === CLASS) this.lessons?.refreshBubbles()
    this.refresh(true, true)
  }

  /** Loads the shown tab's content anew; the study tab has none. `isQuiet`: the child can go on with what it sees. */
  async refresh(isQuiet = false, isNews = false) {
    if (this.current === ADVICE) this.refreshes[ADVICE].run(isQuiet, isNews)
    // The day's lessons may have changed as well, and with them the reminder of the next, wherever the child is.
    if (
      this.current === CLASS &&
      !(await this.refreshes[CLASS].run(isQuiet && (isNews || !!this.lessons?.hasCards), isNews))
    )
      return
    const asking = HomeModel.instance().checkTaskInfo(isNews)
    // The study tab asks for nothing else that tells whether there is a network.
    const noted = this.current === STUDY ? this.fresh.note(asking) : asking
    noted.catch(() => {})
  }

  /** Remembers how far the cards are scrolled. */
  keepPlace() {
    const data = HomeData.instance()
    if (data.isLogin && this.lessons) data.detailCardValue = this.lessons.panel_list.scroll.value
  }

  /** The home page closes: what still loads is for nobody. */
  release() {
    for (const refresh of Object.values(this.refreshes)) refresh.destroy()
  }

  private page(tab: E_HOME_TAB_ITEM) {
    return { [ADVICE]: this.advice, [CLASS]: this.lessons, [STUDY]: this.study }[tab]
  }

  private build(tab: E_HOME_TAB_ITEM) {
    const { home } = this
    if (tab === ADVICE) this.advice = this.put(home.page_advice, page_advice)
    if (tab === STUDY) this.study = this.put(home.page_study, page_study)
    if (tab !== CLASS) return
    this.lessons = this.put(home.page_class, page_class)
    this.lessons.on('click', home, home.clickBgSky)
  }

  private put<P extends Node>(slot: Node, kind: new () => P): P {
    return slot.addChild(asHome(() => new kind()))
  }

  private turn(tab: E_HOME_TAB_ITEM, visible: boolean) {
    const page = this.page(tab)
    if (!page) return
    page.visible = visible
    if (tab === ADVICE) this.advice!.changeVisible(visible)
    if (tab === CLASS) this.lessons!.changeVisible(visible)
  }

  /** Finds out whether this child has programming and English, and tells the class tab. */
  private async checkModuleEnter() {
    const model = HomeModel.instance()
    const asking = model.checkIsZorvuUser().catch(() => undefined)
    this.lessons!.setProgramVisible(await this.home.still(model.hasProgramming()))
    this.lessons!.upDateOrvuData(await this.home.still(asking))
  }
}
