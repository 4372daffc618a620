/*
 * Builds a four by four grid of cards on a blue board, with an empty layer of the same size and
 * scale above it. The layer lets taps through to the cards, and a point has the same coordinates
 * in both. This page has no judge button.
 */
import { stretched } from '../../../component/look/controls'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { game, page, spine, tappingFinger } from './parts'

/**
 * Middles of the cards, not their left edges: 89 - 147 / 2 = 15.5, and the last card ends at 632.5
 * of 639.
 */
const COLUMNS = [89, 246, 402, 559]
const ROWS = [84, 235, 387, 538]
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }
/** The cards, and above them the lines, which have the same space. */
const FIELD = { width: 639, height: 616, x: 1024, y: 838, scaleX: 1.2, scaleY: 1.2, ...MIDDLE }

/**
 * The frame `line` reaches 6 beyond the card on each side (-6 + 159 = 147 + 6). It and the
 * skeleton start hidden.
 */
const card = (x: number, y: number) =>
  image(
    { skin: page('gc20_itemk'), x, y, width: 147, height: 147, ...MIDDLE },
    image({ name: 'item', x: 73, y: 70, width: 118, height: 98, ...MIDDLE }),
    image({ name: 'line', skin: page('gc20_lineKuang'), x: -6, y: -6, width: 159, height: 159, visible: false }),
    box({ runtime: QoSkeleton, name: 'sk', url: spine('xing'), skeX: 0, skeY: 0, x: 74, y: 72, visible: false }),
  )

/** Sixteen cards on a board. */
export const game_20 = layout({
  // Cards are added row by row, so child 6 is row 1, column 2, at 402, 235.
  pad: () =>
    game(
      'gc12_pic_bj.png',
      [610, 430, 830, 810],
      image({ ...stretched('board', 'blue'), x: 614, y: 434, width: 820, height: 800 }),
      box({ var: 'itemBox', ...FIELD }, ...ROWS.flatMap((y) => COLUMNS.map((x) => card(x, y)))),
      box({ var: 'lineBox', ...FIELD, mouseThrough: true }),
      tappingFinger(800, 640),
    ),
})
