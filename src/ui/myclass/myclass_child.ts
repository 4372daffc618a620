/*
 * Builds the page for several kinds of lesson list, with an empty panel that other code fills. The
 * panel sits in a `FitBox` that is told how much to leave above and below for the controls. A
 * two-sided switch and a search box are both made every time, and neither starts hidden, so the
 * choice between them is left to the code that uses the page. Those controls come after the panel
 * and are drawn over it.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, panel, textInput, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'
import { art, plate, round } from './parts'

/** Lessons side by side: missed ones, trial lessons, or what a search has found. */
export const myclass_child = layout((v) =>
  view(
    stageOf(v),
    image({
      var: 'img_opinions',
      skin: art('text_21'),
      left: 0,
      bottom: 0,
      width: v(126, 270),
      height: v(70, 150),
      mouseEnabled: false,
    }),
    box(
      {
        runtime: FitBox,
        room: v(
          { above: 276, below: 30, rows: 470, columns: 1150 },
          { above: 370, below: 60, rows: 670, columns: 1400 },
        ),
      },
      panel({ var: 'view_content', ...FULL }),
    ),
    back(v, 'img_return'),
    box({ var: 'img_title', ...FULL, mouseThrough: true }, heading(v, '我的课程', 'lab_title')),
    sides(v),
    ...round(v, ['img_rules', 'lab_rules'], '补课条款', { x: v(1800, 1890), y: v(84, 110) }),
    search(v),
  ),
)

/** Which of the missed lessons: the mark lies under the chosen side. */
const sides = (v: Pick) => {
  // Through the same `u`, mark and words keep fitting each other on both kinds of screen.
  const u = sized(v)
  // Spread after `wordsOn`, so these values win over whatever it sets for the same properties.
  const side = { width: u(250), height: u(120), fontSize: u(46), align: 'center', valign: 'middle', y: u(10) } as const
  // The mark starts on the left side, from 14 to 270. Moved by its own width of 256 it covers 270
  // to 526 and again leaves 14 at the end of 540. The words are 256 apart as well (17 and 273), so
  // they sit 3 inside the mark on either side. The mark must stay ahead of the labels, or it would
  // cover them.
  return box(
    { var: 'box_select_top', centerX: 0, y: v(152, 214), width: u(540), height: u(150) },
    image(plate),
    image({ var: 'img_select', ...stretched('button', 'orange'), x: u(14), y: u(7), width: u(256), height: u(126) }),
    label({ var: 'lab_left', ...wordsOn('orange', u(46)), ...side, text: '待补课', x: u(17), mouseEnabled: true }),
    label({ var: 'lab_right', ...wordsOn('white', u(46)), ...side, text: '已补课', x: u(273), mouseEnabled: true }),
  )
}

const search = (v: Pick) => {
  const u = sized(v)
  // The box is larger than the field and lets taps through, so the field has to switch that off
  // for itself. Before `u`, the input ends at 50 + 760 = 810, short of `img_cancel` at 872.
  // `lab_result` is anchored at 470, half of the field's 940, and so stays centred below it
  // whatever its length.
  return box(
    { var: 'box_search', centerX: 0, y: u(36), width: u(1100), height: u(240), mouseThrough: true },
    image({ ...stretched('field', 'orange'), width: u(940), height: u(130), mouseThrough: false }),
    textInput({
      var: 'input_search',
      runtime: text_input,
      prompt: '输入名称搜索',
      x: u(50),
      width: u(760),
      height: u(130),
      font: FONT,
      fontSize: u(52),
      color: INK,
      valign: 'middle',
    }),
    image({
      var: 'img_cancel',
      runtime: ImageRunTime,
      skin: 'pages/main_ui/assets/img_close.png',
      x: u(872),
      y: u(65),
      width: u(96),
      height: u(96),
    }),
    image({
      var: 'img_search',
      runtime: ImageRunTime,
      skin: art('icon_19'),
      x: u(1025),
      y: u(68),
      width: u(140),
      height: u(146),
    }),
    label({ var: 'lab_result', ...wordsOn('blue', u(50)), x: u(470), y: u(160), anchorX: 0.5, visible: false }),
  )
}
