import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { game, judgeButton } from './parts'

const CARD = { width: 270, height: 216 }

/** Four things in a row, two of them alike. */
export const game_14 = layout({
  pad: () =>
    game(
      'gc14_pic_bj.png',
      box(
        { var: 'selectBox', runtime: SelectBox, selCount: 2, x: 156, y: 440, width: 1736, height: 565 },
        ...[225, 653, 1083, 1511].map((x) =>
          box(
            { runtime: SelectableObj, x, y: 327, scaleX: 1.6, scaleY: 1.6, ...CARD },
            image({ name: 'bg', ...CARD }),
            image({ name: 'fg', ...CARD }),
          ),
        ),
      ),
      judgeButton(),
    ),
})
