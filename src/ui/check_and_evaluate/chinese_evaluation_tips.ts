import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** Why an evaluation is still closed. */
export const chinese_evaluation_tips = layout((v) =>
  note(v, {
    who: 'fox',
    board: 'boxDown',
    place: { centerY: 0 },
    text: ['lab_txt', '完成本专题课程学习才能开启专题探索哦'],
    close: 'btnx',
  }),
)
