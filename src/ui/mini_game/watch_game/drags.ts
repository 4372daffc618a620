import { DragObj } from '../../../component/script/DragObj'
import { DragView } from '../../../component/script/DragView'
import { DropObj } from '../../../component/script/DropObj'
import { box, rect } from '../../../core/layout/makers'
import type { Tree } from '../../../core/layout/tree'

interface Spot {
  x: number
  y: number
}
interface Size {
  width: number
  height: number
  scale?: number
}

const FULL = { width: 2048, height: 1536 }

/** A place for a piece. `hit` is where a piece may fall to lie there, from the place's upper left corner. */
export const cells = (spots: readonly Spot[], { width, height, scale = 1 }: Size, hit?: Spot & Size) =>
  spots.map(({ x, y }) =>
    box(
      { runtime: DropObj, group: -1, x, y, width, height, scaleX: scale, scaleY: scale },
      ...(hit ? [rect({ renderType: 'hit', ...hit })] : []),
    ),
  )

/** Pieces at their starts, each with what `look` makes for it. */
export const pieces = (spots: readonly Spot[], { width, height, scale = 1 }: Size, look: () => Tree) =>
  spots.map(({ x, y }) =>
    box({ runtime: DragObj, group: -1, x, y, width, height, scaleX: scale, scaleY: scale }, look()),
  )

/** A board over the whole page: a piece that is dropped on another one swaps places with it. */
export const dragBoard = (places: readonly Tree[], own: readonly Tree[], goesBackToCell = false) =>
  box(
    { var: 'dv', runtime: DragView, changePos: true, bDragChange: goesBackToCell, ...FULL },
    box({ name: 'box_drop', ...FULL }, ...places),
    box({ name: 'box_drag', ...FULL }, ...own),
  )
