import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { art } from './parts'

/** The month before its topics. The newest one stands so near to the first of them that only this much is free. */
export const Box2 = layout((v) => {
  const width = v(80, 144)
  const marker = <const N extends string>(name: N, skin: string) =>
    image({ var: name, skin: art(skin), y: v(96, 116), width, height: width, visible: false })
  const said = { font: FONT, x: 0, width, align: 'center' } as const
  return view(
    { name: 'bigSon', width: v(110, 163), height: 309 },
    marker('_imgNo', 'ty21'),
    marker('_liang', 'dq1'),
    label({
      var: '_lableMonth',
      text: '08月',
      ...said,
      fontSize: v(37, 56),
      color: INK,
      y: v(186, 276),
    }),
    label({
      var: '_lableYear',
      text: '2019',
      ...said,
      fontSize: v(24, 36),
      color: INK,
      y: v(232, 342),
    }),
  )
})
