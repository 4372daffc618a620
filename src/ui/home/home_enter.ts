import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'

export const home_enter = layout((v) =>
  view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0, left: 0, right: 0 },
    image({ var: 'bg_sky', skin: 'pages/home/bg_sky.png', top: 0, bottom: 0, left: 0, right: 0 }),
    box(
      { var: 'box_head', left: v(50, 60), bottom: v(35, 80) },
      image({ var: 'icon_star', skin: 'pages/home/icon_star.png' }),
      label({ var: 'lab_name', text: '学生名字', fontSize: 36, font: 'HuaKang', x: 110, y: 28 }),
    ),
  ),
)
