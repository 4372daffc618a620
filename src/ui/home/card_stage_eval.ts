import { FULL } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { button, drawn, ground, half, title } from './card_parts'

/** The evaluation at the end of a stage. */
export const card_stage_eval = layout((v) =>
  view(
    { ...half(v) },
    ground(v, 'pages/card/img_evaluation.png', 550),
    box(
      { var: 'box_content', width: 550, height: 880, y: v(30, 33), mouseThrough: true, ...drawn(v) },
      title('pages/card/card_title_6.png', 275, v(86, 97)),
      image(
        { var: 'img_icon', skin: 'pages/card/icon_23.png', centerX: 0, y: 200 },
        image({ renderType: 'mask', skin: 'pages/card/bg_3.png', sizeGrid: '60,60,60,60', ...FULL }),
      ),
      button(['img_btn', 'btn_icon', 'lab_btn'], {
        text: '即将开启',
        skin: 'pages/card/bg_btn_1.png',
        x: 275,
        y: v(756, 769),
        width: 314,
      }),
      label({
        var: 'lab_name',
        text: '思维能力自评',
        width: 453,
        align: 'center',
        centerX: 0,
        y: 552,
        fontSize: 50,
        font: 'HuaKangw9',
        color: '#36515B',
      }),
      label({
        var: 'lab_desc',
        text: '先去完成思维能力自评, 让我们了解你的思维本领吧!',
        width: 430,
        align: 'center',
        wordWrap: true,
        leading: 6,
        centerX: 0,
        y: 612,
        fontSize: 34,
        font: 'HuaKang',
        color: '#5F7982',
        visible: false,
      }),
    ),
  ),
)
