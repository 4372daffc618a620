import { layout } from '../../../../core/layout/layout'
import { helpPages } from '../../common_win/parts'

/** How the story box works. */
export const vioce_help = layout({
  pad: () => helpPages('ql_sprite/voicebox', 'y_0', 1100, [0, 871, 1742, 2613, 3484, 4355]),
})
