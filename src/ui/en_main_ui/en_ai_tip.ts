import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** A lesson with the computer's teacher isn't finished. */
export const en_ai_tip = layout((v) =>
  note(v, {
    who: 'koala',
    title: ['labCourseName', '《CourseName》'],
    text: '此课程还没有完成，\n坚持学习效果会更好哦～',
    go: ['btnGo', '继续学习'],
    close: 'btnClose',
    board: 'boxTween',
    place: { y: -500 },
  }),
)
