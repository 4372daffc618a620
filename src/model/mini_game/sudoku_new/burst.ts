import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { QoSkeleton } from '../../../runtime/QoSkeleton'

/** One for all pieces: it moves to the one that was placed last. */
let qosYan1: QoSkeleton | undefined

/** A digit was placed: it clicks, and sparks fly. */
export function showQosAniEnd(piece: Node | undefined) {
  if (!piece) return
  sound.play('game_res/start_pk/bgsound/btclick.wav')
  // The board that it was on last may have taken it along.
  if (!qosYan1 || qosYan1.destroyed) {
    qosYan1 = new QoSkeleton()
    qosYan1.skeX = qosYan1.skeY = 0
    qosYan1.url = 'game_res/start_pk/spine/tx_bao.sk'
  }
  const burst = qosYan1
  piece.addChild(burst)
  burst.pos(piece.width / 2, piece.width / 2)
  burst.addStopEvent(burst, () => burst.removeSelf())
  burst.play('idle')
}

/** The game is over. */
export function clearBurst() {
  qosYan1?.destroy()
  qosYan1 = undefined
}
