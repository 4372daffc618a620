import { stretched } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label } from '../../../core/layout/makers'
import { popUp } from '../common_win/parts'

const art = (name: string) => `game_res/show_activity/page/${name}.png`

/** Things side by side, each with its name and number. */
const things = (...all: [icon: string, text: string][]) =>
  all.map(([icon, text], i) =>
    box(
      { x: 26 + i * 172, y: 20, width: 160, height: 210 },
      image({ skin: art(icon), x: 15, y: 4, width: 130, height: 130 }),
      label({ text, y: 144, width: 160, height: 50, align: 'center', font: FONT, fontSize: 28, color: INK }),
    ),
  )
const row = image({ ...stretched('row', 'orange'), left: 0, right: 0, top: 0, bottom: 0 })
const take = { width: 230, height: 120, x: 850, y: 125 } as const

/** What a finished stage brings: the child takes its part here, the parents theirs elsewhere. */
export const student_upgrade_draw = layout({
  pad: () =>
    popUp(
      { width: 1100, height: 656 },
      box(
        { x: 60, y: 64, width: 980, height: 250 },
        row,
        ...things(['star', '星星×500'], ['ticket', 'PK券×15'], ['noodles', '意式拌面×20'], ['towel', '朵尼浴巾×20']),
        pressable('btnDraw', '领取', { ...take, label: 'lableDraw' }),
      ),
      box(
        { var: 'parB', x: 60, y: 336, width: 980, height: 250 },
        row,
        ...things(['chest', '神秘礼物×1']),
        pressable('btnOpenWin', '领取', { ...take, label: 'lableParent' }),
      ),
      cross('btnClose', 1060, 40),
    ),
})
