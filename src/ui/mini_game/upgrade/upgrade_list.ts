/*
 * Lays out a board with a scrolling table of ranks and, below it, a fixed row for the player. The
 * list builds its rows from one template, whose parts carry a `name` because they recur in each
 * row. The player's row stands there once, so its changing parts carry a `var`. Its rank and score
 * start empty and wait for whoever opens the window to fill them.
 */
import { stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { popUp } from '../common_win/parts'
import { art, said } from './parts'

/**
 * Shared by the list, its template and the player's own row, so that their columns stay in line.
 * The list shows four whole rows: 4 * 110 and three gaps of 10 make its height of 470.
 */
const ROW = { width: 1300, height: 110 }

/** Who has the most credit in the challenge. */
export const upgrade_list = layout({
  // Some parts start hidden because they share a place with others, so showing one means hiding
  // its counterpart: `myNoneRank` lies on `rankFc`, `myNoneScore` on `momeyIcon` and `scoreFc`,
  // and `wushuju` on the list. In a row, `sk` stands on the middle of `icon`, 182 + 94 / 2 = 229
  // and 8 + 94 / 2 = 55, so the two have to move together.
  pad: () =>
    popUp(
      { width: 1460, height: 960, skin: art('board') },
      label({ text: '挑战赛排行榜', ...wordsOn('orange', 66), y: 40, width: 1460, align: 'center' }),
      label({ var: 'timeLab', text: '', ...said(35, SOFT), y: 124, width: 1460, align: 'center' }),
      list(
        {
          var: 'list',
          x: 80,
          y: 180,
          width: ROW.width,
          height: 470,
          repeatX: 1,
          spaceY: 10,
          vScrollBarSkin: '',
          elasticEnabled: true,
        },
        view(
          ROW,
          image({ name: 'board', skin: art('yxxj_phb_board_h2'), sizeGrid: '40,40,40,40', ...ROW }),
          label({ name: 'rank', ...said(52), x: 20, y: 28, width: 120, align: 'center' }),
          image({ name: 'icon', x: 182, y: 8, width: 94, height: 94 }),
          box({
            name: 'sk',
            runtime: QoSkeleton,
            url: 'game_res/upgrade/spine/xing.sk',
            curAniName: 'idle',
            bLoop: true,
            x: 229,
            y: 55,
            // The list cuts off what leaves its row.
            scaleX: 0.5,
            scaleY: 0.5,
            skeX: 0,
            skeY: 0,
            visible: false,
          }),
          label({ name: 'name', ...said(48), x: 330, y: 30 }),
          image({ skin: art('credit'), x: 1010, y: 24, width: 62, height: 62 }),
          label({ name: 'score', ...said(50), x: 1086, y: 28 }),
        ),
      ),
      image({
        var: 'wushuju',
        skin: art('yxxj_pic_zanwushiju'),
        centerX: 0,
        y: 240,
        width: 340,
        height: 340,
        visible: false,
      }),
      box(
        { x: 80, y: 668, ...ROW },
        image({ ...stretched('row', 'orange'), ...ROW }),
        label({ var: 'rankFc', text: '', ...said(52), x: 20, y: 28, width: 120, align: 'center' }),
        label({
          var: 'myNoneRank',
          text: '未上榜',
          ...said(36, SOFT),
          x: 20,
          y: 36,
          width: 120,
          align: 'center',
          visible: false,
        }),
        image({ var: 'myIcon', skin: art('yxxj_phb_xz_000'), x: 182, y: 8, width: 94, height: 94 }),
        label({ text: '我', ...said(48), x: 330, y: 30 }),
        image({ var: 'momeyIcon', skin: art('credit'), x: 1010, y: 24, width: 62, height: 62 }),
        label({ var: 'scoreFc', text: '', ...said(50), x: 1086, y: 28 }),
        label({ var: 'myNoneScore', text: '还没有积分', ...said(36, SOFT), x: 1030, y: 36, visible: false }),
      ),
      pressable('btnReward', '我的奖励', {
        colour: 'orange',
        centerX: 0,
        y: 868,
        width: 440,
        height: 150,
        fontSize: 58,
      }),
      image({
        var: 'btnHelp',
        runtime: ImageRunTime,
        skin: 'game_res/game_public/page/help.png',
        x: 1290,
        y: 72,
        width: 110,
        height: 110,
      }),
      cross('btnClose', 1416, 44),
    ),
})
