import { layout } from '../../core/layout/layout'
import { box, image, label, panel, rect, view } from '../../core/layout/makers'

/** The recommend tab: a strip of screens that the page fills with pictures, and a notice above it. */
export const page_advice = layout((v) =>
  view(
    {
      width: v(1920, 2048),
      height: v(1000, 1536),
      top: v(0, -10),
      bottom: v(0, 10),
      left: 0,
      right: 0,
      mouseThrough: true,
    },
    box(
      { var: 'box_top', top: 0, left: 0, right: 0, height: v(163, 240), mouseThrough: true },
      image({
        skin: 'pages/home/icon_logo.png',
        left: v(60, 58),
        top: v(43, 60),
        width: v(114, 120),
        height: v(114, 120),
        visible: false,
      }),
      image(
        {
          var: 'img_msg_bg',
          skin: 'pages/home/bg_msg.png',
          sizeGrid: '0,66,0,74',
          left: 218,
          top: v(48, 69),
          width: v(1300, 1100),
          height: v(86, 96),
        },
        label(
          {
            var: 'lab_msg',
            text: '',
            x: 131,
            centerY: 0,
            width: v(1057, 900),
            height: 36,
            fontSize: 34,
            color: '#FFFFFF',
            align: v('left', 'center'),
          },
          rect({ renderType: 'mask', width: v(1057, 900), height: 36, fillColor: '#FFFFFF' }),
        ),
      ),
      image({ var: 'img_msg_icon', skin: 'pages/home/icon_msg.png', left: 260, top: v(62, 90), width: 60, height: 60 }),
    ),
    panel({ var: 'view_content', direction: 'x', left: 0, right: 0, centerY: -35, height: v(680, 1000) }),
  ),
)
