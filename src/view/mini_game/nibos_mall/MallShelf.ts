/*
 * Loads the things of one tab, turns them into rows of the list, and opens the details of what is
 * tapped. Goods for coins and things for the pet are kept in separate lists, of which only the
 * current tab's is filled. `show` asks and then draws; `redraw` makes the rows anew from what is
 * already there. Every `show` and `clear` takes a new number, so that an answer that comes too
 * late is dropped.
 */
import { E_GOODS_TYPE_LIST_VALUE, E_SALE_STATUS, SALE_STATUS_STR } from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { debug } from '../../../core/tools/log'
import type { Label } from '../../../engine/nodes/label'
import { listOf } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { NibosMallControl } from '../../../model/mini_game/nibos_mall/NibosMallControl'
import { NibosMallModel } from '../../../model/mini_game/nibos_mall/NibosMallModel'
import type { Good, Prop } from '../../../model/mini_game/nibos_mall/records'
import type { E_ITEM_TYPE } from '../../../model/mini_game/store/CSTORE'
import { fitText } from '../../fit_text'
import { NoCards } from '../../main_ui/strip/NoCards'
import type { MallFilter } from './MallFilter'
import type { MallNodes } from './nodes'

const { GOODS, NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE

/** Height of a name's two lines. */
const NAME = 66

/**
 * Taken from the list itself, so that both kinds of rows fit the same cell.
 */
type Row = MallNodes['listOne']['array'][number]

/** The shelf: goods for coins, or a tab's things for the pet. */
export class MallShelf {
  private tab = GOODS
  private goods: Good[] = []
  private props: Prop[] = []
  /** The category that is shown; 0 is all. */
  private category = 0
  /**
   * Number of the latest request; an answer that carries an older one is ignored.
   */
  private asked = 0
  private readonly control = NibosMallControl.getInstance()
  private readonly empty: NoCards

  constructor(
    private readonly page: MallNodes,
    private readonly filter: MallFilter,
  ) {
    this.empty = new NoCards(page.imgNoListShow, page, () => this.reload())
    page.listOne.onRender((cell, index) => {
      fitText(cell.childByName<Label>('labProductName')!, undefined, NAME)
      for (const place of [cell, cell.childByName('starBox')!]) fitText(place.childByName<Label>('labNibosPrice')!)
      // Cells are rendered again and again, so the old listener goes first: otherwise one tap
      // would open several things, some by an outdated index.
      for (const [name, part] of PARTS)
        cell.childByName(name)!.offAll('click').on('click', this, this.open, [index, part])
    })
  }

  /** Nothing is there to be shown, or nobody knows yet. */
  clear(why?: 'none') {
    // Makes an answer that is still on its way too old to bring the list back.
    this.asked++
    this.hide(why)
  }

  /** Puts a tab's things on the shelf, unless another one is wanted by then. `isAlone`: nobody has asked for them. */
  async show(tab: E_GOODS_TYPE_LIST_VALUE, category = 0, isAlone = false) {
    const asked = ++this.asked
    this.tab = tab
    this.category = category
    if (!isAlone) this.empty.show(undefined)
    // A failure is only logged here; the missing answer then stands for it below.
    const asking = loading<Good[] | Prop[]>(tab === GOODS ? this.askGoods() : this.askProps(tab)).catch(debug)
    const things = await this.page.still(asking)
    // A refresh nobody asked for leaves the old things on the shelf when it fails, rather than
    // putting a failure in their place.
    if (asked !== this.asked || (isAlone && !things)) return
    // The other tab's list is emptied, so nothing of it can be drawn or opened.
    this.goods = tab === GOODS ? ((things as Good[]) ?? []) : []
    this.props = tab === GOODS ? [] : ((things as Prop[]) ?? [])
    // No answer at all offers another try; an answer without goods says that there are none.
    if (!things || (tab === GOODS && !things.length)) return this.hide(things ? 'none' : 'failed')
    this.redraw()
    this.empty.show(undefined)
    this.page.listOne.visible = true
    // A refresh nobody asked for keeps the place the child has scrolled to.
    if (!isAlone) this.page.listOne.tweenTo(0, 300)
  }

  /** Shows its things anew: something may have been bought meanwhile. */
  reload(isAlone = false) {
    this.show(this.tab, this.category, isAlone)
  }

  /** One of the tab's categories was chosen. */
  narrow(category: number) {
    // Goods are narrowed by the server, so they are asked for again. Props are all here already
    // and are only filtered.
    if (this.tab === GOODS) return void this.show(GOODS, category)
    this.category = category
    this.redraw()
    this.page.listOne.tweenTo(0, 300)
  }

  /** The purse has changed, and with it what the child can have. */
  redraw() {
    const { tab } = this
    // Rows keep the order of their source, since `open` finds the thing by the row's index.
    this.page.listOne.array =
      tab === GOODS ? this.goods.map((good) => this.goodRow(good)) : this.shown.map((prop) => this.propRow(prop))
  }

  private get shown(): Prop[] {
    const { category, props } = this
    // With category 3 only props whose subType is 3 or '3' stay; 0 lets all of them through.
    return category ? props.filter(({ subType }) => Number(subType) === category) : props
  }

  private hide(why?: 'none' | 'failed') {
    this.page.listOne.visible = false
    this.empty.show(why)
  }

  private async askGoods() {
    // 0 means all, which is asked for by naming no category.
    const { list } = await NibosMallModel.getInstance().reqGoodsListByClassifyId(this.category || undefined)
    // Goods without a SKU must go: `goodRow` and `openGood` read the first one without a check.
    return listOf(list).filter((good) => good?.skuList?.length)
  }

  private async askProps(tab: E_GOODS_TYPE_LIST_VALUE) {
    const { store } = CGameInfo.instance()
    await store.reqNewStoreData(tab as unknown as E_ITEM_TYPE)
    // Read only after the request above is done, because the store keeps the list and this call
    // hands it out.
    return (store.getNewStoreList() ?? []) as unknown as Prop[]
  }

  /**
   * Only the first SKU counts for stock and price. Price and coin show just in the NORMAL state;
   * in any other a status text takes their place. The price in yuan also needs a value that is not
   * empty or 0.
   */
  private goodRow({ goodsName, img, skuList: [{ nowStock, niboPrice, rmbPrice }] }: Good): Row {
    const state = this.control.getGoodSaleState(nowStock, niboPrice)
    const isForSale = state === E_SALE_STATUS.NORMAL
    return {
      labProductName: goodsName,
      imgGoodsSkin: { skin: img?.[0] ?? '', width: 340, height: 220 },
      imgSpriteRedBg: { visible: false, skin: '' },
      imgMaskGray: { visible: state === E_SALE_STATUS.SELLOUT },
      imgWriteMask: { visible: true },
      btnGray: { skin: this.control.getListBtnSkin(state) },
      starBox: { visible: false },
      imgNibosCoin: { visible: isForSale },
      imgLine: { visible: isForSale && !!rmbPrice },
      labNibosPrice: { visible: isForSale, text: `${niboPrice}` },
      labYuan: { visible: isForSale && !!rmbPrice, text: `￥${rmbPrice}` },
      labGoogsStatus: { visible: !isForSale, text: this.control.getListLabelText(state) },
    }
  }

  private propRow(prop: Prop): Row {
    const { name, iconFileUrl, buyPrice } = prop
    const isOwned = this.isOwned(prop)
    // With 5 stars a prop for 5 can be bought and one for 6 cannot. An owned story never can,
    // whatever the purse holds.
    const canBuy = !isOwned && buyPrice <= this.stars
    const hidden = { visible: false }
    return {
      labProductName: name,
      imgGoodsSkin: { skin: iconFileUrl, width: 200, height: 200 },
      imgSpriteRedBg: { visible: true, skin: 'nibos_mall/mall_main/img_56.png' },
      imgMaskGray: hidden,
      imgWriteMask: hidden,
      btnGray: { skin: this.control.getListBtnSkin(canBuy ? E_SALE_STATUS.NORMAL : E_SALE_STATUS.LACKMONEY) },
      starBox: { visible: canBuy, labNibosPrice: `${buyPrice}` },
      imgNibosCoin: hidden,
      imgLine: hidden,
      labNibosPrice: hidden,
      labYuan: hidden,
      labGoogsStatus: { visible: !canBuy, text: isOwned ? '你已拥有该故事' : '星星数量不足' },
    }
  }

  /** As long as nobody knows the purse, all can be tried: the store has the last word. */
  private get stars(): number {
    // Every price is below infinity, so an unknown purse greys out nothing.
    return NibosMallModel.getInstance().getUserWallet()?.star ?? Number.POSITIVE_INFINITY
  }

  /** Nobody needs a story twice. */
  private isOwned = ({ count }: Prop) => this.tab === NIBOS_MUSIC && Number(count) > 0

  private open(index: number, part: Part) {
    // Props are looked up in the narrowed list, as that is what the rows were made from. An index
    // beyond the list gives undefined, which both openers ignore.
    if (this.tab === GOODS) this.openGood(this.goods[index], part)
    else this.openProp(this.shown[index], part)
  }

  private openGood(good: Good | undefined, part: Part) {
    if (!good) return
    const { goodsId, goodsName, classifyName, skuList } = good
    const [{ nowStock, niboPrice, rmbPrice }] = skuList
    SENSOR.NIBOSMALL['青栗商城（学生端）_实体商品']({
      button_name: `青栗商城（学生端）-实体商品${part}`,
      button_statue: SALE_STATUS_STR[this.control.getGoodSaleState(nowStock, niboPrice)],
      qingli_goods_name: goodsName,
      qingli_goods_type: classifyName,
      qingli_goods_price: `${niboPrice}`,
      qingli_goods_RMB: `${rmbPrice}`,
    })
    this.control.openGoodDetails(goodsId)
  }

  private openProp(prop: Prop | undefined, part: Part) {
    if (!prop) return
    const { type, subType, name, buyPrice } = prop
    SENSOR.NIBOSMALL['青栗商城（学生端）_虚拟商品']({
      button_name: `青栗商城（学生端）-虚拟商品${part}`,
      button_statue: buyPrice > this.stars ? '星星不足' : '售卖中',
      virtual_goods_firsttype: this.control.getVirtualGoodsType(type),
      virtual_goods_name: name,
      virtual_goods_type: this.control.getVirtualGoodsDetailType(this.filter.groupOf(type), subType),
      virtualgoods_price: `${buyPrice}`,
    })
    // A tap on an owned story is reported, but opens nothing.
    if (!this.isOwned(prop)) this.control.openSpritePropsDetail(prop)
  }
}

/** What can be tapped of a thing, and how reports name it. */
const PARTS = [
  ['btnGray', '价格按钮'],
  ['imgGoodsSkin', '缩略图'],
  ['labProductName', '缩略图'],
] as const
/**
 * Either of the two report names, taken from the table so that a new part needs no second entry.
 */
type Part = (typeof PARTS)[number][1]
