/*
 * Shows a board over a veil, with four rows that each pair a fixed caption with a value. The rows
 * come from line, which is spread into the board, and their values stay empty and hidden until
 * other code fills and shows them. The board is laid out at one size and scaled about its middle
 * for each stage, so positions inside it are in unscaled units.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

/**
 * The cross is placed from this width, at 1164 - 40 = 1124, so it follows the right edge if the
 * board grows.
 */
const BOARD = { width: 1164, height: 903 }

const line = <const N extends string>(name: N, icon: string, text: string, place: number, fontSize = 60) => {
  // Rows are 148 high and 172 apart, which leaves gaps of 24. Places 0 to 3 start at 150, 322, 494
  // and 666, so the last ends at 814 of 903.
  const y = 150 + place * 172
  return [
    image({ ...stretched('row', 'white'), x: 64, y, width: 1036, height: 148 }),
    image({ skin: `en_student_res/en_user_info/${icon}.png`, x: 92, y: y + 24, width: 100, height: 100 }),
    label({ text, x: 220, y: y + 44, font: FONT, fontSize: 52, color: INK }),
    label({
      var: name,
      text: '',
      x: 700,
      y: y + 38,
      width: 360,
      height: 72,
      align: 'right',
      visible: false,
      font: FONT,
      fontSize,
      color: INK,
      overflow: 'hidden',
      valign: 'middle',
    }),
  ] as const
}

/** How far a child is in its English course, and how many lessons it has left. */
export const en_user_info = layout((v) =>
  view(
    stageOf(v),
    image(veil),
    box(
      {
        runtime: FitBox,
        ...BOARD,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: v(20, 0),
        scaleX: v(0.88, 1.35),
        scaleY: v(0.88, 1.35),
      },
      image({ ...stretched('board', 'blue'), ...FULL, mouseThrough: false }),
      image({ ...stretched('button', 'blue'), x: 152, y: -44, width: 860, height: 156 }),
      label({
        var: 'labPhoneNumber',
        text: '当前账号：',
        ...wordsOn('blue', 52),
        align: 'center',
        x: 182,
        y: -4,
        width: 800,
        height: 64,
      }),
      ...line('labLevel', 'level', '学习等级', 0, 46),
      ...line('labMainCourse', 'lessons', '主课剩余课时', 1),
      ...line('labCamp', 'camp', '训练营剩余营期', 2),
      ...line('labSubjectCourse', 'topics', '专题课剩余课时', 3),
      pressable('btnEva', '定级自评', { colour: 'orange', x: 566, y: 226, width: 250, height: 112 }),
      cross('btnClose', BOARD.width - 40, 30),
    ),
  ),
)
