import { gridOf, stretched } from '../../component/look/controls'
import { note } from '../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** What a family does before its first lesson: check the device, and evaluate what the child can. */
export const class_prepare_tip = layout((v) =>
  note(
    v,
    { title: '试听课课前准备', close: 'btnClose', mask: 'img_bg' },
    row(164, 'img_09', ['设备检查', '保证孩子上课质量'], 'btnDevice', 'labelDevice', '去检测'),
    row(384, 'img_10', ['思维能力自评', '孩子能力水平自评'], 'btnGradeEva', 'labelGradeEva', '继续自评'),
  ),
)

/** One thing to do. The page gives its button another picture when it is done. */
const row = <const B extends string, const L extends string>(
  y: number,
  icon: string,
  [title, line]: [string, string],
  name: B,
  words: L,
  text: string,
) =>
  box(
    { x: -600, y, width: 1200, height: 200 },
    image({ ...stretched('row', 'white'), width: 1200, height: 200 }),
    image({ skin: `pages/home/${icon}.png`, x: 28, centerY: 0, width: 150, height: 150 }),
    label({ text: title, x: 210, y: 42, font: FONT, fontSize: 54, color: INK }),
    label({ text: line, x: 210, y: 118, font: FONT, fontSize: 40, color: SOFT }),
    image({
      var: name,
      runtime: ImageRunTime,
      skin: 'pages/card/bg_btn_0.png',
      sizeGrid: gridOf('button'),
      x: 1002,
      y: 102,
      width: 350,
      height: 144,
    }),
    label({ var: words, text, ...wordsOn('orange', 54), anchorX: 0.5, anchorY: 0.5, x: 1002, y: 97 }),
  )
