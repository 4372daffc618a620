import { stageOf } from '../../component/look/page'
import { layout } from '../../core/layout/layout'
import { box, image, rect, view } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { art, feast, tapHint } from './parts'

/** A present in the middle of the light; there is nothing else to tap. */
export const upgrade_gift = layout((v) =>
  view(
    stageOf(v),
    image(feast),
    // Wide screens are darker round it. Painted small and stretched, it takes no memory; its soft edge lies outside.
    box(
      { top: 0, bottom: 0, left: 0, right: 0, alpha: 0.5, visible: v(true, false) },
      rect({ x: -200, y: -200, width: 24, height: 16, scaleX: 110, scaleY: 110, fillColor: '#000000' }),
    ),
    box(
      { width: 800, height: 800, centerX: 0, centerY: 0, scaleX: v(0.7, 1), scaleY: v(0.7, 1) },
      image({
        var: 'img_gift',
        runtime: ImageRunTime,
        skin: art('img_gift'),
        width: 620,
        height: 640,
        centerX: 0,
        centerY: 0,
      }),
      tapHint({ centerX: 200, centerY: 250 }),
    ),
  ),
)
