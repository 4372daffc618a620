import { veil } from '../../component/look/note'
import { layout } from '../../core/layout/layout'
import { box, image, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { FULL } from '../new_login/parts'

export const image_view = layout((v) => {
  const [width, height] = [v(1280, 1536), v(720, 864)]
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image({ ...veil, var: 'bg' }),
    box(
      { var: 'image_box', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0, width, height },
      image({ var: 'preImg', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }),
      image({
        var: 'btn_preClose',
        runtime: ImageRunTime,
        skin: 'pages/new_main/page/3.png',
        x: width + 6,
        y: -6,
        width: v(104, 130),
        height: v(104, 130),
      }),
    ),
  )
})
