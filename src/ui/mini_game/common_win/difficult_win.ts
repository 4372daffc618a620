/*
 * Lays out the choice of a level: a picture at the right, and at the left a white board with a
 * list of levels and a tip that starts hidden. The outer board has an empty skin and serves to
 * hold both and to give the window its size. One row is described once and repeated by the list,
 * so what differs between levels has to be set on each row.
 */
import { gridOf } from '../../../component/look/controls'
import { cross } from '../../../component/look/note'
import { FONT, INK } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { games, popUp, said } from './parts'

/**
 * Size of a row, of its picture and of the list's width, which must agree. With the list at x 40,
 * the rows leave 40 free on both sides of the inner board: 40 + 1000 + 40 = 1080.
 */
const ROW = { width: 1000, height: 160 }

/**
 * One level after the other, each with the best count of right answers. Each costs a ticket, so they stand beside the
 * arena's door that opens them, and somebody else where that is.
 */
export const difficult_win = layout({
  // `name` makes the board's member `listBoard` instead of `board`, and `onPads: 1` replaces the
  // 1.2 that `popUp` would use. The picture at x 1780 is mirrored, so its 580 units run leftwards
  // to 1200, clear of the inner board, which ends at 60 + 1080 = 1140. The tip follows the list so
  // that it lies above the rows.
  pad: () =>
    popUp(
      { name: 'listBoard', width: 1960, height: 940, skin: '', onPads: 1 },
      image({ skin: 'pages/main_ui/assets/img_icon_7.png', x: 1780, bottom: 38, width: 580, height: 652, scaleX: -1 }),
      image(
        { skin: games('tanchuangkuang'), sizeGrid: gridOf('board'), x: 60, width: 1080, top: 0, bottom: 0 },
        label({ text: '选一关吧', x: 140, y: 35, width: 800, align: 'center', font: FONT, fontSize: 64, color: INK }),
        list(
          {
            var: 'list',
            x: 40,
            top: 140,
            bottom: 60,
            width: ROW.width,
            spaceY: 14,
            vScrollBarSkin: '',
            repeatX: 1,
          },
          view(
            { ...ROW, final: true },
            image({ var: 'level', skin: games('jsdr_nd1'), ...ROW }),
            image({ var: 'font', skin: games('jsdr_nd_zt1'), x: 50, y: 14, width: 620, height: 120 }),
            image({ var: 'imgLock', skin: games('level_lock'), x: 850, y: 26, width: 96, height: 96 }),
            image({ var: 'base', skin: games('level_strip'), x: 724, y: 36, width: 230, height: 76 }),
            image({ var: 'icon', skin: games('level_star'), x: 742, y: 44, width: 56, height: 56 }),
            label({
              var: 'lockNum',
              text: '0/15',
              x: 800,
              y: 42,
              width: 140,
              height: 60,
              align: 'center',
              valign: 'middle',
              font: FONT,
              fontSize: 44,
              color: INK,
            }),
          ),
        ),
        box(
          { var: 'tip', x: 140, y: 340, width: 800, height: 220, visible: false },
          image({ skin: games('ts_pic_board'), sizeGrid: '84,84,94,84', left: 0, right: 0, top: 0, bottom: 0 }),
          said('tipText', '先完成前面的关卡吧', { width: 700, height: 120, fontSize: 60, centerY: -6 }),
        ),
      ),
      // Of the board itself, so that it has room above.
      cross('closeBtn', 1100, 40),
    ),
})
