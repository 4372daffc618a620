import { stretched } from '../../component/look/controls'
import { cover as framed } from '../../component/look/cover'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import type { All, Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import type { CZinnyImage } from '../../runtime/CZinnyImage'

/** Cards of a strip are laid out at the pad's size; wide screens show them so much smaller. */
const SMALL = 0.7
const SLOT = { width: 650, height: 830 }
/** Where the paper lies: what hangs over its upper edge needs room. */
export const PAPER = { x: 25, y: 58, width: 600, height: 766 }
export const MIDDLE = SLOT.width / 2

const art = (name: string) => `pages/main_ui/cards/${name}.png`

/** Grounds with a band in the colour of what the card is about. */
export const GROUNDS = {
  blue: art('card_bg_1'),
  pink: art('card_bg_2'),
  purple: art('card_bg_4'),
  green: art('card_bg_green'),
  orange: art('card_bg_5'),
} as const
export type Ground = keyof typeof GROUNDS

/** Room for a card that takes so many places. */
export const slot = <const C extends readonly Tree[]>(v: Pick, places: number, ...child: C): Tree<All<C>> => {
  const width = SLOT.width * places
  const scale = v(SMALL, 1)
  return view(
    { width: Math.round(width * scale), height: Math.round(SLOT.height * scale) },
    box({ width, height: SLOT.height, scaleX: scale, scaleY: scale, mouseThrough: true }, ...child),
  ) as never
}

/** The paper under a band; `name` if the card changes its colour. */
export const paper = <const N extends string = never>(
  colour: Ground,
  name?: N,
  width: number = PAPER.width,
): Tree<Named<N, CZinnyImage>> => {
  const props = { skin: GROUNDS[colour], sizeGrid: '146,84,94,84', ...PAPER, width, mouseThrough: false }
  return image({ ...(name ? { var: name } : {}), ...props }) as never
}

/** A whole card with its title on the band. */
export const titled = <const C extends readonly Tree[]>(v: Pick, colour: Ground, title: string, ...child: C) =>
  slot(v, 1, paper(colour), titleOf(title, colour), ...child)

/** Words on the band. */
export const titleOf = <const N extends string = never>(
  text: string,
  colour: Ground,
  name?: N,
  x = MIDDLE,
): Tree<Named<N, Label>> =>
  label({
    ...(name ? { var: name } : {}),
    text,
    ...wordsOn(colour, 56),
    x,
    y: 140,
    width: 540,
    height: 80,
    anchorX: 0.5,
    anchorY: 0.5,
    align: 'center',
    valign: 'middle',
  }) as never

const FRAMED = { x: MIDDLE, anchorX: 0.5 } as const

/** A picture with round corners, which its card sets. */
export const cover = <const N extends string>(name: N, y = 222, skin = '', width = 500, height = 270) =>
  framed(name, { ...FRAMED, y, width, height }, { skin, corners: art('card_mask_1') })

interface Line {
  y: number
  height?: number
  fontSize?: number
  color?: string
  text?: string
  visible?: boolean
}

/** Words across a card. */
export const line = <const N extends string = never>(
  name: N | '',
  { fontSize = 36, height = fontSize + 12, ...more }: Line,
): Tree<Named<N, Label>> =>
  label({
    ...(name && { var: name }),
    ...FRAMED,
    width: 520,
    height,
    font: FONT,
    fontSize,
    color: INK,
    align: 'center',
    valign: 'middle',
    wordWrap: height > fontSize * 2,
    leading: Math.round(fontSize * 0.25),
    ...more,
  }) as never

/** Said beside the main thing. */
export const small = <const N extends string = never>(name: N | '', more: Line) =>
  line(name, { fontSize: 32, color: SOFT, ...more })

/** Where a card's button stands. */
export const BUTTON = { x: MIDDLE, y: 724, width: 420, height: 150 }

type ButtonLook = Parameters<typeof pressable>[2]

/** The one thing to do. */
export const go = <const N extends string, const L extends string = never>(
  name: N,
  text: string,
  more: Partial<ButtonLook> & { label?: L } = {},
) => pressable(name, text, { colour: 'orange', ...BUTTON, ...more })

/** Two things, side by side: what is done more often lies on the left. */
export const LEFT = { x: 194, width: 274, height: 134 }
export const RIGHT = { x: 456, width: 274, height: 134 }

/** A state across the card's upper left corner. */
export const stateTag = () =>
  image(
    { var: 'imgState', ...stretched('badge', 'green'), x: 14, y: 24, width: 190, height: 84, visible: false },
    label({ var: 'labelState', text: '未开始', ...wordsOn('green', 36), centerX: 0, centerY: -5 }),
  )

/** A bubble over the upper right corner: how long until it begins. It swings about its tip. */
export const countdown = () =>
  image(
    {
      var: 'imgCourseState',
      skin: art('bubble'),
      x: 430,
      y: 128,
      width: 260,
      height: 140,
      pivotX: 56,
      pivotY: 128,
      visible: false,
      mouseEnabled: false,
    },
    label({
      var: 'labelCourseState',
      x: 0,
      y: 8,
      width: 260,
      height: 96,
      font: FONT,
      fontSize: 36,
      color: '#FFFFFF',
      leading: 4,
      align: 'center',
      valign: 'middle',
    }),
  )

/** Parents choose when their child has lessons: by a button, or with a phone's camera. */
export const selfCard = (v: Pick) =>
  titled(
    v,
    'green',
    '自助排课',
    image({ skin: art('code_frame'), ...FRAMED, y: 250, width: 340, height: 340 }),
    image({ var: 'img_code', ...FRAMED, y: 296, width: 248, height: 248 }),
    line('lab_tips', { text: '前往微信扫一扫自助排课', y: 660, fontSize: 40, visible: false }),
    go('btnEvaluation', '前往排课', { label: 'lab_btnStatus', width: 480 }),
  )
