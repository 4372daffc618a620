import { FONT, INK, SOFT } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** The month before its topics. */
export const Box2 = layout((v) => {
  const marker = <const N extends string>(name: N, skin: string) =>
    image({ var: name, skin: art(skin), x: 0, y: v(70, 110), width: v(110, 163), height: v(110, 163), visible: false })
  return view(
    { name: 'bigSon', width: v(110, 163), height: 309 },
    marker('_imgNo', 'ty21'),
    marker('_liang', 'dq1'),
    label({
      var: '_lableMonth',
      text: '08月',
      font: FONT,
      fontSize: v(37, 56),
      color: INK,
      centerX: 0,
      y: v(186, 286),
    }),
    label({
      var: '_lableYear',
      text: '2019',
      font: FONT,
      fontSize: v(24, 36),
      color: SOFT,
      centerX: 0,
      y: v(232, 352),
    }),
  )
})
