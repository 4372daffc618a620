/*
 * A background picture along the lower edge, made by `strip`.
 */
import { strip } from './strip'

export const layer_1_bg = strip()
