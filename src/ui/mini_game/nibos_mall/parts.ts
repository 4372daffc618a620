import { gridOf } from '../../../component/look/controls'
import { FONT, INK } from '../../../component/look/words'
import { image, label, rect } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'

export const main = (name: string) => `nibos_mall/mall_main/${name}.png`
export const shared = (name: string) => `nibos_mall/mall_public/${name}.png`
export const details = (name: string) => `nibos_mall/goods_details/${name}.png`

export const COIN = shared('img_31')
export const STAR = main('img_28')

/** Lies behind a page's picture, which may come late: the mall would be seen through the page until then. */
export const ground = (fillColor: string) => rect({ width: 24, height: 16, scaleX: 100, scaleY: 100, fillColor })

interface Box {
  x?: number
  y?: number
  width: number
  height: number
}

/** Dark words in the middle of a place. */
export const words = ({ width, height }: Pick<Box, 'width' | 'height'>, fontSize: number) =>
  ({ width, height, font: FONT, fontSize, color: INK, align: 'center', valign: 'middle' }) as const

/** A white card with a thin rim. */
export const card = (place: Box) => image({ skin: main('img_34'), sizeGrid: gridOf('row'), ...place })

/** Rounds the corners of a picture that lies on a card, or on a window's board. */
export const corners = (on: 'card' | 'board') =>
  ({ skin: shared(on === 'card' ? 'img5' : 'corners'), sizeGrid: '40,40,40,40' }) as const

/** The way back, in the corner of a page. */
export const leave = <const N extends string>(name: N, size: number) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: shared('img_32'),
    x: size * 0.78,
    y: size * 0.74,
    width: size,
    height: size,
  })

/** A count beside the picture of what is counted, on a white pill; it may grow to the right. */
export const purse = <const N extends string>(name: N, skin: string, x: number, y: number, size: number) =>
  [
    image({ skin: shared('purse'), sizeGrid: gridOf('badge'), x, y, width: size * 3.3, height: size * 1.1 }),
    image({ skin, x: x + size * 0.16, y: y + size * 0.08, width: size * 0.86, height: size * 0.86 }),
    label({
      var: name,
      text: '---',
      x: x + size * 1.05,
      y: y + size * 0.02,
      ...words({ width: size * 2.05, height: size }, size * 0.52),
    }),
  ] as const
