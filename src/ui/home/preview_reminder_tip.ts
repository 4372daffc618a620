import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'

/** The child wants into the lesson, but hasn't warmed up for it. */
export const preview_reminder_tip = layout((v) =>
  note(v, {
    text: ['lab_content', '还没进行预热，是否要现在进入课堂？'],
    go: ['btnPreview', '去预热', 'lab_preview'],
    later: ['btnCourse', '进入课堂', 'lab_course'],
    close: 'btnClose',
    mask: 'img_bg',
  }),
)
