import { image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { AIR, type ColourOf, EDGE, stretched } from './controls'
import { wordsOn } from './words'

interface Place {
  colour?: ColourOf<'button'>
  /** The room for its shadow included. */
  width: number
  height: number
  /** Its middle. */
  x?: number
  y?: number
  centerX?: number
  centerY?: number
  visible?: boolean
  fontSize?: number
}

/** A button with words; their label is its child `caption`. */
export const pressable = <const N extends string>(
  name: N,
  text: string,
  { colour = 'green', fontSize, ...place }: Place,
) => {
  const face = place.height * (1 - (AIR * 2 + EDGE) / 178)
  const widest = (place.width - face * 0.7) / Math.max(text.length, 1)
  return image(
    { var: name, runtime: ImageRunTime, ...stretched('button', colour), ...place },
    label({
      name: 'caption',
      text,
      ...wordsOn(colour, fontSize ?? Math.round(Math.min(face * 0.46, widest))),
      centerX: 0,
      // The edge below belongs to the button, but not to its face.
      centerY: -place.height * 0.03,
    }),
  )
}
