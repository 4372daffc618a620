import { layout } from '../../../../core/layout/layout'
import { image } from '../../../../core/layout/makers'
import { calculate, digits, plate, question, quick, typed } from '../frame'

/** Two pairs of numbers, each with an empty cell for its sign. */
export const compare = layout({
  pad: () =>
    question(
      plate(370, 540, 970, 260, 'blue'),
      plate(370, 830, 970, 260, 'blue'),
      digits('fc1', 550, 664, 170),
      digits('fc2', 1160, 664, 170),
      digits('fc3', 550, 954, 170),
      digits('fc4', 1160, 954, 170),
      typed(2, [
        { x: 855, y: 664 },
        { x: 855, y: 954 },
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
