/*
 * A background picture that fills the stage, since all four edges are 0.
 */
import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'

export const static_back_bg = layout((v) =>
  view(stageOf(v), image({ var: 'imgBg', top: 0, bottom: 0, left: 0, right: 0 })),
)
