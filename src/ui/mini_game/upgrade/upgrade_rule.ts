/*
 * Lays out a board as tall as the page with a vertical scroller in it. The cross is a sibling of
 * the panel, so it stays put while `resImg` moves under the finger.
 */
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { image, panel, view } from '../../../core/layout/makers'
import { PAGE } from '../common_win/parts'

/** The rules: one long picture, to be drawn up with a finger. */
export const upgrade_rule = layout({
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        { var: 'board', ...SPRINGING, width: 1420, top: 0, bottom: 0, centerX: 0 },
        panel({ var: 'pan', direction: 'y', width: 1258, top: 0, bottom: 0 }, image({ var: 'resImg', width: 1258 })),
        cross('btnClose', 1350, 130),
      ),
    ),
})
