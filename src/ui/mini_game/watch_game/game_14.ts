/*
 * Lays out four cards in two rows, of which two can be chosen at once before judging.
 */
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { game, judgeButton } from './parts'

/**
 * Size before the scale of 1.6, which makes a card 432 by about 346. `PLACES` holds middles 452
 * and 366 apart, so about 20 stays free between cards both ways.
 */
const CARD = { width: 270, height: 216 }

/** In two rows, which are larger than one of four. */
const PLACES = [
  [216, 173],
  [668, 173],
  [216, 539],
  [668, 539],
]

/** Four things, two of them alike. */
export const game_14 = layout({
  pad: () =>
    game(
      'gc14_pic_bj.png',
      [380, 490, 884, 712],
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 2, x: 380, y: 490, width: 884, height: 712 },
        ...PLACES.map(([x, y]) =>
          box(
            { runtime: SelectableObj, x, y, scaleX: 1.6, scaleY: 1.6, ...CARD },
            image({ name: 'bg', ...CARD }),
            image({ name: 'fg', ...CARD }),
          ),
        ),
      ),
      judgeButton(),
    ),
})
