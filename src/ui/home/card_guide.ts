import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { drawn, half } from './card_parts'

/** The mascot, with something to say. */
export const card_guide = layout((v) =>
  view(
    { ...half(v, 361) },
    image({ var: 'img_sprite', skin: 'pages/card/img_sprite.png', y: v(32, 50), ...drawn(v) }),
    image(
      {
        var: 'img_dialog',
        skin: v('pages/home/bg_2.png', 'pages/card/bg_grid_2.png'),
        sizeGrid: v('50,64,50,62', '32,58,30,51'),
        width: v(361, 550),
        height: v(106, 162),
        y: v(70, 110),
      },
      image({ skin: 'pages/card/img_01.png', centerX: 0, bottom: v(-14, -24), ...drawn(v) }),
      label({
        var: 'desc',
        text: '欢迎来到青栗世界，预约试听课， 开启精彩之旅',
        padding: '10',
        left: v(14, 20),
        right: v(14, 20),
        top: 0,
        bottom: 0,
        wordWrap: true,
        valign: 'middle',
        align: v('left', 'center'),
        leading: v(8, 12),
        fontSize: v(27, 40),
        font: 'HuaKang',
        color: '#36515B',
      }),
    ),
  ),
)
