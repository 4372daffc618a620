/*
 * Sells a fixed list of wares for a child's coins and keeps its orders, its income and the pieces
 * it has bought. Ordering takes two steps: numberOrder notes an order without a status and hands
 * out a sign, then placeOrder needs both number and sign to take the coins. What is listed as
 * wishes, expenses or frozen coins is worked out from the orders each time, and an order that was
 * only numbered appears in none of them.
 */
import { type Child, isNew, kept } from '../../family'
import { type Answer, ok, refuse } from '../../route'
import { serverTime } from '../lesson/lessons'

// The coin mall: what it sells, and what children ordered there.

interface Ware {
  goodsId: number
  goodsName: string
  /** Number of its category. */
  classify: number
  price: number
  /**
   * The bare file name: pictureOf adds folder and ending, and goodOf also builds the pink and blue
   * variants from it.
   */
  picture: string
  restricteType?: number
  /**
   * The most pieces that placeOrder accepts in one order; 0 or nothing means no such limit.
   */
  restricteNum?: number
  /**
   * Pieces before this child bought any. Without a value stockOf takes 20, while a 0 stays 0 and
   * means sold out.
   */
  stock?: number
}

/**
 * Every ware's classify must be one of these values, because goodOf reads the label without
 * checking that it found one.
 */
const categories = [
  { value: 11, label: '玩具' },
  { value: 12, label: '文具' },
  { value: 13, label: '运动' },
]

const ware = (
  goodsId: number,
  goodsName: string,
  classify: number,
  price: number,
  picture: string,
  more: Partial<Ware> = {},
): Ware => ({ goodsId, goodsName, classify, price, picture, ...more })

/**
 * The orders below name some of these by goodsId and look them up without a check, so a ware that
 * is ordered there can't simply be removed.
 */
const wares = [
  ware(501, '抱抱小熊', 11, 120, 'teddy-bear', { restricteType: 1, restricteNum: 1 }),
  ware(502, '彩虹风筝', 13, 60, 'kite', { restricteType: 4, restricteNum: 3 }),
  ware(503, '画画套装', 12, 90, 'artist-palette', { restricteType: 3, restricteNum: 2 }),
  ware(504, '小机器人', 11, 300, 'robot'),
  ware(505, '足球', 13, 80, 'soccer-ball'),
  ware(506, '小书包', 12, 260, 'backpack', { restricteType: 1, restricteNum: 1 }),
  ware(507, '彩色蜡笔', 12, 30, 'crayon', { restricteType: 2, restricteNum: 2 }),
  ware(508, '溜溜球', 11, 25, 'yo-yo', { stock: 0 }),
  ware(509, '望远镜', 11, 150, 'telescope'),
  ware(510, '滑板', 13, 480, 'skateboard'),
  ware(511, '拼图', 11, 45, 'puzzle-piece'),
]

interface Order {
  orderNumber: string
  goodsId: number
  num: number
  /** -1 cancelled, 1 waits for the parents, 20 exchanged; nothing as long as it was only numbered. */
  status?: number
  time: string
}

interface Income {
  tranReasonName: string
  getTime: string
  count: number
}

const day = (ago: number) => {
  const date = new Date(Date.now() - ago * 86_400_000)
  return `${date.toISOString().slice(0, 10)} 10:00`
}

/**
 * Newest first, as numberOrder keeps it: Q1000 is 3 days old, Q1005 is 48. Only Q1000 has status
 * 1, so frozenOf starts at 120 for this child.
 */
const orders = kept('mallOrders', ({ past }): Order[] =>
  past === 'years'
    ? [501, 502, 503, 505, 507, 511].map((goodsId, i) => ({
        orderNumber: `Q${1000 + i}`,
        goodsId,
        num: 1 + (i % 2),
        status: [1, 20, 20, -1, 20, 20][i],
        time: day(3 + i * 9),
      }))
    : [],
)

/** Enough for three pages. */
const income = kept('mallIncome', (child): Income[] =>
  Array.from({ length: isNew(child) ? 0 : 23 }, (_, i) => ({
    tranReasonName: ['完成课后练习', '按时上课', '专题巩固满分', '连续学习七天'][i % 4],
    getTime: day(1 + i * 2),
    count: [5, 10, 20, 15][i % 4],
  })),
)

/**
 * Pieces by goodsId, counted by placeOrder only; the orders a child starts with don't lower the
 * stock.
 */
const sold = kept('mallSold', (): Record<number, number> => ({}))

const wareOf = (id: number | string) => wares.find(({ goodsId }) => goodsId === Number(id))
const stockOf = (child: Child, { goodsId, stock = 20 }: Ware) => stock - (sold(child)[goodsId] ?? 0)
const pictureOf = ({ picture }: Ware) => `/pictures/mall/${picture}.png`

const goodOf = (child: Child, ware: Ware) => ({
  goodsId: ware.goodsId,
  goodsName: ware.goodsName,
  classifyName: categories.find(({ value }) => value === ware.classify)!.label,
  img: [pictureOf(ware), ...['pink', 'blue'].map((ground) => `/pictures/mall/${ware.picture}_${ground}.png`)],
  skuList: [
    { skuId: ware.goodsId * 10, niboPrice: ware.price, rmbPrice: ware.price / 2, nowStock: stockOf(child, ware) },
  ],
  restricteType: ware.restricteType ?? 0,
  restricteNum: ware.restricteNum ?? 0,
  settlementDate: 7,
})

export const goodsIn = (child: Child, classify?: number) =>
  wares.filter((ware) => !classify || ware.classify === classify).map((ware) => goodOf(child, ware))

export function goodWithDetails(child: Child, id: number): Answer {
  const ware = wareOf(id)
  if (!ware) return refusal(41000, '这件商品已经下架啦')
  const detailsMedia = [`/pictures/mall/details_${ware.picture}.png`, '/pictures/mall/how_it_works.png']
  return ok({ ...goodOf(child, ware), detailsMedia })
}

/** The mall's own envelope has its words in another field. */
const refusal = (code: number, errorMsg: string): Answer => ({ ...refuse(code, errorMsg), errorMsg }) as Answer

export function numberOrder(child: Child, goodsId: number, num: number): Answer {
  // Numbers follow the length of the list, which stays unique because orders are never removed:
  // after the six of the older child comes Q1006.
  const orderNumber = `Q${1000 + orders(child).length}`
  orders(child).unshift({ orderNumber, goodsId, num, time: serverTime(Date.now()) })
  return ok({ orderNumber, sign: `sign-${orderNumber}` })
}

/** The same number twice is one order. */
export function placeOrder(child: Child, orderNumber: string, sign: string): Answer {
  const order = orders(child).find((one) => one.orderNumber === orderNumber)
  if (!order || sign !== `sign-${orderNumber}`) return refusal(41001, '订单不见了，请重新兑换')
  // An order with any status was dealt with before, so a repeated call answers ok and takes no
  // more coins.
  if (order.status) return ok()
  const ware = wareOf(order.goodsId)!
  const cost = ware.price * order.num
  // All refusals come before the first change, so a refused order keeps no status and can be
  // placed again later, for instance with more coins.
  if (stockOf(child, ware) < order.num) return refusal(41002, '该商品库存不足啦')
  if (cost > child.coins) return refusal(41003, '青栗币不够啦，再去赚一些吧')
  if (ware.restricteNum && order.num > ware.restricteNum) return refusal(41004, '超过可以兑换的数量啦')
  // The coins go at once, though the order still waits for the parents: two kites take 120.
  child.coins -= cost
  sold(child)[ware.goodsId] = (sold(child)[ware.goodsId] ?? 0) + order.num
  order.status = 1
  return ok()
}

/**
 * A cancelled order stays in, since -1 is truthy too; wishesOf shows it, and expensesOf filters it
 * out itself.
 */
const placed = (child: Child) =>
  orders(child)
    .filter(({ status }) => status)
    .map((order) => ({ ...order, ware: wareOf(order.goodsId)! }))

export const wishesOf = (child: Child) =>
  placed(child).map(({ ware, time, status }) => ({
    goodsInfo: { thumb: pictureOf(ware), price: ware.price, name: ware.goodsName },
    applyTime: `${time}:00`,
    status,
  }))

export const incomeOf = income

export const expensesOf = (child: Child) =>
  placed(child)
    .filter(({ status }) => status !== -1)
    .map(({ ware, num, time }) => ({
      goodsUrl: pictureOf(ware),
      goodsName: ware.goodsName,
      goodsCount: num,
      expenseTime: time,
      count: ware.price * num,
    }))

/** What still waits for the parents. */
export const frozenOf = (child: Child) =>
  placed(child)
    .filter(({ status }) => status === 1)
    .reduce((sum, { ware, num }) => sum + ware.price * num, 0)

export const mallCategories = [
  { value: -1, label: '青栗商品', children: categories },
  {
    value: 1,
    label: '精灵食物',
    children: [
      { value: 1, label: '水果' },
      { value: 2, label: '饮料' },
      { value: 3, label: '正餐' },
    ],
  },
  { value: 2, label: '精灵清洁', children: [] },
  { value: 4, label: '故事音箱', children: [] },
]
