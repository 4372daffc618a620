import { type ColourOf, stretched } from '../../../component/look/controls'
import { wordsOn } from '../../../component/look/words'
import type { Label } from '../../../engine/nodes/label'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'

/** Gives a button of a card its words, in its colour; some cards have a picture of their own for each colour. */
export function dress(
  button: CZinnyImage,
  label: Label,
  text: string,
  colour: ColourOf<'button'>,
  skin = stretched('button', colour).skin,
) {
  button.skin = skin
  Object.assign(label, { stroke: 0, ...wordsOn(colour, label.fontSize), text })
}
