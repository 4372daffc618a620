import { note } from '../../component/look/note'
import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'

/** What became of a booking. */
export const successorfailure_win = layout((v) =>
  note(
    v,
    {
      speaker: 'img_status_top',
      title: ['lab_title', '预约补课成功'],
      text: ['lab_note', ''],
      go: ['btn_known', '知道啦'],
      close: 'btn_close',
      mask: 'img_bg',
    },
    // Beside the title.
    image({ var: 'img_status', x: -330, y: 58, width: 86, height: 86 }),
  ),
)
