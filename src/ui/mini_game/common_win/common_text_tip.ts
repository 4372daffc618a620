/*
 * Shows a notice on a board with its own picture. The usual `sizeGrid` of `popUp` still applies,
 * as only `skin` is replaced.
 */
import { layout } from '../../../core/layout/layout'
import { games, popUp, said } from './parts'

export const common_text_tip = layout({
  pad: () =>
    popUp(
      { width: 958, height: 320, peeks: 'koala', skin: games('ts_pic_board') },
      said('labText', '精灵正在睡觉，快去吊床那里叫醒它吧！', { width: 765, height: 128, fontSize: 40, centerY: -5 }),
    ),
})
