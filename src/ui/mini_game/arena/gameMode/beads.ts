/*
 * Lays out questions in which a number is built from beads on rods, one rod for each place. Each
 * rod gets its nine beads at once, stacked on one spot at the top and invisible, so that showing a
 * digit needs no new nodes. The rods for tens and ones carry the same names in both layouts, so
 * code written for them fits either.
 */
import { stretched } from '../../../../component/look/controls'
import { wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { asked, calculate, digits, plate, question, quick } from '../frame'

/**
 * Nine, as a single place holds no digit above 9.
 */
export const BEADS = 9
/**
 * Half of the height is used as y, so a waiting bead touches the upper end of its rod's box.
 */
const BEAD = { width: 130, height: 50 }

/** A place of the number: its digit above, a rod for its beads, and the button that adds one. */
const rod = <const D extends string, const R extends string, const B extends string>(
  [digit, name, add]: [D, R, B],
  x: number,
  unit: string,
) =>
  box(
    { x, mouseThrough: true },
    digits(digit, 0, 74, 110, '#EF713A'),
    image({ skin: calculate('rod.png'), x: -9, y: 130, width: 18, height: 424 }),
    box(
      { var: name, x: -75, y: 130, width: 150, height: 424, mouseEnabled: true },
      ...Array.from({ length: BEADS }, () =>
        image({
          skin: calculate('bead.png'),
          ...BEAD,
          anchorX: 0.5,
          anchorY: 0.5,
          x: 75,
          y: BEAD.height / 2,
          alpha: 0,
          visible: false,
        }),
      ),
    ),
    quick(
      add,
      'orange',
      { x: 0, y: 640, width: 230, height: 140 },
      label({ text: unit, ...wordsOn('orange', 52), centerX: 0, centerY: -5 }),
    ),
  )

/**
 * Begins at 536 while the rods end at 130 + 424 = 554, so they reach 18 into it; it is placed
 * before them to lie behind.
 */
const foot = (x: number, width: number) => image({ ...stretched('badge', 'blue'), x, y: 536, width, height: 50 })

/** Two rods: tens and ones. */
export const beads_two = layout(() =>
  question(
    asked(
      730,
      710,
      plate(0, 0, 730, 570, 'blue'),
      foot(60, 610),
      rod(['fcshi', 'shiBox', 'btnShi'], 200, '十位'),
      rod(['fcge', 'geBox', 'btnGe'], 530, '个位'),
    ),
  ),
)

/** Three: hundreds, tens and ones. */
export const beads_three = layout(() =>
  question(
    asked(
      990,
      710,
      plate(0, 0, 990, 570, 'blue'),
      foot(60, 870),
      rod(['fcbai', 'baiBox', 'btnBai'], 190, '百位'),
      rod(['fcshi', 'shiBox', 'btnShi'], 495, '十位'),
      rod(['fcge', 'geBox', 'btnGe'], 800, '个位'),
    ),
  ),
)
