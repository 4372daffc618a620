/*
 * Puts a scrolling text and a button on a board over a veil, and a drawer at the right edge. The
 * text starts empty and lies in a panel 800 high, which scrolls whatever is longer. The drawer is
 * 300 wide and starts 300 beyond the edge, so only its tab can be seen: that begins 84 to the left
 * of the drawer and overlaps it by 26.
 */
import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'

const art = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/** The terms on which lessons are made up for, and beside them a drawer with a code that leads to more. */
export const bk_tip = layout((v) => {
  // Sizes and offsets below go through u so that they change together; a bare number would stay as
  // it is while its neighbours grow or shrink.
  const u = sized(v, HIGH)
  // As wide as the panel around it, so lines wrap before they are cut off; with 90 on both sides
  // that makes the board's 1440. For the font size v picks first and u scales the result.
  const text = { width: u(1260), font: FONT, fontSize: u(v(58, 60, 66)), leading: u(22), color: INK }
  return view(
    stageOf(v),
    image({ var: 'bg', ...veil }),
    box(
      { runtime: FitBox, centerX: 0, centerY: 0, width: u(1440), height: u(1200), mouseThrough: false },
      image({ ...stretched('board', 'white'), ...FULL }),
      label({ text: '补课说明', ...wordsOn('green', u(70)), centerX: 0, y: u(60) }),
      panel(
        { x: u(90), y: u(180), width: u(1260), height: u(800), vScrollBarSkin: '' },
        label({ var: 'labTerms', ...text, wordWrap: true }),
      ),
      pressable('btnOk', '确定', { colour: 'orange', x: u(720), y: u(1076), width: u(460), height: u(168) }),
    ),
    // Its tab reaches over the board while it is open.
    box(
      { var: 'boxEwm', right: -u(300), centerY: 0, width: u(300), height: u(340) },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ var: 'imgM', x: u(30), y: u(36), width: u(240), height: u(240) }),
      box(
        { var: 'sm', x: -u(84), y: -u(25), width: u(110), height: u(390), mouseEnabled: true },
        image({ ...stretched('badge', 'green'), ...FULL }),
        label({
          text: '扫码查看详情',
          ...wordsOn('green', u(v(38, 38, 44))),
          leading: u(v(6, 6, 2)),
          wordWrap: true,
          align: 'center',
          centerX: 0,
          y: u(v(40, 40, 30)),
          // One letter to a line.
          width: u(v(44, 44, 50)),
        }),
        image({
          var: 'point',
          skin: art('point'),
          x: u(55),
          y: u(334),
          width: u(40),
          height: u(40),
          anchorX: 0.5,
          anchorY: 0.5,
          rotation: 180,
        }),
      ),
    ),
  )
})
