import { stretched } from '../../../../component/look/controls'
import { pressable } from '../../../../component/look/pressable'
import { SOFT } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import { digits, operator, options, plate, question, typed } from '../frame'

const [TENS, ONES] = [670, 830]
const ROWS = [597, 716, 880]
/** Under what is counted together. */
const LINE = 786

/** Two numbers below each other, tens under tens, and a line. */
const sum = () =>
  box(
    { mouseThrough: true },
    plate(410, 518, 580, 472),
    digits('fc1', TENS, ROWS[0], 120),
    digits('fc2', ONES, ROWS[0], 120),
    image({
      var: 'board',
      ...stretched('row', 'white'),
      x: TENS - 70,
      y: ROWS[1] - 66,
      width: 140,
      height: 132,
      alpha: 0,
    }),
    digits('fc3', TENS, ROWS[1], 120),
    digits('fc4', ONES, ROWS[1], 120),
    operator('eqa1', 520, ROWS[1], 84),
    image({ skin: 'game_res/game_calculate/pages/column_line.png', x: 460, y: LINE - 5, width: 480, height: 10 }),
  )

/** The result is typed; a mark helps to remember what was carried. */
export const column = layout({
  pad: () =>
    question(
      sum(),
      typed(6, [
        { x: TENS, y: ROWS[2] },
        { x: ONES, y: ROWS[2] },
      ]),
      label({
        var: 'fc5',
        text: '•',
        font: 'Fredoka',
        fontSize: 110,
        color: '#EF713A',
        anchorX: 0.5,
        anchorY: 0.5,
        x: 750,
        y: LINE + 11,
      }),
      pressable('btnJinwei', '进位点', {
        colour: 'orange',
        label: 'labJinwei',
        x: 1170,
        y: 680,
        width: 310,
        height: 150,
      }),
      pressable('btnBujinwei', '不用点', { colour: 'white', x: 1170, y: 860, width: 310, height: 150 }),
    ),
})

/** The result is chosen among four. */
export const column_choice = layout({
  pad: () =>
    question(
      box(
        { x: 110, mouseThrough: true },
        sum(),
        digits('answerPic1', TENS, ROWS[2], 120, '#EF713A'),
        digits('answerPic2', ONES, ROWS[2], 120, '#EF713A'),
        digits('tip', 750, ROWS[2], 120, SOFT, '?'),
      ),
      options(1310, 700, 2),
    ),
})
