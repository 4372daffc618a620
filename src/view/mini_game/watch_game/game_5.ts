import type { DragObj } from '../../../component/script/DragObj'
import { log } from '../../../core/tools/log'
import { sound } from '../../../engine/sound/sound'
import { finishTweens, tween } from '../../../engine/tween'
import { topicVoice } from '../../../model/mini_game/watch_game/topic_voice'
import { topics } from '../../../model/mini_game/watch_game/topics/game_5'
import { game_5 as layout } from '../../../ui/mini_game/watch_game/game_5'
import { DragGame } from './DragGame'

/** A piece falls so far into its bin. */
const FALL = 150

/** Which bin does it belong into? One of them stays empty. */
export class game_5 extends DragGame(layout) {
  constructor() {
    super()
    this.dv.on('dragSuccess', this, this.dragSucc).on('dragFail', this, this.dragFail)
  }

  protected override get topics() {
    return topics
  }

  protected override get voice() {
    return topicVoice.gc5Bg
  }

  protected override showTopic(topic: number) {
    this.lay(topics[topic - 1])
  }

  /** Each piece lies in its bin, and the bin that has none is empty. */
  protected override getAnwser() {
    // One that still falls counts where it will lie.
    for (const piece of this.pieces) finishTweens(piece)
    return this.cells.every((cell) => (this.dv.getDropOnDrag(cell)?.name ?? '') === cell.rightDragObjName)
  }

  protected override nextLevel(isRight: boolean) {
    super.nextLevel(isRight)
    log(`当前游戏对错${isRight}`)
  }

  protected override playCorrectAni() {
    this.goOnAfter(1000)
  }

  protected override mistakeAni() {
    this.goOnAfter(1000)
  }

  private dragSucc(piece: DragObj, displaced: DragObj | null) {
    piece.scale(1, 1)
    displaced?.scale(0.9, 0.9)
    const { y } = piece
    piece.y -= FALL
    this.setAnswering(false)
    tween(piece, { y }, 500, { done: () => this.landed() })
  }

  private landed() {
    this.setAnswering(this.isAnswering)
    sound.play(topicVoice.gc5_dong)
  }

  private dragFail(piece: DragObj) {
    piece.scale(0.9, 0.9)
  }
}
