import type { DragObj } from '../../../component/script/DragObj'
import type { DragView } from '../../../component/script/DragView'
import type { DropObj } from '../../../component/script/DropObj'
import type { Layout } from '../../../core/layout/layout'
import type { Node } from '../../../engine/node'
import { stopTweens } from '../../../engine/tween'
import type { DragTopic } from '../../../model/mini_game/watch_game/topics/drags'
import { CZinnyImage } from '../../../runtime/CZinnyImage'
import { type GameNodes, WatchGame } from './WatchGame'

export interface DragNodes extends GameNodes {
  /** The board of the pieces and their places. */
  readonly dv: DragView
}

/** A watch game in which the child drags pieces to their places. */
export function DragGame<F extends DragNodes>(layout: Layout<F>) {
  abstract class Game extends WatchGame(layout as Layout<DragNodes>) {
    protected get pieces() {
      return this.dv.childByName('box_drag')!.children as DragObj[]
    }

    protected get cells() {
      return this.dv.childByName('box_drop')!.children.filter((cell) => 'rightDragObjName' in cell) as DropObj[]
    }

    /** Puts all pieces back with a topic's pictures, and says which belongs where. */
    protected lay({ answerImg, topicDropAnswerName }: DragTopic) {
      this.reset()
      show(this.pieces, answerImg)
      for (const [i, cell] of this.cells.entries()) cell.rightDragObjName = topicDropAnswerName[i]
    }

    /** Puts all pieces back, also those that are on their way. */
    protected reset() {
      for (const piece of this.pieces) stopTweens(piece)
      this.dv.resetAllDrag()
    }

    protected override setAnswering(on: boolean) {
      this.dv.mouseEnabled = on
    }

    protected override getAnwser() {
      return this.dv.getAnwser()
    }

    protected override gameEnd() {
      this.reset()
      super.gameEnd()
    }
  }
  return Game as unknown as abstract new () => Game & F
}

/** Gives pictures to nodes, or to the first child of those that are none themselves. */
export function show(nodes: readonly Node[], skins: readonly string[]) {
  for (const [i, node] of nodes.entries()) {
    const picture = node instanceof CZinnyImage ? node : node.children[0]
    if (picture instanceof CZinnyImage) picture.skin = skins[i]
  }
}
