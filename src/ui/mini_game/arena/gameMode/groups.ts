import { stretched } from '../../../../component/look/controls'
import { DragObj } from '../../../../component/script/DragObj'
import { DragView } from '../../../../component/script/DragView'
import { DropObj } from '../../../../component/script/DropObj'
import { EDIR } from '../../../../component/script/QoInputImage'
import { layout } from '../../../../core/layout/layout'
import { box, image } from '../../../../core/layout/makers'
import { PAD, plate, question, typed } from '../frame'

const row = <const F extends string, const P extends string>(
  frames: F,
  pictures: P,
  y: number,
  colour: 'orange' | 'green',
) =>
  box(
    { x: 372, y, mouseThrough: true },
    box(
      { var: frames },
      ...Array.from({ length: 10 }, (_, i) =>
        image({ ...stretched('row', colour), x: i * 132, y: 0, width: 124, height: 124, visible: false }),
      ),
    ),
    box(
      { var: pictures },
      ...Array.from({ length: 10 }, (_, i) => image({ x: i * 132 + 14, y: 14, width: 96, height: 96, visible: false })),
    ),
  )

/** Two rows of things, and a cell for how many more there are in one of them. */
export const difference = layout({
  pad: () =>
    question(
      plate(340, 545, 1380, 380),
      row('topBox', 'topItemBox', 585, 'orange'),
      row('buttomBox', 'buttomItemBox', 745, 'green'),
      typed(1, [{ x: 670, y: 1030 }], EDIR.LEFT),
    ),
})

const PIECES = 10
const HALF = { scaleX: 0.5, scaleY: 0.5 }

/** Where a piece or a cell of a grid of five stands. */
const at = (i: number, x: number, y: number, step: number) => ({
  x: x + (i % 5) * step,
  y: y + Math.floor(i / 5) * step,
})

/** Things of two kinds, and two boards to sort them onto. */
export const sorting = layout({
  pad: () =>
    question(
      plate(690, 530, 670, 270, 'yellow'),
      plate(330, 830, 670, 290, 'blue'),
      plate(1050, 830, 670, 290, 'orange'),
      box(
        { var: 'dv', runtime: DragView, changePos: true, mouseThrough: true, ...PAD },
        box(
          { name: 'box_drop', mouseThrough: true },
          ...Array.from({ length: PIECES * 2 }, (_, i) =>
            box({
              runtime: DropObj,
              group: '-1',
              ...at(i % PIECES, i < PIECES ? 425 : 1145, 912, 120),
              ...{ width: 220, height: 220, ...HALF },
            }),
          ),
        ),
        box(
          { name: 'box_drag', mouseThrough: true },
          ...Array.from({ length: PIECES }, (_, i) =>
            box(
              {
                runtime: DragObj,
                group: '-1',
                soundPath: 'game_res/start_pk/bgsound/catch.wav',
                visible: false,
                ...at(i, 785, 606, 120),
                ...{ width: 201, height: 201, ...HALF },
              },
              image({ name: 'picture', centerX: 0, centerY: 0, width: 196, height: 196 }),
            ),
          ),
        ),
      ),
    ),
})
