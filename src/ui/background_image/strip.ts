import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'

/** A picture that rests on the screen's lower edge, at its own height. */
export const strip = () => layout((v) => view(stageOf(v), image({ var: 'imgBg', bottom: 0, left: 0, right: 0 })))
