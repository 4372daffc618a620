import { stretched } from '../../component/look/controls'
import { cover } from '../../component/look/cover'
import { nothing as nothingHere } from '../../component/look/nothing'
import { FULL, sized } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, image, label, list } from '../../core/layout/makers'
import type { All, Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import type { CZinnyImage } from '../../runtime/CZinnyImage'
import { FitBox } from '../../runtime/FitBox'

export const art = (name: string) => `pages/check_and_evaluate/sonimg/${name}.png`

type CardNodes<P extends string, T extends string> = Named<P, CZinnyImage> & Named<T, Label>

export const CARD = { width: 560, height: 720 }
/** Cards fit between the heading and the bar below them, on phones too. */
export const cardSized = (v: Pick) => sized(v, 0.7)

/** Where a card's name stands, which may take two lines. */
const NAME = { y: 336, height: 148 }

/** The shape of the service's pictures. */
const WIDE = 9 / 16

/** A card of a list: its picture, its name, and the buttons that the page shows by its state. */
export const card = <const P extends string, const T extends string, const C extends readonly Tree[]>(
  v: Pick,
  { picture, title, y, height }: { picture: P; title: T } & Partial<typeof NAME>,
  ...more: C
): Tree<CardNodes<P, T> & All<C>> => {
  const u = cardSized(v)
  // A board's corners are as round on small cards, and the picture's lie within them.
  const edge = v(50, 40)
  const width = CARD.width - 2 * edge
  return box(
    { width: u(CARD.width), height: u(CARD.height) },
    image({ ...stretched('board', 'white'), ...FULL }),
    cover(picture, { x: u(edge), y: u(edge), width: u(width), height: u(width * WIDE) }),
    label({
      var: title,
      x: u(34),
      y: u(y ?? NAME.y),
      width: u(492),
      height: u(height ?? NAME.height),
      font: FONT,
      fontSize: u(54),
      color: INK,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
    ...more,
  ) as never
}

/** A card's button: the one that matters is large and coloured; of two, the left one is what is done more often. */
export const choice = <const N extends string, const L extends string = never>(
  v: Pick,
  name: N,
  text: string,
  place: 'middle' | 'left' | 'right' = 'middle',
  { colour = 'orange', label }: { colour?: 'orange' | 'green' | 'blue' | 'white'; label?: L } = {},
) => {
  const u = cardSized(v)
  const x = { middle: CARD.width / 2, left: 154, right: 406 }[place]
  const width = place === 'middle' ? 440 : 262
  const height = place === 'middle' ? 164 : 144
  return pressable(name, text, {
    colour,
    x: u(x),
    y: u(578),
    width: u(width),
    height: u(height),
    visible: false,
    ...(label && { label }),
  })
}

/** Under the strip lies a bar with categories, or only the arrows, which iPhones have, too. */
const BELOW = { bar: { wide: 126, pad: 350 }, arrows: { wide: 126, pad: 90 } }

/** The strip of cards, as wide as the stage. */
export const strip = <const N extends string, F>(
  v: Pick,
  name: N,
  cell: Tree<F>,
  under: keyof typeof BELOW = 'bar',
) => {
  const u = cardSized(v)
  const { wide, pad } = BELOW[under]
  return box(
    {
      runtime: FitBox,
      // Three of them stand there whole, and of a fourth one the edge can be seen.
      room: { above: v(154, 200), below: v(wide, pad), rows: u(CARD.height), columns: u(CARD.width * 3 + 280) },
    },
    list({ var: name, ...FULL, repeatY: 1, spaceX: u(60), hScrollBarSkin: '', visible: false }, cell),
  )
}

/** Nothing is here yet, and somebody says so. */
export const nothing = <const N extends string>(v: Pick, name: N, text: string) =>
  nothingHere(v, name, { text, skin: art('nothing') })

/** For a mouse: to the beginning, back, on. */
export const arrows = (v: Pick) =>
  box(
    { var: 'boxMove', right: 16, bottom: 30, width: 260, height: 80, visible: false },
    ...['btnHendGo', 'btnLeftGo', 'btnRightGo'].map((name, i) =>
      image({ name, skin: art(name), x: i * 88, width: 80, height: 80, alpha: 0.6, mouseEnabled: v(true, false) }),
    ),
  )

/** The teachers recommend it. */
export const recommended = (v: Pick) => {
  const u = cardSized(v)
  return image({ var: 'imgNormal', skin: art('recommended'), x: u(14), y: u(14), width: u(230), height: u(96) })
}
