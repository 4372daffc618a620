import { note, sentence } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** A lesson with the computer's teacher isn't finished. */
export const en_ai_tip = layout((v) =>
  note(
    v,
    { who: 'koala', go: ['btnGo', '继续学习'], close: 'btnClose', board: 'boxTween', place: { y: -500 } },
    sentence('课程：', { y: 44, height: 64, fontSize: 56 }),
    sentence(['labCourseName', '《CourseName》'], { y: 108, height: 92, fontSize: 72 }),
    sentence('此课程还没有完成，\n坚持学习效果会更好哦～', { y: 212, height: 150, fontSize: 54 }),
  ),
)
