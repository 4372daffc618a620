import type { Pick } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** The home's notes are laid out at the pad's size; wide screens, phones among them, show them so much smaller. */
export const SMALL = 0.9

export const BOARD = { width: 1096, height: 658 }
export const TITLE = 'HuaKangw9'
export const TEXT = 'HuaKang'

/** Darkens the home beneath a note, and keeps taps away from it. */
export const mask = (alpha = 0.76) =>
  image({
    var: 'img_bg',
    skin: 'pages/home/img_mask.png',
    sizeGrid: '15,15,15,15',
    top: -20,
    bottom: -20,
    left: -20,
    right: -20,
    alpha,
    mouseThrough: false,
  })

/** Where a board stands. */
export const placed = (v: Pick) => ({
  ...BOARD,
  anchorX: 0.5,
  anchorY: 0.5,
  centerX: 0,
  centerY: 0,
  scaleX: v(SMALL, 1),
  scaleY: v(SMALL, 1),
})

/** A board with a coloured rim. */
export const frame = (colour: 'orange' | 'blue' | 'green') =>
  box(
    { ...BOARD },
    image({ skin: `pages/home/img_${colour}_bg.png`, sizeGrid: '167,177,156,184', ...BOARD }),
    image({ skin: 'pages/home/img_white_bg.png', sizeGrid: '162,168,140,190', x: 13, y: 12, width: 1070, height: 634 }),
  )

/** Closes the note; its colour is the board's. */
export const closeCorner = <const N extends string>(name: N, skin: string) =>
  image({ var: name, runtime: ImageRunTime, skin: `pages/home/${skin}.png`, x: 1054, y: 42, width: 96, height: 96 })

/** A button, with its words over it. */
export const choice = <const B extends string, const L extends string>(
  [name, words]: [B, L],
  text: string,
  {
    x,
    y,
    width,
    height,
    skin,
    sizeGrid = '',
  }: Record<'x' | 'y' | 'width' | 'height', number> & {
    skin: string
    sizeGrid?: string
  },
) =>
  box(
    { x, y, width, height, anchorX: 0.5, anchorY: 0.5 },
    image({ var: name, runtime: ImageRunTime, skin, sizeGrid, x: width / 2, y: height / 2, width, height }),
    label({ var: words, text, centerX: 0, centerY: -4, font: TITLE, fontSize: 44, color: '#FFFFFF' }),
  )
