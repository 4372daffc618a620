import { box } from '../../core/layout/makers'
import type { All, Tree } from '../../core/layout/tree'

interface Column {
  /** Between two things. */
  space?: number
  width: number
  /** Where it stands. */
  x?: number
  top?: number
  right?: number
  centerX?: number
  centerY?: number
}

/** Things below each other, each in the middle: the column is as high as they are. What stands side by side is an `hbox`. */
export const column = <const C extends readonly Tree[]>(
  { space = 0, ...place }: Column,
  ...things: C
): Tree<All<C>> => {
  let height = -space
  const lined = things.map((thing) => {
    const top = height + space
    height = top + Number(thing.props.height)
    return { ...thing, props: { top, centerX: 0, ...thing.props } }
  })
  return box({ ...place, height }, ...lined) as never
}
