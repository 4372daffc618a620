import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'

/** A picture that rests on the screen's lower edge, at its own height. */
export const strip = () =>
  layout((v) =>
    view(
      { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
      image({ var: 'imgBg', bottom: 0, left: 0, right: 0 }),
    ),
  )
