import { gridOf } from '../../component/look/controls'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/**
 * Stands at the upper edge, away from what the child has just tapped. Phones draw it larger than other wide screens do:
 * they are small themselves.
 */
export const tips_view = layout((v) => {
  const scale = v(0.85, 1, 1.15)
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
    image(
      {
        var: 'imgBg',
        skin: 'pages/main_ui/assets/img_bg_19.png',
        sizeGrid: gridOf('board'),
        anchorX: 0.5,
        centerX: 0,
        top: v(30, 40),
        width: 1000,
        height: 178,
        scaleX: scale,
        scaleY: scale,
      },
      image({
        var: 'imgIcon',
        skin: 'pages/main_ui/assets/img_icon_10.png',
        x: 38,
        centerY: -6,
        width: 126,
        height: 126,
      }),
      label({
        var: 'labelTips',
        font: FONT,
        fontSize: 48,
        leading: 12,
        color: INK,
        valign: 'middle',
        wordWrap: true,
        x: 190,
        centerY: -5,
        width: 1000,
      }),
    ),
  )
})
