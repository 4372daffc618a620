/*
 * Makes two layouts from one plan, differing only in how many digits a result cell takes.
 */
import { layout } from '../../../../core/layout/layout'
import { asked, cells, digitKeys, digits, equals, operator, plate, question } from '../frame'

/**
 * Both lie 117 below the top of their plate, the second of which starts at 280.
 */
const [FIRST, SECOND] = [117, 397]

/** Two equations, each with an empty cell for its result. */
const equations = (place: number) =>
  layout((v) =>
    question(
      asked(
        970,
        530,
        plate(0, 0, 970, 250, 'yellow'),
        plate(0, 280, 970, 250, 'yellow'),
        digits('fc1', 130, FIRST, 150),
        operator('eqa1', 300, FIRST),
        digits('fc2', 465, FIRST, 150),
        equals(615, FIRST),
        digits('fc3', 130, SECOND, 150),
        operator('eqa2', 300, SECOND),
        digits('fc4', 465, SECOND, 150),
        equals(615, SECOND),
        cells(6, { x: 820, y: FIRST, place }, { x: 820, y: SECOND, place }),
      ),
      digitKeys(v),
    ),
  )

/**
 * One digit: cells 160 wide.
 */
export const fill_in_one = equations(1)
/**
 * Two digits: cells 220 wide with smaller figures, reaching from 710 to 930.
 */
export const fill_in_two = equations(2)
