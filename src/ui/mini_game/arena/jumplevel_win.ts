/*
 * Lays out a small panel with two number fields, a button to confirm and a label for the result.
 * The switch btnBoo stands outside the box show, so it stays in reach when that box is hidden. The
 * page lets touches through, so the match beneath can still be played.
 */
import { stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { FONT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, textInput, view } from '../../../core/layout/makers'
import { CoverBox } from '../../../runtime/CoverBox'
import { PAD } from './frame'

/**
 * No y here, as each button adds its own.
 */
const tool = { colour: 'blue', x: 120, width: 230, height: 90 } as const

/**
 * The field reaches from 20 to 220, so its middle is 120, the x of the buttons. Rows at 0 and 90
 * leave 10 between them.
 */
const number = <const N extends string>(name: N, y: number) =>
  box(
    { x: 20, y, width: 200, height: 80 },
    image({ ...stretched('field', 'white'), width: 200, height: 80 }),
    textInput({ var: name, type: 'number', text: '0', width: 200, height: 80, fontSize: 45, align: 'center' }),
  )

/** For testers: shows any question of any level. */
export const jumplevel_win = layout({
  pad: () =>
    view(
      { ...PAD, mouseThrough: true },
      box(
        { var: 'all', runtime: CoverBox, mouseThrough: true },
        pressable('btnBoo', '跳关开关', { ...tool, y: 480 }),
        box(
          { var: 'show', y: 540, width: 380, height: 420, mouseThrough: true },
          number('dif', 0),
          number('level', 90),
          pressable('btnsure', '确定', { ...tool, y: 220 }),
          label({
            var: 'labX',
            text: '跳关结果:',
            x: 20,
            y: 275,
            width: 344,
            wordWrap: true,
            font: FONT,
            fontSize: 25,
            color: '#000000',
          }),
        ),
      ),
    ),
})
