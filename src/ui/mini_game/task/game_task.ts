/*
 * Builds the task book in layers: a veil, the book with plan and task list, a card for dragging,
 * and a second veil with the summary of the plan. The plan's slots, its list cells and the loose
 * stars share one grid, which PLAN and places describe. The same card maker draws the cells of the
 * plan and of the summary, so a change to it shows in both. Dragging card, summary, finger and
 * loose stars start hidden and are reached through their var names, and the lists bring cells
 * whose parts are found by name.
 */
import { gridOf } from '../../../component/look/controls'
import { cross, veil } from '../../../component/look/note'
import { FONT, INK, SOFT, wordsOn } from '../../../component/look/words'
import { SelectableObj } from '../../../component/script/SelectableObj'
import { SelectBox } from '../../../component/script/SelectBox'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { win_runTime } from '../../../runtime/win_runTime'
import { PAGE } from '../common_win/parts'

/**
 * Gives the path of a picture in the tasks' folder from its bare name. The pages for one task and
 * for its reward import it, so a new folder or ending reaches them as well.
 */
export const task = (name: string) => `game_res/game_task/page/${name}.png`
/**
 * The common font with a size and, unless another is given, the dark ink. It is spread into a
 * label, where the props after it can still override it.
 */
const said = (fontSize: number, color = INK) => ({ font: FONT, fontSize, color }) as const

/**
 * It calls task while the module loads, so it has to stay below that constant; above it, the call
 * would throw.
 */
const STAR = task('renwu_pic_star_large')

/** The plan's six places, from the book's upper left corner. */
const PLAN = { x: 128, y: 226, width: 214, height: 239 }
/**
 * Fills the grid row by row: i = 4 gives column 1 and row 1, so x = 128 + 214 = 342 and y = 226 +
 * 239 = 465. The steps must equal cell plus gap in planList, 192 + 22 and 218 + 21, or the cards
 * would drift off the empty slots drawn beneath them.
 */
const places = [0, 1, 2, 3, 4, 5].map((i) => ({
  x: PLAN.x + (i % 3) * PLAN.width,
  y: PLAN.y + Math.floor(i / 3) * PLAN.height,
}))

/** A task of the plan, with the stars that it brings. */
const card = (width: number, height: number, before = '') => [
  image({ skin: task('renwu_pic_star_board'), sizeGrid: '40,40,40,40', width, height }),
  image({ name: 'imgIcon', x: 36, y: 14, width: width - 72, height: width - 72 }),
  image({ skin: STAR, x: 30, y: height - 64, width: 52, height: 52 }),
  label({ text: before, ...said(34), x: 80, y: height - 56 }),
  label({ name: 'fc', ...said(46), x: before ? 104 : 92, y: height - 64 }),
  image({
    name: 'reward',
    skin: task('renwu_pic_yuiwancheng'),
    x: width - 66,
    y: -14,
    width: 80,
    height: 80,
    visible: false,
  }),
]

/**
 * A bookmark at the book's right edge, made of two faces of one size at one spot. The place sets
 * its height on the page, the picture of its lit face and whether it starts selected. N keeps the
 * name as a literal type instead of widening it to string.
 */
const tab = <const N extends string>(name: N, place: number, text: string) => {
  // The lit face has a picture for each place, so place 0 takes renwu_btn_tap_1_02, while the
  // plain one is shared. The text box is 50 wide and the letters are 41, so two don't fit side by
  // side and wordWrap sets the Chinese words downwards, one character to a line.
  const face = (of: string, on: boolean) =>
    image(
      {
        name: of,
        skin: task(on ? `renwu_btn_tap_${place + 1}_02` : 'renwu_btn_tap_weixuanzhong'),
        width: 96,
        height: 230,
      },
      label({
        text,
        ...said(41, on ? '#FFFFFF' : '#C99456'),
        x: 24,
        y: 20,
        width: 50,
        wordWrap: true,
        align: 'center',
        leading: 4,
      }),
    )
  // The negation of place is true for 0 alone, so the tab of all tasks starts selected and the
  // others don't. The tabs stand at y 115, 355 and 595, which leaves 10 between heights of 230. x
  // and y are half the tab's size, as for a centre.
  return view(
    {
      var: name,
      runtime: SelectableObj,
      isChange: false,
      isSelected: !place,
      x: 48,
      y: 115 + place * 240,
      width: 96,
      height: 230,
    },
    face('fg', false),
    face('bg', true),
  )
}

/**
 * Centres the words 350 to the right of x, so the two headings stand at 450 and 1310, on either
 * side of the book's middle at 900.
 */
const heading = (text: string, x: number) =>
  label({ text, ...wordsOn('orange', 62), x, y: 96, width: 700, align: 'center' })

/** An open book: the child's plan on the left, all tasks on the right. */
export const game_task = layout({
  // The drag card is a sibling of the book and comes after it, so it is drawn over both pages; its
  // middle anchor puts its centre at x and y, and it takes no touches itself. The summary comes
  // later still and covers everything. The loose stars lie exactly on the stars of the plan's
  // cards, 30 in and 154 down, since a card 218 high puts its star at 218 - 64. In the summary,
  // the '×' before the number moves it from 92 to 104.
  pad: () =>
    view(
      PAGE,
      image({ var: 'bg', ...veil }),
      image(
        {
          var: 'board',
          runtime: win_runTime,
          mouseThrough: false,
          skin: task('book'),
          centerX: 0,
          centerY: 0,
          width: 1800,
          height: 1180,
        },
        heading('学习计划', 100),
        heading('可选任务', 960),
        view(
          {},
          ...places.map(({ x, y }) =>
            image({ skin: task('renwu_pic_star_board_none'), x, y, width: 192, height: 218 }),
          ),
        ),
        list(
          {
            var: 'planList',
            x: PLAN.x,
            y: PLAN.y,
            width: 640,
            height: 470,
            repeatX: 3,
            repeatY: 2,
            spaceX: 22,
            spaceY: 21,
          },
          box({ width: 192, height: 218 }, ...card(192, 218)),
        ),
        image(
          { var: 'planBoard', skin: task('strip'), x: PLAN.x, y: 732, width: 430, height: 150 },
          image({
            var: 'btnSum',
            runtime: ImageRunTime,
            skin: task('renwu_pic_fudai'),
            x: 80,
            y: 70,
            width: 150,
            height: 150,
          }),
          box({
            var: 'sk',
            runtime: QoSkeleton,
            url: 'game_res/game_task/spine/renwu.sk',
            curAniName: 'idle',
            x: 80,
            y: 70,
            skeX: 0,
            skeY: 0,
            mouseEnabled: false,
          }),
          image({ skin: STAR, x: 176, y: 34, width: 82, height: 82 }),
          label({ var: 'countStart', text: '0', ...said(76), x: 274, y: 30 }),
          label({ text: '完成计划,就能收获', ...said(36, SOFT), x: 0, y: 166 }),
        ),
        box({
          var: 'spirit',
          runtime: QoSkeleton,
          url: 'game_res/game_task/spine/task_deer.sk',
          curAniName: 'task_deer_idle',
          bLoop: true,
          skeX: 0,
          skeY: 0,
          x: 690,
          y: 1090,
        }),
        list(
          {
            var: 'taskList',
            x: 960,
            y: 210,
            width: 740,
            height: 880,
            repeatX: 1,
            vScrollBarSkin: '',
            elasticEnabled: true,
          },
          box(
            { width: 740, height: 186 },
            image({
              skin: task('renwu_pic_renwu_board'),
              sizeGrid: '40,40,40,40',
              x: 56,
              y: 6,
              width: 674,
              height: 172,
            }),
            image({ name: 'btnPlan', skin: task('renwu_btn_push'), x: 0, y: 40, width: 100, height: 100 }),
            image({ name: 'imgIcon', x: 112, y: 28, width: 126, height: 126 }),
            label({ name: 'taskDes', text: '', ...said(42), x: 256, y: 32 }),
            label({ text: '进度:', ...said(33, SOFT), x: 256, y: 102 }),
            image({ skin: task('renwu_pic_jindu_w'), sizeGrid: '12,16,12,16', x: 356, y: 104, width: 187, height: 34 }),
            image({
              name: 'progress',
              skin: task('renwu_pic_jindu_g'),
              sizeGrid: '10,14,10,14',
              x: 359,
              y: 107,
              width: 181,
              height: 28,
            }),
            image({
              name: 'box',
              runtime: ImageRunTime,
              skin: task('renwu_pic_baoxiang_2'),
              x: 644,
              y: 90,
              width: 130,
              height: 130,
            }),
          ),
        ),
        image({
          var: 'notask',
          skin: task('renwu_pic_zwrw'),
          x: 1120,
          y: 360,
          width: 420,
          height: 420,
          visible: false,
          mouseEnabled: false,
        }),
        view(
          { runtime: SelectBox, selCount: 1, x: 1716, y: 220, width: 96, height: 720 },
          tab('allTaskBtn', 0, '全部任务'),
          tab('courseTaskBtn', 1, '课程任务'),
          tab('dailyTaskBtn', 2, '每日任务'),
        ),
        view(
          { var: 'stars', mouseEnabled: false },
          ...places.map(({ x, y }) =>
            image({ skin: STAR, x: x + 30, y: y + 154, width: 52, height: 52, visible: false }),
          ),
        ),
        image({
          var: 'btnHelp',
          runtime: ImageRunTime,
          skin: 'game_res/game_public/page/help.png',
          x: 1590,
          y: 60,
          width: 116,
          height: 116,
        }),
        cross('btnClose', 1744, 56, 124),
        image({
          var: 'finger',
          skin: task('jsqje_pic_shouzhi'),
          x: 1690,
          y: 560,
          width: 150,
          height: 150,
          visible: false,
          mouseEnabled: false,
        }),
      ),
      image(
        {
          var: 'drag',
          skin: task('renwu_pic_star_board'),
          sizeGrid: '40,40,40,40',
          anchorX: 0.5,
          anchorY: 0.5,
          width: 182,
          height: 204,
          visible: false,
          mouseEnabled: false,
        },
        image({ var: 'dragIcon', x: 34, y: 14, width: 114, height: 114 }),
        image({ skin: STAR, x: 26, y: 142, width: 50, height: 50 }),
        label({ text: '×', ...said(34), x: 76, y: 150 }),
        label({ var: 'drag_fc', text: '', ...said(44), x: 100, y: 142 }),
        image({ var: 'dragReward', skin: task('renwu_pic_yuiwancheng'), x: 116, y: -14, width: 80, height: 80 }),
      ),
      image({ var: 'sumBg', ...veil, visible: false }),
      image(
        {
          var: 'sumBox',
          runtime: win_runTime,
          mouseThrough: false,
          skin: task('sum'),
          sizeGrid: gridOf('board'),
          centerX: 0,
          centerY: 0,
          width: 1240,
          height: 860,
          visible: false,
        },
        label({ text: '我的计划', ...wordsOn('orange', 70), y: 50, width: 1240, align: 'center' }),
        list(
          { var: 'sumList', x: 130, y: 190, width: 740, height: 480, repeatX: 3, repeatY: 2, spaceX: 46, spaceY: 26 },
          box(
            { width: 204, height: 214 },
            ...card(204, 214, '×'),
            label({ name: 'jiahao', text: '+', ...said(60), x: -40, y: 60 }),
          ),
        ),
        label({ text: '=', ...said(90), x: 900, y: 360 }),
        image({ skin: STAR, x: 980, y: 350, width: 110, height: 110 }),
        label({ var: 'sumStarFc', text: '0', ...said(90), x: 1096, y: 354 }),
        label({ text: '点一点，可以把任务放回去', ...said(38, SOFT), y: 740, width: 1240, align: 'center' }),
        cross('summarizeCloseBtn', 1196, 46, 120),
      ),
    ),
})
