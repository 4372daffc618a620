import { layout } from '../../core/layout/layout'
import { image, label, view } from '../../core/layout/makers'
import { reading, sheet } from './parts'

export const gm_scorll = layout((v) =>
  view(
    { x: 30, y: 30, width: 1100, height: 500 },
    image(sheet),
    // On the lower stage the panel with the buttons covers the end of the sheet.
    label({ ...reading, var: 'lab_text', fontSize: 24, left: 25, right: 25, top: 18, bottom: v(78, 20) }),
  ),
)
