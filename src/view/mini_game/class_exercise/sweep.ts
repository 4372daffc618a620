import { clock } from '../../../clock/clock'
import { getRandom } from '../../../core/tools/random'
import type { Node } from '../../../engine/node'
import { tween } from '../../../engine/tween'

/** Where the light waits beside the button. */
const ASIDE = 14

/** Has a light run over a button now and then, as long as the button lives. */
export function sweep(button: Node, to = 350, ms = 750) {
  const light = button.childByName('aniBox')?.childByName('light')
  if (!light) return
  const run = () => {
    light.x = ASIDE
    tween(light, { x: to }, ms, { done: rest })
  }
  const rest = () => {
    light.x = ASIDE
    clock.once(getRandom(1000, 2500), light, run)
  }
  clock.clearAll(light)
  run()
}
