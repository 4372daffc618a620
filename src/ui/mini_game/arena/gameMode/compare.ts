import { layout } from '../../../../core/layout/layout'
import { image } from '../../../../core/layout/makers'
import { calculate, digits, plate, question, quick, typed } from '../frame'

/** Two pairs of numbers, each with an empty cell for its sign. */
export const compare = layout({
  pad: () =>
    question(
      plate(480, 550, 1110, 220, 'blue'),
      plate(480, 870, 1110, 220, 'blue'),
      digits('fc1', 740, 656, 150),
      digits('fc2', 1330, 656, 150),
      digits('fc3', 740, 976, 150),
      digits('fc4', 1330, 976, 150),
      typed(2, [
        { x: 1035, y: 656 },
        { x: 1035, y: 976 },
      ]),
    ),
})

/** One comparison, and whether it is true. */
export const judge = layout({
  pad: () =>
    question(
      plate(530, 560, 1010, 300, 'yellow'),
      digits('fc1', 760, 700, 170),
      digits('eqa', 1035, 700, 170, '#EF713A'),
      digits('fc2', 1310, 700, 170),
      quick(
        'btnTrue',
        'green',
        { x: 780, y: 1030, width: 400, height: 220 },
        image({ skin: calculate('judge_right.png'), centerX: 0, centerY: -8, width: 120, height: 120 }),
      ),
      quick(
        'btnWorng',
        'red',
        { x: 1290, y: 1030, width: 400, height: 220 },
        image({ skin: calculate('judge_wrong.png'), centerX: 0, centerY: -8, width: 120, height: 120 }),
      ),
    ),
})
