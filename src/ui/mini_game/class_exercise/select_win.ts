/*
 * Builds a board with a row of tabs above a row of cards, one card for a map. Both lists hold one
 * cell as a pattern, whose empty texts and pictures are to be filled for each entry. A card stacks
 * its states over its content: the lock and the cloud cover the whole card and are not hidden
 * here, so whoever fills a card has to settle which of them stays.
 */
import { stretched } from '../../../component/look/controls'
import { cross, veil } from '../../../component/look/note'
import { FULL } from '../../../component/look/page'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { new_win_runTime } from '../../../runtime/win_runTime'
import { PAGE } from '../common_win/parts'
import { BAR } from './plans'

const art = (name: string) => `class_exercise/page/win/${name}.png`

/**
 * The card list is 120 narrower, so 1680. Three cards with their gaps take 1328 and fit; four take
 * 1782 and run past its edge.
 */
const BOARD = { width: 1800, height: 880 }
const CARD = { width: 420, height: 620 }

/** Something that a map teaches. */
const point = <const N extends 1 | 2 | 3 | 4>(n: N) => {
  // Two columns 194 apart and two rows 54 apart, filled row by row: 1 gives (0, 0), 2 gives (194,
  // 0), 3 gives (0, 54) and 4 gives (194, 54). The last label ends at 194 + 32 + 158 = 384, the
  // full width of `kPointBox`.
  const [x, y] = [((n - 1) % 2) * 194, n > 2 ? 54 : 0]
  return [
    image({ var: `icon${n}`, skin: art('point'), x, y: y + 8, width: 28, height: 28 }),
    label({
      var: `l${n}`,
      text: '',
      x: x + 32,
      y,
      width: 158,
      height: 44,
      valign: 'middle',
      font: FONT,
      fontSize: 33,
      color: INK,
    }),
  ] as const
}

/**
 * `as const` keeps the alignments as literal types instead of plain strings when this is spread
 * into a label.
 */
const centred = { x: 20, width: CARD.width - 40, align: 'center', valign: 'middle', font: FONT } as const

/** Room for the badge on a card's edge. */
const ABOVE = 40

/**
 * The cell is 660 high and its content starts 40 down, so the badge at -30 still lies inside the
 * cell, 10 below its top. `boardLight` comes before the white board and is larger, so only its rim
 * shows. `progress` lies exactly on the empty bar, and both have the length `BAR`; a shorter
 * `progress` uncovers the rest of the bar beneath.
 */
const card = () =>
  view(
    { width: CARD.width, height: CARD.height + ABOVE },
    box(
      { y: ABOVE, ...CARD },
      image({ var: 'boardLight', ...stretched('board', 'orange'), x: -12, y: -6, width: 444, height: 640 }),
      image({ ...stretched('board', 'white'), ...FULL }),
      image({ var: 'imgTask', x: 32, y: 34, width: 356, height: 204 }),
      label({ var: 'title', text: '', y: 244, height: 62, ...centred, fontSize: 46, color: INK }),
      label({ var: 'imgTitle', text: '', y: 302, height: 46, ...centred, fontSize: 33, color: SOFT }),
      box(
        { var: 'kPointBox', x: 18, y: 366, width: 384, height: 100 },
        ...point(1),
        ...point(2),
        ...point(3),
        ...point(4),
      ),
      box(
        { var: 'progressBox', x: 36, y: 500, width: 350, height: 64 },
        image({ skin: art('bar'), x: 40, y: 12, width: BAR, height: 40 }),
        image({ var: 'progress', skin: art('bar_full'), sizeGrid: '0,19,0,19', x: 40, y: 12, width: BAR, height: 40 }),
        label({
          var: 'labProgress',
          text: '',
          x: 40,
          y: 8,
          width: BAR,
          height: 46,
          align: 'center',
          valign: 'middle',
          font: FONT,
          fontSize: 34,
          color: INK,
        }),
        image({ skin: 'class_exercise/page/map_public/img_heart.png', x: 0, y: 0, width: 64, height: 64 }),
      ),
      image({ var: 'iconState', x: 100, y: -30, width: 220, height: 84 }),
      image({ var: 'imgLock', skin: art('closed'), x: 0, y: 0, ...CARD }),
      box(
        { var: 'cloudMask', ...CARD },
        image({ skin: art('img_cloud'), x: 0, y: 0, ...CARD }),
        box({
          var: 'sp',
          runtime: QoSkeleton,
          url: 'class_exercise/spine/shuijiao.sk',
          x: 210,
          y: 420,
          skeX: 0,
          skeY: 0,
        }),
      ),
    ),
  )

/** All maps of a grade, and the grades that the child may look at. */
export const select_win = layout({
  pad: () =>
    view(
      PAGE,
      image(veil),
      image(
        {
          var: 'board',
          runtime: new_win_runTime,
          centerX: 0,
          ...BOARD,
          ...stretched('board', 'blue'),
          mouseThrough: false,
        },
        list(
          { var: 'tabList', y: 28, height: 100, spaceX: 8, repeatY: 1 },
          view(
            { width: 160, height: 100 },
            image({ var: 'di', skin: art('img_tab_select'), width: 160, height: 100 }),
            label({
              var: 'title',
              text: '',
              width: 160,
              height: 88,
              align: 'center',
              valign: 'middle',
              ...wordsOn('blue', 50),
            }),
          ),
        ),
        list(
          {
            var: 'cardList',
            x: 60,
            y: 138,
            width: BOARD.width - 120,
            height: 690,
            spaceX: 34,
            repeatY: 1,
            hScrollBarSkin: '',
          },
          card(),
        ),
        image({
          var: 'btnHelp',
          runtime: ImageRunTime,
          skin: 'class_exercise/page/win/help.png',
          x: 130,
          y: 92,
          width: 110,
          height: 116,
        }),
        cross('btnClose', BOARD.width - 40, 40),
      ),
    ),
})
