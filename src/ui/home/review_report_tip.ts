import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { choice, closeCorner, frame, mask, placed, SMALL, TEXT, TITLE } from './tip_parts'

const BLUE = '#2E6FD0'

/** The two reports of a topic, each under its lock until its part is done. */
export const review_report_tip = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    mask(v(0.7, 0.76)),
    box(placed(v), frame('blue'), closeCorner('img_close', 'btn_close_01')),
    box(
      { var: 'leftBox', ...half(v, -1) },
      title('专题复习报告'),
      image({ var: 'img_left', skin: 'pages/home/img_11.png', ...picture }),
      choice(['btn_reviewReport', 'lab_reviewReport'], '查看报告', button),
      lock('复习后解锁报告'),
    ),
    box(
      { var: 'rightBox', ...half(v, 1) },
      title('专题探索报告'),
      image({ var: 'img_right', skin: 'pages/home/img_06.png', ...picture }),
      choice(['btn_evaReport', 'lab_evaReport'], '查看报告', button),
      lock('完成探索后解锁报告'),
    ),
  ),
)

const half = (v: Pick, side: -1 | 1) => ({
  width: 366,
  height: 552,
  anchorX: 0.5,
  anchorY: 0.5,
  centerX: side * 234 * v(SMALL, 1),
  centerY: 0,
  scaleX: v(SMALL, 1),
  scaleY: v(SMALL, 1),
  visible: false,
})
const picture = { centerX: 0, y: 76, width: 280, height: 280 }
const button = { x: 183, y: 436, width: 250, height: 108, skin: 'pages/card/bg_btn_2.png' }

const title = (text: string) => label({ text, centerX: 0, y: 0, font: TITLE, fontSize: 48, color: BLUE })
const lock = (text: string) =>
  label({ name: 'lab_tip', text, centerX: 0, y: 502, font: TEXT, fontSize: 30, color: '#80888D' })
