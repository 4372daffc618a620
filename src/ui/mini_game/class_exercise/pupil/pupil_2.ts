/*
 * Makes the page of the `shore` plan through the shared `classMap`.
 */
import { classMap } from '../class_map'
import { shore } from '../plans'

export const pupil_2 = classMap(shore)
