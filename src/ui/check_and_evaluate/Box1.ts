import { stretched } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'

/** One topic on the sheet. */
export const Box1 = layout((v) => {
  const u = (size: number) => Math.round(size * v(0.72, 1))
  const button = <const N extends string>(
    name: N,
    text: string,
    x: number,
    colour: 'orange' | 'green' | 'blue' | 'white',
  ) => pressable(name, text, { colour, x: u(x), y: u(330), width: u(250), height: u(116), visible: false })
  return view(
    { width: u(560), height: u(410) },
    image({ ...stretched('row', 'white'), x: 0, y: 0, width: u(540), height: u(410) }),
    label({
      var: '_lableName',
      x: u(30),
      y: u(34),
      width: u(480),
      height: u(120),
      font: FONT,
      fontSize: u(44),
      color: INK,
      wordWrap: true,
      valign: 'middle',
    }),
    label({
      var: '_lableInformation',
      x: u(30),
      y: u(164),
      width: u(480),
      height: u(90),
      font: FONT,
      fontSize: u(30),
      color: SOFT,
      wordWrap: true,
    }),
    button('_btnStart', '开始探索', 270, 'orange'),
    button('_btnContione', '继续探索', 270, 'green'),
    button('_btnLookReport', '查看报告', 144, 'blue'),
    button('_btnAgain', '重新探索', 398, 'white'),
    image({
      var: '_imgEnd',
      skin: 'pages/check_and_evaluate/sonimg/month_end.png',
      x: u(556),
      y: u(150),
      width: u(110),
      height: u(110),
      visible: false,
    }),
  )
})
