import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { game, judgeButton, tappingFinger } from './parts'

const FRIEND = { width: 120, height: 148 }
const PLACES = [
  [173, 246],
  [455, 426],
  [782, 236],
  [1081, 451],
  [1429, 448],
]

/** Five friends on a lawn, two of them dressed alike. */
export const game_18 = layout({
  pad: () =>
    game(
      'gc12_pic_bj.png',
      [300, 445, 1550, 590],
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 2, x: 274, y: 393, width: 1555, height: 665 },
        ...PLACES.map(([x, y]) =>
          box(
            { runtime: SelectableObj, x, y, scaleX: 2.4, scaleY: 2.4, ...FRIEND },
            image({ name: 'bg', ...FRIEND }),
            image({ name: 'fg', ...FRIEND }),
          ),
        ),
      ),
      tappingFinger(480, 760),
      judgeButton(),
    ),
})
