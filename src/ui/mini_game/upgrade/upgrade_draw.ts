/*
 * Shows the credit won for a full score, with one button to take it. Seven small coins and a star
 * animation are laid out in advance but hidden, ready to be shown by their var names. Neither
 * takes touches, so they can't get in the way of the button.
 */
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { popUp } from '../common_win/parts'
import { art, said } from './parts'

/** A level without a mistake: its credit is taken once. */
export const upgrade_draw = layout({
  // The coins start in a zigzag: x runs from 330 to 666 in steps of 56, and y changes between 560
  // and 590. Their anchors are in the middle, so these are centres. The animation stands at 390,
  // 400, the centre of the large credit picture, and has to move with it.
  pad: () =>
    popUp(
      { width: 1000, height: 800, skin: art('board'), peeks: 'panda', centerY: 60 },
      label({ text: '满分！', ...wordsOn('orange', 96), y: 60, width: 1000, align: 'center' }),
      label({ var: 'title', text: '', ...said(50), y: 196, width: 1000, align: 'center' }),
      image({ skin: art('credit'), x: 300, y: 310, width: 180, height: 180 }),
      label({ var: 'scoreFC', text: '0', ...said(120), x: 510, y: 326 }),
      view(
        { var: 'coins', mouseEnabled: false },
        ...[0, 1, 2, 3, 4, 5, 6].map((i) =>
          image({
            skin: art('credit'),
            anchorX: 0.5,
            anchorY: 0.5,
            x: 330 + i * 56,
            y: 560 + (i % 2) * 30,
            width: 60,
            height: 60,
            visible: false,
          }),
        ),
      ),
      box({
        var: 'sk',
        runtime: QoSkeleton,
        url: 'game_res/upgrade/spine/xing.sk',
        x: 390,
        y: 400,
        skeX: 0,
        skeY: 0,
        visible: false,
        mouseEnabled: false,
      }),
      pressable('btnDraw', '收下积分', { colour: 'orange', centerX: 0, y: 690, width: 500, height: 176, fontSize: 70 }),
      cross('btnClose', 956, 44),
    ),
})
