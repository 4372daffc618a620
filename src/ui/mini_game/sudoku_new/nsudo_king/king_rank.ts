/*
 * Draws the rankings as a table with a heading, a scrolling list and the child's own row, all
 * three placed by the same table of columns. Two bars of tabs lie on the same spot, the second
 * hidden, so only one may show at a time. The same names serve twice: as `name` within a row of
 * the list, and as `var` in the child's own row.
 */
import { E_SUDO_RANKTYPE } from '../../../../common/playground/tournament'
import { stretched } from '../../../../component/look/controls'
import { cross } from '../../../../component/look/note'
import { pressable } from '../../../../component/look/pressable'
import { FONT, INK, SOFT } from '../../../../component/look/words'
import { SelectBox } from '../../../../component/script/SelectBox'
import { layout } from '../../../../core/layout/layout'
import { box, image, label, list, view } from '../../../../core/layout/makers'
import { popUp } from '../../common_win/parts'
import { tab } from '../../tabs'
import { helpButton } from './parts'

/**
 * `VOTE` has a tab on both bars, and place 0 is `RISE` on the first but `ALL` on the second.
 * Neither the ranking nor the place alone tells which tab was pressed.
 */
const { ALL, RISE, VOTE, WEEK } = E_SUDO_RANKTYPE

/**
 * The columns must add up to this width: the last starts at 1090 and is 370 wide, which makes
 * 1460. With 8 between rows, one starts every 92, so the list's 620 show six whole rows and most
 * of a seventh.
 */
const ROW = { width: 1460, height: 84 }
/**
 * Shared by both bars, so that one takes the other's exact place when they are switched.
 */
const TABS = { runtime: SelectBox, selCount: 1, x: 130, y: 30, width: 1010, height: 110 }

/** Columns of the list and of the child's own row. */
const COLUMNS = {
  labRank: [0, 220],
  labName: [220, 470],
  labAge: [690, 190],
  labStatusNum: [880, 210],
  labScore: [1090, 370],
  labVoteScore: [1090, 370],
} as const
/**
 * Only columns with an entry in the table are accepted, so a new one needs its place there first.
 */
type Column = keyof typeof COLUMNS

/**
 * Turns a column's entry into a label's place and look: `labAge` gives x 690 and width 190. The
 * heading, the list and the own row all start at x 90, which is why the same numbers line up in
 * each. What a caller writes after the spread wins, as with the wider `labNoSignType`.
 */
const cell = (column: Column, fontSize: number, height: number) => {
  const [x, width] = COLUMNS[column]
  return { x, width, height, font: FONT, fontSize, color: INK, align: 'center', valign: 'middle' } as const
}

/**
 * The colour must follow the spread, or `INK` would win. The headings over the last two columns
 * are written out below, as they need a `var` too.
 */
const caption = (column: Column, text: string) => label({ ...cell(column, 38, 50), color: SOFT, text })

/** In a row of the list. */
const shown = (column: Column) => label({ name: column, ...cell(column, 48, ROW.height) })

/** In the child's own row. */
const own = <const N extends Column>(column: N) =>
  label({ var: column, ...cell(column, 50, 110), text: '', visible: false })

/** The tournament's rankings: a tab for each, and the child's own place below. */
export const king_rank = layout({
  // As laid out, this is the page of a child without a place: the list, the own cells and the
  // button to sign up are hidden, and `labNoSignType` shows. That label covers 40 to 1080 of the
  // own row, so it must be hidden before the cells appear. `labScore` and `labVoteScore` share one
  // column, so only one of them may show, in the list as well.
  pad: () =>
    popUp(
      { name: 'boxAll', width: 1640, height: 1050 },
      view(
        { var: 'boxSelect', ...TABS },
        tab('tabRise', 0, '晋级榜', RISE),
        tab('tabWeek', 1, '本周榜', WEEK),
        tab('tabVote', 2, '人气榜', VOTE),
      ),
      view(
        { var: 'boxSelectAll', ...TABS, visible: false },
        tab('tabAll', 0, '总榜', ALL),
        tab('tabVoteAll', 1, '人气榜', VOTE),
      ),
      label({
        var: 'labPersonNum',
        text: '所有赛区总人数：--',
        x: 1000,
        y: 66,
        width: 500,
        align: 'right',
        font: FONT,
        fontSize: 38,
        color: SOFT,
      }),
      box(
        { x: 90, y: 160, width: ROW.width, height: 50 },
        caption('labRank', '名次'),
        caption('labName', '小选手'),
        caption('labAge', '年龄'),
        label({ var: 'labPlays', ...cell('labStatusNum', 38, 50), color: SOFT, text: '场次' }),
        label({ var: 'labTotalScore', ...cell('labScore', 38, 50), color: SOFT, text: '总积分' }),
      ),
      list(
        {
          var: 'listRank',
          x: 90,
          y: 216,
          width: 1500,
          height: 620,
          repeatX: 1,
          spaceY: 8,
          vScrollBarSkin: '',
          visible: false,
        },
        view(
          ROW,
          image({ name: 'imgBg', ...ROW }),
          image({ skin: 'game_res/sudoku_king/kingrank/row_ends.png', sizeGrid: '0,44,0,44', ...ROW }),
          image({ name: 'imgTopThree', x: 74, y: 6, width: 72, height: 72 }),
          shown('labRank'),
          shown('labName'),
          shown('labAge'),
          shown('labStatusNum'),
          shown('labScore'),
          shown('labVoteScore'),
        ),
      ),
      image({
        var: 'imgSign',
        skin: 'game_res/sudoku_king/kingrank/sign.png',
        centerX: 0,
        y: 250,
        width: 1000,
        height: 560,
        visible: false,
      }),
      box(
        { x: 90, bottom: 64, width: ROW.width, height: 120 },
        image({ ...stretched('row', 'orange'), left: 0, right: 0, top: 0, bottom: 0 }),
        own('labRank'),
        own('labName'),
        own('labAge'),
        own('labStatusNum'),
        own('labScore'),
        own('labVoteScore'),
        image({
          var: 'imgRiseLine',
          skin: 'game_res/sudoku_king/kingrank/rise.png',
          x: 1370,
          y: 24,
          width: 68,
          height: 68,
          visible: false,
        }),
        label({
          ...cell('labName', 44, 110),
          var: 'labNoSignType',
          text: '报名以后，这里会有你的名次',
          x: 40,
          width: 1040,
        }),
      ),
      // Over the points, which who hasn't signed up doesn't have.
      pressable('btnSign', '我要报名', {
        colour: 'orange',
        width: 380,
        height: 150,
        x: 1366,
        y: 926,
        visible: false,
        final: true,
      }),
      helpButton(68, 86),
      cross('btnClose', 1604, 36),
    ),
})
