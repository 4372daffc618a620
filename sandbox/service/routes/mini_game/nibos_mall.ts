/*
 * Serves the star shop: what a child owns, the goods and their categories, orders, and the bill.
 * Goods, wishes and both sides of the bill are full lists from the shared state, which are cut
 * into pages here. Ordering takes two requests: the first asks for an order number, the second
 * places the order with that number and a sign.
 */
import { isNew } from '../../family'
import { type Ask, ok, routes } from '../../route'
import {
  expensesOf,
  frozenOf,
  goodsIn,
  goodWithDetails,
  incomeOf,
  mallCategories,
  numberOrder,
  placeOrder,
  wishesOf,
} from '../../state/mini_game/nibos_mall'
import { items } from '../../state/mini_game/store'

/**
 * Pages count from 1; a page number of 0 would make the first bound negative.
 */
interface Paging {
  pageNum: number
  pageSize: number
}

/**
 * The total counts the whole list, not the page, so the client can tell whether more follows. Page
 * 2 with a size of 10 is slice(10, 20), and a page past the end is an empty list.
 */
const page = <T>(all: T[], { pageNum, pageSize }: Paging) => ({
  total: all.length,
  list: all.slice((pageNum - 1) * pageSize, pageNum * pageSize),
})

/**
 * Sent by the rules route as questions with their answers; the numbered points are part of the
 * text.
 */
const qlb = [
  {
    title: '怎样得到青栗币？',
    content: '1.按时来上课。2.认真完成课后练习。3.专题巩固得到满分，还会多得一些青栗币。',
  },
  { title: '怎样兑换商品？', content: '1.选一件喜欢的商品，发起兑换。2.请爸爸妈妈确认。3.等快递叔叔送到家。' },
  { title: '青栗币会过期吗？', content: '每一枚青栗币可以保存一年，快过期的时候账单里会告诉你。' },
  { title: '可以退货吗？', content: '商品有问题的时候，请爸爸妈妈联系老师。' },
]

/**
 * The detail and the two order routes hand on the answer of the state functions without wrapping
 * it in ok, as those decide themselves between success and refusal. The hot items are the first
 * three of the asked type, in the order of the store. New children have no coins about to expire.
 */
export default routes({
  'v1/app/StarShop/credits': ({ child }) =>
    ok({ qlb: child.coins, star: child.stars, qlbFrozen: frozenOf(child), qlbAboutToExpire: isNew(child) ? 0 : 30 }),
  'v1/app/StarShop/banners': () =>
    ok({
      list: ['gifts', 'sports', 'reading'].map((name) => ({
        imgPath: `/pictures/mall/banner_${name}.png`,
        link: `https://example.com/${name}`,
      })),
    }),
  'v1/app/StarShop/notice': () =>
    ok({ content: '新学期的礼物到啦！快来看看有没有你喜欢的，和爸爸妈妈一起选一件吧。', url: '' }),
  'v1/app/StarShop/categories': () => ok({ list: mallCategories }),
  'v1/app/StarShop/rules': () => ok({ qlb, starPictureUrl: '/pictures/mall/star_rules.png' }),
  'v1/app/StarShop/items/hot': ({ body: { type } }: Ask<{ type: number }>) =>
    ok({ list: items.filter((item) => item.type === type).slice(0, 3) }),
  'v1/app/StarShop/physicalGoods/list': ({ child, body }: Ask<{ classifyId?: number } & Paging>) =>
    ok(page(goodsIn(child, body.classifyId), body)),
  'v1/app/StarShop/physicalGoods/detail': ({ child, body }: Ask<{ goodsId: number }>) =>
    goodWithDetails(child, body.goodsId),
  'v1/app/StarShop/physicalGoods/createOrderNo': ({ child, body }: Ask<{ goodsId: number; num: number }>) =>
    numberOrder(child, body.goodsId, body.num),
  'v1/app/StarShop/physicalGoods/placeOrder': ({ child, body }: Ask<{ orderNumber: string; sign: string }>) =>
    placeOrder(child, body.orderNumber, body.sign),
  'v1/app/StarShop/my/physicalGoods/list': ({ child, body }: Ask<Paging>) => ok(page(wishesOf(child), body)),
  'v1/app/StarShop/bill/qlb/income': ({ child, body }: Ask<Paging>) => ok(page(incomeOf(child), body)),
  'v1/app/StarShop/bill/qlb/expenses': ({ child, body }: Ask<Paging>) => ok(page(expensesOf(child), body)),
})
