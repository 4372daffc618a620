/*
 * Builds the page of courses: a panel for the cards, subject tabs under the heading, and round
 * buttons for trial and missed lessons. The panel starts hidden and empty, and `box_failed` is
 * made next to it for when there are no cards. A red note with a count and a close button also
 * starts hidden; it hangs at the right, lower than the round buttons.
 */
import { stretched } from '../../component/look/controls'
import { back, FULL, heading, sized, stageOf } from '../../component/look/page'
import { wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, panel, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { noCards } from '../live_lesson/parts'
import { plate, round } from './parts'

/** The child's courses, subject by subject, and the ways to trial lessons and to those that it missed. */
export const myclass_main = layout((v) => {
  const u = sized(v)
  // `round` gives back several nodes, so its result is spread into the children. In the red note
  // the number is anchored by its middle at 195, left of centre in 460, which leaves room for the
  // close button at 405 as the number grows.
  return view(
    stageOf(v),
    box(
      {
        runtime: FitBox,
        room: v(
          { above: 276, below: 24, rows: 460, columns: 1100 },
          { above: 370, below: 60, rows: 660, columns: 1365 },
        ),
      },
      panel({ var: 'content_vip', ...FULL, visible: false }),
    ),
    noCards(v, 'box_failed', ''),
    back(v, 'img_return'),
    heading(v, '我的课程'),
    subjects(v),
    ...round(v, ['trylesson', 'lab_try'], '体验课', { x: v(1630, 1680), y: v(84, 110) }),
    ...round(v, ['misslesson', 'lab_mission'], '我的补课', { x: v(1800, 1890), y: v(84, 110) }),
    box(
      { var: 'box_bk_count', right: v(24, 30), y: v(192, 262), width: u(460), height: u(110), visible: false },
      image({ ...stretched('button', 'red'), ...FULL }),
      label({ var: 'lab_count', ...wordsOn('red', u(42)), x: u(195), y: u(26), anchorX: 0.5 }),
      image({
        var: 'img_close',
        runtime: ImageRunTime,
        skin: 'pages/main_ui/assets/img_close.png',
        x: u(405),
        y: u(52),
        width: u(96),
        height: u(96),
      }),
    ),
  )
})

/** Tabs, hidden until it is known what there is. Their pictures are for those who can't read yet. */
const subjects = (v: Pick) => {
  const u = sized(v)
  // Width of one tab before `u`. The same 290 is written out again in the sums below, so the two
  // must change together.
  const tab = { width: u(290), height: u(126) }
  // Three tabs take 870 of the 910, which leaves 20 at either end. The plate's `left` and `right`
  // are cleared because two set sides would stretch it to its parent and override the width; this
  // way `img_bg` can be made narrower and stays centred. The name `select` is used twice, for the
  // list and for the orange picture within each tab.
  return box(
    { var: 'box_select_top', centerX: 0, y: v(152, 214), width: u(3 * 290 + 40), height: u(150), mouseThrough: true },
    image({ ...plate, left: undefined, right: undefined, centerX: 0, width: u(3 * 290 + 40), var: 'img_bg' }),
    list(
      { var: 'select', centerX: 0, y: u(7), repeatX: 3, repeatY: 1, height: tab.height },
      box(
        tab,
        image({ var: 'select', ...stretched('button', 'orange'), ...FULL }),
        image({ var: 'icon', x: u(38), y: u(26), width: u(68), height: u(68) }),
        label({ var: 'lab', x: u(118), y: u(32), ...wordsOn('orange', u(54)) }),
      ),
    ),
  )
}
