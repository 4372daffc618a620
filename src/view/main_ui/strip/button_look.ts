import { type ColourOf, stretched } from '../../../component/look/controls'
import { wordsOn } from '../../../component/look/words'
import type { Label } from '../../../engine/label'
import type { ImageRunTime } from '../../../runtime/ImageRunTime'

/** Gives a button of a card its words, in its colour. */
export function dress(button: ImageRunTime, label: Label, text: string, colour: ColourOf<'button'>) {
  Object.assign(button, stretched('button', colour))
  Object.assign(label, { stroke: 0, ...wordsOn(colour, label.fontSize), text })
}
