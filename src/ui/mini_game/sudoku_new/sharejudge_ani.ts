/*
 * Lays the judging companion over a full-stage mask with mouseThrough off; verdict(false) makes
 * the companion start hidden, while the mask is there from the outset.
 */
import { layout } from '../../../core/layout/layout'
import { image, view } from '../../../core/layout/makers'
import { verdict } from './verdict'

const full = { left: 0, right: 0, top: 0, bottom: 0 }

/** The companion says whether a board is right. */
export const sharejudge_ani = layout({
  pad: () =>
    view(
      { ...full, mouseThrough: false },
      image({
        var: 'imgMask1',
        skin: 'game_res/game_public/page/img_mask.png',
        sizeGrid: '17,16,18,16',
        ...full,
        mouseThrough: false,
      }),
      verdict(false),
    ),
})
