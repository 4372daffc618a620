import { stretched } from '../../../component/look/controls'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { box, image } from '../../../core/layout/makers'
import type { All, Named, Tree } from '../../../core/layout/tree'
import { figure, page } from './parts'

/** Cards to choose among: how many, how large, and from one to the next. */
export interface Row {
  count: number
  width: number
  height: number
  pitch: number
  /** How many can be chosen at once. */
  selCount: number
  /** The card that the finger taps; in the first topic it is a right one. */
  shown?: number
}

/** The middle of what lies left of the judge button, and the cards' lower edge. */
const MIDDLE = 830
const LOW = 1226

/** A row of cards along the lower edge. `looks` makes a card's two looks, "bg" while it is chosen and "fg". */
export const row = <const C extends readonly Tree[]>(
  { count, width, height, pitch, selCount, shown }: Row,
  looks: () => Tree[],
  ...finger: C
): Tree<Named<'selectBox', SelectBox> & All<C>> =>
  box(
    {
      var: 'selectBox',
      runtime: SelectBox,
      selCount,
      x: MIDDLE - (pitch * count) / 2,
      y: LOW - height,
      width: pitch * count,
      height,
    },
    ...Array.from({ length: count }, (_, i) =>
      box(
        { runtime: SelectableObj, x: pitch * (i + 0.5), y: height / 2, width, height },
        ...looks(),
        ...(i === shown ? finger : []),
      ),
    ),
  ) as never

/** Pictures that lie on a card, and have the card in them while they are chosen. */
export const pictures = (width: number, height: number) => () => [
  image({
    ...stretched('board', 'white'),
    y: Math.min(width, height) * 0.044,
    width,
    height: height - Math.min(width, height) * 0.044,
  }),
  image({ name: 'bg', width, height }),
  image({ name: 'fg', width, height }),
]

/** Somebody on the left thinks of the picture `item`. */
export const thinker = <const W extends Tree>(who: W) =>
  [
    who,
    image(
      { var: 'cloud', skin: page('gc2_pic_board_yun03'), x: 742, y: 300, width: 640, height: 520 },
      image({ skin: page('gc2_pic_board_yun033'), x: -62, y: 250, width: 90, height: 90 }),
      image({ var: 'item', x: 112, y: 24, width: 410, height: 425 }),
    ),
  ] as const

/** A figure that each topic changes. */
export const changing = (url: string, x: number, y: number, scale: number) =>
  box({ var: 'topicAniBox' }, figure({ url, curAniName: 'daiji', scale }, x, y))
