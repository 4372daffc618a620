/*
 * Describes the whole store on one board: tabs for the kinds of things at the top, a list of finer
 * kinds at the left, and the shelves beside it. The lists hold one pattern cell each, repeated for
 * their entries, and the parts inside are reached by name. Marks such as new, have and lock start
 * hidden in each cell and are shown as an entry needs them. The name starFc is used twice, for the
 * purse on the board and for the price in a cell, so look it up in the right place.
 */
import { stretched } from '../../../component/look/controls'
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { tab } from '../../../component/look/tab'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { PAGE } from '../common_win/parts'
import { star, stars, store } from './parts'

/**
 * Tabs begin every 244, which leaves 8 between them.
 */
const KIND = { width: 236, height: 104 }
/**
 * Shared by the cell, its ground and its press area, so that they cover each other exactly. Eight
 * rows fit into the list: 8 × 78 + 7 × 4 = 652 of 660.
 */
const SECOND = { width: 212, height: 78 }
/** Two rows are seen whole, with their prices. */
const CELL = { width: 308, height: 322 }

/**
 * The x of 118 and y of 52 are half a tab's width and height. Place 2 gives 118 + 488 = 606. A
 * hidden tab keeps its place, which is why the two hidden ones have the last places, 3 and 4, and
 * leave no gap in the row.
 */
const kind = <const N extends string>(name: N, text: string, place: number, visible = true) =>
  tab(text, { ...KIND, x: 118 + place * 244, y: 52 }, { name, visible })

/** A thing on its shelf, with its price. */
const thing = () =>
  box(
    CELL,
    image({ var: 'click', skin: store('place'), ...CELL, mouseThrough: false }),
    image({ var: 'icon', x: CELL.width / 2, y: 88, width: 148, height: 148, anchorX: 0.5, anchorY: 0.5 }),
    image({ var: 'imgMusic', skin: store('music'), x: 214, y: 126, width: 68, height: 68, visible: false }),
    label({
      var: 'tabName',
      text: '',
      y: 175,
      width: CELL.width,
      align: 'center',
      font: FONT,
      fontSize: 38,
      color: INK,
    }),
    image(
      {
        var: 'btnBuy',
        runtime: ImageRunTime,
        ...stretched('button', 'green'),
        x: CELL.width / 2,
        y: 272,
        width: 226,
        height: 98,
      },
      star(40, 16, 52),
      stars('starFc', { x: 102, y: 20 }),
    ),
    image({ var: 'new', skin: store('new'), x: -6, y: -8, width: 110, height: 70, visible: false }),
    image({ var: 'have', skin: store('have'), x: 54, y: 226, width: 200, height: 92, visible: false }),
    image({ var: 'lock', skin: store('lock'), x: 214, y: 10, width: 84, height: 84, visible: false }),
  )

/** The star store: its shelves, and what the child has to spend. */
export const store_mian = layout({
  // Among the children btnCourse comes before btnMusic, though its place is further right, so
  // never take a tab's order for its place. The shelves show two rows, 2 × 322 + 20 = 664, and
  // four columns, 4 × 308 + 3 × 18 = 1286 of 1344; the rest leaves room at the right for the
  // track, which ends at 1650 like the list. In a cell, have is centred on 154, 272, the very
  // point given to btnBuy, and comes later, so it covers the button once shown. In the left list,
  // click comes last, to lie over the whole row and take its presses.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        { var: 'board', ...SPRINGING, skin: store('shop'), width: 1700, height: 960, centerX: 0, centerY: 0 },
        view(
          { var: 'selBox', runtime: SelectBox, selCount: 1, x: 330, y: 122, width: 5 * 244, height: KIND.height },
          kind('btnFood', '食物', 0),
          kind('btnClean', '清洁', 1),
          kind('btnCourse', '课程', 3, false),
          kind('btnMusic', '故事', 2),
          kind('btnSkin', '装扮', 4, false),
        ),
        image({ skin: 'ql_sprite/public/purse.png', x: 40, y: 118, width: 264, height: 94 }),
        stars('starFc', { x: 106, y: 142, width: 180, align: 'center' }),
        list(
          { var: 'tabList', x: 56, y: 244, width: SECOND.width, height: 660, repeatX: 1, spaceY: 4 },
          box(
            SECOND,
            image({ var: 'di', ...stretched('row', 'orange'), ...SECOND }),
            image({ var: 'isSelect', x: 16, y: 25, width: 28, height: 28 }),
            label({
              var: 'secondName',
              text: '',
              x: 54,
              height: SECOND.height,
              valign: 'middle',
              font: FONT,
              fontSize: 36,
              color: INK,
            }),
            image({ var: 'click', ...SECOND, mouseThrough: false }),
          ),
        ),
        image({
          var: 'scrolldibang',
          skin: store('track'),
          sizeGrid: '10,10,10,10',
          x: 1630,
          y: 236,
          width: 20,
          height: 664,
        }),
        list(
          {
            var: 'itemList',
            x: 306,
            y: 236,
            width: 1344,
            height: 664,
            repeatX: 4,
            spaceX: 18,
            spaceY: 20,
            vScrollBarSkin: '',
          },
          thing(),
        ),
        image(
          { var: 'noData', skin: store('none'), x: 790, y: 330, width: 380, height: 330, visible: false },
          label({ text: '这里还是空的', centerX: 0, y: 340, ...wordsOn('white', 44) }),
        ),
        image({
          var: 'btnBill',
          runtime: ImageRunTime,
          skin: store('btn_bill'),
          x: 1440,
          y: 172,
          width: 110,
          height: 117,
        }),
        image({
          var: 'btnHelp',
          runtime: ImageRunTime,
          skin: store('btn_help'),
          x: 1560,
          y: 172,
          width: 110,
          height: 117,
        }),
        cross('btnClose', 1638, 50),
      ),
    ),
})
