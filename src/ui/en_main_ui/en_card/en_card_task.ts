/*
 * Builds the card that tells a child what to do next. Its upper part holds several pictures and
 * messages in the same place, and below it a scrolling panel holds up to four tasks made by plan.
 * The rows, the highlight, the messages and the arrow down start hidden, so the card's code
 * decides which of them are seen. The highlight lies inside the panel and therefore scrolls along
 * with the rows.
 */
import { stretched } from '../../../component/look/controls'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, panel } from '../../../core/layout/makers'
import type { Named, Tree } from '../../../core/layout/tree'
import type { Label } from '../../../engine/nodes/label'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { slot } from '../../main_ui/card_parts'
import { art, board, sign } from './parts'

const ROW = { width: 540, height: 108 }
/**
 * Leaves 9 between rows. With y as a row's middle, the tops are at 4, 121, 238 and 355: three rows
 * fit into the panel's 350, since the third ends at 346, and the fourth has to be scrolled to.
 * boxHighlight is placed for the first row, at x 5 and y 4; for another row its y grows by this
 * much per row.
 */
const PITCH = 117
/**
 * imgChange covers the same area but is placed by its middle: 50 + 275 = 325 and 160 + 142 = 302.
 * Change the two together.
 */
const TOP = { x: 50, y: 160, width: 550, height: 284 }

/**
 * For '1' these are btnPlan1, imgTag1, imgLogo1 and labelPlanTips1. plan casts to this type, so a
 * var renamed there must be renamed here by hand.
 */
type Row<N extends string> = Named<`btnPlan${N}`, ImageRunTime> &
  Named<`imgTag${N}` | `imgLogo${N}`, CZinnyImage> &
  Named<`labelPlanTips${N}`, Label>

/** Something to do, with an arrow as long as it isn't done. */
const plan = <const N extends '1' | '2' | '3' | '4'>(n: N): Tree<Row<N>> =>
  image(
    {
      var: `btnPlan${n}`,
      runtime: ImageRunTime,
      ...stretched('row', 'white'),
      ...ROW,
      x: 275,
      y: (Number(n) - 1) * PITCH + 58,
      visible: false,
    },
    image({ var: `imgLogo${n}`, skin: art('task_3'), x: 18, y: 8, width: 90, height: 92 }),
    label({
      var: `labelPlanTips${n}`,
      x: 122,
      y: 24,
      width: 310,
      height: 60,
      font: FONT,
      fontSize: 40,
      color: INK,
      valign: 'middle',
    }),
    image({ var: `imgTag${n}`, skin: art('go'), x: 440, y: 12, width: 82, height: 86 }),
  ) as never

/** What the child should do next. Without any lesson it is a reminder to book some. */
export const en_card_task = layout((v) =>
  slot(
    v,
    1,
    board('green'),
    image({ var: 'imageBoxGuide', skin: art('tasks'), ...TOP }),
    box(
      { var: 'labels', ...TOP, mouseThrough: true },
      label({ text: "Let's learn!", font: FONT, fontSize: 56, color: INK, x: 214, y: 84 }),
      label({ text: '今天做什么呢？', font: FONT, fontSize: 34, color: INK, x: 220, y: 158 }),
    ),
    image({ var: 'imgChange', runtime: ImageRunTime, skin: art('img4'), x: 325, y: 302, width: 550, height: 284 }),
    image({
      var: 'imgNoAllCourse',
      runtime: ImageRunTime,
      skin: art('booking'),
      x: 325,
      y: 478,
      width: 550,
      height: 640,
    }),
    said('labPreCourse', '还没有约课哦\n快来约一节吧'),
    said('labGoTask', '做完小任务\n英语更棒哦'),
    image(
      { var: 'btnShit', ...stretched('badge', 'orange'), x: 320, y: 363, width: 170, height: 76, mouseEnabled: false },
      label({ text: '试听课', ...wordsOn('orange', 36), centerX: 0, centerY: -4 }),
    ),
    panel(
      { var: 'pan', x: 50, y: 450, width: 550, height: 350, vScrollBarSkin: '' },
      plan('1'),
      plan('2'),
      plan('3'),
      plan('4'),
      box(
        { var: 'boxHighlight', x: 5, y: 4, ...ROW, mouseEnabled: false, mouseThrough: true, visible: false },
        box(
          { var: 'sprLightMask', ...ROW, mouseThrough: true },
          image({ renderType: 'mask', ...stretched('row', 'white'), ...ROW }),
          image({ var: 'imgHighlight', skin: art('light'), x: -140, width: 140, height: 108 }),
        ),
        image({ var: 'imgArrow', skin: art('finger'), x: 350, y: 12, width: 84, height: 84 }),
      ),
    ),
    image({
      var: 'imgArrow2',
      skin: art('down'),
      // Beside the row's words.
      x: 396,
      y: 738,
      width: 70,
      height: 74,
      mouseEnabled: false,
      visible: false,
    }),
    sign('imgTitle', 'labTitle', '学习任务', 'green'),
  ),
)

/**
 * A function declaration is hoisted, so the layout above can use it. The const type parameter
 * keeps the name as a literal, which lets the tree know the label by it.
 */
function said<const N extends string>(name: N, text: string) {
  const look = { font: FONT, fontSize: 42, color: INK, leading: 8, align: 'center', valign: 'middle' } as const
  // Both messages get this one place, so they would cover each other if shown together. Two lines
  // of 42 with a leading of 8 need about 92 of the 110; a third line would not fit.
  return label({ var: name, text, ...look, x: 220, y: 273, width: 360, height: 110, visible: false })
}
