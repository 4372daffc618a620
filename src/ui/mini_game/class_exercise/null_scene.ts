import { layout } from '../../../core/layout/layout'
import { view } from '../../../core/layout/makers'
import { PAGE } from '../common_win/parts'

/** Nothing: the clouds are what is seen. */
export const null_scene = layout({ pad: () => view({ ...PAGE, mouseThrough: true }) })
