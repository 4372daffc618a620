/*
 * Lays out the slide puzzle: a picture, the piece that belongs into it, and a bar with a knob to
 * drag. The picture and the piece have no skin here and get it at run time. The panel around them
 * is sized in rounded, scaled pixels, while the puzzle sits in a box that is scaled as a whole and
 * keeps its own measures.
 */
import { gridOf } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { sized } from './parts'

/** Where the knob rests: under the piece, which begins here in every puzzle. */
const START = -285

export const login_verify = layout((v) => {
  // Used twice, for `u` and for the puzzle's box, and both have to stay equal. The hint labelTps
  // lies outside that box at 380 with a height of 88, which meets the bar only because 94 + 286 is
  // 380 under the same factor.
  const scale = v(1.25, 1.5)
  const u = sized(scale)
  // Knob and piece share START as their x, so they begin one above the other. The piece is 120
  // wide and anchored in its middle: at -285 it spans -345 to -225, and it stays inside the
  // picture for x from -290 to 290. The later children are drawn on top; labelSelectTips has the
  // same rectangle as imgSelectTips, and both start hidden, so they are to be shown together.
  return view(
    stageOf(v),
    image(veil),
    box(
      { runtime: FitBox, centerX: 0, centerY: 0, width: u(780), height: u(584) },
      image({ skin: 'pages/main_ui/assets/img_bg_15.png', sizeGrid: gridOf('board'), ...FULL }),
      label({ text: '把图片拼完整', font: FONT, fontSize: u(42), color: INK, centerX: 0, y: u(28) }),
      // Its own x begins in the middle of the picture, and its measures are the puzzle's.
      box(
        { x: u(390), y: u(94), scaleX: scale, scaleY: scale },
        image({ var: 'imgPtBg', x: -350, width: 700, height: 260 }),
        image({ var: 'imgDrag2', anchorX: 0.5, anchorY: 0.5, x: START, y: 137, width: 120, height: 120 }),
        image({
          skin: 'pages/new_login/assets/img_drag_bar.png',
          sizeGrid: gridOf('field'),
          x: -350,
          y: 286,
          width: 700,
          height: 88,
        }),
        image({
          var: 'imgDrag',
          skin: 'pages/new_login/assets/img_drag_1.png',
          anchorX: 0.5,
          anchorY: 0.5,
          x: START,
          y: 330,
          width: 116,
          height: 104,
        }),
      ),
      label({
        var: 'labelTps',
        text: '按住滑块，向右拖动',
        font: FONT,
        fontSize: u(30),
        color: SOFT,
        centerX: u(40),
        y: u(380),
        height: u(88),
        valign: 'middle',
      }),
      image({
        var: 'btnUpdate',
        runtime: ImageRunTime,
        skin: 'pages/new_login/assets/img_update.png',
        centerX: 0,
        y: u(520),
        width: u(76),
        height: u(76),
      }),
      cross('btnClose', u(755), u(25), u(86)),
      image({
        var: 'imgSelectTips',
        skin: 'pages/new_login/assets/img_select_tip.png',
        sizeGrid: gridOf('button'),
        centerX: 0,
        y: u(180),
        width: u(440),
        height: u(88),
        visible: false,
      }),
      label({
        var: 'labelSelectTips',
        font: FONT,
        fontSize: u(34),
        color: '#FFFFFF',
        align: 'center',
        valign: 'middle',
        centerX: 0,
        y: u(180),
        width: u(440),
        height: u(88),
        visible: false,
      }),
    ),
  )
})
