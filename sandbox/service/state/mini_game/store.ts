import { tales } from './qlSprite/tales'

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
  spriteLevel?: number
  /** How much there is to it, from 1 to 3. */
  level?: number
  /** What it is, in words and read out. */
  description?: string
  descVoiceFileUrl?: string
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
/** Better things cost more. */
const levelOf = (price: number) => (price < 12 ? 1 : price < 25 ? 2 : 3)
const said = (id: number, description: string) => ({ description, descVoiceFileUrl: `/sounds/items/${id}.wav` })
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
  level: levelOf(buyPrice),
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
  level: levelOf(buyPrice),
  ...more,
})

export const items: Item[] = [
  { id: TICKET, name: 'PK挑战券', type: 0, buyPrice: 10, iconFileUrl: icon('ticket') },
  food(101, '红苹果', 1, 8, 'apple', said(101, '又脆又甜，咬一口咔嚓响。')),
  food(102, '大西瓜', 1, 12, 'watermelon', said(102, '夏天最解渴的大西瓜。')),
  food(103, '甜草莓', 1, 10, 'strawberry', { isNew: true, ...said(103, '红红的小草莓，酸酸甜甜。') }),
  food(104, '热牛奶', 2, 10, 'milk', said(104, '喝一杯热牛奶，晚上睡得香。')),
  food(105, '橙子汁', 2, 12, 'juice', { isNew: true, ...said(105, '橙子榨成的汁，阳光的味道。') }),
  food(106, '意式拌面', 4, 20, 'noodles', said(106, '长长的面条，吸溜吸溜。')),
  food(107, '小蛋糕', 4, 25, 'cake', said(107, '软软的小蛋糕，上面有草莓。')),
  food(108, '豪华寿司', 4, 40, 'sushi', { spriteLevel: 8, ...said(108, '精灵长大了才能吃的寿司。') }),
  food(109, '胡萝卜', 3, 8, 'carrot', said(109, '小兔子也爱吃的胡萝卜。')),
  food(110, '西兰花', 3, 9, 'broccoli', said(110, '像一棵小树一样的西兰花。')),
  wash(201, '香香皂', 1, 8, 'soap', '20000', said(201, '搓一搓，满身都是泡泡。')),
  wash(202, '香香沐浴露', 2, 14, 'brush', '20003', said(202, '挤一点点，香喷喷。')),
  wash(203, '朵尼浴巾', 3, 18, 'towel', '20201', { isNew: true, ...said(203, '又大又软，把水珠都擦干。') }),
  wash(204, '泡泡浴球', 2, 30, 'bubbles', '20005', { spriteLevel: 8, ...said(204, '一下子变出好多好多泡泡。') }),
  ...tales
    .filter(({ price }) => price)
    .map(({ id, name, kind, price, picture, words }): Item => {
      const about = said(id, `${words.split('。')[0]}。`)
      return { id, name, type: 4, subType: kind, buyPrice: price, iconFileUrl: icon(picture), once: true, ...about }
    }),
]

export const findItem = (id: number) => items.find((item) => item.id === id)
