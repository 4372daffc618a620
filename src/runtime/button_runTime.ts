import { Button } from '../engine/nodes/button'
import { showHand } from './hand'
import { PressScale } from './press_scale'

/** A button with states and a text that grows under the finger. */
export class button_runTime extends Button {
  constructor() {
    super()
    this.anchorX = this.anchorY = 0.5
    new PressScale(this)
    showHand(this)
  }
}

/** A button of one look that gives way under the finger, such as a key. */
export class ScaleButton extends Button {
  constructor(skin = '', label = '') {
    super()
    new PressScale(this, 0.8)
    this.stateNum = 1
    this.skin = skin
    this.label = label
  }
}
