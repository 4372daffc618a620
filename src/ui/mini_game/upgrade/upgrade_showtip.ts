import { layout } from '../../../core/layout/layout'
import { popUp, said } from '../common_win/parts'

/** One sentence; a tap anywhere closes it. */
export const upgrade_showtip = layout({
  pad: () =>
    popUp(
      { width: 1100, height: 320, peeks: 'panda' },
      said('stateImg', '', { width: 980, height: 240, fontSize: 52 }),
    ),
})
