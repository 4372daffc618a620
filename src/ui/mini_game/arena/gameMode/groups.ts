/*
 * Lays out two questions about groups of things: how many more one row has than the other, and
 * sorting pieces onto two boards. All frames, pictures and pieces are created up front, ten to a
 * row or pile, and hidden until other code shows as many as a question needs. The first adapts its
 * keyboard to the shape of the screen; the second has no separate answers, as the dragging happens
 * within what is asked.
 */
import { stretched } from '../../../../component/look/controls'
import { DragObj } from '../../../../component/script/DragObj'
import { DragView } from '../../../../component/script/DragView'
import { DropObj } from '../../../../component/script/DropObj'
import { layout } from '../../../../core/layout/layout'
import { box, image } from '../../../../core/layout/makers'
import { tappingFinger } from '../../watch_game/parts'
import { answers, asked, cells, keys, PAD, plate, question } from '../frame'

/**
 * Ten frames take 9 * 132 + 124 = 1312, which at scale 1.44 is about 1889, so with x 32 they fit
 * the 1952 wide plate. Pictures are inset by 14 on each side: 96 + 28 = 124.
 */
const row = <const F extends string, const P extends string>(
  frames: F,
  pictures: P,
  y: number,
  colour: 'orange' | 'green',
) =>
  box(
    { x: 32, y, scaleX: 1.44, scaleY: 1.44, mouseThrough: true },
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

/** How wide the answers are, with which keyboard, so that the cell right of it stands in the middle of the screen. */
const IN_ROW = { width: 1422, height: 264, pattern: 1, keys: 772 } as const
const IN_BLOCK = { width: 962, height: 506, pattern: 6, keys: 451 } as const
/**
 * Makes the 160 wide cell 240, which still fits the lower of the two forms, 264 high.
 */
const LARGE = 1.5

/** Two rows of things, and a cell for how many more there are in one of them. */
export const difference = layout((v) => {
  // The width is renamed because keys is also the function called below. The union is spelled out
  // since the two constants have different literal types.
  const { width, height, pattern, keys: keysWidth } = v<typeof IN_ROW | typeof IN_BLOCK>(IN_ROW, IN_BLOCK)
  // Half of the enlarged cell is 120, so 150 leaves 30 between it and the keyboard. In a row x is
  // 922, in a block 601.
  const middle = { x: keysWidth + 150, y: height / 2 }
  return question(
    asked(
      1952,
      436,
      plate(0, 0, 1952, 436),
      row('topBox', 'topItemBox', 24, 'orange'),
      row('buttomBox', 'buttomItemBox', 220, 'green'),
    ),
    answers(
      width,
      height,
      box({ ...middle, scaleX: LARGE, scaleY: LARGE, mouseThrough: true }, cells(pattern, { x: 0, y: 0 })),
      keys(pattern, keysWidth, height),
      tappingFinger(middle.x + 40, middle.y + 40),
    ),
  )
})

/**
 * Each board gets this many drop places, 20 in all, so either can take every piece.
 */
const PIECES = 10
/**
 * Brings a 220 wide drop place to about 103, just under the grid's step of 106.
 */
const SMALLER = { scaleX: 0.47, scaleY: 0.47 }
/**
 * Two of these with 12 between them make the full width of 1196.
 */
const BOARD = { width: 592, height: 272 }

/** Where a piece or a cell of a grid of five stands. */
const at = (i: number, x: number, y: number) => ({ x: x + (i % 5) * 106, y: y + Math.floor(i / 5) * 106 })

/** Things of two kinds, and two boards to sort them onto. */
export const sorting = layout(() =>
  question(
    asked(
      1196,
      549,
      box(
        { x: 598, y: 549, mouseThrough: true },
        plate(-296, -549, BOARD.width, BOARD.height, 'yellow'),
        plate(-598, -272, BOARD.width, BOARD.height, 'blue'),
        plate(6, -272, BOARD.width, BOARD.height, 'orange'),
        box(
          { var: 'dv', runtime: DragView, changePos: true, mouseThrough: true, ...PAD },
          box(
            { name: 'box_drop', mouseThrough: true },
            ...Array.from({ length: PIECES * 2 }, (_, i) =>
              box({
                runtime: DropObj,
                group: '-1',
                ...at(i % PIECES, i < PIECES ? -514 : 90, -194),
                width: 220,
                height: 220,
                ...SMALLER,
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
                  ...at(i, -212, -471),
                  width: 201,
                  height: 201,
                  ...SMALLER,
                },
                image({ name: 'picture', centerX: 0, centerY: 0, width: 196, height: 196 }),
              ),
            ),
          ),
        ),
      ),
    ),
  ),
)
