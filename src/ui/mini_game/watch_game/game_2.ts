import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { cells, dragBoard, pieces } from './drags'
import { figure, game, judgeButton, page, slidingFinger, spine } from './parts'

const COLUMNS = [330, 830, 1330]
/** What a friend thinks of, above its shoulder and far from the next one. */
const THOUGHT = { x: -26, y: 482, width: 240, height: 196 }
/** The middles of what lies on the plates, and where the pieces begin. */
const PLATES = 904
const START = 1056

/** Three friends at a table, a plate for each, and what each thinks of. */
export const game_2 = layout({
  pad: () =>
    game(
      'gc2_pic_bj.png',
      [40, 480, 1580, 750],
      box(
        { var: 'topicAniBox' },
        ...['pph_f', 'dlxf', 'cmlf'].map((name, i) =>
          figure({ url: spine(name), curAniName: 'daiji', scale: 1.5 }, COLUMNS[i] - 116, 920),
        ),
      ),
      image({ skin: page('img_desk01'), x: 40, y: 830, width: 1580, height: 400 }),
      ...COLUMNS.map((x) => image({ skin: page('gc2_pic_p'), x: x - 130, y: PLATES - 4, width: 260, height: 100 })),
      box(
        { var: 'cloud', mouseEnabled: false },
        ...COLUMNS.map((x) =>
          image(
            { skin: page('gc2_pic_board_yun01'), ...THOUGHT, x: x + THOUGHT.x },
            image({ skin: page('gc2_pic_board_yun033'), x: -50, y: 112, width: 80, height: 80 }),
          ),
        ),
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
        ...COLUMNS.map((x) => image({ x: x + THOUGHT.x + 48, y: THOUGHT.y + 38, width: 144, height: 113 })),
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
      slidingFinger(1060, START),
    ),
})
