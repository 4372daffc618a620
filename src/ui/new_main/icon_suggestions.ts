import { layout } from '../../core/layout/layout'
import { image, view } from '../../core/layout/makers'

/** Lies over a whole page, of which it takes only its own corner's taps. */
export const icon_suggestions = layout((v) =>
  view(
    { mouseThrough: true, top: 0, bottom: 0, left: 0, right: 0 },
    image(
      {
        var: 'btnFeedback',
        skin: 'pages/feedback/img_feedback.png',
        width: 85,
        height: 209,
        pivotY: 209,
        left: 0,
        bottom: v(28, 28, 0),
        scaleX: v(0.7, 1, 0.9),
        scaleY: v(0.7, 1, 0.9),
      },
      image({ var: 'imgMessage', skin: 'pages/feedback/point.png', left: 50, bottom: 167, visible: false }),
    ),
  ),
)
