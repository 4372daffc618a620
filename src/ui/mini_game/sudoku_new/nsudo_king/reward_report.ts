/*
 * Shows three prizes side by side, with a line beneath for all who take part. Words and pictures
 * are fixed; only the cross has a name for code to use.
 */
import { cross } from '../../../../component/look/note'
import { FONT, INK, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { image, label } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'

const art = (name: string) => `game_res/sudoku_king/kingreward/${name}.png`

/** A prize on its podium. */
const prize = (picture: string, place: string, text: string, x: number, y: number) => [
  image({ skin: art(picture), x, y, width: 420, height: 480 }),
  label({ text: place, ...wordsOn('orange', 60), x, y: y + 490, width: 420, align: 'center' }),
  label({ text, font: FONT, fontSize: 42, color: INK, x, y: y + 572, width: 420, align: 'center' }),
]

/** What the best of the tournament get. */
export const reward_report = layout({
  // The prizes stand 490 apart and are 420 wide, which leaves 70 between them and 80 at both ends
  // of the 1560. The winner's is placed 70 higher, at 190 instead of 260. The lower texts start at
  // 832, above the last line at 936.
  pad: () =>
    popUp(
      { name: 'boxAll', width: 1560, height: 1040 },
      label({ text: '大赛奖品', ...wordsOn('orange', 84), centerX: 0, y: 60 }),
      ...prize('second', '亚军', '银杯和拼图', 80, 260),
      ...prize('first', '冠军', '金杯和望远镜', 570, 190),
      ...prize('third', '季军', '铜杯和画笔', 1060, 260),
      label({
        text: '每位参赛的小朋友都会得到一枚纪念章',
        centerX: 0,
        y: 936,
        font: FONT,
        fontSize: 42,
        color: INK,
      }),
      cross('btnClose', 1524, 36),
    ),
})
