/*
 * Makes the page of the `town` plan through the shared `classMap`.
 */
import { classMap } from '../class_map'
import { town } from '../plans'

export const pupil_1 = classMap(town)
