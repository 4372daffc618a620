import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/** A button of the home's tab bar: the tab's picture and a plate with its name. */
export const home_tab_item = layout((v) => {
  const icon = { skin: 'pages/home/btn_advice.png', anchorX: 0.5, anchorY: 0.5, centerX: 0 }
  const place = { y: v(55, 80), width: v(110, 148), height: v(110, 148) }
  return view(
    { width: v(110, 148), height: v(160, 210) },
    // It stands on the meadow.
    image({ skin: 'pages/home/shade.png', centerX: 4, y: v(146, 196), width: v(112, 140), height: v(18, 24) }),
    image({ var: 'bg_select', ...icon, ...place }),
    image({ var: 'bg_nomal', ...icon, ...place }),
    image(
      {
        var: 'bg_lab',
        skin: 'pages/home/icon_tab_1.png',
        centerX: 0,
        y: v(116, 158),
        width: v(90, 106),
        height: v(42, 52),
      },
      label({
        var: 'lab',
        text: '推荐',
        centerX: 0,
        centerY: 0,
        fontSize: v(28, 30),
        font: 'HuaKang',
        color: '#27C46B',
      }),
    ),
  )
})
