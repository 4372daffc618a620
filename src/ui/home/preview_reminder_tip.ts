import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { choice, closeCorner, frame, mask, placed, TEXT } from './tip_parts'

/** The child wants into the lesson, but hasn't warmed up for it. */
export const preview_reminder_tip = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    mask(),
    box(
      placed(v),
      frame('green'),
      image({ skin: 'pages/home/img_07.png', centerX: 0, y: 52, width: 270, height: 270 }),
      label({
        var: 'lab_content',
        text: '还没进行预热，是否要现在进入课堂？',
        centerX: 0,
        y: 352,
        width: 960,
        align: 'center',
        font: TEXT,
        fontSize: 44,
        color: '#149D7D',
      }),
      choice(['btnPreview', 'lab_preview'], '去预热', { ...button, x: 340, skin: 'pages/home/btn_02.png' }),
      choice(['btnCourse', 'lab_course'], '进入课堂', { ...button, x: 756, skin: 'pages/home/btn_01.png' }),
      closeCorner('btnClose', 'btn_close_02'),
    ),
  ),
)

const button = { y: 530, width: 320, height: 104, sizeGrid: '0,50,0,50' }
