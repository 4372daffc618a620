/*
 * Makes the page of the `snow` plan through the shared `classMap`.
 */
import { classMap } from '../class_map'
import { snow } from '../plans'

export const infant_2 = classMap(snow)
