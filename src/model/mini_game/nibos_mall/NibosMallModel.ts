import { EVENT_CHILD_LEFT } from '../../../common/events'
import { E_NIBOS_EVENT } from '../../../common/playground/mall'
import { EventNotice } from '../../../core/event/EventNotice'
import { listOf, mustTell } from '../../answers'
import { ask } from '../../ask'
import { loading } from '../../loading'
import type {
  Banner,
  Category,
  Expense,
  Good,
  Income,
  Listed,
  Notice,
  OrderNumber,
  Prop,
  Purse,
  Rules,
  Wish,
} from './records'

export const reqNibos = {
  credits: 'v1/app/StarShop/credits',
  banners: 'v1/app/StarShop/banners',
  notice: 'v1/app/StarShop/notice',
  categories: 'v1/app/StarShop/categories',
  qlbIncome: 'v1/app/StarShop/bill/qlb/income',
  qlbExpenses: 'v1/app/StarShop/bill/qlb/expenses',
  goodList: '/v1/app/StarShop/physicalGoods/list',
  physicalGoods: '/v1/app/StarShop/my/physicalGoods/list',
  convertrule: '/v1/app/StarShop/rules',
  spriteLikeProps: '/v1/app/StarShop/items/hot',
  goodsDetails: '/v1/app/StarShop/physicalGoods/detail',
  creareOrderNo: '/v1/app/StarShop/physicalGoods/createOrderNo',
  placeOrder: '/v1/app/StarShop/physicalGoods/placeOrder',
} as const

/** All of a list at once. */
const ALL = 200

/** What the mall's server is asked. It keeps the child's purse; all else is its caller's. */
export class NibosMallModel {
  private static one: NibosMallModel | undefined
  private purse: Purse | undefined

  static getInstance(): NibosMallModel {
    return (NibosMallModel.one ??= new NibosMallModel())
  }

  private constructor() {
    // Another child's coins must never be seen.
    EventNotice.instance().AddNotice(EVENT_CHILD_LEFT, this, () => {
      this.purse = undefined
    })
  }

  /** Nothing before the first answer. */
  getUserWallet = () => this.purse

  /** Asks for the purse; whoever shows it hears `EVENT_FLUSH_WALLET`, and before that `callback` is called. */
  async reqUserWallet(receiver?: object, callback?: () => void): Promise<Purse> {
    const { qlb, star, ...more } = mustTell(await read<Purse>('credits'), 'qlb', 'star')
    // They are compared with prices, which may come as texts.
    const purse = { ...more, qlb: Number(qlb) || 0, star: Number(star) || 0 }
    this.purse = purse
    if (receiver) callback?.call(receiver)
    EventNotice.instance().Emit(E_NIBOS_EVENT.EVENT_FLUSH_WALLET)
    return purse
  }

  // The shop's front
  reqRightBannerList = () => askList<Banner>('banners')
  reqLeftScrollNotice = () => read<Notice | null>('notice')
  reqGoodsTypeList = () => askList<Category>('categories')
  reqRuleList = async () => mustTell(await read<Rules>('convertrule'), 'qlb', 'starPictureUrl')
  /** What pets like most, of one kind. */
  reqSpriteLikeProps = (type: number) => askList<Prop>('spriteLikeProps', { type })

  // Goods
  /** Without a category all of them. */
  reqGoodsListByClassifyId = (classifyId?: number, pageNum = 1, pageSize = ALL) =>
    askList<Good>('goodList', { ...(classifyId !== undefined && { classifyId }), pageNum, pageSize })
  reqGoodsDetailById = (goodsId: number | string) => read<Good>('goodsDetails', { goodsId }).then(sellable)

  // An exchange: a number first, then the order itself. The same number twice is one order.
  reqGoodsOrder = (goodsId: number, skuId: number | string, num: number) =>
    read<OrderNumber>('creareOrderNo', { goodsId, skuId, num })
  reqGoodsBuyByIdAndNum = (
    goodsId: number,
    skuId: number | string,
    num: number,
    orderNumber: OrderNumber['orderNumber'],
    sign: OrderNumber['sign'],
  ) => read('placeOrder', { goodsId, skuId, num, orderNumber, sign })

  // What was exchanged, earned and spent
  reqMyOrderList = (pageNum = 1, pageSize = ALL) => loading(askList<Wish>('physicalGoods', { pageNum, pageSize }))
  /** How often the child has exchanged something for a good. The good of an old wish may be gone. */
  async countWishes(goodsName: string): Promise<number> {
    const { list } = await askList<Wish>('physicalGoods', { pageNum: 1, pageSize: ALL })
    return listOf(list).filter(({ goodsInfo }) => goodsInfo?.name === goodsName).length
  }
  reqQlbIncome = (pageNum: number, pageSize: number) => askList<Income>('qlbIncome', { pageNum, pageSize })
  reqQlbExpenses = (pageNum: number, pageSize: number) => askList<Expense>('qlbExpenses', { pageNum, pageSize })
}

/** The mall never shows what was kept from another day. */
async function read<T>(key: keyof typeof reqNibos, body?: object): Promise<T> {
  return (await ask.mall<T>(reqNibos[key], body)).respData
}

/** Fails if it isn't even said how many there are. */
const askList = async <T>(key: keyof typeof reqNibos, reqData?: Record<string, unknown>) =>
  mustTell(await read<Listed<T>>(key, reqData), 'list', 'total')

/** Fails for a good of which nobody knows what it costs. */
function sellable(good: Good): Good {
  if (!listOf(good?.skuList).length) throw new Error('没有这件商品')
  return good
}
