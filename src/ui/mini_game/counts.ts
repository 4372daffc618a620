import { FONT, INK } from '../../component/look/words'
import { image, label } from '../../core/layout/makers'

/** How much there is of something, beside its picture; both stand on a board of at least 200 to 110. */
export const count = <const N extends string>(name: N, icon: string, text: string) =>
  [
    image({ skin: `game_res/start_pk/page/${icon}.png`, x: 24, y: 9, width: 84, height: 84 }),
    label({
      var: name,
      text,
      x: 112,
      y: 0,
      width: 75,
      height: 58,
      scaleX: 1.7,
      scaleY: 1.7,
      font: FONT,
      fontSize: 32,
      color: INK,
      align: 'center',
      valign: 'middle',
    }),
  ] as const
