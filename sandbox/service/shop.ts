/** Things that stars buy. */
export interface Item {
  id: number
  name: string
  /** 1 food, 2 for washing, 4 stories, 5 clothes. */
  type: number
  /** Of food: 1 fruit, 2 drinks, 3 meals. */
  subType?: number
  buyPrice: number
  iconFileUrl: string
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
const wash = (id: number, name: string, buyPrice: number, picture: string, more: Partial<Item> = {}) => ({
  id,
  name,
  type: 2,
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
  food(106, '意式拌面', 3, 20, 'noodles'),
  food(107, '小蛋糕', 3, 25, 'cake'),
  food(108, '豪华寿司', 3, 40, 'sushi', { level: 8 }),
  wash(201, '香香皂', 8, 'soap'),
  wash(202, '大浴刷', 14, 'brush'),
  wash(203, '朵尼浴巾', 18, 'towel', { isNew: true }),
  wash(204, '泡泡浴球', 30, 'bubbles', { level: 8 }),
]

export const findItem = (id: number) => items.find((item) => item.id === id)
