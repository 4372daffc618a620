/*
 * Offers a scrolling list of choices on a board over a veil, with an arrow on either side of the
 * heading. Two headings, titleLab and yearLab, share one place and both start hidden, so only one
 * should be shown at a time. Six rows fit whole: 6 x 117 and 5 gaps of 15 make 777 of the 780. The
 * name bg stands for the veil and, inside a row, for the green backing that starts hidden.
 */
import { stretched } from '../../component/look/controls'
import { veil } from '../../component/look/note'
import { FULL, HIGH, sized, stageOf } from '../../component/look/page'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, list, view } from '../../core/layout/makers'
import { ImageNoCursirRunTime } from '../../runtime/ImageRunTime'

const art = (name: string) => `pages/live_lesson/live_course_v2/${name}.png`

/** One of several months, or of several grades. */
export const list_popup = layout((v) => {
  const u = sized(v, HIGH)
  // For the two headings only; the rows set a smaller size and a colour of their own.
  const words = { font: FONT, fontSize: u(60), color: INK }
  // Keeps both arrows level and equal in size; their x values, 330 and 870, lie 270 to either side
  // of the board's middle at 600.
  const arrow = { runtime: ImageNoCursirRunTime, y: u(110), width: u(120), height: u(126) }
  return view(
    stageOf(v),
    image({ var: 'bg', ...veil }),
    box(
      { centerX: 0, centerY: 0, width: u(1200), height: u(1060), mouseThrough: false, mouseEnabled: true },
      image({ ...stretched('board', 'white'), ...FULL }),
      label({ var: 'titleLab', text: '请点击选择课程', ...words, centerX: 0, y: u(70), visible: false }),
      label({ var: 'yearLab', ...words, centerX: 0, y: u(70), visible: false }),
      image({ var: 'btn_left', ...arrow, skin: art('left'), x: u(330) }),
      image({ var: 'btn_right', ...arrow, skin: art('right'), x: u(870) }),
      list(
        {
          var: 'list',
          x: u(100),
          y: u(200),
          width: u(1000),
          height: u(780),
          repeatX: 1,
          spaceY: u(15),
          vScrollBarSkin: '',
        },
        box(
          { width: u(1000), height: u(117) },
          image({ ...stretched('row', 'white'), ...FULL }),
          image({ var: 'bg', ...stretched('row', 'green'), ...FULL, visible: false }),
          label({ var: 'lab', font: FONT, fontSize: u(46), color: '#5C7D90', centerX: 0, centerY: 0 }),
        ),
      ),
    ),
  )
})
