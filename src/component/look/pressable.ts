import { image, label } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { type ColourOf, faceOf, gridOf, stretched } from './controls'
import { wordsOn } from './words'

interface Look<L> {
  colour?: ColourOf<'button'>
  /** A picture of its own name, drawn as a button of that colour. */
  skin?: string
  /** The room for its shadow included. */
  width: number
  height: number
  /** Its middle. */
  x?: number
  y?: number
  centerX?: number
  centerY?: number
  /** How far its edges are from those of what it stands in. */
  left?: number
  right?: number
  top?: number
  bottom?: number
  visible?: boolean
  fontSize?: number
  /** It costs, books, deletes or hands in something. */
  final?: boolean
  /** The page's member for its words. */
  label?: L
}

/** Asks again for what didn't come. */
export const again = <const N extends string>(name: N, place: Omit<Look<never>, 'colour' | 'skin' | 'label'>) =>
  pressable(name, '再试一次', { colour: 'orange', visible: false, ...place })

/** A button with words; their label is its child `caption`. */
export const pressable = <const N extends string, const L extends string = never>(
  name: N,
  text: string,
  { colour = 'green', skin, fontSize, label: own, ...place }: Look<L>,
): Tree<Named<N, ImageRunTime> & Named<L, Label>> => {
  const { width, height } = place
  const face = faceOf('button', height)
  const widest = (width - face.height * 0.7) / Math.max(text.length, 1)
  return image(
    {
      var: name,
      runtime: ImageRunTime,
      ...(skin ? { skin, sizeGrid: gridOf('button') } : stretched('button', colour)),
      ...place,
    },
    label({
      ...(own ? { var: own } : {}),
      name: 'caption',
      text,
      ...wordsOn(colour, fontSize ?? Math.round(Math.min(face.height * 0.48, widest))),
      centerX: 0,
      centerY: Math.round(face.top + face.height / 2 - height / 2),
    }),
  ) as never
}
