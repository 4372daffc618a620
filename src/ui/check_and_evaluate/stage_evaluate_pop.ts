/*
 * Lays out a board over a veil, with a sideways list of cards, an arrow on either side, the page's
 * number and a box to tick. The list starts hidden and the page's number empty, so the code that
 * opens the window has to fill both and show the list. The cards repeat the names of their parts,
 * which belong to the cell and not to the window.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import { SelectableObj } from '../../component/script/SelectableObj'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageNoCursirRunTime } from '../../runtime/ImageRunTime'
import { art } from './parts'

/** Stage evaluations that wait, two side by side. */
export const stage_evaluate_pop = layout((v) => {
  const u = sized(v, HIGH)
  // The x is the arrow's middle: 95 and 1405 lie equally far from the edges of a board of 1500.
  // The list takes 190 to 1310, and the arrows end at 155 and begin again at 1345, so they don't
  // cover a card.
  const arrow = <const N extends string>(name: N, x: number, skin: string) =>
    image({
      var: name,
      runtime: ImageNoCursirRunTime,
      skin: art(skin),
      x: u(x),
      y: u(560),
      width: u(120),
      height: u(120),
    })
  // In the box to tick, the ticked picture lies exactly over the free one and starts hidden, so
  // showing it is enough to tick the box. Below the list, which ends at 890, the page's number
  // stands at 902 and the box is centred on 1010, from 962 to 1058, within the board's 1100.
  return view(
    stageOf(v),
    image(veil),
    box(
      { runtime: FitBox, centerX: 0, centerY: v(0, 0, 60), width: u(1500), height: u(1100) },
      image({ ...stretched('board', 'orange'), ...FULL }),
      image({ skin: art('panda_peeks'), centerX: 0, y: u(-190), width: u(330), height: u(220) }),
      label({ text: '这些阶段总结还没完成哦', font: FONT, fontSize: u(64), color: INK, centerX: 0, y: u(70) }),
      list(
        {
          var: 'list',
          centerX: 0,
          y: u(190),
          // Two cards exactly: a pixel less, and only one would count as being in view.
          width: u(540) * 2 + u(40),
          height: u(700),
          repeatY: 1,
          spaceX: u(40),
          hScrollBarSkin: '',
          visible: false,
        },
        box(
          { width: u(540), height: u(700) },
          image({ ...stretched('row', 'white'), ...FULL }),
          image({ var: 'img_evaluate', x: u(40), y: u(40), width: u(460), height: u(330) }),
          label({
            var: 'lab_name',
            x: u(30),
            y: u(384),
            width: u(480),
            height: u(130),
            font: FONT,
            fontSize: u(58),
            color: INK,
            align: 'center',
            valign: 'middle',
            wordWrap: true,
          }),
          pressable('btn_review', '开始总结', {
            colour: 'orange',
            x: u(270),
            y: u(600),
            width: u(460),
            height: u(176),
            label: 'lab_btn',
          }),
        ),
      ),
      arrow('btn_prev', 95, 'btnLeftGo'),
      arrow('btn_next', 1405, 'btnRightGo'),
      label({ var: 'lab_page', text: '', font: FONT, fontSize: u(46), color: SOFT, centerX: 0, y: u(902) }),
      box(
        { var: 'checkBox', runtime: SelectableObj, x: u(750), y: u(1010), width: u(520), height: u(96) },
        image({ name: 'fg', skin: art('box_free'), x: 0, y: 0, width: u(90), height: u(90) }),
        image({ name: 'bg', skin: art('box_ticked'), x: 0, y: 0, width: u(90), height: u(90), visible: false }),
        label({ text: '两天内不再提醒', ...wordsOn('white', u(46)), x: u(110), y: u(18) }),
      ),
      cross('btn_close', u(1480), u(20), u(130)),
    ),
  )
})
