/*
 * Shows one picture in a centred box over a veiled page, with a hidden code at its lower middle
 * and a cross at its corner.
 */
import { cross, veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, image, view } from '../../core/layout/makers'

/** A large picture about the camp, with a code to scan. */
export const publicity = layout((v) => {
  const [width, height] = [v(1130, 1572), v(633, 918)]
  // Anchored in its middle, so the scale leaves that where it is: 224 times 0.8 makes about 179 on
  // a wide screen.
  const code = { anchorX: 0.5, anchorY: 0.5, width: 224, height: 224, scaleX: v(0.8, 1), scaleY: v(0.8, 1) }
  return view(
    stageOf(v),
    image(veil),
    box(
      { var: 'boxPicture', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: v(0, 21), width, height },
      image({ var: 'titleImg', width, height }),
      image({
        var: 'imgQrCode',
        skin: 'pages/record/chi_record/img_sub_qrcode.jpg',
        ...code,
        x: width / 2,
        y: v(512, 699),
        visible: false,
      }),
      cross('btnClose', width + v(30, 10), v(-40, -70), v(110, 130)),
    ),
  )
})
