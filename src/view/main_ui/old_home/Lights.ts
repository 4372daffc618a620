/*
 * Adds two animations to the sky when it is built and starts them in a loop; play() then stops or
 * restarts both. On a device that is ruled out the list stays empty, so play() may be called there
 * too and does nothing.
 */
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsOther, getNewSpinePath } from '../../../core/tools/device'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

const NAMES = ['guangyun', 'lizi']
/** Pads show them larger, and lower. */
const PAD = { y: 300, scale: 1.35 }

/** A halo and dust in the sky, where the device is strong enough. */
export class Lights {
  private readonly mEffects: QoSkeleton[] = []

  constructor(sky: Node) {
    if (!CPlayerInfo.instance().getMachinePerformance()) return
    const isPad = !getIsOther()
    for (const name of NAMES) {
      // Both share one file; the name picks the animation that play() starts.
      const light = Object.assign(new QoSkeleton(), { name, url: getNewSpinePath('pages/new_main/spine_ipad/UI.sk') })
      // On a stage 1000 high, y is -500, or -200 on a pad.
      light.pos(stage.width / 2, -stage.height / 2 + (isPad ? PAD.y : 0))
      if (isPad) light.scale(PAD.scale, PAD.scale)
      sky.addChild(light)
      this.mEffects.push(light)
    }
    this.play(true)
  }

  play(isOn: boolean) {
    for (const light of this.mEffects) {
      if (isOn) light.play(light.name, true)
      else light.stop()
    }
  }
}
