/*
 * Lays out one card for two uses: the title has a name so that it can be changed, and `btnGo` and
 * `btnWatch` share one place. Both start hidden, as do the play button and the descriptions.
 */
import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { cover, go, line, paper, slot, small, titleOf } from './card_parts'

/**
 * Three single lines at y 552, 592 and 632, or `labelDesc4` over the same area: its height of 110
 * exceeds twice the font size, so `line` wraps it.
 */
const detail = { fontSize: 32, visible: false }

/** A course that is on offer, or a video with exercises for the eyes. */
export const card_intro_view = layout((v) =>
  slot(
    v,
    1,
    paper('purple'),
    titleOf('课程介绍', 'purple', 'labTitle'),
    cover('imgCoursePic', 222, '', 500, 230),
    image({
      var: 'btnPlayVideo',
      runtime: ImageRunTime,
      skin: 'pages/main_ui/cards/enter.png',
      x: 325,
      y: 337,
      width: 140,
      height: 146,
      visible: false,
    }),
    line('labelCourseName', { y: 456, height: 92, fontSize: 42 }),
    small('labelDesc1', { y: 552, ...detail }),
    small('labelDesc2', { y: 592, ...detail }),
    small('labelDesc3', { y: 632, ...detail }),
    small('labelDesc4', { y: 552, height: 110, ...detail }),
    go('btnGo', '了解课程', { visible: false, y: 738, height: 136 }),
    go('btnWatch', '去观看', { colour: 'green', visible: false, y: 738, height: 136 }),
  ),
)
