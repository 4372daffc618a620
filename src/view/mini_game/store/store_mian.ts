/*
 * Runs the main page of the star store: its shelves, the child's stars, the bill of the visit and
 * the ways out. showShelf() keeps the things of a shelf in allData, and initPage() picks those of
 * the chosen kind into currentData; the lists get empty entries only, and their cells look up the
 * content by index as they are drawn. Buying happens on other pages and comes back as events, one
 * for the bill and the shelf, one that closes the store and leads to where the thing is used.
 */
import { clock } from '../../../clock/clock'
import {
  EVENT_CLOSE_TASK,
  EVENT_ITEM_DISPATCHER,
  EVENT_STORE_GO,
  EVENT_UPDATE_TICKETS_NUMBER,
} from '../../../common/playground/game_events'
import type { SelectableObj } from '../../../component/script/SelectableObj'
import { EventNotice } from '../../../core/event/EventNotice'
import type { NodesOf } from '../../../core/layout/layout'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sayAlone } from '../../../core/sound/say_alone'
import { getIsOther } from '../../../core/tools/device'
import { debug } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { getUIByName } from '../../../core/tools/windows'
import { sound } from '../../../engine/sound/sound'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { enterType } from '../../../model/mini_game/qlSprite/care'
import { addToBill, type BillRecord, clearBill } from '../../../model/mini_game/store/bill'
import { E_ITEM_TYPE, type StoreItem } from '../../../model/mini_game/store/CSTORE'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { store_mian as layout } from '../../../ui/mini_game/store/store_mian'
import { asksAgain } from '../../asks_again'
import { closer, darken } from '../common_win/window'
import { publicWnd } from '../qlSprite/care/publicWnd'
import { kinds, shortened } from './tabs'

const music = (name: string) => `game_res/store/music/${name}.wav`
const mark = (isChosen: boolean) => `game_res/store/page/sc_pic_ht_point_${isChosen ? 1 : 2}.png`

type Cell = NonNullable<ReturnType<NodesOf<typeof layout>['itemList']['getCell']>>

/** The star store. */
export class store_mian extends Page(layout) {
  private readonly hub = CGameInfo.instance()
  private leave!: () => Promise<boolean>
  /** Where the child came from, which is where it uses what it has bought. */
  private enter = enterType.PROPERTY
  private currentTab = E_ITEM_TYPE.FOOD
  private second = 0
  /** Nothing while the shelf's things are on their way. */
  private allData: readonly StoreItem[] | undefined
  private currentData: readonly StoreItem[] = []
  /** The child's stars when it came in. */
  private starFNum = 0
  private billData: BillRecord[] | undefined
  /**
   * The methods stand here unbound, so they depend on AddNotices() being given the page along with
   * them.
   */
  private readonly told = {
    [EVENT_ITEM_DISPATCHER]: this.updateBill,
    [EVENT_UPDATE_TICKETS_NUMBER]: this.updateStarByNet,
    [EVENT_STORE_GO]: this.go,
  }

  constructor() {
    super()
    // Before it springs open: it remembers the size that it has then.
    if (!getIsOther()) this.board.scale(1.2)
  }

  override setPageData(open: ParamRespOpenUI, kind?: Given<'store_mian'>) {
    // EAT and CLEAN also choose the shelf to begin with. Any other kind leaves food chosen and
    // `enter` at PROPERTY, with which go() only closes the store.
    if (kind === enterType.EAT || kind === enterType.CLEAN) {
      this.enter = kind
      this.currentTab = kind as number as E_ITEM_TYPE
    }
    // currentTab must be set by now, since the request is for that shelf. If asksAgain() answers
    // yes, nothing below is set up, `leave` included.
    if (asksAgain(this, open, () => this.hub.store.reqNewStoreData(this.currentTab))) return
    this.leave = closer(this, this.board, this.bg)
    sayAlone(music('openStore'))
    clearBill()
    this.bind()
    darken(this.bg)
    this.updateStar()
    this.showShelf(this.hub.store.getNewStoreList())
  }

  private bind() {
    EventNotice.instance().AddNotices(this, this.told)
    for (const [i, tab] of (this.selBox.children as SelectableObj[]).entries()) {
      // Tabs count from 0 and the types of things from 1, so the first tab, with i = 0, stands for
      // type 1.
      tab.isSelected = i + 1 === this.currentTab
      tab.clickHanler = () => this.tabClick(i + 1)
    }
    for (const node of [this.btnClose, this.bg]) node.on('click', this, () => this.closeThis())
    this.btnBill.on('click', this, () => this.openbillUI())
    this.btnHelp.on('click', this, () => openPage('help_view_store'))
    this.tabList.onRender((cell, i) => {
      const isChosen = i === this.second
      cell.isSelect.skin = mark(isChosen)
      cell.di.visible = isChosen
      cell.secondName.text = kinds[this.currentTab]?.[i] ?? ''
    })
    this.tabList.onPointer(({ type }, i) => type === 'click' && this.secTabClicker(i))
    // The entries of the list are empty; the index has to fit currentData, which initPage()
    // therefore sets first.
    this.itemList.onRender((cell, i) => this.onUpdate(cell, this.currentData[i]))
    this.itemList.onPointer(({ type }, i) => {
      if (type === 'over' || type === 'out') this.itemList.getCell(i)?.scale(type === 'over' ? 1.05 : 1)
    })
    const { scroll, bar } = this.itemList
    scroll.wheelStep = 10
    bar.thumb.skin = 'game_res/store/page/thumb.png'
    bar.thumb.sizeGrid = '10,10,10,10'
  }

  // The child's stars

  private async updateStar() {
    // A failed request is only logged; the stars are then those that the hub knows, or 0.
    await this.still(this.hub.reqSpriteInfo().catch(debug))
    this.starFNum = this.hub.stars ?? 0
  }

  private updateStarByNet() {
    this.starFc.value = this.hub.stars ?? ''
  }

  /**
   * A story gets its count before the refresh, because onUpdate() goes by it to mark the story as
   * owned and to hide its buy button.
   */
  private async updateBill(record: BillRecord) {
    // Nobody needs a story twice.
    if (record.storeItem.type === E_ITEM_TYPE.MUSIC) record.storeItem.count = record.count
    this.itemList.refresh()
    this.hub.reqSpriteInfo().catch(debug)
    // Undefined until the first purchase has been added; store_bill then shows that there is
    // nothing.
    this.billData = await addToBill(record)
  }

  // Shelves

  private async tabClick(tab: E_ITEM_TYPE) {
    playPkBtnSound()
    this.currentTab = tab
    // Clears the shelf at once. allData is undefined now, so neither the old things nor the notice
    // of an empty shelf show during the request.
    this.showShelf()
    const { store } = this.hub
    // All taps wait under the one key 'shelf', so that a slow answer to an earlier choice doesn't
    // replace the last one: after clean, food, clean it is clean that shows.
    const answer = await this.still(loading(store.reqNewStoreData(tab)).catch(debug), 'shelf')
    // After a failure this is an empty list and not undefined, which lets the notice appear.
    // Another tap on the same tab asks again.
    this.showShelf(answer ? store.getNewStoreList() : [])
  }

  private showShelf(things?: readonly StoreItem[]) {
    this.allData = things
    // Back to the first kind, which stands for all: the kinds differ from shelf to shelf, and an
    // old index could hide everything.
    this.second = 0
    this.tabList.array = (kinds[this.currentTab] ?? []).map(() => ({}))
    this.initPage()
  }

  private secTabClicker(index: number) {
    playPkBtnSound()
    this.second = index
    this.tabList.refresh()
    this.initPage()
  }

  private initPage() {
    const { second, itemList, allData = [] } = this
    // Kind 0 lets everything through, any other only its own subType. Of things with the subTypes
    // 2, 1 and 1, kind 1 leaves the last two.
    this.currentData = allData.filter(({ subType }) => !second || subType === second)
    const isEmpty = !this.currentData.length
    itemList.array = this.currentData.map(() => ({}))
    itemList.scrollTo(0)
    itemList.visible = this.scrolldibang.visible = !isEmpty
    // An empty list says that there is nothing; undefined says that the things are still on their
    // way, and shows no notice.
    this.noData.visible = isEmpty && !!this.allData
  }

  private onUpdate(cell: Cell, item: StoreItem | undefined) {
    if (!item) return
    const isStory = item.type === E_ITEM_TYPE.MUSIC
    const isOwned = isStory && !!item.count
    cell.icon.skin = item.iconFileUrl
    cell.tabName.text = shortened(item.name, 5, 5, '..')
    cell.starFc.value = item.buyPrice
    cell.imgMusic.visible = isStory
    cell.new.visible = !!item.new
    cell.have.visible = isOwned
    cell.lock.visible = !!item.isLocked
    cell.btnBuy.visible = !isOwned
    cell.btnBuy.gray = !!item.isLocked
    // Something locked still takes a tap here, which tells the level that it needs, unless it is a
    // story. What is owned takes none.
    cell.click.mouseEnabled = !isOwned && !(isStory && item.isLocked)
    for (const node of [cell.click, cell.btnBuy]) node.on('click', this, this.btnClicker, [item])
  }

  private btnClicker(item: StoreItem) {
    playPkBtnSound()
    if (item.isLocked) return onShowTips(`青栗精灵达到${item.spriteLevel}级才可以解锁哦!`, true)
    openPage('store_details', [item, this.starFNum])
  }

  private openbillUI() {
    sayAlone(music('Shop_Voic4'))
    openPage('store_bill', this.billData)
  }

  // Ways out

  private async closeThis() {
    sound.stopEffects()
    // What was bought is in the bag now.
    this.hub.getQlInfo.reqBaglist().catch(debug)
    clearBill()
    // The event goes out only if leave() answers true, and so not before the page has closed.
    if (await this.leave()) EventNotice.instance().Emit(EVENT_CLOSE_TASK)
  }

  /** The child wants to use what it has bought. Over the playground's map, it is the map that leads there. */
  private go(type: E_ITEM_TYPE) {
    // Not waited for: the next page is put on the clock while the store is still closing.
    this.closeThis()
    if (this.enter === enterType.PROPERTY || getUIByName(E_UI_TYPE.LAYER_1, 'property')) return
    // The store's own page must have its time: the overlay lies beneath it.
    clock.once(0, CGameInfo, () => {
      // The timer is registered to CGameInfo and not to this page, which is on its way out by
      // then.
      if (type === E_ITEM_TYPE.CLEAN) publicWnd.instance().openCleanWnd()
      if (type === E_ITEM_TYPE.FOOD) publicWnd.instance().openEatWnd()
      if (type === E_ITEM_TYPE.MUSIC) publicWnd.instance().openSleepWnd()
    })
  }
}
