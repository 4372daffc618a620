import { clock } from '../../../clock/clock'
import { backInOut } from '../../../engine/ease'
import type { Label } from '../../../engine/label'
import type { Node } from '../../../engine/node'
import { chain } from '../../../engine/tween'

/** Ms from one pulse to the next, and of one half of it. */
const BEAT = 1500
const HALF = 500

/** The bubble beside a lesson's title: how long until it begins. It pulses when it is time to go. */
export class Countdown {
  private isShowCourseTween = false

  constructor(
    private readonly bubble: Node,
    private readonly label: Label,
  ) {}

  /** Shows a text, or hides the bubble. */
  show(text: string | undefined, pulses = false) {
    this.bubble.visible = text !== undefined
    if (text !== undefined) this.label.text = text
    this.showCoursingTween(pulses && text !== undefined)
  }

  private showCoursingTween(on: boolean) {
    if (on === this.isShowCourseTween) return
    this.isShowCourseTween = on
    if (on) clock.loop(BEAT, this.bubble, this.fromSmallToBig)
    else clock.clear(this.bubble, this.fromSmallToBig)
  }

  private readonly fromSmallToBig = () => {
    const { scaleX: size } = this.bubble
    const [small, full] = [0.93, 1].map((share) => ({ scaleX: size * share, scaleY: size * share }))
    chain(this.bubble, [
      [small, HALF, { ease: backInOut }],
      [full, HALF, { ease: backInOut }],
    ])
  }
}
