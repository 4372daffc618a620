import { box, image } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { FONT, FULL, INK, type Sized, SOFT } from './parts'

/** Darkens what lies behind a dialog and keeps taps away from it. */
export const mask = {
  skin: 'pages/main_ui/assets/img_mask.png',
  sizeGrid: '17,16,18,16',
  mouseThrough: false,
  ...FULL,
}

/** A dialog's width, for pads. */
export const DIALOG = 880

/** The board of a dialog. A picture looks over its upper edge. */
export const board = (u: Sized, icon: string) =>
  box(
    FULL,
    image({ skin: `pages/main_ui/assets/${icon}.png`, centerX: 0, y: u(-128), width: u(220), height: u(220) }),
    image({ skin: 'pages/main_ui/assets/img_bg_3.png', sizeGrid: '155,100,100,100', ...FULL }),
  )

export const heading = (u: Sized) => ({
  font: FONT,
  fontSize: u(52),
  color: INK,
  align: 'center' as const,
  width: u(DIALOG - 100),
  centerX: 0,
})

export const message = (u: Sized) => ({
  font: FONT,
  fontSize: u(38),
  leading: u(16),
  color: SOFT,
  align: 'center' as const,
  valign: 'middle' as const,
  wordWrap: true,
  width: u(DIALOG - 80),
  centerX: 0,
})

/** Closes without doing anything. */
export const closeCorner = <const N extends string>(u: Sized, name: N) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: 'pages/main_ui/assets/img_close.png',
    right: u(-22),
    top: u(-22),
    width: u(110),
    height: u(110),
  })
