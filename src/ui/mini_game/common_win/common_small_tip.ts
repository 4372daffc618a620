/*
 * Shows a short notice on a small board; other words can be set through `labText`.
 */
import { layout } from '../../../core/layout/layout'
import { popUp, said } from './parts'

export const common_small_tip = layout({
  pad: () =>
    popUp(
      { width: 633, height: 222, peeks: 'fox' },
      said('labText', '需要前往功能设置里打开精灵之家~', { width: 530, height: 66, fontSize: 32, centerY: -5 }),
    ),
})
