/** Raised on the board that holds pieces, or on a matching question; the last one on the event bus. */
export const EVENT_TYPE = {
  /** The piece: it was pressed, began to move, moves, was let go. */
  DRAG_DOWN: 'dragDown',
  DRAG_START: 'dragStart',
  DRAG_MOVE: 'dragMove',
  DRAG_END: 'dragEnd',
  /** [piece, piece hit, cell]: it found a place. */
  DRAG_SUCCESS: 'dragSuccess',
  /** [piece, piece hit, cell that it came from]: it went back. */
  DRAG_FAIL: 'dragFail',
  /** [item, item, line]: a line was drawn. */
  LINE: 'line',
  /** [item, item, line]: and it was right. */
  RIGHT: 'right',
  /** [item, item]: and it was wrong. */
  WRONG: 'wrong',
  /** [item, item]: every pair is right. */
  ALLRIGHT: 'allright',
  /** Every keyboard goes. */
  HIDE_BOARD: 'hide_board',
} as const
