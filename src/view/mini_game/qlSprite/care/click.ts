import { sound } from '../../../../engine/sound/sound'

const CLICK = 'ql_sprite/sound/33_click_food.wav'

/** The click of the pet's pages. A quick second tap starts it again rather than beside the first. */
export function click() {
  sound.stop(CLICK)
  sound.play(CLICK)
}
