import { gridOf } from '../../component/look/controls'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const CARDS = 'pages/main_ui/cards'
const middle = { anchorX: 0.5, anchorY: 0.5 }
const line = { font: 'HuaKang', align: 'center', bold: true, width: 470, color: '#36515B' } as const

/** The beginners' course on the old home: everywhere but on pads the same card, smaller. */
export const card_abc = layout((v) =>
  view(
    { width: v(455, 650), height: v(581, 830) },
    box(
      { width: 650, height: 830, scaleX: v(0.7, 1), scaleY: v(0.7, 1) },
      image({
        var: 'imgBg',
        skin: `${CARDS}/card_bg_3.png`,
        sizeGrid: gridOf('board'),
        x: 37,
        y: 85,
        width: 588,
        height: 738,
      }),
      image({ skin: `${CARDS}/card_deco_1.png`, x: 510, y: 659 }),
      image({ var: 'imgTitleLeaf', skin: `${CARDS}/card_head_2.png`, x: 14, y: 49 }),
      image({
        var: 'btnMid',
        runtime: ImageRunTime,
        ...middle,
        skin: `${CARDS}/card_btn_3.png`,
        sizeGrid: gridOf('button'),
        x: v(327, 328),
        y: 717,
        width: 293,
        height: 80,
      }),
      image({ var: 'imgCoursePic', ...middle, x: 329, y: 406, width: 448, height: 252 }),
      image({
        var: 'imgCourseMask',
        ...middle,
        skin: `${CARDS}/card_mask_1.png`,
        sizeGrid: '42,42,42,42',
        x: 329,
        y: 406,
        width: 452,
        height: 256,
      }),
      label({ var: 'labelCourseName', ...line, text: '------', x: 94, y: 211, height: 42, fontSize: v(37, 36) }),
      label({
        var: 'labelCenter',
        text: '入门课',
        x: 149,
        y: 100,
        width: 202,
        height: 40,
        fontSize: v(35, 40),
        color: '#FFFFFF',
      }),
      label({
        var: 'labelMid',
        text: '去学习',
        align: 'center',
        valign: 'middle',
        x: 261,
        y: 687,
        width: 136,
        height: 61,
        fontSize: v(35, 36),
        color: '#FFFFFF',
        mouseEnabled: false,
      }),
      label({ var: 'labelTips', ...line, text: '------', x: 96, y: 571, height: 30, fontSize: 28 }),
    ),
  ),
)
