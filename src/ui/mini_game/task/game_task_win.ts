/*
 * Shows one task from top to bottom: icon and description, progress, time left, rewards, and the
 * button that leads to it. Texts and numbers start empty or at zero and have var names, so they
 * can be filled in once the page exists. The time is told in one of two ways that share a place,
 * days and hours or a line saying that there is no limit.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'
import { task } from './game_task'

/**
 * The book's helper of this name isn't exported, so this page has its own; a change to one doesn't
 * reach the other.
 */
const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const

/** One task: how far it is, how long it lasts and what it brings. */
export const game_task_win = layout({
  // textBox and labNoTime both stand at 370, 330, so one must be hidden whenever the other is
  // shown; labNoTime starts hidden. The progress bar lies 4 inside its frame on each side, and 392
  // is the width of a full bar. Days and hours are centred in fields 70 wide, so the words behind
  // them stay put when a number gets a second digit.
  pad: () =>
    popUp(
      { name: 'all', width: 1180, height: 900 },
      image({ var: 'taskIcon', x: 90, y: 90, width: 230, height: 230 }),
      label({
        var: 'taskDes',
        text: '',
        ...said(54),
        x: 370,
        y: 90,
        width: 720,
        height: 130,
        wordWrap: true,
        leading: 10,
      }),
      label({ text: '进度', ...said(40, SOFT), x: 370, y: 252 }),
      image({ skin: task('renwu_pic_jindu_w'), sizeGrid: '12,16,12,16', x: 470, y: 252, width: 400, height: 46 }),
      image({
        var: 'progress',
        skin: task('renwu_pic_jindu_g'),
        sizeGrid: '10,14,10,14',
        x: 474,
        y: 256,
        width: 392,
        height: 38,
      }),
      label({ var: 'labCurrent', text: '', ...said(44), x: 890, y: 250 }),
      box(
        { var: 'textBox', x: 370, y: 330, width: 600, height: 60 },
        label({ text: '还剩', ...said(40, SOFT) }),
        label({ var: 'labDay', text: '0', ...said(46), x: 84, y: -4, width: 70, align: 'center' }),
        label({ text: '天', ...said(40, SOFT), x: 156 }),
        label({ var: 'labHours', text: '0', ...said(46), x: 200, y: -4, width: 70, align: 'center' }),
        label({ text: '小时', ...said(40, SOFT), x: 272 }),
      ),
      label({ var: 'labNoTime', text: '慢慢来，没有时间限制', ...said(40, SOFT), x: 370, y: 330, visible: false }),
      label({ text: '完成后可以得到', ...said(42, SOFT), y: 428, width: 1180, align: 'center' }),
      list(
        { var: 'rewardList', x: 300, y: 496, width: 580, height: 180, repeatY: 1, spaceX: 30 },
        view(
          { width: 240, height: 170 },
          image({ name: 'icon', x: 20, y: 20, width: 120, height: 120 }),
          label({ name: 'labStart', ...said(62), x: 150, y: 44 }),
        ),
      ),
      pressable('btnTask', '去完成', { colour: 'orange', centerX: 0, y: 790, width: 520, height: 176, fontSize: 70 }),
      cross('btnClose', 1140, 44),
    ),
})
