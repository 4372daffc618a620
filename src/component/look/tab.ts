import { image, label, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import { SelectableObj } from '../script/SelectableObj'
import { type ColourOf, stretched } from './controls'
import { wordsOn } from './words'

interface Place {
  width: number
  height: number
  /** Its middle. */
  x: number
  y: number
}

interface Tab {
  /** The page's member for it. */
  name?: string
  colour?: ColourOf<'button'>
  fontSize?: number
  /** What the page finds it by. */
  cus1?: unknown
  isSelected?: boolean
}

/** One of several tabs in a `SelectBox`: the chosen one is orange, the others are white. */
export const tab = <const T extends Tab>(
  text: string,
  { width, height, x, y }: Place,
  { name, colour = 'orange', fontSize = Math.round(height * 0.42), ...more }: T,
): Tree<T extends { name: infer N extends string } ? Named<N, SelectableObj> : unknown> => {
  const face = (name: string, colour: ColourOf<'button'>) =>
    image(
      { name, ...stretched('button', colour), width, height },
      label({ text, ...wordsOn(colour, fontSize), centerX: 0, centerY: -Math.round(height * 0.045) }),
    )
  return view(
    { ...(name && { var: name }), runtime: SelectableObj, isChange: false, width, height, x, y, ...more },
    face('fg', 'white'),
    face('bg', colour),
  ) as never
}
