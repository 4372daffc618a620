import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** What to see of a lesson that is over: the computer's teacher, or the pages of the lesson. */
export const en_ai_change = layout((v) =>
  note(v, {
    who: 'fox',
    text: '再学一遍吧！\n你想看哪一个？',
    go: ['btnAi', '学习AI课'],
    later: ['btnLive', '查看课件'],
    close: 'btnClose',
    board: 'boxTween',
    place: { y: -500 },
  }),
)
