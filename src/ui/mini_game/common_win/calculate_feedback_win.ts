/*
 * Lays a result picture over a light on a small board. Later children are drawn above earlier
 * ones, so `light` has to come first.
 */
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { games, popUp } from './parts'

/**
 * With the anchors in the middle, x 375 is about half of the board's 751, and scaling enlarges a
 * picture evenly around that point.
 */
const middle = { anchorX: 0.5, anchorY: 0.5, x: 375 } as const

/** Right or wrong, for those who can't read yet. */
export const calculate_feedback_win = layout({
  pad: () =>
    popUp(
      { width: 751, height: 630 },
      image({ var: 'light', skin: games('light'), ...middle, y: 290, scaleX: 1.5, scaleY: 1.5 }),
      image({ var: 'pic', skin: games('lose'), ...middle, y: 300, scaleX: 1.1, scaleY: 1.1 }),
    ),
})
