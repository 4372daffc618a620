import type { Node } from '../../../../engine/node'
import type { Label } from '../../../../engine/nodes/label'
import { Pulse } from './Pulse'

/** The bubble beside a lesson's title: how long until it begins. It pulses when it is time to go. */
export class Countdown {
  private readonly pulse: Pulse

  constructor(
    private readonly bubble: Node,
    private readonly label: Label,
  ) {
    this.pulse = new Pulse(bubble, 0.93)
  }

  /** Shows a text, or hides the bubble. */
  show(text: string | undefined, pulses = false) {
    this.bubble.visible = text !== undefined
    if (text !== undefined) this.label.text = text
    this.pulse.run(pulses && text !== undefined)
  }
}
