/*
 * Lays out a large picture under a glass on the left and a grid of six cards on the right, of
 * which one can be chosen.
 */
import { stretched } from '../../../component/look/controls'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { figure, game, judgeButton, page, spine } from './parts'

const CARD = { width: 296, height: 306 }

/** A large picture, and six to choose among. */
export const game_16 = layout({
  // Column and row come from the index: card 4 is in column 1 of row 1, with its middle at 465,
  // 478. `item` lies above both looks, so one picture serves either state. `sk` waits hidden at 0,
  // 0 and needs a position before it is shown.
  pad: () =>
    game(
      'gc16_pic_bj.png',
      [75, 495, 1520, 730],
      image({ skin: page('gc16_glass'), x: 80, y: 500, width: 560, height: 690 }),
      image({ var: 'item', x: 150, y: 568, width: 330, height: 330 }),
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 1, x: 660, y: 580, width: 930, height: 640 },
        ...[0, 1, 2, 3, 4, 5].map((i) =>
          box(
            { runtime: SelectableObj, x: 155 + (i % 3) * 310, y: 158 + Math.floor(i / 3) * 320, ...CARD },
            image({ name: 'fg', ...stretched('board', 'white'), ...CARD }),
            image({ name: 'bg', ...stretched('board', 'white'), ...CARD }, image({ skin: page('select'), ...CARD })),
            image({ name: 'item', x: 38, y: 36, width: 220, height: 220 }),
          ),
        ),
      ),
      figure({ var: 'sk', url: spine('gk_16'), visible: false }, 0, 0),
      judgeButton(),
    ),
})
