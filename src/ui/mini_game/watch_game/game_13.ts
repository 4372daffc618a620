/*
 * Puts the fifth picture above and the row of four below.
 */
import { frameScene } from './frame_scene'

export const game_13 = frameScene(false)
