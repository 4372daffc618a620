import { layout } from '../../../../core/layout/layout'
import { box, label } from '../../../../core/layout/makers'
import { digits, operator, plate, question, typed } from '../frame'

const equals = (y: number) =>
  label({ text: '=', font: 'Fredoka', fontSize: 130, color: '#36515B', anchorX: 0.5, anchorY: 0.5, x: 1210, y })

/** Two equations, each with an empty cell for its result. */
const equations = (place: number) =>
  layout({
    pad: () =>
      question(
        plate(480, 560, 1110, 250, 'yellow'),
        plate(480, 840, 1110, 250, 'yellow'),
        digits('fc1', 640, 676),
        operator('eqa1', 830, 676),
        digits('fc2', 1020, 676),
        equals(676),
        digits('fc3', 640, 956),
        operator('eqa2', 830, 956),
        digits('fc4', 1020, 956),
        equals(956),
        box(
          { mouseThrough: true },
          typed(1, [
            { x: 1420, y: 676, place },
            { x: 1420, y: 956, place },
          ]),
        ),
      ),
  })

export const fill_in_one = equations(1)
export const fill_in_two = equations(2)
