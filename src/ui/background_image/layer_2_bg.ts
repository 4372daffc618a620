/*
 * Its own layout from `strip`, with `imgBg` at the bottom.
 */
import { strip } from './strip'

export const layer_2_bg = strip()
