/*
 * Makes the page of the `wood` plan through the shared `classMap`.
 */
import { classMap } from '../class_map'
import { wood } from '../plans'

export const infant_1 = classMap(wood)
