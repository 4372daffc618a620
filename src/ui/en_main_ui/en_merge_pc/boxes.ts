import { stretched } from '../../../component/look/controls'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label, view } from '../../../core/layout/makers'

/** A test on its board: its name, how it stands, and its button. */
const test = (width: number, height: number, colour: 'blue' | 'orange', size: number) =>
  layout(() =>
    view(
      { width, height },
      image({ ...stretched('board', colour), x: 10, width: width - 20, height: height - 10 }),
      label({
        ...{ var: 'labName', text: '', font: FONT, fontSize: 44, color: INK, align: 'center', overflow: 'hidden' },
        ...{ x: 30, y: 60, width: width - 60 },
      }),
      image({ var: 'imgState', x: (width - size) / 2, y: 118, width: size, height: size }),
      label({
        ...{ var: 'labDetail', text: '', font: FONT, fontSize: 36, color: SOFT, align: 'center', wordWrap: true },
        ...{ x: 40, y: 124 + size, width: width - 80, leading: 12 },
      }),
      pressable('btnGo', '开始测试', {
        ...{ colour: 'orange', x: width / 2, y: height - 110, width: 320, height: 130, label: 'labGo' },
      }),
    ),
  )

export const box_unlock = test(419, 397, 'blue', 110)
export const box_lock = test(461, 397, 'blue', 110)
export const box_common = test(500, 500, 'blue', 165)
export const box_upgrade = test(537, 500, 'orange', 165)
