/*
 * Lays out a board over a veil: a scrolling list of lessons, built from `lessonRow`, with a start
 * button below it and a help note above it. The button and the note start hidden, and whoever
 * opens the window shows them when they are due. The note comes after the list and the button, so
 * it covers them.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { lessonRow } from './lesson_row'

/**
 * These pictures lie in the guide folder, so the `art` of the parts, which points to another one,
 * can't serve here.
 */
const art = (name: string) => `pages/check_and_evaluate/guide/${name}.png`

/** The lessons that must be over before a topic can be explored. */
export const evaluate_precondition = layout((v) => {
  // `lessonRow` sizes itself with HIGH as well. With another limit here, its rows of 1380 would no
  // longer fill the list.
  const u = sized(v, HIGH)
  // Four rows of 190 fill the list's 760. It ends at 180 + 760 = 940, and the button begins at
  // 1180 - 62 - 176 = 942, so neither can grow without moving the other.
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'box_board', runtime: FitBox, centerX: 0, centerY: v(60, 30), width: u(1500), height: u(1180) },
      image({ ...stretched('board', 'green'), ...FULL }),
      image({ skin: art('owl_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      label({ text: '学完这些课，就能开始探索啦', font: FONT, fontSize: u(60), color: INK, centerX: 0, y: u(66) }),
      image({
        var: 'btnHelp',
        runtime: ImageRunTime,
        skin: art('help'),
        x: u(130),
        y: u(104),
        width: u(110),
        height: u(110),
      }),
      list(
        { var: 'list', x: u(60), y: u(180), width: u(1380), height: u(760), repeatX: 1, vScrollBarSkin: '' },
        lessonRow(v, '立即补课'),
      ),
      pressable('btn_eva', '开始探索', {
        colour: 'orange',
        centerX: 0,
        bottom: u(62),
        width: u(540),
        height: u(176),
        visible: false,
        label: 'lab_eva',
      }),
      box(
        { var: 'img_help_tips', x: u(60), y: u(176), width: u(1100), height: u(300), visible: false },
        image({ ...stretched('board', 'yellow'), ...FULL }),
        label({
          var: 'lab_help',
          x: u(60),
          y: u(40),
          width: u(980),
          height: u(210),
          font: FONT,
          fontSize: u(42),
          leading: u(14),
          color: INK,
          wordWrap: true,
          valign: 'middle',
        }),
      ),
      cross('btn_close', u(1480), u(20), u(130)),
    ),
  )
})
