/*
 * Builds the hall from a height that depends on the stage. `caseHeight` is read when the pad
 * layout is made, the height of a row follows from it, and the medals' scale `k` from the row, so
 * case, rails, list and texts move together. The pet with its podium stands on the left of `board`
 * and the case on the right. The title and the back button are outside `board`, so `FitBox` does
 * not fit them along with it.
 */
import { stretched } from '../../../component/look/controls'
import { FONT, INK, wordsOn } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { box, image, label, list, view } from '../../../core/layout/makers'
import { stage } from '../../../engine/stage'
import { FitBox } from '../../../runtime/FitBox'
import { ImageRunTime } from '../../../runtime/ImageRunTime'
import { QoSkeleton } from '../../../runtime/QoSkeleton'
import { PAGE } from '../common_win/parts'

const art = (name: string) => `game_res/achievement/page/${name}.png`

/** Where the case with the medals hangs; what is in it is placed from its upper left corner. */
const CASE = { x: 640, y: 150, width: 1250 }
/**
 * The size of a medal's cell in the lowest case: (800 - 140) / 2 = 330. Four widths make 1152,
 * which leaves 49 on either side in a case of 1250; the list's x rests on that.
 */
const CELL = { width: 288, height: 330 }
/** What the case needs for the tabs above the medals, and the points below them. */
const ROUND = 140
/** High stages have rows to spare: the medals are larger there, up to as wide as their place. */
const caseHeight = () => Math.max(800, Math.min(960, stage.height * 0.74))

/**
 * Only the type `MedalTab` is drawn from this. The tabs on screen come from the `tab` calls in the
 * layout, so a new name needs a call there as well, with the next place. `as const` keeps the
 * names as literals; without it the type would be plain string.
 */
const TABS = ['all', 'one', 'two', 'three', 'four', 'five'] as const

/**
 * Square, as `size` is both width and height. `visible` comes last, so hiding such a button means
 * stating its size too, as for `btnXin`.
 */
const round = <const N extends string>(name: N, skin: string, x: number, y: number, size = 140, visible = true) =>
  image({ var: name, runtime: ImageRunTime, skin: art(skin), x, y, width: size, height: size, visible })

/**
 * `name` serves twice, as the node's `var` and in the file name of its picture, so 'one' needs a
 * picture `tab_one`. Tabs are 130 apart and 124 wide, which leaves 6 between them. `!place` shows
 * the background `bg` for place 0 alone, so 'all' looks chosen at first.
 */
const tab = <const N extends string>(name: N, place: number) =>
  image(
    {
      var: name,
      runtime: ImageRunTime,
      skin: art('tab'),
      x: CASE.x + 100 + place * 130,
      y: CASE.y,
      width: 124,
      height: 124,
    },
    image({ name: 'bg', skin: art('tab_on'), width: 124, height: 124, visible: !place }),
    image({ skin: art(`tab_${name}`), x: 16, y: 8, width: 92, height: 92 }),
  )

/** The hall of medals. All that matters lies where wide screens show it. */
export const achievement_main = layout({
  pad: () => {
    // Read once, so that everything below agrees on it. A stage of 1080 gives 799.2 and so the
    // lower bound of 800, 1200 gives 888, and from about 1297 on it stays at 960.
    const height = caseHeight()
    // Splits what ROUND leaves over two rows. The list starts 80 below the top of the case and
    // ends 60 above its bottom, which together are the 140. A case of 888 has rows of 374.
    const cell = { ...CELL, height: (height - ROUND) / 2 }
    // The scale of the medal's picture, which also moves the name below it. It is never under 1,
    // since the case is at least 800 high. Rows of 374 give 1.13; a case of 960 has rows of 410
    // and would give 1.24, so the cap holds, and the picture is 205 * 1.22 = 250 wide in a cell of
    // 288.
    const k = Math.min(1.22, cell.height / CELL.height)
    // `labGetDate` and `labNoScore` have the same place and both start hidden; shown together they
    // would overlap. Each rail lies 12 below the start of its row, and the second one moves with
    // `cell.height`. The part named in `room` ends where the case ends, so it grows with the case.
    return view(
      { ...PAGE, coversStage: true },
      image({ skin: 'game_res/achievement/page/img_bgn.jpg', centerX: 0, centerY: 0, width: 2048, height: 1536 }),
      box(
        {
          var: 'board',
          runtime: FitBox,
          // The page's name is above.
          room: { part: { left: 30, right: 1910, top: 146, bottom: CASE.y + height }, above: 100, below: 10 },
          width: 1920,
          height: 980,
        },
        box(
          { var: 'boxPet' },
          box({
            var: 'sk',
            runtime: QoSkeleton,
            url: 'game_res/achievement/spine/stars.sk',
            x: 330,
            y: 330,
            skeX: 0,
            skeY: 0,
          }),
          image({ skin: art('podium'), x: 60, y: 674, width: 540, height: 230 }),
          image({ var: 'imgType', x: 204, y: 166, width: 222, height: 222, visible: false }),
          image({ skin: art('pet'), x: 155, y: 374, width: 350, height: 350 }),
          image(
            { ...stretched('badge', 'blue'), x: 60, y: 764, width: 540, height: 110 },
            label({ var: 'labStudName', text: '---', ...wordsOn('blue', 48), centerX: 0, centerY: -6 }),
          ),
          label({
            var: 'labGetDate',
            font: FONT,
            fontSize: 42,
            color: INK,
            x: 60,
            y: 874,
            width: 540,
            align: 'center',
            visible: false,
          }),
          label({
            var: 'labNoScore',
            text: '继续加油，奖杯在等你哦！',
            font: FONT,
            fontSize: 42,
            color: INK,
            x: 60,
            y: 874,
            width: 540,
            align: 'center',
            visible: false,
          }),
          round('btnXin', 'mail', 540, 290, 150, false),
        ),
        box(
          { var: 'boxCase' },
          image({ var: 'imgCase', skin: art('case'), sizeGrid: '90,90,90,90', ...CASE, height }),
          image({
            skin: art('rail'),
            sizeGrid: '10,20,10,20',
            x: CASE.x + 50,
            y: CASE.y + 92,
            width: 1150,
            height: 24,
          }),
          image({
            skin: art('rail'),
            sizeGrid: '10,20,10,20',
            x: CASE.x + 50,
            y: CASE.y + 92 + cell.height,
            width: 1150,
            height: 24,
          }),
          list(
            {
              var: 'iconList',
              x: CASE.x + 49,
              y: CASE.y + 80,
              width: CELL.width * 4,
              height: cell.height * 2,
              repeatY: 2,
              hScrollBarSkin: '',
              elasticEnabled: true,
            },
            view(
              cell,
              image({ name: 'icon', runtime: ImageRunTime, x: 144, y: 9 + 123 * k, width: 205 * k, height: 246 * k }),
              label({
                name: 'name',
                x: 4,
                y: 18 + 246 * k,
                width: 280,
                height: 56,
                align: 'center',
                valign: 'middle',
                font: FONT,
                fontSize: 40,
                color: INK,
              }),
              image({ name: 'newType', skin: art('new'), x: 196, y: 6, width: 84, height: 60, visible: false }),
            ),
          ),
          label({
            var: 'labEmpty',
            text: '这里还没有勋章，快去赢第一枚吧！',
            font: FONT,
            fontSize: 48,
            color: INK,
            x: CASE.x,
            y: CASE.y + height / 2 - 156,
            width: CASE.width,
            align: 'center',
            visible: false,
          }),
          list(
            {
              var: 'pageList',
              x: CASE.x,
              y: CASE.y + height - 62,
              height: 30,
              width: 64,
              repeatY: 1,
              spaceX: 4,
              visible: false,
            },
            view(
              { width: 30, height: 30 },
              image({ name: 'btn', skin: art('cjgc_pic_point_board'), width: 30, height: 30 }),
            ),
          ),
          tab('all', 0),
          tab('one', 1),
          tab('two', 2),
          tab('three', 3),
          tab('four', 4),
          tab('five', 5),
          image(
            {
              var: 'btnDetail',
              runtime: ImageRunTime,
              skin: art('level'),
              x: CASE.x + 970,
              y: CASE.y,
              width: 230,
              height: 116,
            },
            label({ var: 'level', text: '0', font: FONT, fontSize: 56, color: INK, x: 128, y: 22 }),
          ),
          round('btnHelp', 'help', CASE.x + 1172, CASE.y, 124),
        ),
      ),
      image(
        { ...stretched('button', 'yellow'), x: 200, top: 38, width: 430, height: 124, mouseEnabled: false },
        label({ text: '成就广场', ...wordsOn('yellow', 62), centerX: 0, centerY: -6 }),
      ),
      image({
        var: 'btnClose',
        runtime: ImageRunTime,
        skin: 'game_res/game_public/page/menu_btn_back.png',
        x: 110,
        y: 100,
        width: 140,
        height: 140,
      }),
    )
  },
})

export type MedalTab = (typeof TABS)[number]
