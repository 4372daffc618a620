import { layout } from '../../core/layout/layout'
import { slot } from './card_parts'

/** A free place. */
export const card_empty = layout((v) => slot(v, 1))
