/*
 * Lays out two rows of three boards: fixed pictures in the lower row, and pieces to be dragged
 * among the places of the upper one. The chest stands in for the usual judge button.
 */
import { layout } from '../../../core/layout/layout'
import { box, fontClip, image, rect } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { cells, dragBoard, pieces } from './drags'
import { figure, game, page, slidingFinger, spine } from './parts'

const COLUMNS = [763, 1073, 1389]
const [UPPER, LOWER] = [627, 960]
/**
 * `sheet` names the three parts of a picture in their order, so the value "1" shows the second. No
 * skin is set here; the clips need one before they show anything.
 */
const PICTURE = { width: 207, height: 207, sheet: '012', anchorX: 0.5, anchorY: 0.5 }
/**
 * Takes the middle of a board and gives its upper left corner. `fingeTip` overrides x and y after
 * the spread, because it is anchored at its middle.
 */
const board = (x: number, y: number) => ({ skin: page('gc11_board'), x: x - 130, y: y - 130, width: 260, height: 266 })

/** Two rows of treasures; a chest takes the answer. */
export const game_11 = layout({
  // Cells and pieces start on the same three spots, so each place is taken from the beginning and
  // a drop means a swap.
  pad: () =>
    game(
      'gc11_pic_bj.png',
      [625, 490, 895, 605],
      box(
        { var: 'ui' },
        ...COLUMNS.map((x) => image(board(x, LOWER))),
        ...COLUMNS.slice(1).map((x) => image(board(x, UPPER))),
        image({ var: 'fingeTip', ...board(COLUMNS[0], UPPER), x: COLUMNS[0], y: UPPER, anchorX: 0.5, anchorY: 0.5 }),
      ),
      box(
        { var: 'answerBox' },
        ...COLUMNS.map((x) =>
          fontClip(
            { ...PICTURE, x, y: LOWER, alpha: 0.8 },
            figure({ url: spine('xing'), visible: false, scale: 1.5 }, 103, 103),
          ),
        ),
      ),
      dragBoard(
        cells(
          COLUMNS.map((x) => ({ x, y: UPPER })),
          { width: 260, height: 260 },
        ),
        pieces(
          COLUMNS.map((x) => ({ x, y: UPPER })),
          { width: 207, height: 207 },
          () => fontClip({ ...PICTURE, x: 103, y: 103 }),
        ),
        true,
      ),
      image(
        { var: 'btnJudge', final: true, runtime: ImageRunTime, x: 1790, y: 1060, width: 300, height: 300 },
        figure({ var: 'sk', url: spine('gk11'), curAniName: '01' }, 150, 290),
        rect({ renderType: 'hit', width: 300, height: 300 }),
      ),
      slidingFinger(COLUMNS[2], UPPER),
    ),
})
