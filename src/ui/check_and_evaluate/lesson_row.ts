/*
 * Builds the cell of a lesson list, with the words of its button given by the caller. Two stamps,
 * a notice and the button share the right end of the row and start hidden, so the code that fills
 * the list decides which one is seen.
 */
import { HIGH, sized } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import type { Pick } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'

/** So wide a lesson's name can be beside its button. */
export const WIDEST_NAME = 26

/** One lesson of a topic: what it is, whether the child was there, and what can make up for it. */
export const lessonRow = (v: Pick, makeUp: string) => {
  // The list around the row must be sized with HIGH, too, or their widths differ.
  const u = sized(v, HIGH)
  const words = { width: u(640), font: FONT }
  // The words end at 300 + 640 = 940, just before the notice at 960. Wider words would run into
  // it.
  return box(
    { width: u(1380), height: u(190) },
    image({ var: 'img_course', x: u(10), y: u(18), width: u(260), height: u(150) }),
    image({ var: 'img_icon', x: u(210), y: u(4), width: u(84), height: u(84), visible: false }),
    label({ var: 'lab_name', ...words, x: u(300), y: u(14), fontSize: u(46), color: INK }),
    label({ var: 'lab_time', ...words, x: u(300), y: u(78), fontSize: u(36), color: SOFT }),
    label({ var: 'lab_text', ...words, x: u(300), y: u(126), fontSize: u(36), color: '#EF713A' }),
    image({ var: 'img_unstart', skin: 'common_module/explore/img_unstart.png', ...stamp(v), visible: false }),
    image({ var: 'img_state', ...stamp(v), visible: false }),
    label({
      var: 'lab_state',
      text: '暂不支持AI补课，\n请联系班主任补课',
      x: u(960),
      y: u(40),
      width: u(410),
      height: u(110),
      font: FONT,
      fontSize: u(32),
      leading: u(8),
      color: SOFT,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
      visible: false,
    }),
    pressable('btn_review', makeUp, {
      colour: 'orange',
      x: u(1180),
      y: u(95),
      width: u(350),
      height: u(140),
      visible: false,
      label: 'lab_goto',
    }),
    image({
      var: 'panel_line',
      skin: 'common_module/explore/line.png',
      x: u(20),
      y: u(186),
      width: u(1340),
      height: 2,
    }),
  )
}

/** It has words, which phones show larger. */
const stamp = (v: Pick) => {
  const u = sized(v, HIGH)
  const size = v(140, 140, 190)
  // Centred on 1180 and 95, where the button has its middle. A size of 140 gives 1110 and 25; the
  // 190 of phones gives 1085 and 0, which is the full height of the row.
  return { x: u(1180 - size / 2), y: u(95 - size / 2), width: u(size), height: u(size) }
}
