import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** Asks before all pieces go back into the tray. */
export const reset_tip = layout({
  pad: () =>
    note(asPad, {
      who: 'panda',
      text: '要把填好的数字都收回来吗？',
      go: ['btnYes', '重新开始'],
      later: ['btnNo', '继续填'],
      final: 'go',
    }),
})
