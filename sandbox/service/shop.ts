import { tales } from './tales'

/** Things that stars buy. */
export interface Item {
  id: number
  name: string
  /** 1 food, 2 for washing, 4 stories, 5 clothes. */
  type: number
  /** Of food: 1 fruit, 2 drinks, 3 vegetables, 4 meals. For washing: 1 soap, 2 shower gel, 3 towels. */
  subType?: number
  buyPrice: number
  iconFileUrl: string
  /** The bubbles that it makes. */
  code?: string
  /** Nobody needs two of them. */
  once?: true
  /** The pet's level from which on it is sold. */
  level?: number
  /** It came only lately. */
  isNew?: true
  /** What it does for the pet. */
  hunger?: number
  clean?: number
  mood?: number
  weary?: number
  wisdom?: number
}

/** The number of the arena's tickets. */
export const TICKET = 1

const icon = (name: string) => `/pictures/items/${name}.png`
const food = (
  id: number,
  name: string,
  subType: number,
  buyPrice: number,
  picture: string,
  more: Partial<Item> = {},
) => ({
  id,
  name,
  type: 1,
  subType,
  buyPrice,
  iconFileUrl: icon(picture),
  hunger: buyPrice * 2,
  mood: 5,
  wisdom: 4,
  ...more,
})
const wash = (
  id: number,
  name: string,
  subType: number,
  buyPrice: number,
  picture: string,
  code: string,
  more: Partial<Item> = {},
) => ({
  id,
  name,
  type: 2,
  subType,
  code,
  buyPrice,
  iconFileUrl: icon(picture),
  clean: buyPrice * 2,
  mood: 4,
  wisdom: 4,
  ...more,
})

export const items: Item[] = [
  { id: TICKET, name: 'PK挑战券', type: 0, buyPrice: 10, iconFileUrl: icon('ticket') },
  food(101, '红苹果', 1, 8, 'apple'),
  food(102, '大西瓜', 1, 12, 'watermelon'),
  food(103, '甜草莓', 1, 10, 'strawberry', { isNew: true }),
  food(104, '热牛奶', 2, 10, 'milk'),
  food(105, '橙子汁', 2, 12, 'juice', { isNew: true }),
  food(106, '意式拌面', 4, 20, 'noodles'),
  food(107, '小蛋糕', 4, 25, 'cake'),
  food(108, '豪华寿司', 4, 40, 'sushi', { level: 8 }),
  food(109, '胡萝卜', 3, 8, 'carrot'),
  food(110, '西兰花', 3, 9, 'broccoli'),
  wash(201, '香香皂', 1, 8, 'soap', '20000'),
  wash(202, '大浴刷', 2, 14, 'brush', '20003'),
  wash(203, '朵尼浴巾', 3, 18, 'towel', '20201', { isNew: true }),
  wash(204, '泡泡浴球', 2, 30, 'bubbles', '20005', { level: 8 }),
  ...tales
    .filter(({ price }) => price)
    .map(({ id, name, kind, price, picture }): Item => {
      return { id, name, type: 4, subType: kind, buyPrice: price, iconFileUrl: icon(picture), once: true }
    }),
]

export const findItem = (id: number) => items.find((item) => item.id === id)
