/*
 * Draws a board with five cards side by side, each an icon over the school year it suits, and a
 * cross to close it. The cards come from one table, whose order is their order from left to right.
 * They are 262 wide and start 274 apart, so the fifth runs from 1166 to 1428 on a board of 1500,
 * and a sixth would not fit.
 */
import { stretched } from '../../../component/look/controls'
import { cross, veil } from '../../../component/look/note'
import { stageOf } from '../../../component/look/page'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'

const art = (name: string) => `new_sudoku/main_page/${name}.png`

/** For whom each difficulty is. */
const GRADES = [
  ['img_4', '幼儿园中班起'],
  ['img_2', '幼儿园大班起'],
  ['img_28', '一年级起'],
  ['img_1', '二年级起'],
  ['img_7', '三、四年级'],
]

/** Which difficulty suits which school year. */
export const ngrade_dif = layout((v) => {
  // Everything on the board is laid out at full size and shrunk as one: at 0.84 it covers 1260 by
  // about 689. The anchor in the middle keeps it centred.
  const scale = v(0.84, 1)
  return view(
    stageOf(v),
    image(veil),
    box(
      { width: 1500, height: 820, anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, scaleX: scale, scaleY: scale },
      image({ ...stretched('board', 'white'), width: 1500, height: 820 }),
      label({ text: '选哪一关好呢？', y: 66, centerX: 0, font: FONT, fontSize: 68, color: INK }),
      ...GRADES.map(([icon, grade], i) =>
        box(
          { x: 70 + i * 274, y: 210, width: 262, height: 420 },
          image({ ...stretched('row', 'white'), width: 262, height: 420 }),
          image({ skin: art(icon), centerX: 0, y: 36, width: 220, height: 220 }),
          label({ text: grade, y: 306, centerX: 0, font: FONT, fontSize: 38, color: INK }),
        ),
      ),
      label({ text: '先从左边开始，一关一关往右走', y: 690, centerX: 0, font: FONT, fontSize: 44, color: SOFT }),
      cross('btnClose', 1460, 30),
    ),
  )
})
