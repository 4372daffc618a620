/*
 * Another `strip` layout, separate from those of the other layers.
 */
import { strip } from './strip'

export const layer_3_bg = strip()
