import { layout } from '../../core/layout/layout'
import { box, image, label, richText, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { BUTTON_WORDS, edgeOn, FACE, FRAME, ground, half, layer, title } from './card_parts'

/** The evaluation that finds a new child's grade. */
export const card_grade_evali = layout((v) =>
  view(
    { ...half(v) },
    ground(v, 'pages/card/img_evaluation.png', 550),
    box(
      { var: 'images', ...layer(v, 550) },
      image({ var: 'img_icon', skin: 'pages/card/icon_22.png', centerX: 0, y: 240 }),
      title('pages/card/card_title_7.png', 275),
      image({ ...FRAME, width: 314, centerX: 0, y: 730 }),
      image({
        var: 'img_btn',
        runtime: ImageRunTime,
        skin: 'pages/card/bg_btn_0.png',
        sizeGrid: FACE.sizeGrid,
        width: 314,
        height: 144,
        x: 275,
        y: 802,
      }),
    ),
    box(
      { var: 'labels', ...layer(v, 550) },
      label({
        var: 'lab_desc',
        text: '先去完成思维能力自评，让我们了解你的思维本领吧',
        centerX: 0,
        y: 566,
        width: 450,
        align: 'center',
        wordWrap: true,
        leading: 6,
        fontSize: 40,
        font: 'HuaKang',
        color: '#36515B',
        visible: false,
      }),
      richText({
        var: 'html_text',
        centerX: 0,
        y: 566,
        width: 450,
        height: 150,
        fontSize: 38,
        leading: 6,
        align: 'center',
        valign: 'middle',
        font: 'HuaKang',
        color: '#36515B',
      }),
      label({
        var: 'lab_btn',
        text: '去自评',
        width: 208,
        align: 'center',
        centerX: 0,
        y: 770,
        ...BUTTON_WORDS,
        ...edgeOn('pages/card/bg_btn_0.png'),
      }),
    ),
  ),
)
