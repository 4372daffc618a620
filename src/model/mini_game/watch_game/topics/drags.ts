/** A topic in which pieces are dragged to their places. */
export interface DragTopic {
  /** What the pieces show. */
  answerImg: readonly string[]
  /** What the places ask for, where that changes. */
  topicImg?: readonly string[]
  /** The right piece of each place by its name; empty where none belongs. */
  topicDropAnswerName: readonly string[]
}

/** Each place gets the piece at this place in the pieces' order; −1 for none. */
export const rightPieces = (order: readonly number[]) => order.map((i) => (i < 0 ? '' : `drag${i}`))
