/*
 * Builds a viewer for one picture on a board over a veil. The picture has no size here and is
 * anchored at its middle, so it spreads evenly from the centre of image_box. The board hangs on
 * that box by negative insets and follows when the box is resized.
 */
import { AIR, EDGE, stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, image, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

/** How far the board reaches beyond its picture. */
const RIM = AIR + 20

/**
 * Both starting sizes, 1280 by 720 and 1536 by 864, are 16:9.
 */
export const image_view = layout((v) =>
  view(
    stageOf(v),
    image({ ...veil, var: 'bg' }),
    box(
      {
        var: 'image_box',
        runtime: FitBox,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: 0,
        width: v(1280, 1536),
        height: v(720, 864),
      },
      image({ ...stretched('board', 'white'), left: -RIM, right: -RIM, top: -RIM, bottom: -RIM - EDGE }),
      image({ var: 'preImg', anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 }),
      image({
        var: 'btn_preClose',
        runtime: ImageRunTime,
        skin: 'pages/new_main/page/3.png',
        right: -70,
        top: -70,
        width: v(110, 130),
        height: v(110, 130),
      }),
    ),
  ),
)
