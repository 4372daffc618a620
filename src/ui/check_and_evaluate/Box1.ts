/*
 * Lays out a card with a picture, a name, a line of information, four buttons and an end mark.
 * Sizes go through `u`, so the card shrinks as a whole. Buttons and mark start hidden, and whoever
 * uses the card shows those that fit.
 */
import { stretched } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** One topic on the sheet. */
export const Box1 = layout((v) => {
  // Rounds to whole units: a width of 250 becomes 180 at 0.72 and stays 250 at 1.
  const u = (size: number) => Math.round(size * v(0.72, 1))
  // Two buttons share x 270, so only one of them can show at a time. Those at 144 and 398 are 254
  // apart and 250 wide, which leaves 4 between them.
  const button = <const N extends string>(
    name: N,
    text: string,
    x: number,
    colour: 'orange' | 'green' | 'blue' | 'white',
  ) => pressable(name, text, { colour, x: u(x), y: u(322), width: u(250), height: u(124), visible: false })
  // The board's body is 540 wide, 20 less than the card; its picture reaches 12 beyond that on
  // each side.
  return view(
    { width: u(560), height: u(410) },
    image({ ...stretched('board', 'white'), x: -12, y: -12, width: u(540) + 24, height: u(410) + 24 }),
    image({ skin: art('topic'), x: u(30), y: u(20), width: u(130), height: u(130) }),
    label({
      var: '_lableName',
      x: u(180),
      y: u(20),
      width: u(336),
      height: u(130),
      font: FONT,
      fontSize: u(52),
      color: INK,
      wordWrap: true,
      valign: 'middle',
    }),
    label({
      var: '_lableInformation',
      x: u(34),
      y: u(154),
      width: u(478),
      height: u(88),
      font: FONT,
      fontSize: u(36),
      color: INK,
      wordWrap: true,
      valign: 'middle',
    }),
    button('_btnStart', '开始探索', 270, 'orange'),
    button('_btnContione', '继续探索', 270, 'green'),
    button('_btnLookReport', '查看报告', 144, 'blue'),
    button('_btnAgain', '重新探索', 398, 'white'),
    image({
      var: '_imgEnd',
      skin: art('month_end'),
      x: u(556),
      y: u(150),
      width: u(110),
      height: u(110),
      visible: false,
    }),
  )
})
