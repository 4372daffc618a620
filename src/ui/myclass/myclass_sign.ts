import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { RoomyBox } from '../../runtime/RoomyBox'
import { art } from './parts'

/** How often the child was at its lessons. */
export const myclass_sign = layout((v) => {
  const u = sized(v, HIGH)
  const tile = <const N extends string>(name: N, caption: string, x: number, y: number) =>
    box(
      { x: u(x), y: u(y), width: u(500), height: u(280) },
      image({ ...stretched('row', 'white'), ...FULL }),
      label({ var: name, text: '0', x: u(230), y: u(36), anchorX: 0.5, font: FONT, fontSize: u(96), color: INK }),
      label({ text: '节', x: u(320), y: u(78), font: FONT, fontSize: u(44), color: INK }),
      image({ skin: art(caption), centerX: 0, y: u(164), width: u(240), height: u(84) }),
    )
  return view(
    stageOf(v),
    image({ ...veil, var: 'img_bg' }),
    box(
      { runtime: RoomyBox, centerX: 0, centerY: 0, width: u(1200), height: u(880) },
      image({ ...stretched('board', 'white'), ...FULL, mouseThrough: false }),
      label({ var: 'lab_title', text: '考勤情况', ...wordsOn('green', u(72)), centerX: 0, y: u(64) }),
      tile('lab_sign', 'text_15', 80, 200),
      tile('lab_lose', 'text_17', 620, 200),
      tile('lab_sick', 'text_16', 80, 510),
      tile('lab_miss', 'text_8', 620, 510),
      cross('img_close', u(1150), u(50), u(130)),
    ),
  )
})
