import { getIsPc } from '../../core/tools/device'
import { Component } from '../../engine/component'
import { sound } from '../../engine/sound/sound'
import type { QoSkeleton } from '../../runtime/QoSkeleton'

/** A figure of a map that moves by itself, and answers a touch if it may. */
export class map_ani extends Component {
  isClick = false
  idleName = 'idle'
  clickName = 'click'

  protected override enable() {
    const { figure } = this
    if (this.isClick) {
      figure.on('click', this, this.click)
      if (getIsPc()) figure.cursor = 'pointer'
    }
    figure.play(this.idleName, true)
  }

  private get figure() {
    return this.owner as QoSkeleton
  }

  /** Deaf until it has answered. */
  private click() {
    const { figure } = this
    figure.mouseEnabled = false
    figure.addStopEvent(this, this.rest)
    sound.stopEffects()
    figure.play(this.clickName)
  }

  private rest() {
    this.figure.play(this.idleName, true)
    this.figure.mouseEnabled = true
  }
}
