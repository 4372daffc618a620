import { FULL } from '../../../component/look/page'
import { layout } from '../../../core/layout/layout'
import { box, view } from '../../../core/layout/makers'
import { clockFace, cornerButtons } from './corners'
import { cups } from './cups'

/** A game of three puzzles. The board comes into `map`; what else there is keeps to the stage's corners. */
export const soduku_control = layout({
  pad: () =>
    view(
      FULL,
      box({ var: 'map', ...FULL }),
      box(
        { var: 'boxS', ...FULL },
        ...cornerButtons,
        box({ var: 'boxTime', width: 616, height: 122, anchorX: 1 }, ...clockFace, cups(363, 20)),
      ),
    ),
})
