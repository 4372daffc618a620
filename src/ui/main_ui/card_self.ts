import { layout } from '../../core/layout/layout'
import { selfCard } from './card_parts'

/** Parents choose when their child has lessons. */
export const card_self = layout(selfCard)
