import { layout } from '../../../core/layout/layout'
import { box } from '../../../core/layout/makers'
import { slot } from '../../main_ui/card_parts'

/** A free place. */
export const en_card_empty = layout((v) => slot(v, 1, box({ var: 'boxFull', width: 650, height: 830 })))
