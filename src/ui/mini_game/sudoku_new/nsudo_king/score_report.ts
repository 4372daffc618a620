import { stretched } from '../../../../component/look/controls'
import { cross } from '../../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label, list, view } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'
import { helpButton } from './parts'

const ROW = { width: 1180, height: 104 }
const words = { font: FONT, fontSize: 46, color: INK, height: 92, valign: 'middle' } as const

const sum = <const N extends string>(name: N, title: string, text: string, x: number) =>
  box(
    { x, y: 170, width: 560, height: 130 },
    image({ ...stretched('row', 'orange'), left: 0, right: 0, top: 0, bottom: 0 }),
    label({ text: title, font: FONT, fontSize: 44, color: SOFT, x: 50, height: 130, valign: 'middle' }),
    label({ var: name, text, font: FONT, fontSize: 64, color: INK, x: 210, width: 310, height: 130, valign: 'middle' }),
  )

/** All that the child has won in the tournament, and which puzzles it can do. */
export const score_report = layout({
  pad: () =>
    popUp(
      { name: 'boxAll', width: 1360, height: 1050 },
      label({ text: '我的成绩', ...wordsOn('orange', 80), centerX: 0, y: 50 }),
      sum('labAllScore', '总积分', '0', 90),
      sum('labAllPlay', '参赛', '0次', 710),
      list(
        { var: 'listScore', x: 90, y: 330, width: 1210, height: 650, repeatX: 1, spaceY: 12, vScrollBarSkin: '' },
        view(
          ROW,
          image({ name: 'imgBg' }),
          image({ name: 'imgNum', x: 24, y: 12, width: 80, height: 80 }),
          label({
            name: 'labNum',
            ...wordsOn('orange', 40),
            x: 24,
            y: 12,
            width: 80,
            height: 76,
            align: 'center',
            valign: 'middle',
          }),
          label({ name: 'labType', ...words, x: 150, y: 6, width: 560 }),
          label({ name: 'labRight', ...words, x: 740, y: 6, width: 390, align: 'right' }),
        ),
      ),
      helpButton(100, 96),
      cross('btnClose', 1324, 36),
    ),
})
