/*
 * Shows a heading picture and below it a notice that can be changed through `lab`.
 */
import { layout } from '../../../core/layout/layout'
import { image } from '../../../core/layout/makers'
import { games, popUp, said } from './parts'

export const task_tip = layout({
  // The notice's box runs from y 174 to 314, so it stays clear of the heading, which ends at 56 +
  // 80 = 136.
  pad: () =>
    popUp(
      { width: 674, height: 396, peeks: 'koala' },
      image({ skin: games('tanchuangkuang_font_tsxx'), centerX: 0, y: 56, width: 260, height: 80 }),
      said('lab', '功能已被关闭,请前往家长端开启', { width: 390, height: 140, fontSize: 44, centerY: 46 }),
    ),
})
