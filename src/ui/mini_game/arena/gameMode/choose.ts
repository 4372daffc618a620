import { FONT, SOFT } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { label } from '../../../../core/layout/makers'
import { asked, digits, equals, operator, options, plate, question } from '../frame'

/** An equation without its result, and four numbers to choose from. */
export const choose = layout(() =>
  question(
    asked(
      1190,
      290,
      plate(0, 0, 1190, 290, 'blue'),
      digits('fc1', 170, 134, 170),
      operator('eqa', 380, 134, 120),
      digits('fc2', 590, 134, 170),
      equals(785, 134, 160),
      digits('fc3', 1000, 134, 170, '#EF713A'),
      label({
        var: 'tip',
        text: '?',
        font: FONT,
        fontSize: 160,
        color: SOFT,
        anchorX: 0.5,
        anchorY: 0.5,
        x: 1000,
        y: 134,
      }),
    ),
    options(),
  ),
)
