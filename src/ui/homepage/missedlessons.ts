/*
 * Lays out the page of missed lessons: a sideways list of cards, a notice for when there are none,
 * and two buttons above. The filter comes last among the children, so it covers all of these once
 * it is shown. The list and the filter both start hidden, and the page decides when each appears.
 */
import { stretched } from '../../component/look/controls'
import { cover } from '../../component/look/cover'
import { cross, veil } from '../../component/look/note'
import { back, FULL, HIGH, heading, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { noCards } from '../live_lesson/parts'

const CARD = { width: 560, height: { wide: 710, pad: 830 } }

/** Lessons that were missed, and what makes up for them. */
export const missedlessons = layout((v) => {
  const u = sized(v)
  // Only the wide height goes through u; the pad's 830 is taken as it stands. The list, its cells
  // and the FitBox share this one value.
  const height = v(u(CARD.height.wide), CARD.height.pad)
  // Centred on the card: 30 + 500 leaves 30 of 560. The time's label overrides x and width after
  // the spread, and stays centred with 60 + 440.
  const line = { x: u(30), width: u(500), font: FONT, align: 'center' } as const
  // The list is 1780 wide, which is three cards of 560 and two gaps of 50. FitBox is told 1840,
  // which leaves 30 on either side.
  return view(
    stageOf(v),
    back(v, 'btn_return'),
    heading(v, '我的补课'),
    noCards(v, 'img_none', '暂无补课课程'),
    box(
      {
        runtime: FitBox,
        room: { above: v(160, 210), below: v(24, 60), rows: height, columns: u(CARD.width * 3 + 160) },
      },
      list(
        {
          var: 'list',
          centerX: 0,
          width: u(CARD.width * 3 + 100),
          height,
          repeatY: 1,
          spaceX: u(50),
          hScrollBarSkin: '',
          visible: false,
        },
        box(
          { width: u(CARD.width), height },
          image({ ...stretched('board', 'white'), ...FULL }),
          cover('img_course', { x: u(46), y: u(46), width: u(468), height: u(268) }),
          label({ var: 'lab_titile', ...line, y: u(v(336, 366)), height: u(76), fontSize: u(52), color: INK }),
          label({
            var: 'lab_time',
            ...line,
            // The day stands over the hour.
            x: u(60),
            width: u(440),
            y: u(v(412, 470)),
            height: u(100),
            fontSize: u(42),
            color: SOFT,
            leading: u(8),
            wordWrap: true,
          }),
          pressable('btn_click', '预约补课', {
            colour: 'orange',
            x: u(CARD.width / 2),
            y: u(v(596, 692)),
            width: u(450),
            height: u(168),
            fontSize: u(60),
            label: 'lab_btn',
          }),
        ),
      ),
    ),
    pressable('btn_select', '筛选', {
      colour: 'white',
      x: v(1640, 1780),
      y: u(110),
      width: v(460, 480),
      height: u(140),
      fontSize: v(34, 40),
      label: 'lab_select',
    }),
    pressable('btnBk', '补课说明', {
      colour: 'blue',
      x: v(390, 374),
      y: u(110),
      width: v(290, 300),
      height: u(140),
      visible: false,
    }),
    filter(v),
  )
})

/** Which lessons to show: a row of choices each for the subject, the course, and whether it was made up for. */
const filter = (v: Pick) => {
  // A scale of its own: numbers in here don't compare with those of the cards.
  const u = sized(v, HIGH, 0.72)
  // Four cells of 280 take 1120 of the list's 1130. Each line of choices needs 120, so the course
  // types, at 330 with two lines, end at 570, just before the next row at 590. Another line there
  // means moving what follows.
  const row = <const N extends string>(name: N, text: string, y: number, rows = 1) =>
    box(
      { y: u(y), width: u(1500), height: u(120 * rows), mouseThrough: true },
      label({ text, font: FONT, fontSize: u(54), color: INK, x: u(70), y: u(26) }),
      list(
        { var: name, x: u(v(350, 350, 390)), width: u(1130), height: u(120 * rows), repeatX: 4, repeatY: rows },
        box(
          { width: u(280), height: u(116) },
          image({ var: 'bg', ...stretched('row', 'white'), x: u(8), y: u(8), width: u(262), height: u(98) }),
          label({
            var: 'txt',
            x: u(8),
            y: u(8),
            width: u(262),
            height: u(98),
            font: FONT,
            fontSize: u(50),
            color: INK,
            align: 'center',
            valign: 'middle',
          }),
        ),
      ),
    )
  // The board's ground has mouseThrough off so that taps between the choices stop at it and don't
  // reach img_mask beneath. The two buttons stand 280 to either side of the board's middle, 780.
  return box(
    { var: 'box_select', ...FULL, visible: false },
    image({ ...veil, var: 'img_mask' }),
    box(
      { runtime: FitBox, centerX: 0, centerY: 0, width: u(1560), height: u(1030) },
      image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      label({ text: '请选择补课', ...wordsOn('green', u(66)), centerX: 0, y: u(66) }),
      row('list_subject', '科目：', 190),
      row('list_pid', '课程类型：', 330, 2),
      row('list_status', '补课类型：', 590),
      pressable('btn_reset', '重置', { colour: 'white', x: u(500), y: u(870), width: u(420), height: u(160) }),
      pressable('btn_sure', '筛选', { colour: 'orange', x: u(1060), y: u(870), width: u(420), height: u(160) }),
      cross('btn_close', u(1510), u(50), u(130)),
    ),
  )
}
