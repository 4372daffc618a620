/*
 * Lays out a board with a large icon above two columns, the rank on the left and the credit on the
 * right, and a button for the ranking list below them.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { art, said } from './parts'

/** What the child stands to win. */
export const upgrade_reward = layout({
  // The columns have their middles at 350 and 750, 200 to either side of the board's middle.
  // `rewardFc` is wider than its heading but keeps that middle: 600 + 300 / 2 = 750. `none` takes
  // the place of `fcRank`, so only one of them should be visible.
  pad: () =>
    popUp(
      { width: 1100, height: 900, skin: art('board') },
      label({ text: '我的奖励', ...wordsOn('orange', 72), y: 50, width: 1100, align: 'center' }),
      image({ var: 'myIcon', skin: art('yxxj_phb_xz_000'), centerX: 0, y: 170, width: 300, height: 300 }),
      label({ text: '名次', ...said(44, SOFT), x: 250, y: 510, width: 200, align: 'center' }),
      label({ var: 'fcRank', text: '', ...said(76), x: 250, y: 566, width: 200, align: 'center' }),
      label({ var: 'none', text: '未上榜', ...said(54), x: 250, y: 576, width: 200, align: 'center', visible: false }),
      label({ text: '积分', ...said(44, SOFT), x: 650, y: 510, width: 200, align: 'center' }),
      label({ var: 'rewardFc', text: '0', ...said(76), x: 600, y: 566, width: 300, align: 'center' }),
      pressable('btnList', '排行榜', { colour: 'orange', centerX: 0, y: 790, width: 460, height: 160, fontSize: 62 }),
      cross('btnClose', 1056, 44),
    ),
})
