import { gridOf } from '../../component/look/controls'
import { outlines } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** Cards are laid out at the pad's size; wide screens show what is in them so much smaller. */
const SMALL = 0.657

export const drawn = (v: Pick) => ({ scaleX: v(SMALL, 1), scaleY: v(SMALL, 1) })

/** Rows of a card. */
export const CARD = { wide: 610, pad: 930 }

/** Sizes of a whole card, and of one half as wide. */
export const whole = (v: Pick) => ({ width: v(720, 1096), height: v(CARD.wide, CARD.pad) })
export const half = (v: Pick, wide = 360) => ({ width: v(wide, 550), height: v(CARD.wide, CARD.pad) })

/** Its ground's borders: round corners, and the coloured band. Whole pictures of it would fill the memory. */
const sizeGrid = '146,84,94,84'

/** A card's paper. It leaves room above itself for what hangs over its upper edge. */
export const paper = (v: Pick, skin: string, width = 1096) =>
  ({ skin, sizeGrid, width, height: 880, left: 0, bottom: 0, ...drawn(v) }) as const

export const ground = (v: Pick, skin: string, width?: number) => image(paper(v, skin, width), shade())

/** A card hangs above the meadow: its shadow lies on the grass and goes along. */
export const shade = () => image({ skin: 'pages/card/shade.png', left: 60, right: 60, bottom: -96, height: 46 })

/** Its title, on the coloured band. */
export const title = (skin: string, x = 548, y = 130) => image({ skin, x, y, anchorX: 0.5, anchorY: 0.5 })

/** Takes the finger; the face lies on all of it. */
export const FRAME = { skin: 'pages/card/bg_btn_4.png', height: 144 }
export const FACE = { sizeGrid: gridOf('button'), left: 0, right: 0, top: 0, bottom: 0, anchorX: 0.5, anchorY: 0.5 }
export const BUTTON_WORDS = { font: 'HuaKangw9', fontSize: 56, color: '#FFFFFF' } as const

const EDGES: Record<string, string | undefined> = {
  'pages/card/bg_btn_0.png': outlines.orange,
  'pages/card/bg_btn_1.png': outlines.grey,
  'pages/card/bg_btn_2.png': outlines.blue,
}

/** White words stand out by the darker edge of the face that they are on; pale faces need none. */
export const edgeOn = (face: string) => ({ stroke: EDGES[face] ? 9 : 0, strokeColor: EDGES[face] ?? '' })

/** A button: its frame takes the finger, and its face and words tell its state. */
export const button = <const B extends string, const F extends string, const L extends string>(
  [name, face, words]: [B, F, L],
  { text, skin, ...place }: { text: string; skin: string; x: number; y: number; width: number; visible?: boolean },
) =>
  image(
    { var: name, runtime: ImageRunTime, ...FRAME, ...place },
    image({ var: face, skin, ...FACE }),
    label({ var: words, text, centerX: 0, centerY: -4, ...BUTTON_WORDS, ...edgeOn(skin) }),
  )

/** The day of a lesson, hung over the card's upper edge. */
export const dateTag = (v: Pick) =>
  image(
    { var: 'img_date', skin: 'pages/card/bg_date.png', centerX: 0, top: v(9, 14), visible: false, ...drawn(v) },
    label({
      var: 'lab_date',
      text: '2021-04-16',
      centerX: 0,
      centerY: -3,
      fontSize: v(34, 34, 36),
      font: 'HuaKangw9',
      color: '#36515B',
    }),
  )

/** What a card's nodes lie in, at the pad's size. */
export const layer = (v: Pick, width = 1096) => ({ width, height: 930, mouseThrough: true, ...drawn(v) })
