import { layout } from '../../../../core/layout/layout'
import { label } from '../../../../core/layout/makers'
import { digits, operator, plate, question, typed } from '../frame'

const equals = (y: number) =>
  label({ text: '=', font: 'Fredoka', fontSize: 130, color: '#36515B', anchorX: 0.5, anchorY: 0.5, x: 940, y })

/** Two equations, each with an empty cell for its result. */
const equations = (place: number) =>
  layout({
    pad: () =>
      question(
        plate(330, 560, 970, 250, 'yellow'),
        plate(330, 840, 970, 250, 'yellow'),
        digits('fc1', 460, 676),
        operator('eqa1', 630, 676),
        digits('fc2', 790, 676),
        equals(676),
        digits('fc3', 460, 956),
        operator('eqa2', 630, 956),
        digits('fc4', 790, 956),
        equals(956),
        typed(6, [
          { x: 1170, y: 676, place },
          { x: 1170, y: 956, place },
        ]),
      ),
  })

export const fill_in_one = equations(1)
export const fill_in_two = equations(2)
