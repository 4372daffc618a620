import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/** Phones draw it larger than other wide screens do: they are small themselves. */
export const tips_view = layout((v) => {
  const scale = v(0.8, 1, 1.3)
  const middle = { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: v(-35, -45) }
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), top: 0, bottom: 0 },
    // Takes every tap: the first one closes the tip.
    image({
      var: 'btnClose',
      skin: 'pages/main_ui/assets/img_mask.png',
      sizeGrid: '17,16,18,16',
      alpha: 0,
      top: 0,
      bottom: 0,
      left: 0,
      right: 0,
    }),
    image({
      ...middle,
      var: 'imgBg',
      skin: 'pages/main_ui/assets/img_bg_19.png',
      sizeGrid: '64,84,66,76',
      width: 452,
      height: v(142, 140),
      scaleX: scale,
      scaleY: scale,
    }),
    image({
      var: 'imgIcon',
      skin: 'pages/main_ui/assets/img_icon_10.png',
      centerX: 0,
      centerY: v(-127, -157, -185),
      scaleX: scale,
      scaleY: scale,
    }),
    label({
      ...middle,
      var: 'labelTips',
      font: 'HuaKang',
      fontSize: v(24, 30, 39),
      color: '#FFFFFF',
      align: 'center',
      valign: 'middle',
      wordWrap: true,
      width: v(300, 395, 514),
      height: v(92, 118, 153),
    }),
  )
})
