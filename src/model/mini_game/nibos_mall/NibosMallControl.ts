import {
  E_FLOW_TYPE,
  E_GOODS_TYPE_LIST_VALUE,
  E_OPEN_MALL_TYPE,
  E_SALE_STATUS,
  E_SIGN_NAME,
} from '../../../common/playground/mall'
import { SENSOR } from '../../../core/analytics/sensor'
import { ofChild } from '../../../core/session/of_child'
import { sayAlone } from '../../../core/sound/say_alone'
import { openAddress } from '../../open_address'
import { closeIfOpen, openPage } from '../../open_page'
import { openMall, openPublicTextPop } from '../openers/park'
import { openCleanMode, openEatMode, openSleepMode } from '../qlSprite/openers'
import { NibosMallModel } from './NibosMallModel'
import type { Category, Prop } from './records'

const { GOODS, SPRITE_FOOD, SPRITE_CLEAN, NIBOS_MUSIC } = E_GOODS_TYPE_LIST_VALUE

const NO_BUILD = 'game_res/game_public/music/no_build.wav'
/** Run: from where and from which tab the child has gone to its pet. */
const WAY = 'nibos_mall_way'

/** Opens the mall's pages, remembers where the child came from, and knows the rules that several of them share. */
export class NibosMallControl {
  private static one: NibosMallControl | undefined
  private entranceType = E_OPEN_MALL_TYPE.STATIC
  private curListType = GOODS

  static getInstance(): NibosMallControl {
    return (NibosMallControl.one ??= new NibosMallControl())
  }

  /** Where the mall's way back leads, also after a visit to the pet. */
  getEntranceView = () => this.entranceType
  setEntranceView(type: E_OPEN_MALL_TYPE) {
    this.entranceType = type
  }

  /** The tab from which the child went to its pet. */
  getListType = () => this.curListType

  // Pages

  /** Fails if it doesn't open: whoever gives way to the mall stays then. */
  async openNibosMainView(type = E_OPEN_MALL_TYPE.STATIC, toIndex = GOODS) {
    if (!(await openMall(type, toIndex))) throw new Error('商城没有打开')
  }

  openBillPage = (openType = E_FLOW_TYPE.INCOME) => openPage('bill_page', { type: openType })
  openGoodDetails = (goodsId: number | string) => openPage('goods_details', { goodsId })
  openSpritePropsDetail = (data: Prop) => openPage('props_details', { data })
  /** Of stars (0) or of coins (1). */
  openConvertRule = (showType = 0) => openPage('convert_rule', { type: showType })
  openWishPage = () => openPage('wish_goods')
  openGoodsBuySuccessTip = (isSuccess: boolean, tipText: string) =>
    openPage('nibos_buy_success_tip', { isSuccess, tipText })

  closeBillPage = () => closeIfOpen('bill_page')
  closeGoodDetails = () => closeIfOpen('goods_details')
  closeWishPage = () => closeIfOpen('wish_goods')

  async openShopClosePage() {
    if (await openPublicTextPop('商城暂停营业中!')) sayAlone(NO_BUILD)
  }

  /** Goes to the pet with what a tab sells; from there the way back leads to that tab. */
  openSpriteHome(type: E_GOODS_TYPE_LIST_VALUE) {
    this.curListType = type
    ofChild.run.write(WAY, [this.entranceType, type])
    ROOMS[type]?.(E_SIGN_NAME.NIBOS_MALL)
  }

  /** Back from the pet to that tab. After a restart only the host knows it. */
  async comeBack() {
    const way = await ofChild.run.read<[E_OPEN_MALL_TYPE, E_GOODS_TYPE_LIST_VALUE]>(WAY)
    const [entrance, tab] = way ?? [this.entranceType, this.curListType]
    await this.openNibosMainView(entrance, tab)
  }

  /** Opens what a banner or the notice leads to. */
  goToBrowerByLink(link: string, button_name?: string) {
    if (button_name) SENSOR.NIBOSMALL['青栗商城（学生端）_模块点击']({ button_name })
    openAddress(link)
  }

  // Rules

  /** As long as nobody knows the purse, whatever is in stock is for sale: the server has the last word. */
  getGoodSaleState(nowStock: number, niboPrice: number): E_SALE_STATUS {
    if (!(nowStock >= 1)) return E_SALE_STATUS.SELLOUT
    const purse = NibosMallModel.getInstance().getUserWallet()
    return purse && niboPrice > purse.qlb ? E_SALE_STATUS.LACKMONEY : E_SALE_STATUS.NORMAL
  }

  getListBtnSkin = (state: E_SALE_STATUS) =>
    `nibos_mall/mall_public/${state === E_SALE_STATUS.NORMAL ? 'img_14' : 'img_13'}.png`

  getListLabelText = (state: E_SALE_STATUS) => ['', '当前商品已抢完', '青栗币数量不足'][state]

  getStatusStrByBuyType = (status: number) => WISHES[status] ?? '---'

  getVirtualGoodsType = (type: number) => KINDS[type] ?? ''

  /** The name of a thing's category. */
  getVirtualGoodsDetailType = (category: Category | undefined, subType: unknown) =>
    category?.children?.find(({ value }) => `${value}` === `${subType}`)?.label ?? ''
}

const ROOMS: Partial<Record<E_GOODS_TYPE_LIST_VALUE, (from: 'nibosMall') => unknown>> = {
  [SPRITE_FOOD]: openEatMode,
  [SPRITE_CLEAN]: openCleanMode,
  [NIBOS_MUSIC]: openSleepMode,
}

const WISHES: Record<number, string> = { [-1]: '已取消', 1: '等待家长确认', 20: '已兑换' }

const KINDS: Record<number, string> = {
  [SPRITE_FOOD]: '精灵食物',
  [SPRITE_CLEAN]: '精灵清洁',
  [NIBOS_MUSIC]: '故事音箱',
}
