/*
 * A picture, `imgTouch`, held at all four edges of a 2048 by 1536 view.
 */
import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'

export const layer_top_touch = layout(() =>
  view(
    { width: 2048, height: 1536, top: 0, bottom: 0, left: 0, right: 0 },
    image({ var: 'imgTouch', top: 0, bottom: 0, left: 0, right: 0 }),
  ),
)
