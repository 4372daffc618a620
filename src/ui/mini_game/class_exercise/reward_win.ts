/*
 * Shows an opened box, with the list of what it held and the button to take it in a part that
 * starts hidden. Chest, shine and figure are there from the start, so `rewardBox` can be revealed
 * after them. Since list and button are its children, one switch of `visible` brings both. The
 * back button stands outside the springing board, in a layer over the full page.
 */
import { stretched } from '../../../component/look/controls'
import { SPRINGING, veil } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { pressable } from '../../../component/look/pressable'
import { wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'
import { corner } from './parts'

const art = (name: string) => `class_exercise/page/win/${name}.png`
/**
 * Three cells of 260 with two gaps of 20 take 820, which leaves 37 on either side; the list's x of
 * 37 depends on this width.
 */
const WIDTH = 894
/**
 * The label ends exactly at the cell's lower edge, 190 + 60 = 250. The item is drawn at 180 * 0.8
 * = 144, so from x 58 it ends at 202 and sits in the middle of 260.
 */
const CELL = { width: 260, height: 250 }

/** A box is open: what was in it, and somebody who is glad. */
export const reward_win = layout({
  // `rewardBox` runs from 350 to 820, the foot of the board. The shine starts at 447 - 330 = 117
  // and is 660 wide, so it is centred behind the chest, which is listed after it.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      box(
        { var: 'board', ...SPRINGING, width: WIDTH, height: 820, centerX: 0, centerY: 0 },
        image({ skin: art('shine'), x: WIDTH / 2 - 330, y: -110, width: 660, height: 660 }),
        box({
          var: 'boxSK',
          runtime: QoSkeleton,
          url: 'class_exercise/spine/bx.sk',
          skeX: 0,
          skeY: 0,
          x: WIDTH / 2,
          y: 220,
          scaleX: 1.45,
          scaleY: 1.45,
        }),
        box(
          { var: 'rewardBox', x: 0, y: 350, width: WIDTH, height: 470, visible: false },
          image({ ...stretched('board', 'white'), ...FULL }),
          list(
            { var: 'rewardList', x: 37, y: 46, repeatX: 3, spaceX: 20 },
            view(
              CELL,
              image({ skin: art('glow'), x: 20, y: -10, width: 220, height: 220 }),
              image({ var: 'item', x: 58, y: 28, width: 180, height: 180, scaleX: 0.8, scaleY: 0.8 }),
              label({
                var: 'lab',
                text: '',
                y: 190,
                width: CELL.width,
                height: 60,
                align: 'center',
                valign: 'middle',
                ...wordsOn('orange', 46),
              }),
            ),
          ),
          pressable('btnTake', '太棒啦', { colour: 'orange', x: WIDTH / 2, y: 380, width: 420, height: 160 }),
        ),
        box(
          { var: 'spiritBox', x: -170, y: 800 },
          box({
            var: 'spriit',
            runtime: QoSkeleton,
            url: 'game_res/start_pk/spine/pk_ui.sk',
            bLoop: true,
            curAniName: 'pk_ui_idle',
            skeX: 0,
            skeY: 0,
          }),
        ),
      ),
      box({ var: 'boxS', mouseThrough: true, ...FULL }, corner('btnBack', 'back', { left: 50 })),
    ),
})
