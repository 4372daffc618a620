/*
 * Describes two boards for the same bill, a full one with a list of things and a low one with sums
 * alone. Both start hidden, so nothing but the veil is seen until one of them is made visible.
 * Each has its own empty notice, its own figures and its own close button, and their names differ
 * because they share one tree. The reckoning in both comes from one maker, which sets its three
 * columns 380 apart, at 90, 470 and 850, with the signs between them.
 */
import { stretched } from '../../../component/look/controls'
import { SPRINGING, veil } from '../../../component/look/note'
import { pressable } from '../../../component/look/pressable'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { PAGE } from '../common_win/parts'
import { star, stars, store, written } from './parts'

/** What there was, what it cost, what is left. */
const sum = <const B extends string, const C extends string, const L extends string>(
  y: number,
  before: B,
  cost: C,
  later: L,
) =>
  box(
    { y, width: 1200, height: 130, mouseThrough: true },
    written('购买前', 90, 0),
    star(90, 58, 56),
    stars(before, { x: 152, y: 62 }),
    written('−', 350, 54, 60),
    written('花费', 470, 0),
    star(470, 58, 56),
    stars(cost, { x: 532, y: 62 }),
    written('=', 730, 54, 60),
    written('购买后', 850, 0),
    star(850, 58, 56),
    stars(later, { x: 912, y: 62 }),
  )

/**
 * Made once and put into both boards, so a change shows in both.
 */
const title = label({ text: '历史记录', centerX: 0, y: 44, font: FONT, fontSize: 64, color: INK })
/**
 * What the two boards share; each adds its name and height, 850 or 720. The width of 1200 is also
 * that of the boxes inside, so change them together.
 */
const board = {
  ...SPRINGING,
  ...stretched('board', 'yellow'),
  centerX: 0,
  centerY: 0,
  width: 1200,
  visible: false,
} as const
/**
 * Stands where the figures stand and is hidden at first. Whoever shows it should hide underBox or
 * lowUiBox, which come later in the tree and would be drawn over it. Its words start at 318, just
 * under the picture's height of 300.
 */
const none = <const N extends string>(name: N) =>
  image(
    { var: name, skin: store('sc_pic_none'), centerX: 0, y: 140, width: 345, height: 300, visible: false },
    label({ text: '这次还没有买东西哦', centerX: 0, y: 318, font: FONT, fontSize: 48, color: INK }),
  )

/** What was bought during this visit: in full for those who can reckon, else only the sum. */
export const store_bill = layout({
  // Five cells fill the list: 5 × 168 + 4 × 14 = 896 of 900. Each cell carries its plus sign at x
  // -14, in the gap before it, and so does the first, where nothing precedes it. The total has
  // three places on the full board, itemAllPriceFc, itemAllPriceFc2 and costFc, which must be
  // given the same number.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        { var: 'hightBox', ...board, height: 850 },
        title,
        none('hightNone'),
        box(
          { var: 'underBox', width: 1200, height: 700, mouseThrough: true },
          written('一共花了', 400, 146),
          star(580, 138, 60),
          stars('itemAllPriceFc', { x: 650, y: 146 }),
          list(
            { var: 'itemBox', x: 70, y: 236, width: 900, height: 230, repeatX: 5, repeatY: 1, spaceX: 14 },
            box(
              { width: 168, height: 220 },
              image({ var: 'icon', x: 24, y: 0, width: 136, height: 136 }),
              label({ var: 'jia', text: '+', x: -14, y: 46, font: FONT, fontSize: 56, color: INK }),
              star(24, 158, 44),
              stars('itemFc', { x: 72, y: 160 }),
            ),
          ),
          written('=', 984, 280, 60),
          star(1030, 284, 56),
          stars('itemAllPriceFc2', { x: 1086, y: 294, scale: 0.74 }),
          sum(506, 'brforeFc', 'costFc', 'laterFc'),
        ),
        pressable('btnClose', '我知道了', { colour: 'green', centerX: 0, y: 744, width: 440, height: 150 }),
      ),
      image(
        { var: 'lowBox', ...board, height: 720 },
        title,
        none('lowNone'),
        box(
          { var: 'lowUiBox', width: 1200, height: 560, mouseThrough: true },
          written('一共花了', 400, 186, 46),
          star(600, 174, 72),
          stars('lowCostFc', { x: 684, y: 184, scale: 1.2 }),
          sum(334, 'lowBeforFc', 'lowCostAllFc', 'lowLaterFc'),
        ),
        pressable('lowBtnClose', '我知道了', { colour: 'green', centerX: 0, y: 614, width: 440, height: 150 }),
      ),
    ),
})
