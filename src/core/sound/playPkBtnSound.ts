import { sound } from '../../engine/sound/sound'

const CLICK = 'game_res/start_pk/bgsound/btclick.wav'

/** The click of the games' buttons. A quick second press starts it again rather than beside the first. */
export function playPkBtnSound() {
  sound.stop(CLICK)
  sound.play(CLICK)
}
