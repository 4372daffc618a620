import { FONT, SOFT } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { label } from '../../../../core/layout/makers'
import { digits, operator, options, plate, question } from '../frame'

/** An equation without its result, and four numbers to choose from. */
export const choose = layout({
  pad: () =>
    question(
      plate(430, 560, 1190, 290, 'blue'),
      digits('fc1', 620, 694, 150),
      operator('eqa', 820, 694, 110),
      digits('fc2', 1020, 694, 150),
      label({
        text: '=',
        font: 'Fredoka',
        fontSize: 150,
        color: '#36515B',
        anchorX: 0.5,
        anchorY: 0.5,
        x: 1210,
        y: 694,
      }),
      digits('fc3', 1430, 694, 150, '#EF713A'),
      label({
        var: 'tip',
        text: '?',
        font: FONT,
        fontSize: 150,
        color: SOFT,
        anchorX: 0.5,
        anchorY: 0.5,
        x: 1430,
        y: 694,
      }),
      options(),
    ),
})
