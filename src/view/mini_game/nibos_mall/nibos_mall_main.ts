/*
 * Runs the coin mall's main screen: it decides which tab is shown and leaves the drawing to the
 * tabs, filter, wish, showcase and shelf objects. setPageData empties the screen, then begin asks
 * for categories, pet and purse together and waits at most LONGEST_START before it selects a tab.
 * Choosing a tab goes through selGoodsTypeById, which does nothing for the tab already shown and
 * otherwise asks again for what is missing. The field `tab` steers all this; undefined means that
 * no tab is shown.
 */
import {
  E_FLOW_TYPE,
  E_GOODS_TYPE_LIST_VALUE,
  E_NIBOS_EVENT,
  E_OPEN_MALL_TYPE,
  E_SIGN_NAME,
  SELECT_SENSOR_STR,
} from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { HomeSwitch } from '../../../core/session/HomeSwitch'
import { atMost } from '../../../core/tools/at_most'
import { debug } from '../../../core/tools/log'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import { GROWN } from '../../../model/mini_game/qlSprite/qlInfo'
import { sceneImages } from '../../../model/mini_game/scenes'
import { switchPage } from '../../../model/open_page'
import { type Given, pageRequest } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { nibos_mall_main as layout } from '../../../ui/mini_game/nibos_mall/nibos_mall_main'
import { MallFilter } from './MallFilter'
import { MallFront } from './MallFront'
import { MallShelf } from './MallShelf'
import { MallShowcase } from './MallShowcase'
import { MallTabs } from './MallTabs'
import { MallWish } from './MallWish'

const { GOODS, SPRITE_FOOD, SPRITE_CLEAN, NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE
const { EVENT_FLUSH_WALLET, EVENT_CLOSE_NIBOS_MAIN, EVENT_LOCATION_TAB } = E_NIBOS_EVENT
/** Ms for which the child waits for what the mall begins with. Its goods come without it, too. */
const LONGEST_START = 4000

/** The tabs from the left. */
const TABS = [
  { value: GOODS, isOn: () => HomeSwitch.instance().zinnygoodstab() },
  { value: SPRITE_FOOD, isOn: () => HomeSwitch.instance().zinnyfoodtab() },
  { value: SPRITE_CLEAN, isOn: () => HomeSwitch.instance().zinnycleantab() },
  { value: NIBOS_MUSIC, isOn: () => HomeSwitch.instance().zinnystorytab() },
]

type Entry = Given<'nibos_mall_main'>

/** The coin mall. */
export class nibos_mall_main extends Page(layout) {
  private open!: ParamRespOpenUI
  private entry!: Entry
  private tab: E_GOODS_TYPE_LIST_VALUE | undefined
  /**
   * True only after the pet's answer has come. Until then askMissing asks for it again.
   */
  private areTabsKnown = false
  private readonly control = NibosMallControl.getInstance()
  private readonly tabs = new MallTabs(this.boxSelectCustom, (place) => this.tapped(place))
  private readonly filter = new MallFilter(this)
  private readonly front = new MallFront(this)
  private readonly wish = new MallWish(this)
  private readonly showcase = new MallShowcase(this)
  private readonly shelf = new MallShelf(this, this.filter)
  private readonly notices = {
    [EVENT_FLUSH_WALLET]: this.setMyMonerByData,
    [EVENT_CLOSE_NIBOS_MAIN]: this.onlyCloseView,
    [EVENT_LOCATION_TAB]: this.setLocationTo,
  }

  constructor() {
    super()
    this.btnClose.on('click', this, this.closeMyView)
    this.btnRule.on(
      'click',
      this,
      this.report('青栗商城（学生端）-说明', () => this.control.openConvertRule()),
    )
    const openBill = () => this.control.openBillPage(E_FLOW_TYPE.INCOME)
    this.btnBill.on('click', this, this.report('青栗商城（学生端）-账单', openBill))
    this.imgClickToWallet.on('click', this, this.report('星星&青栗币资产查看', openBill))
    this.btnAgain.on('click', this, this.askMissing)
    // The filter only tells which category was chosen; the shelf narrows its goods to that.
    this.filter.chosen = (category) => this.shelf.narrow(category)
    EventNotice.instance().AddNotices(this, this.notices)
  }

  override setPageData(open: ParamRespOpenUI, entry: Given<'nibos_mall_main'>) {
    const { entrance = E_OPEN_MALL_TYPE.STATIC, jump = GOODS } = entry
    this.open = open
    this.entry = entry
    this.control.setEntranceView(entrance)
    // nibos_buy_yes sends the first message once an order is placed, and props_details the second
    // when it closes.
    open.onMessage(E_SIGN_NAME.SUCCESS_SEND_BUY, () => this.wish.load(), this)
    open.onMessage(E_SIGN_NAME.PROPS_DETAIL_FLUST_MUSIC, () => this.onPageUnfold(), this)
    this.showNoListNoTab()
    this.front.load()
    this.begin(jump)
  }

  /** Something may have been bought. */
  override onPageUnfold(isAlone = false) {
    // Goods are reloaded in place. The story tab is built anew instead, and `tab` has to be
    // cleared for that, since selGoodsTypeById returns early for the tab it already shows.
    if (this.tab === GOODS) this.shelf.reload(isAlone)
    else if (this.tab === NIBOS_MUSIC && !isAlone) {
      this.tab = undefined
      this.selGoodsTypeById(NIBOS_MUSIC)
    }
  }

  /** Shows a tab, or the first one that is open if it isn't. */
  selGoodsTypeById(value: E_GOODS_TYPE_LIST_VALUE) {
    // A place is an index into TABS. A value that isn't in there gives -1, and `nearest` gets that
    // as it is.
    const place = this.tabs.nearest(TABS.findIndex((tab) => tab.value === value))
    this.filter.close()
    // No tab is open at all: `tab` becomes undefined, so the next choice isn't taken for the one
    // already shown.
    if (place === undefined) return this.showNoListNoTab('none')
    const tab = TABS[place].value
    if (tab === this.tab) return
    this.tab = tab
    // After a restart it begins there.
    this.entry.jump = tab
    this.tabs.mark(place)
    this.filter.show(tab)
    this.wish.visible = tab === GOODS
    if (tab === GOODS) {
      this.showcase.hide()
      this.wish.load()
    } else this.showcase.show(place)
    this.shelf.show(tab)
    this.askMissing()
  }

  /** Another page sends the child to a tab. */
  setLocationTo(value: E_GOODS_TYPE_LIST_VALUE) {
    this.selGoodsTypeById(value)
  }

  /** Closes it; whoever came from the playground stands there again. */
  closeMyView() {
    if (this.control.getEntranceView() === E_OPEN_MALL_TYPE.RURIRE) this.returnCarineView()
    else this.onlyCloseView()
  }

  onlyCloseView() {
    this.close()
  }

  private returnCarineView() {
    const day = CPlayerInfo.instance().getDayType()
    switchPage(
      this.open,
      pageRequest('property', [day, false, undefined, undefined, false], { image: sceneImages(day) }),
    )
  }

  private async begin(jump: E_GOODS_TYPE_LIST_VALUE) {
    // All three requests start here, before anything is awaited. Below, each gets its own catch,
    // so one that fails neither rejects Promise.all nor cuts short the wait for the other two.
    const asked = [this.askCategories(), this.getBaglist(), NibosMallModel.getInstance().reqUserWallet()]
    // What doesn't come is asked for again with the tab.
    await this.still(loading(atMost(LONGEST_START, Promise.all(asked.map((answer) => answer.catch(debug))))))
    // A child that didn't wait has chosen one by now.
    if (this.tab === undefined) this.selGoodsTypeById(jump)
  }

  /** What didn't come at the start: what a child can have depends on the purse, and its tabs on the pet. */
  private askMissing() {
    // Each part has its own sign that it is missing, so only what failed or is still under way is
    // asked for again. Errors are just logged, as the next change of tab is another chance.
    const mall = NibosMallModel.getInstance()
    if (!mall.getUserWallet()) mall.reqUserWallet().catch(debug)
    if (!this.filter.isKnown) this.askCategories().catch(debug)
    if (!this.areTabsKnown) this.getBaglist().catch(debug)
  }

  private async askCategories() {
    const categories = await this.still(NibosMallModel.getInstance().reqGoodsTypeList())
    this.filter.setCategories(listOf(categories?.list))
  }

  /** Small pets need nothing yet: until theirs has grown, children see the goods alone. */
  private async getBaglist() {
    // The tabs are set twice: first the goods alone, if their switch is on, then all that are
    // allowed once the pet is known. If the request fails, the first state stays and areTabsKnown
    // remains false.
    const pet = CGameInfo.instance().getQlInfo
    this.tabs.show(TABS.map(({ value, isOn }) => value === GOODS && isOn()))
    await this.still(pet.reqBaglist())
    // A pet without info counts as level 0. Below GROWN only the goods tab can be true in the list
    // that follows; from GROWN on, the switches alone decide.
    const isGrown = (pet.getSpriteInfo()?.level ?? 0) >= GROWN
    this.tabs.show(TABS.map(({ value, isOn }) => isOn() && (value === GOODS || isGrown)))
    this.areTabsKnown = true
  }

  private tapped(place: number) {
    const { value } = TABS[place]
    // The same place indexes SELECT_SENSOR_STR, so its order has to follow that of TABS. A tap on
    // the tab already shown isn't reported.
    if (value !== this.tab) SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name: SELECT_SENSOR_STR[place] })
    this.selGoodsTypeById(value)
  }

  /**
   * Leaves the screen without a tab: at the start with no reason given, and with 'none' when no
   * tab is open. The shelf gets that reason.
   */
  private showNoListNoTab(why?: 'none') {
    this.tab = undefined
    this.filter.visible = false
    this.showcase.hide()
    this.wish.visible = true
    this.shelf.clear(why)
  }

  private setMyMonerByData() {
    const purse = NibosMallModel.getInstance().getUserWallet()
    // A purse with 0 coins shows 0; the dashes stand only for an amount that isn't known.
    this.labMyNibosCoin.text = `${purse?.qlb ?? '---'}`
    this.labMyStar.text = `${purse?.star ?? '---'}`
    // The shelf is drawn again as well, because what the child can have depends on these amounts.
    this.shelf.redraw()
  }

  /**
   * Returns a handler instead of reporting at once: at the click the report goes out first, then
   * `then` runs. As a field it is already set when the constructor's own lines use it.
   */
  private report = (button_name: string, then: () => void) => () => {
    SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name })
    then()
  }
}
