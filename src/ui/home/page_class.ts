import { gridOf } from '../../component/look/controls'
import { stageOf } from '../../component/look/page'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, panel, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** The class tab: subjects, the strip of cards, and the ways to English and programming. */
export const page_class = layout((v) =>
  view(
    { ...stageOf(v), mouseThrough: true },
    box({ var: 'box_top', left: 0, top: 0, height: v(150, 200), mouseThrough: true }, subjects(v)),
    panel({
      var: 'panel_list',
      direction: 'x',
      cuts: false,
      left: 0,
      right: 0,
      centerY: v(-25, -10),
      height: v(680, 1000),
      mouseThrough: true,
    }),
    box(
      { var: 'box_bottom', left: 0, right: 0, bottom: 0, height: v(200, 260), mouseThrough: true },
      box(
        {
          var: 'box_english',
          width: 200,
          height: 200,
          right: v(61, 64),
          bottom: v(23, 60),
          scaleX: v(0.85, 1),
          scaleY: v(0.85, 1),
          visible: false,
        },
        image({ var: 'en_icon', skin: 'pages/home/icon_en.png', width: 203, height: 200 }),
        bubble(v, 'en_bulbble', 'en_lab', '可预约英语课程哦', v(0, 14, -12)),
      ),
      image(
        {
          var: 'btn_code',
          runtime: ImageRunTime,
          mCanScale: v(false, true),
          skin: 'pages/home/icon_code.png',
          width: 200,
          height: 200,
          right: v(257, 294),
          bottom: v(23, 60),
          scaleX: v(0.85, 1),
          scaleY: v(0.85, 1),
          visible: false,
        },
        bubble(v, 'bubble', 'lab', '', v(0, 14, -103)),
      ),
    ),
  ),
)

/** The subject that is shown, and the strip of the others that unfolds from beneath it. */
const subjects = (v: Pick) =>
  box(
    {
      var: 'box_course_tab',
      width: 1212,
      height: v(80, 100),
      left: v(66, 58),
      top: v(47, 70),
      visible: false,
      mouseThrough: true,
    },
    image({
      var: 'bg_gray',
      skin: 'pages/home/bg_msg.png',
      sizeGrid: '0,68,0,72',
      x: 176,
      centerY: 0,
      width: v(197, 208),
      height: v(80, 98),
      visible: false,
    }),
    box(
      { var: 'box_withe', width: 258, height: v(80, 100) },
      image({
        var: 'bg_withe',
        skin: 'pages/home/bg_btn_wihte.png',
        sizeGrid: gridOf('badge'),
        centerY: 0,
        width: 258,
        height: v(80, 98),
      }),
      image({ var: 'icon', skin: 'pages/home/icon_course_0.png', x: 28, centerY: -2 }),
      image({ var: 'img_arrow', skin: 'pages/home/icon_arrow_1.png', x: 193, centerY: 0 }),
      label({
        var: 'lab_subject',
        text: '全部',
        x: 100,
        centerY: -2,
        width: 80,
        fontSize: 36,
        font: 'HuaKang',
        color: '#4D4D4D',
        align: 'center',
      }),
    ),
  )

/** What an entry has to say, above it. On wide screens it doesn't move under the finger. */
const bubble = <const B extends string, const L extends string>(
  v: Pick,
  name: B,
  words: L,
  text: string,
  aside: number,
) =>
  image(
    {
      var: name,
      runtime: ImageRunTime,
      mCanScale: v(false, true),
      skin: 'pages/home/img_tips1.png',
      sizeGrid: '0,53,0,53',
      // Larger words need more room on phones, so the two move apart.
      width: 220,
      height: v(50, 60, 54),
      centerX: aside,
      top: v(-12, -25, -16),
      visible: false,
    },
    image({ skin: 'pages/home/img_tips2.png', centerX: v(0, 0, -aside), bottom: -14 }),
    label({
      var: words,
      text,
      centerX: 0,
      centerY: -2,
      fontSize: v(24, 24, 33),
      font: 'HuaKang',
      color: '#CD4C0D',
      bold: true,
    }),
  )
