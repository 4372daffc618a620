/*
 * Lays out the attendance board: a veil, a centred panel of 1200 by 880 units, a title and four
 * tiles in two rows of two. The tile helper draws one number with its caption picture below. Each
 * number starts as '0' and is reached from outside by the name that its tile was given, as is the
 * cross that stands in the upper right corner.
 */
import { stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, sized, stageOf } from '../../component/look/page'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, hbox, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { art } from './parts'

/** How often the child was at its lessons. */
export const myclass_sign = layout((v) => {
  const u = sized(v, 0.8)
  // x and y are the tile's upper left corner. Columns at 80 and 620 with tiles 500 wide leave 80
  // free at both edges of the 1200 and 40 between them; rows at 200 and 510 leave 30 between. N is
  // const so that each name keeps its literal type.
  const tile = <const N extends string>(name: N, caption: string, x: number, y: number) =>
    box(
      { x: u(x), y: u(y), width: u(500), height: u(280) },
      image({ ...stretched('row', 'white'), ...FULL }),
      hbox(
        { centerX: 0, y: u(26), space: u(14) },
        label({ var: name, text: '0', font: FONT, fontSize: u(100), color: INK }),
        label({ text: '节', y: u(46), font: FONT, fontSize: u(50), color: INK }),
      ),
      image({ skin: art(caption), centerX: 0, y: u(160), width: u(274), height: u(96) }),
    )
  return view(
    stageOf(v),
    image({ ...veil, var: 'img_bg' }),
    box(
      { runtime: FitBox, centerX: 0, centerY: 0, width: u(1200), height: u(880) },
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
