import { asPad, note } from '../../../component/look/note'
import { layout } from '../../../core/layout/layout'

/** A match broke off: its ticket pays for the next one, or comes back. */
export const picket_return = layout({
  pad: () =>
    note(asPad, {
      who: 'rabbit',
      title: '上次的挑战中断了',
      text: '那张挑战券还在，要接着用它玩吗？',
      go: ['btnYes', '继续挑战'],
      later: ['btnReset', '退回挑战券'],
      final: 'go',
      close: 'btnClose',
      spring: 'board',
    }),
})
