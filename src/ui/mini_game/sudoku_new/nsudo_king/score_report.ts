/*
 * Draws the child's results: two sums at the top, and below them a scrolling list with a row for
 * each kind of puzzle. The rows' pictures have no skins and their labels no text, so whatever
 * fills the list must set them for each row.
 */
import { stretched } from '../../../../component/look/controls'
import { cross } from '../../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../../component/look/words'
import { layout } from '../../../../core/layout/layout'
import { box, image, label, list, view } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'
import { helpButton } from './parts'

const art = (name: string) => `game_res/sudoku_king/kingscore/${name}.png`
/**
 * With 12 between rows, one starts every 116. The list's 650 show five whole rows and 70 of the
 * sixth, a hint that there is more.
 */
const ROW = { width: 1180, height: 104 }
/**
 * At y 6 a height of 92 puts the words in the middle of the row's 104.
 */
const words = { font: FONT, fontSize: 46, color: INK, height: 92, valign: 'middle' } as const

/**
 * `text` shows until the real sum is written in. A unit belongs to it, as in `0次`, so new text
 * must bring its unit along.
 */
const sum = <const N extends string>(name: N, title: string, text: string, icon: string, x: number) =>
  box(
    { x, y: 170, width: 560, height: 130 },
    image({ ...stretched('row', 'orange'), left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: art(icon), x: 28, y: 15, width: 100, height: 100 }),
    label({ text: title, font: FONT, fontSize: 44, color: SOFT, x: 148, height: 130, valign: 'middle' }),
    label({ var: name, text, font: FONT, fontSize: 64, color: INK, x: 300, width: 240, height: 130, valign: 'middle' }),
  )

/** All that the child has won in the tournament, and which puzzles it can do. */
export const score_report = layout({
  // The sums are 560 wide and start at 90 and 710, which leaves 60 between them and 90 on either
  // side of the 1360. In a row, `labNum` must come after `imgNum`, as it is drawn on top of it.
  pad: () =>
    popUp(
      { name: 'boxAll', width: 1360, height: 1050 },
      label({ text: '我的成绩', ...wordsOn('orange', 80), centerX: 0, y: 50 }),
      sum('labAllScore', '总积分', '0', 'points', 90),
      sum('labAllPlay', '参赛', '0次', 'plays', 710),
      list(
        { var: 'listScore', x: 90, y: 330, width: 1210, height: 650, repeatX: 1, spaceY: 12, vScrollBarSkin: '' },
        view(
          ROW,
          image({ name: 'imgBg' }),
          image({ name: 'imgNum', x: 24, y: 12, width: 80, height: 80 }),
          label({
            name: 'labNum',
            font: 'Fredoka',
            fontSize: 48,
            color: '#FFFFFF',
            x: 24,
            y: 12,
            width: 80,
            height: 76,
            align: 'center',
            valign: 'middle',
          }),
          label({ name: 'labType', ...words, x: 150, y: 6, width: 520 }),
          label({ name: 'labRight', ...words, x: 690, y: 6, width: 350, align: 'right' }),
          image({ name: 'imgStar', x: 1064, y: 10, width: 84, height: 84 }),
        ),
      ),
      helpButton(100, 96),
      cross('btnClose', 1324, 36),
    ),
})
