/*
 * Shows a level's result: a ring with the score, the counts of right and wrong answers, the time,
 * and a row of numbered answers that can be tapped. All of this lies in uiBox, apart from title
 * and buttons, so it can be swapped as a whole for the picture and words that say there is no
 * data. Those two start hidden and uiBox starts visible; they overlap, so only one side should be
 * shown at a time. The texts hold placeholders until they are filled.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, pie, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { popUp } from '../common_win/parts'
import { art, said } from './parts'

/** How a level was answered. */
export const upgrade_answer_daily = layout({
  // The ring is two pictures at one spot, the upper one cut by a pie mask. The pie starts and ends
  // at -90, straight up, so nothing of the upper picture shows; raising endAngle uncovers it
  // clockwise, and half a ring would be 90. Its radius of 132 goes past the picture's half width
  // of 120, so the round edge isn't trimmed. Ten answers fill titleList exactly, 10 * 104 + 9 * 14
  // = 1166, and more scroll sideways. An answer's number ignores the mouse, so a tap on it goes to
  // the picture below.
  pad: () =>
    popUp(
      { width: 1360, height: 950, skin: art('board') },
      label({ var: 'titleIcon', text: '继续努力哦!', ...wordsOn('orange', 66), y: 44, width: 1360, align: 'center' }),
      box(
        { var: 'uiBox', width: 1360, height: 740, mouseThrough: true },
        label({ var: 'titleName', text: '-----', ...said(50), y: 136, width: 1360, align: 'center' }),
        label({ text: '满分通关后,开启下一关', ...said(34, SOFT), y: 202, width: 1360, align: 'center' }),
        image({ skin: art('yxxj_zctz_pic_ty_02'), x: 110, y: 250, width: 240, height: 240 }),
        box(
          { x: 110, y: 250, width: 240, height: 240 },
          image({ skin: art('yxxj_zctz_pic_ty_01'), width: 240, height: 240 }),
          pie({
            var: 'masks',
            renderType: 'mask',
            x: 120,
            y: 120,
            radius: 132,
            startAngle: -90,
            endAngle: -90,
            fillColor: '#FFFFFF',
          }),
        ),
        label({ var: 'scoreFc', text: '00分', ...said(58), x: 110, y: 336, width: 240, align: 'center' }),
        label({ text: '上一次:', ...said(42, SOFT), x: 420, y: 270 }),
        label({ var: 'pFc', text: '0%', ...said(48), x: 590, y: 266 }),
        image({ skin: art('yxxj_zctz_pic_gou'), x: 420, y: 340, width: 60, height: 60 }),
        label({ var: 'trueFc', text: '0', ...said(48), x: 494, y: 342 }),
        image({ skin: art('yxxj_zctz_pic_ca'), x: 620, y: 340, width: 60, height: 60 }),
        label({ var: 'falseFc', text: '0', ...said(48), x: 694, y: 342 }),
        label({ text: '答题总时长:', ...said(42, SOFT), x: 420, y: 424 }),
        label({ var: 'timeFc', text: '00:00:00', ...said(46), x: 670, y: 420 }),
        list(
          {
            var: 'titleList',
            x: 97,
            y: 530,
            width: 1166,
            height: 120,
            repeatY: 1,
            spaceX: 14,
            hScrollBarSkin: '',
            elasticEnabled: true,
          },
          view(
            { width: 104, height: 116 },
            image({
              name: 'answer',
              runtime: ImageRunTime,
              skin: art('yxxj_zctz_pic_cuowu'),
              x: 52,
              y: 52,
              width: 104,
              height: 104,
            }),
            label({
              name: 'answerFc',
              ...wordsOn('blue', 44),
              y: 26,
              width: 104,
              align: 'center',
              mouseEnabled: false,
            }),
          ),
        ),
        label({ text: '点击查看题目解析!', ...said(34, SOFT), y: 662, width: 1360, align: 'center' }),
      ),
      image({
        var: 'zanwu',
        skin: art('yxxj_pic_zanwushiju'),
        centerX: 0,
        y: 260,
        width: 360,
        height: 360,
        visible: false,
      }),
      label({
        var: 'wushuju',
        text: '暂无数据',
        ...said(52, SOFT),
        y: 640,
        width: 1360,
        align: 'center',
        visible: false,
      }),
      pressable('btnRegame', '重新挑战', {
        colour: 'green',
        x: 400,
        y: 836,
        width: 460,
        height: 160,
        fontSize: 62,
        final: true,
      }),
      pressable('btnWrongTest', '先退出了', {
        colour: 'orange',
        label: 'wrongIcon',
        x: 960,
        y: 836,
        width: 460,
        height: 160,
        fontSize: 62,
      }),
      cross('btnClose', 1316, 44),
    ),
})
