import { openOrder, orderOnce } from '../../open_orders'
import { pay } from '../../pay'
import { NibosMallModel } from './NibosMallModel'
import type { OrderNumber, Sku } from './records'

/** What the child would like to have for its coins. */
interface Wanted extends Pick<Sku, 'skuId'> {
  goodsId: number
  goodsName: string
  selNum: number
  /** Coins for one, as the child has seen it. */
  onePrice: number
}

interface Order extends OrderNumber {
  num: number
}

const nameOf = ({ goodsId, skuId }: Wanted) => `goods_${goodsId}_${skuId}`

/**
 * The number under which an exchange is placed. Placed twice it is one exchange: one that may still arrive keeps its
 * number.
 */
export async function numberOrder(wanted: Wanted): Promise<OrderNumber> {
  const { goodsId, skuId, selNum } = wanted
  const open = await openOrder<Order>(nameOf(wanted))
  return open?.num === selNum ? open : NibosMallModel.getInstance().reqGoodsOrder(goodsId, skuId, selNum)
}

/**
 * Asks the child's parents for it. Its wishes tell whether that has arrived. If it costs more by now, nothing is sent, and
 * `CostsMore` has the new price.
 */
export function placeOrder(wanted: Wanted, number: OrderNumber): Promise<Order> {
  const { goodsId, skuId, goodsName, selNum, onePrice } = wanted
  const model = NibosMallModel.getInstance()
  return orderOnce(nameOf(wanted), (name) =>
    pay({
      name,
      order: { ...number, num: selNum },
      look: () => model.countWishes(goodsName),
      price: {
        seen: onePrice,
        now: async () => {
          const { skuList } = await model.reqGoodsDetailById(goodsId)
          return skuList.find((sku) => sku.skuId === skuId)?.niboPrice
        },
        coins: '青栗币',
      },
      send: () => model.reqGoodsBuyByIdAndNum(goodsId, skuId, selNum, number.orderNumber, number.sign),
      isSame: ({ orderNumber }) => orderNumber === number.orderNumber,
    }),
  )
}
