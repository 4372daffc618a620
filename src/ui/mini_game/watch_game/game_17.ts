/*
 * Lays out three shelves, each with a fixed outline on the left and a piece to be dragged on the
 * right. Outlines, stars and pieces all come from `ROWS`, so the same index means the same shelf.
 */
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { cells, dragBoard, pieces } from './drags'
import { figure, game, judgeButton, page, slidingFinger, spine } from './parts'

const ROWS = [571, 824, 1077]
/**
 * Middles of the two columns, each 190 from its end of the shelf, which runs from 560 to 1440.
 */
const [OUTLINES, PIECES] = [750, 1250]
const PICTURE = { width: 300, height: 225 }
const MIDDLE = { anchorX: 0.5, anchorY: 0.5 }

/** Three outlines, and the buildings that belong to them. */
export const game_17 = layout({
  // The stars lie exactly on the outlines but in a box of their own, which starts hidden.
  pad: () =>
    game(
      'gc17_pic_bj.png',
      [560, 450, 880, 760],
      ...ROWS.map((y) => image({ skin: page('gc17_shelf'), x: 560, y: y - 118, width: 880, height: 244 })),
      box({ var: 'answerBox' }, ...ROWS.map((y) => image({ x: OUTLINES, y, ...PICTURE, ...MIDDLE }))),
      dragBoard(
        cells(
          ROWS.map((y) => ({ x: PIECES, y })),
          { width: 320, height: 240 },
        ),
        pieces(
          ROWS.map((y) => ({ x: PIECES, y })),
          PICTURE,
          () => image(PICTURE),
        ),
        true,
      ),
      box(
        { var: 'starBox', visible: false },
        ...ROWS.map((y) => figure({ url: spine('xing'), scale: 1.5 }, OUTLINES, y)),
      ),
      judgeButton(),
      image({ var: 'fingeTip', x: PIECES, y: ROWS[1], visible: false }),
      slidingFinger(PIECES, ROWS[2]),
    ),
})
