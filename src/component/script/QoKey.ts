import type { Pointing } from '../../engine/pointer/pointing'
import { sound } from '../../engine/sound/sound'
import { ScaleButton } from '../../runtime/button_runTime'
import { QoKeyboardEvent } from './QoKeyboardEvent'

const CLICK_SOUND = 'game_res/start_pk/bgsound/catch.wav'

/** One key of an on-screen keyboard. */
export class QoKey extends ScaleButton {
  /** What it types; "del" takes the last character away, "clear" all. */
  output = ''

  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    this.on('click', this, this.onClick)
  }

  /** The tap ends here: on the stage it would hide the keyboard. */
  onClick(pointing: Pointing) {
    pointing.stop()
    sound.stop(CLICK_SOUND)
    sound.play(CLICK_SOUND)
    QoKeyboardEvent.instance().event(QoKeyboardEvent.KEY_CLICK, this.output)
  }
}
