import type { Node } from '../../../engine/node'
import type { QoSkeleton } from '../../../runtime/QoSkeleton'

/** The row of cups beside a game's clock, and what sparkles over the one that was won last. */
interface Cups {
  readonly ImgXinAdd: Node
  readonly qosAni1: QoSkeleton
}

const nextCup = ({ ImgXinAdd }: Cups) => ImgXinAdd.children.find((cup) => cup.childByName('bg')?.visible === false)

/** Where a cup that was just won flies to, on the stage. */
export function cupGoal(game: Cups) {
  const cup = nextCup(game)
  return cup?.toStage(cup.width / 2, cup.height / 2)
}

/** A cup has arrived: the next one shines. */
export function lightCup(game: Cups) {
  const cup = nextCup(game)
  if (!cup) return
  const burst = game.qosAni1
  cup.childByName('bg')!.visible = true
  burst.pos(cup.x + cup.width / 2, cup.height / 2)
  burst.visible = true
  burst.addStopEvent(burst, () => (burst.visible = false))
  burst.play('idle')
}
