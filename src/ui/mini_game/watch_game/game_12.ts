/*
 * Puts the row of four above and the fifth picture below.
 */
import { frameScene } from './frame_scene'

export const game_12 = frameScene(true)
