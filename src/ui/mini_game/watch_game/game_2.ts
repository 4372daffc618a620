import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { cells, dragBoard, pieces } from './drags'
import { figure, game, judgeButton, page, slidingFinger, spine } from './parts'

const COLUMNS = [330, 830, 1330]
/** The middles of what lies on the plates, and where the pieces begin. */
const PLATES = 904
const START = 1056

/** Three friends at a table, a plate for each, and what each thinks of. */
export const game_2 = layout({
  pad: () =>
    game(
      'gc2_pic_bj.png',
      box(
        { var: 'topicAniBox' },
        ...['pph_f', 'dlxf', 'cmlf'].map((name, i) =>
          figure({ url: spine(name), curAniName: 'daiji', scale: 1.6 }, COLUMNS[i] - 90, 920),
        ),
      ),
      image({ skin: page('img_desk01'), x: 40, y: 830, width: 1580, height: 400 }),
      ...COLUMNS.map((x) => image({ skin: page('gc2_pic_p'), x: x - 130, y: PLATES - 4, width: 260, height: 100 })),
      box(
        { var: 'cloud', mouseEnabled: false },
        ...COLUMNS.map((x) => image({ skin: page('gc2_pic_board_yun01'), x: x + 30, y: 512, width: 270, height: 220 })),
        image({
          var: 'fingeTip',
          skin: page('gc2_pic_p'),
          x: COLUMNS[0],
          y: PLATES,
          width: 260,
          height: 100,
          visible: false,
        }),
      ),
      box(
        { var: 'answerBox', mouseEnabled: false },
        ...COLUMNS.map((x) => image({ x: x + 85, y: 552, width: 160, height: 126 })),
      ),
      dragBoard(
        cells(
          COLUMNS.map((x) => ({ x, y: PLATES })),
          { width: 260, height: 100 },
          { x: -50, y: -130, width: 360, height: 260 },
        ),
        pieces(
          [600, 830, 1060].map((x) => ({ x, y: START })),
          { width: 260, height: 200, scale: 0.7 },
          () => image({ width: 260, height: 205 }),
        ),
      ),
      judgeButton(),
      slidingFinger(600, START),
    ),
})
