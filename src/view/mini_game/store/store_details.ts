/*
 * Shows one thing of the store and buys as many of it as the child has chosen. A tap on btnBuy
 * runs buyItem(), which has order() send the request and goes by its result: a count above zero is
 * announced to the store and leads to store_succeed, undefined leads to store_failed, and zero
 * closes the page. CostsMore passes through both to showRise(), which shows the new price and
 * leaves the decision to another tap. The total is worked out from count and price whenever it is
 * needed.
 */
import { EVENT_ITEM_DISPATCHER, EVENT_STORE_GO } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { sayAlone } from '../../../core/sound/say_alone'
import { pause } from '../../../core/tools/at_most'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import type { Playback } from '../../../engine/sound/playback'
import { sound } from '../../../engine/sound/sound'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { BillRecord } from '../../../model/mini_game/store/bill'
import { TooFewStars } from '../../../model/mini_game/store/buy'
import { E_ITEM_TYPE, type StoreItem } from '../../../model/mini_game/store/CSTORE'
import { openPage } from '../../../model/open_page'
import type { Given, GivenTo } from '../../../model/pages/all'
import { CostsMore } from '../../../model/pay'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { store_details as layout } from '../../../ui/mini_game/store/store_details'
import { closer, darken } from '../common_win/window'
import { shortened } from './tabs'

const MOST = 10
/** The child sees that something happens before it hears what came of it. */
const SUSPENSE = 1500

const voice = (name: string) => `game_res/store/music/${name}.wav`
/**
 * Icon, words and the field of the item that holds the amount. A type without an entry, such as
 * MUSIC, hides both icon and words.
 */
const itemIconRes = {
  [E_ITEM_TYPE.FOOD]: ['game_res/store/page/jsjm_pic_jingshi.png', '饱腹+', 'hunger'],
  [E_ITEM_TYPE.CLEAN]: ['game_res/store/page/jsjm_pic_qingjie.png', '清洁+', 'clean'],
} as const

/** How many the child wants is noted there, for a restart. */
type Params = Given<'store_details'>

/** A thing of the star store: what it does, what it costs, and how many the child wants. */
export class store_details extends Page(layout) {
  private readonly hub = CGameInfo.instance()
  private params!: Params
  private itemData!: StoreItem
  private starNumber = 0
  private itemNumber = 1
  private leave!: () => Promise<boolean>
  /** What it is, as it is read out. */
  private reading: Playback | undefined

  override setPageData(_open: ParamRespOpenUI, params: Given<'store_details'>) {
    const [item, stars, count = 1] = params
    // The array itself is kept, because changeItemNum() writes the count to its third place, where
    // the line above finds it after a restart.
    this.params = params
    this.itemData = item
    this.starNumber = stars
    this.itemNumber = count
    this.leave = closer(this, this.board, this.bg)
    for (const node of [this.closeBtn, this.bg]) node.on('click', this, () => this.closeThis())
    this.btnBuy.on('click', this, this.buyHandler)
    this.reduce.on('click', this, () => this.changeItemNum(-1))
    this.add.on('click', this, () => this.changeItemNum(1))
    this.btnSound.on('click', this, this.playSound)
    // When the child goes off to use what it has bought, this page has to close along with the
    // store.
    EventNotice.instance().AddNotice(EVENT_STORE_GO, this, this.closeThis)
    darken(this.bg)
    this.updataUI()
  }

  override onPageClose() {
    this.reading?.stop()
  }

  private get total(): number {
    return this.itemNumber * this.itemData.buyPrice
  }

  private updataUI() {
    const item = this.itemData
    const isStory = item.type === E_ITEM_TYPE.MUSIC
    this.img.skin = item.iconFileUrl
    this.price.value = item.buyPrice
    this.labName.text = isStory ? item.name : shortened(item.name, 6, 4, '...')
    this.labDes.text = `${item.description ?? ''}`
    this.btnSound.visible = !!item.descVoiceFileUrl
    this.labZhihui.text = `智慧值+${item.wisdom ?? 0}`
    this.propertyLab2.text = `心情+${item.mood ?? 0}`
    const [icon, words, field] = itemIconRes[item.type as keyof typeof itemIconRes] ?? []
    this.biandong.visible = this.propertyLab1.visible = !!icon
    if (icon) {
      this.biandong.skin = icon
      this.propertyLab1.text = `${words}${item[field] ?? 0}`
    }
    const { imgBoard, add, reduce, buyNum, propertyicon2, propertyLab2, zhihui, labZhihui } = this
    for (const node of [imgBoard, add, reduce, buyNum, propertyicon2, propertyLab2, zhihui, labZhihui])
      node.visible = !isStory
    // A change by 0 leaves the count as it is, but writes the total anew, which must follow a
    // changed price.
    this.changeItemNum(0)
  }

  private changeItemNum(by: -1 | 0 | 1) {
    // Keeps the count from 1 to 10: one less than 1 gives 1 again, and one more than 10 gives 10.
    this.itemNumber = Math.max(1, Math.min(this.itemNumber + by, MOST))
    this.params[2] = this.itemNumber
    this.add.disabled = this.itemNumber === MOST
    this.buyNum.value = this.itemNumber
    this.totalPrice.value = this.total
  }

  /** Reads out what it is. */
  private readonly playSound = oneAtATime(async () => {
    const path = this.itemData.descVoiceFileUrl as string
    // Other voices may have cut it off.
    if (this.reading?.destroyed === false) return
    const isThere = await this.still(loading(sound.load(path), this))
    // `reading` is emptied when the sound has ended. Until then the check above keeps another tap
    // from starting it a second time, unless the playback has been destroyed.
    if (isThere) this.reading = sound.play(path, { owner: this, done: () => (this.reading = undefined) })
  })

  // Buying: one at a time

  private readonly buyHandler = oneAtATime(async () => {
    playPkBtnSound()
    // The purchase goes on even if the page closes meanwhile, so buyItem() and showRise() look at
    // `destroyed` before they touch the page or open another.
    await this.still(this.buyItem().catch((error) => this.showRise(error)))
  })

  /** The child sees the new price before it pays that, or doesn't. */
  private showRise(error: unknown) {
    if (!(error instanceof CostsMore)) throw error
    // order() and the total both read the price from here, so the next tap orders at the new one.
    // From 10 to 15, two pieces go from 20 to 30.
    this.itemData.buyPrice = error.price
    if (!this.destroyed) this.updataUI()
  }

  private async buyItem() {
    const { itemData: item } = this
    const count = await loading(this.order())
    // Undefined stands for too few stars and 0 for any other failure, so this check must come
    // before the one for a falsy count.
    if (count === undefined) return this.destroyed ? undefined : this.tell('Shop_Voic7', 'store_failed')
    if (!count) {
      this.closeThis()
      return sayAlone(voice('Shop_Voic7'))
    }
    const record: BillRecord = { storeItem: item, count, star: this.starNumber }
    // Comes before the look at `destroyed`: a store that is still open has to put the purchase on
    // its bill even if this page is gone.
    EventNotice.instance().Emit(EVENT_ITEM_DISPATCHER, record)
    const reqObj = { itemid: item.id, itemName: item.name, itemNumber: count, starNumber: count * item.buyPrice }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.BUYFOODCLEAN, reqObj })
    if (!this.destroyed) return this.tell('Shop_Voice6', 'store_succeed', { data: item, num: count })
    // The child has gone on, perhaps to where it needs what it has bought.
    onShowTips('购买成功！', true)
    this.hub.getQlInfo.reqBaglist().catch(debug)
  }

  /** How many the child has got; nothing if it has too few stars. */
  private async order(): Promise<number | undefined> {
    // The price that the child has seen goes along with the order; if the thing has become dearer,
    // CostsMore comes back and nothing is bought.
    const { id: item_id, buyPrice: price, type } = this.itemData
    const wanted = { item_id, count: this.itemNumber, source: '购买道具' }
    let count = 0
    try {
      ;({ count } = await this.hub.store.reqBuyItem(wanted, { price, type, isCounted: true }))
    } catch (error) {
      // CostsMore has to get out, since showRise() needs its price. Too few stars give undefined,
      // and whatever else goes wrong leaves the count at 0.
      if (error instanceof CostsMore) throw error
      if (error instanceof TooFewStars) return undefined
    }
    // Reached after a purchase and after an ordinary failure; the two cases above are told without
    // this wait.
    await pause(SUSPENSE)
    return count
  }

  private tell<N extends 'store_succeed' | 'store_failed'>(said: string, page: N, ...given: GivenTo<N>) {
    sayAlone(voice(said))
    return openPage(page, ...given)
  }

  private async closeThis() {
    // Taps, a failed purchase and EVENT_STORE_GO all lead here, so the page may be gone already.
    // Taps are shut off while it closes, and the balance is asked for only if leave() answers
    // true.
    if (this.destroyed) return
    this.mouseEnabled = false
    if (await this.leave()) this.hub.reqSpriteInfo().catch(debug)
  }
}
