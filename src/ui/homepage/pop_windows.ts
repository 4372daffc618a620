import { note, sentence } from '../../component/look/note'
import { layout } from '../../core/layout/layout'
import { image } from '../../core/layout/makers'

/** One board for all that can be said about a lesson: the page shows the lines that it needs. It drops in from above. */
export const pop_windows = layout((v) =>
  note(
    v,
    {
      title: ['lab_title', ''],
      text: ['lab_qj', ''],
      go: ['btn_sure', '确定'],
      close: 'btn_close',
      mask: 'img_bg',
      board: 'box_board',
      place: { y: -500, alpha: 0 },
    },
    sentence(['lab_err', ''], { y: 56, height: 90, fontSize: 68 }),
    image({
      var: 'img_err',
      skin: 'pages/main_ui/assets/img_err.png',
      x: -380,
      y: 60,
      width: 80,
      height: 80,
      visible: false,
    }),
    sentence(['lab_err2', ''], { y: 160, height: 210 }),
    sentence(['lab_order1', ''], { y: 160, height: 70, fontSize: 48 }),
    sentence(['lab_order2', ''], { y: 230, height: 70, fontSize: 48 }),
    sentence(['lab_order3', ''], { y: 300, height: 70, fontSize: 48 }),
    image({ var: 'img_qr', anchorX: 0.5, x: 0, y: 36, width: 240, height: 240, visible: false }),
    sentence(['lab_note', ''], { y: 284, height: 100, fontSize: 44 }),
  ),
)
