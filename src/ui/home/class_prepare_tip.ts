import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { choice, closeCorner, frame, mask, placed, TEXT, TITLE } from './tip_parts'

const ORANGE = '#EF713A'

/** What a family does before its first lesson: check the device, and evaluate what the child can. */
export const class_prepare_tip = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    mask(),
    box(
      placed(v),
      frame('orange'),
      label({ text: '试听课课前准备', centerX: 0, y: 58, font: TITLE, fontSize: 60, color: ORANGE }),
      row(185, 'img_09', '设备检查', '保证孩子上课质量'),
      row(413, 'img_10', '思维能力自评', '孩子能力水平自评'),
      choice(['btnDevice', 'labelDevice'], '去检测', { ...button, y: 265 }),
      choice(['btnGradeEva', 'labelGradeEva'], '继续自评', { ...button, y: 493 }),
      closeCorner('btnClose', 'btn_close_03'),
    ),
  ),
)

const button = { x: 890, width: 250, height: 108, skin: 'pages/card/bg_btn_0.png' }

const row = (y: number, icon: string, title: string, text: string) =>
  box(
    { x: 76, y },
    image({ skin: `pages/home/${icon}.png`, width: 160, height: 160 }),
    label({ text: title, x: 196, y: 26, font: TITLE, fontSize: 44, color: ORANGE }),
    label({ text, x: 196, y: 92, font: TEXT, fontSize: 32, color: '#C0764E' }),
  )
