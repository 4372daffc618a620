/*
 * Lays out sums written in columns, once with cells to type into and once with four answers to
 * choose from. Both share the same upper part, so the digits, the sign and the line keep their
 * names and places. The typed form is 320 wider, to hold the two buttons for the carry mark.
 */
import { stretched } from '../../../../component/look/controls'
import { pressable } from '../../../../component/look/pressable'
import { SOFT } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { asked, calculate, cells, digitKeys, digits, operator, options, plate, question } from '../frame'

/**
 * Centres of the columns. They are 160 apart, the width of a one-digit cell, so the two result
 * cells meet without overlapping.
 */
const [TENS, ONES] = [260, 420]
/**
 * Centres of both numbers and of the result. The last must clear the line: a cell is 160 high and
 * starts at 362 - 80 = 282, below the line's lower edge at 273.
 */
const ROWS = [79, 198, 362]
/** Under what is counted together. */
const LINE = 268

/** Two numbers below each other, tens under tens, and a line. */
const sum = () =>
  box(
    { mouseThrough: true },
    plate(0, 0, 580, 472),
    digits('fc1', TENS, ROWS[0], 130),
    digits('fc2', ONES, ROWS[0], 130),
    image({
      var: 'board',
      ...stretched('row', 'white'),
      x: TENS - 70,
      y: ROWS[1] - 66,
      width: 140,
      height: 132,
      alpha: 0,
    }),
    digits('fc3', TENS, ROWS[1], 130),
    digits('fc4', ONES, ROWS[1], 130),
    operator('eqa1', 110, ROWS[1], 84),
    image({ skin: calculate('column_line.png'), x: 50, y: LINE - 5, width: 480, height: 10 }),
  )

/** The result is typed; a mark helps to remember what was carried. */
export const column = layout((v) =>
  question(
    asked(
      900,
      472,
      sum(),
      cells(6, { x: TENS, y: ROWS[2] }, { x: ONES, y: ROWS[2] }),
      label({
        var: 'fc5',
        text: '•',
        font: 'Fredoka',
        fontSize: 110,
        color: '#EF713A',
        anchorX: 0.5,
        anchorY: 0.5,
        x: (TENS + ONES) / 2,
        y: LINE + 11,
      }),
      pressable('btnJinwei', '进位点', {
        colour: 'orange',
        label: 'labJinwei',
        x: 750,
        y: 150,
        width: 300,
        height: 140,
      }),
      pressable('btnBujinwei', '不用点', { colour: 'white', x: 750, y: 320, width: 300, height: 140 }),
    ),
    digitKeys(v),
  ),
)

/** The result is chosen among four. */
export const column_choice = layout(() =>
  question(
    asked(
      580,
      472,
      sum(),
      digits('answerPic1', TENS, ROWS[2], 130, '#EF713A'),
      digits('answerPic2', ONES, ROWS[2], 130, '#EF713A'),
      digits('tip', (TENS + ONES) / 2, ROWS[2], 130, SOFT, '?'),
    ),
    options(),
  ),
)
