/*
 * Lays out a pop-up with a title, a line of text and a row of cells that scrolls sideways, one for
 * each level. Nodes in a cell have a `name` instead of a `var`, since the cell is repeated.
 */
import { cross } from '../../../component/look/note'
import { SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label, list, view } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { art, said } from './small'

/** A medal with all its levels. */
export const achievement_win = layout({
  // `point` starts at -50 and so reaches into the cell before; it is hidden at first, as the first
  // cell has none before it. Dots, their end and the medal share one middle line: 131 + 9, 122 +
  // 18 and 20 + 120 are all 140. Moving one means moving the others.
  pad: () =>
    popUp(
      { width: 1300, height: 880, skin: art('cjgc_pic_tkborar'), centerY: 30 },
      label({ var: 'labTitle', text: '---', ...said(72), x: 0, y: 64, width: 1300, align: 'center' }),
      label({ var: 'title', text: '', ...said(42, SOFT), x: 80, y: 160, width: 1140, align: 'center', wordWrap: true }),
      list(
        {
          var: 'itemList',
          x: 50,
          y: 290,
          width: 1200,
          height: 500,
          repeatY: 1,
          hScrollBarSkin: '',
          elasticEnabled: true,
        },
        view(
          { width: 307, height: 500 },
          // From the level before to this one.
          image({ name: 'point', skin: art('dots'), x: -50, y: 131, width: 69, height: 18, visible: false }),
          image({ name: 'zuo', skin: art('dots_end'), x: 24, y: 122, width: 28, height: 36, visible: false }),
          image({ name: 'icon', x: 53, y: 20, width: 200, height: 240 }),
          label({ name: 'lab', ...said(36), x: 23, y: 290, width: 261, height: 90, align: 'center', wordWrap: true }),
          image({ skin: art('exp'), x: 74, y: 396, width: 60, height: 60 }),
          label({ name: 'lab2', ...said(46), x: 144, y: 400 }),
        ),
      ),
      cross('btnClose', 1260, 44),
    ),
})
