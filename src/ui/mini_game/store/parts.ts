/*
 * Gives the store's layouts their common pieces: picture paths, stars, numbers drawn from a sheet
 * of digits, and words. The sheet holds 0 to 9 only, so signs such as + or = have to be written as
 * words beside a number.
 */
import { FONT, INK } from '../../../component/look/words'
import { fontClip, image, label } from '../../../core/layout/makers'

/**
 * Expects a bare name, without folder or ending.
 */
export const store = (name: string) => `game_res/store/page/${name}.png`

interface Place {
  x: number
  y: number
  width?: number
  align?: 'left' | 'center' | 'right'
  /**
   * Applied to both axes alike, so digits keep their shape; 1 when left out.
   */
  scale?: number
}

/** A number of stars. */
export const stars = <const N extends string>(name: N, { scale = 1, ...place }: Place) =>
  fontClip({
    var: name,
    skin: store('sc_shuzi'),
    sheet: '0123456789',
    value: '',
    spaceX: -4,
    scaleX: scale,
    scaleY: scale,
    ...place,
  })

/**
 * One size serves both sides, so the star stays square.
 */
export const star = (x: number, y: number, size: number) =>
  image({ skin: 'ql_sprite/public/star.png', x, y, width: size, height: size })

/** Words in ink. */
export const written = (text: string, x: number, y: number, fontSize = 40) =>
  label({ text, x, y, font: FONT, fontSize, color: INK })
