/*
 * Lays out two kinds of comparison: one where the signs are entered, and one where a finished
 * statement is judged. For the first, cells and keys both get pattern 2, which gives the cells the
 * sheet of signs instead of digits; the two patterns have to agree. The second needs no keyboard,
 * only two quick buttons.
 */
import { layout } from '../../../../core/layout/layout'
import { image } from '../../../../core/layout/makers'
import { answers, asked, calculate, cells, digits, keys, plate, question, quick } from '../frame'

/**
 * Centre lines of the two pairs, 290 apart like the plates behind them; move one and the other
 * must follow.
 */
const [FIRST, SECOND] = [124, 414]

/** Two pairs of numbers, each with an empty cell for its sign. */
export const compare = layout(() =>
  question(
    asked(
      920,
      550,
      plate(0, 0, 920, 260, 'blue'),
      plate(0, 290, 920, 260, 'blue'),
      digits('fc1', 195, FIRST, 190),
      digits('fc2', 725, FIRST, 190),
      digits('fc3', 195, SECOND, 190),
      digits('fc4', 725, SECOND, 190),
      cells(2, { x: 460, y: FIRST }, { x: 460, y: SECOND }),
    ),
    answers(460, 184, keys(2, 460, 184)),
  ),
)

/** One comparison, and whether it is true. */
export const judge = layout(() =>
  question(
    asked(
      1010,
      300,
      plate(0, 0, 1010, 300, 'yellow'),
      digits('fc1', 215, 140, 190),
      digits('eqa', 505, 140, 190, '#EF713A'),
      digits('fc2', 795, 140, 190),
    ),
    answers(
      830,
      200,
      quick(
        'btnTrue',
        'green',
        { x: 200, y: 100, width: 400, height: 200 },
        image({ skin: calculate('judge_right.png'), centerX: 0, centerY: -8, width: 120, height: 120 }),
      ),
      quick(
        'btnWorng',
        'red',
        { x: 630, y: 100, width: 400, height: 200 },
        image({ skin: calculate('judge_wrong.png'), centerX: 0, centerY: -8, width: 120, height: 120 }),
      ),
    ),
  ),
)
