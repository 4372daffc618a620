import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'

/** What the companion says stands so high above its own place, and its feet so far below. */
const ABOVE = 620
const BELOW = 290
/** Left free at the stage's edge. */
const AIR = 20

/** The companion stands a little above the stage's middle. Low stages show it as large as it has room with its words. */
export function fitVerdict(figure: Node) {
  const scale = Math.min(1, (stage.height - 2 * AIR) / (ABOVE + BELOW))
  figure.scale(scale)
  figure.pos(stage.width / 2, Math.max(stage.height / 2 - 50, AIR + ABOVE * scale))
}
