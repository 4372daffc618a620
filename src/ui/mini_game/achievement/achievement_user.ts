/*
 * Lays out a pop-up with the level and a progress bar above, and the rewards of the next level in
 * a list below. Level, progress, texts and rewards are only placed here; their values come from
 * outside.
 */
import { cross } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'
import { image, label, list, view } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { art, said } from './small'

/** The child's level, and what the next one brings. */
export const achievement_user = layout({
  // `progress` lies 8 inside the bar on each side, so full would be 720 - 16 = 704, and the 352
  // given here is half. Its text comes later in order to be drawn over it. The reward list holds
  // three cells exactly: 3 * 190 + 2 * 45 = 660.
  pad: () =>
    popUp(
      { width: 1200, height: 860, skin: art('cjgc_pic_tkborar'), centerY: 30 },
      image({ skin: art('trophy'), x: 90, y: 80, width: 260, height: 260 }),
      label({ text: '成就等级', ...said(46), x: 400, y: 90 }),
      label({ var: 'level', text: '0', ...said(96), x: 610, y: 56 }),
      image({ skin: art('bar'), x: 400, y: 200, width: 720, height: 66, sizeGrid: '20,30,20,30' }),
      image({
        var: 'progress',
        skin: art('bar_full'),
        x: 408,
        y: 208,
        width: 352,
        height: 50,
        sizeGrid: '20,24,20,24',
      }),
      label({ var: 'schedule', text: '', ...said(44), x: 400, y: 208, width: 720, align: 'center' }),
      label({ var: 'labRank', ...said(42), x: 400, y: 288 }),
      label({ var: 'labNext', text: '下一级的奖励', ...said(48), centerX: 0, y: 400 }),
      list(
        { var: 'rewardList', x: 270, y: 480, width: 660, height: 290, repeatY: 1, spaceX: 45 },
        view(
          { width: 190, height: 270 },
          image({ skin: art('plate'), width: 190, height: 190 }),
          image({ name: 'itemIcon', x: 25, y: 25, width: 140, height: 140 }),
          label({ name: 'num', ...said(52), x: 0, y: 200, width: 190, align: 'center' }),
        ),
      ),
      cross('btnClose', 1160, 44),
    ),
})
