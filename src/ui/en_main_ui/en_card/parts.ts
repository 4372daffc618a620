import { type ColourOf, stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { image, label } from '../../../core/layout/makers'
import type { Named, Tree } from '../../../core/layout/tree'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { BUTTON, MIDDLE } from '../../main_ui/card_parts'

export const art = (name: string) => `en_student_res/en_cards/${name}.png`

/** Where a card's board lies; its sign stands on the upper edge. */
const BOARD = { x: 25, y: 84, width: 600, height: 742 }

/** The board. Its rim says what the card is about; `name` if the card changes it. */
export const board = <const N extends string = never>(
  colour: ColourOf<'board'>,
  name?: N,
): Tree<Named<N, CZinnyImage>> =>
  image({ ...(name && { var: name }), ...stretched('board', colour), ...BOARD, mouseThrough: false }) as never

/** What the card says first, on a plate across the board's upper edge. */
export const sign = <const P extends string, const L extends string>(
  plate: P,
  words: L,
  text: string,
  colour: ColourOf<'button'>,
) =>
  image(
    { var: plate, ...stretched('button', colour), x: MIDDLE, y: 88, width: 330, height: 136, ...CENTRED },
    label({
      var: words,
      text,
      ...wordsOn(colour, 40),
      centerX: 0,
      centerY: -5,
      width: 300,
      leading: 4,
      align: 'center',
      valign: 'middle',
    }),
  )

const CENTRED = { anchorX: 0.5, anchorY: 0.5, mouseEnabled: false }

/** The pictures of a card's buttons, by what they mean: now, soon, and something new. */
export const BUTTONS = { orange: art('btn_Rbg'), yellow: art('btn_Ybg'), blue: art('btn_Bbg') } as const
export type ButtonColour = keyof typeof BUTTONS

type Look = Parameters<typeof pressable>[2]

/** A card's button. */
export const cardButton = <const N extends string, const L extends string = never>(
  name: N,
  text: string,
  colour: ButtonColour,
  more: Partial<Look> & { label?: L } = {},
) => pressable(name, text, { colour, skin: BUTTONS[colour], ...BUTTON, ...more })
