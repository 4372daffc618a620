/*
 * Lays out a board with four tabs, column titles, a scrolling list of ranks, and the child's own
 * line fixed below it. Titles, list rows and own line use the same three columns, and their boxes
 * all begin at x 240, so the columns stay in line. The list, its scroll picture, the failure box
 * with its retry button, imgNull and labNull start hidden, so whoever opens the page must show
 * what fits the answer.
 */
import { stretched } from '../../../component/look/controls'
import { cross, SPRINGING, veil } from '../../../component/look/note'
import { again } from '../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../component/look/words'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'
import { tab } from '../tabs'

const art = (name: string) => `game_res/start_pk/page/${name}.png`

/**
 * Sets where the list ends: 906 - 162 - 8 * 68 leaves 200 below it. The own line reaches up to 28
 * + 158 = 186 from the bottom, so 14 stay free between them.
 */
const BOARD = 906
/**
 * The columns must add up to this width: 260 + 514 + 300 = 1074.
 */
const ROW = { width: 1074, height: 68 }
/**
 * Has no x or width, as these differ for each column. Without "as const", align and valign would
 * widen to plain strings.
 */
const COLUMN = { height: ROW.height, font: FONT, fontSize: 46, color: INK, align: 'center', valign: 'middle' } as const
/** Above the columns; what stands in them matters more. */
const HEAD = { width: ROW.width, height: 61 }
/** Eight whole rows, and more on a higher board. */
const LIST = { top: 162, bottom: BOARD - 162 - ROW.height * 8 }
/**
 * The height comes after the spread, so the titles are centred in 61 and not in the 68 of a row.
 */
const TITLE = { ...COLUMN, height: HEAD.height, fontSize: 36, color: SOFT }

/** The child's own line is larger than all others. */
const OWN = { ...COLUMN, fontSize: 64, y: 12, height: 80 } as const
/**
 * Must be called with the same x and width as the list's columns, or the child's line no longer
 * stands under them.
 */
const own = <const N extends string>(name: N, x: number, width: number) => label({ var: name, ...OWN, x, width })

/**
 * The own line ends at 12 + 80 = 92, so the notes begin 10 below it. There is no x, so that the
 * last note can be held to the right edge instead.
 */
const NOTE = { font: FONT, fontSize: 32, color: INK, y: 102 }
const note = <const N extends string>(name: N, x: number, text: string) => label({ var: name, text, ...NOTE, x })

/**
 * x and y are the star's middle, so a smaller scale shrinks it on the spot.
 */
const star = (x: number, y: number, scale: number) =>
  image({ skin: art('pk_pic_xx04'), x, y, anchorX: 0.5, anchorY: 0.5, scaleX: scale, scaleY: scale })

/** This week's ranking of a game. */
export const new_pk_rank = layout({
  // Rows are 1074 wide but the list is 1098: the 24 left over hold scrollBoard, which runs from
  // 1322 to 1338, just where the list ends. labNull covers the whole own line, so it and the three
  // own labels should not show together.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      box(
        {
          var: 'all',
          ...SPRINGING,
          scaleX: 1.2,
          scaleY: 1.2,
          onPads: 1.2,
          width: 1366,
          height: BOARD,
          centerX: -12,
          centerY: 10,
        },
        image({ ...stretched('board', 'blue'), left: 0, right: 0, top: 54, bottom: 0 }),
        view(
          { runtime: SelectBox, selCount: 1, x: 236, y: 0, width: 1010, height: 110 },
          tab('btnSodoku', 0, '数独天才'),
          tab('btnCalculate', 1, '运算达人'),
          tab('btnWatch', 2, '观察之王'),
          tab('btnMemory', 3, '旧版数独'),
        ),
        box({ var: 'btntid', runtime: ImageRunTime, x: 360, y: 55, width: 236, height: 110, visible: false }),
        box(
          { var: 'userInfoTop', x: 240, y: 104, ...HEAD },
          label({ ...TITLE, text: '名次', x: 0, width: 260 }),
          label({ ...TITLE, text: '用户', x: 260, width: 514 }),
          label({ ...TITLE, text: '积分', x: 774, width: 300 }),
        ),
        image({
          var: 'scrollBoard',
          skin: art('vscroll'),
          sizeGrid: '8,8,8,8',
          x: 1322,
          top: LIST.top + 6,
          bottom: LIST.bottom + 6,
          width: 16,
          visible: false,
        }),
        list(
          {
            var: 'rankList',
            x: 240,
            ...LIST,
            width: 1098,
            repeatX: 1,
            vScrollBarSkin: '',
            visible: false,
          },
          view(
            ROW,
            image({ name: 'bottom', skin: art('stripe'), sizeGrid: '28,28,28,28', ...ROW }),
            image({ name: 'icon', skin: art('pk_pic_1'), x: 98, y: 2, width: 64, height: 64 }),
            label({ name: 'rank', ...COLUMN, x: 0, width: 260 }),
            label({ name: 'name', ...COLUMN, x: 260, width: 514 }),
            label({ name: 'score', ...COLUMN, x: 774, width: 300 }),
          ),
        ),
        box(
          { var: 'boxFailed', visible: false, x: 240, y: 300, width: ROW.width, height: 260 },
          label({ var: 'labNothing', text: '', font: FONT, fontSize: 52, color: INK, centerX: 0 }),
          again('btnAgain', { centerX: 0, y: 170, width: 360, height: 130 }),
        ),
        image({ var: 'imgNull', skin: art('pk_pic_sj'), x: 597, y: 250, width: 360, height: 400, visible: false }),
        box(
          { x: 240, bottom: 28, width: 1074, height: 158 },
          image({ ...stretched('row', 'orange'), left: 0, right: 0, top: 0, bottom: 0 }),
          own('labMyRank', 0, 260),
          own('labMyName', 260, 514),
          own('labMyScore', 774, 300),
          note('labFastTime', 44, '最快时间:'),
          note('labChangeTime', 346, '挑战次数:'),
          label({ var: 'labNull', ...OWN, text: '未上榜', x: 0, width: 1074, visible: false }),
          label({ text: '积分榜积分将在每周一05:00重置。', ...NOTE, color: SOFT, right: 36 }),
        ),
        image({ skin: art('halo'), x: -6, y: 232, width: 260, height: 260 }),
        image({ skin: art('cup'), x: 60, y: 286, width: 140, height: 146 }),
        image({ skin: art('podium_yellow'), x: 26, bottom: 84, width: 206, height: 74 }),
        box(
          { var: 'starAniBox', mouseEnabled: false, width: 220, height: 260 },
          star(76, 150, 1),
          star(196, 190, 0.8),
          star(120, 100, 0.2),
          star(180, 110, 0.8),
          star(90, 240, 0.5),
        ),
        box(
          { var: 'skBox', x: 10, bottom: 59, width: 220, height: 577 },
          box({
            var: 'sk',
            runtime: QoSkeleton,
            url: 'game_res/start_pk/spine/qingli_phb.sk',
            curAniName: 'speak',
            x: 118,
            y: 500,
            skeX: 0,
            skeY: 0,
          }),
        ),
        cross('btnClose', 1330, 70),
      ),
    ),
})
