import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** The message box of all games: one text. */
export const common_win = layout({
  pad: () => note(asPad, { text: ['labText', ''], go: ['btnClose', '知道了'], mask: 'bg', spring: 'board' }),
})
