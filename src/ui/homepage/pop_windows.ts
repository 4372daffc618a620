import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { board, closeCorner, DIALOG, heading, mask, message } from '../new_login/dialog'
import { action, FULL, sized } from '../new_login/parts'

const HEIGHT = 600

/** One board for all that can be said about a lesson: the page shows the lines that it needs. It drops in from above. */
export const pop_windows = layout((v) => {
  const u = sized(v(1, 1.15))
  const text = (y: number, height: number) => ({ ...message(u), y: u(y), height: u(height), visible: false })
  const line = (y: number) => ({ ...text(y, 56), wordWrap: false })
  const title = { ...heading(u), y: u(80), height: u(120), valign: 'middle', wordWrap: true, visible: false } as const
  return view(
    { width: v(1920, 2048), height: v(1000, 1536), ...FULL },
    image({ ...mask, var: 'img_bg', alpha: 0 }),
    box(
      {
        var: 'box_board',
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        y: -500,
        width: u(DIALOG),
        height: u(HEIGHT),
        mouseThrough: false,
        alpha: 0,
      },
      board(u, 'img_icon_7'),
      label({ ...title, var: 'lab_title' }),
      label({ ...text(210, 200), var: 'lab_qj' }),
      image({
        var: 'img_err',
        skin: 'pages/main_ui/assets/img_err.png',
        x: u(180),
        y: u(108),
        width: u(64),
        height: u(64),
        visible: false,
      }),
      label({ ...title, var: 'lab_err' }),
      label({ ...text(210, 200), var: 'lab_err2' }),
      label({ ...line(215), var: 'lab_order1' }),
      label({ ...line(275), var: 'lab_order2' }),
      label({ ...line(335), var: 'lab_order3' }),
      image({ var: 'img_qr', centerX: 0, y: u(54), width: u(240), height: u(240), visible: false }),
      label({ ...text(300, 130), var: 'lab_note' }),
      action(u, 'btn_sure', '确定', { y: 440, width: 370 }),
      closeCorner(u, 'btn_close'),
    ),
  )
})
