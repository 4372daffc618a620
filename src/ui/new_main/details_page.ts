/*
 * Builds the page of one lesson: a line of names above two boards, all inside box_center. The
 * heights hang together through more, which tells how many rows a wide screen has to spare;
 * box_center, the boards and the steps ask it separately and share those rows out among pictures,
 * text and steps. They agree because they read the same stage, whose size must be set before the
 * builder runs. Tags, buttons for after the lesson and notices of missing content start hidden for
 * the page to show. The helpers are consts declared below, so the module must have loaded first.
 */
import { gridOf } from '../../component/look/controls'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, hbox, image, label, list, panel, view } from '../../core/layout/makers'
import type { Tree } from '../../core/layout/tree'
import { stage } from '../../engine/stage'
import { boxRunTime } from '../../runtime/boxRunTime'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const art = (name: string) => `pages/main_ui/new_detail/${name}.png`

/** Rows of the boards on long phones, with the title; and columns, with some air beside them. */
const ROWS = 900
/**
 * This is 40 more than the 1760 of box_center, so 20 stay free at either side. ROWS must equal
 * where the boards start plus their height: 140 + 760 = 900.
 */
const COLUMNS = 1800

/** So many rows more are on tablets of a phone's shape, where pictures, words and steps are larger. */
const more = (v: Pick) => {
  // The 30 are the 15 above and 15 below in box_center's room. A stage of 1920 by 1200 gives 1170
  // * 1800 / 1920 = 1096.875 rows, so 197 are spare; one of 2000 by 1000 gives 873, and the result
  // is held at 0. More than 200 are never handed out.
  const rows = ((stage.height - 30) * COLUMNS) / stage.width
  return v(Math.round(Math.max(0, Math.min(200, rows - ROWS))), 0)
}

/** Two boards: what the lesson is about, for whoever reads; and the way through it, for the child. */
export const details_page = layout((v) =>
  view(
    stageOf(v),
    image({ var: 'img_sky', ...FULL }),
    image({ var: 'img_meadow', bottom: 0, left: 0, right: 0 }),
    box(
      {
        var: 'box_center',
        runtime: FitBox,
        room: { above: 15, below: 15, rows: v(ROWS + more(v), 1360), columns: v(COLUMNS, 1940) },
        centerX: 0,
        width: v(1760, 1900),
      },
      title(v),
      lesson(v),
      way(v),
    ),
    image({
      var: 'btn_close',
      runtime: ImageRunTime,
      skin: 'pages/main_ui/assets/img_icon_3.png',
      x: v(85, 125),
      y: v(85, 119),
      width: v(100, 135),
      height: v(100, 135),
    }),
    image({
      var: 'img_guide',
      runtime: ImageRunTime,
      skin: art('img_guide'),
      visible: false,
      width: v(130, 170),
      height: v(130, 170),
    }),
  ),
)

/** Names, with badges before them, and what can be done once the lesson is over. */
const title = (v: Pick) =>
  box(
    { width: v(1760, 1900), height: v(130, 180) },
    box(
      // The way back lies beside them.
      { var: 'box_names', x: v(110, 165), width: v(1540, 1570), height: v(130, 180) },
      hbox(
        { var: 'box_title', centerX: 0, y: v(6, 10), space: 14 },
        badge(v, 'img_classType'),
        badge(v, 'img_subjectType'),
        label({
          var: 'lab_courseName',
          font: FONT,
          fontSize: v(50, 70),
          color: INK,
          stroke: v(8, 10),
          strokeColor: '#FFFFFF',
        }),
      ),
      hbox(
        { var: 'box_title2', centerX: 0, y: v(76, 106), space: 5 },
        label({ var: 'lab_subjectName', ...small(v) }),
        box({ width: 20 }),
        image({ var: 'img_content', skin: art('img_content'), width: v(34, 44), height: v(34, 44) }),
        label({ var: 'lab_contentName', ...small(v) }),
      ),
    ),
    later(v, 'btn_kcpj', v(1335, 1425), 'img_kcpj'),
    later(v, 'btn_playback', v(1620, 1745), 'img_playback_2'),
  )

/**
 * The name is both the var and the picture's file name, so the two must change together.
 */
const badge = <const N extends string>(v: Pick, name: N) =>
  image({ var: name, skin: art(name), y: v(2, 8), width: v(126, 152), height: v(60, 72) })

const small = (v: Pick) => ({
  font: FONT,
  fontSize: v(30, 38, 32),
  color: INK,
  stroke: v(6, 8),
  strokeColor: '#FFFFFF',
})

/**
 * With x as the middle, the phone's buttons span 1200 to 1470 and 1485 to 1755, which keeps them
 * apart and inside the 1760 of the title.
 */
const later = <const N extends string>(v: Pick, name: N, x: number, skin: string) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: art(skin),
    x,
    y: v(62, 74),
    width: v(270, 310),
    height: v(86, 99),
    visible: false,
  })

/**
 * Left board. With spare rows the picture grows, what stands beside it moves right and gets
 * narrower, and what stands below it moves down. On pads the spare rows are 0, so the additions to
 * the panel's height and font size drop out.
 */
const lesson = (v: Pick) => {
  const rows = more(v)
  // About a third of the spare rows goes to the picture's height, the rest to the panel of text.
  // With 197 rows, tall is 69 and wide is 121, so the picture is 471 by 269 and keeps the 1.75 of
  // 350 by 200.
  const tall = Math.round(rows * 0.35)
  const wide = Math.round(tall * 1.75)
  const [left, width, picture] = v(
    [36, 748, { width: 350 + wide, height: 200 + tall }],
    [40, 800, { width: 800, height: 457 }],
  )
  // The parts must add up at any number of spare rows. On wide screens lab_time ends at 458 + 332
  // = 790, as wide cancels out. The panel ends at 496 + rows, 16 above the next heading, and
  // teachList ends at 720 + rows, 40 above the board's edge.
  return box(
    { y: v(140, 200), width: v(820, 880), height: v(760 + rows, 1160) },
    image({ skin: art('img_board'), sizeGrid: gridOf('board'), ...FULL }),
    image(
      { var: 'img_course', x: left, y: left, ...picture },
      image({ renderType: 'mask', skin: art('img_round'), sizeGrid: '40,40,40,40', ...picture }),
    ),
    ...[
      sign(v, 'img_clock', v(410 + wide, 46), v(76, 522)),
      sign(v, 'img_star', v(410 + wide, 690), v(146, 522, 162)),
      heading(v, 'img_target', '学习目标', v(256 + tall, 600)),
      heading(v, 'img_tools', '教具', v(512 + rows, 872)),
    ],
    label({
      var: 'lab_time',
      font: FONT,
      fontSize: v(28, 34, 32),
      color: INK,
      leading: 2,
      valign: 'middle',
      x: v(458 + wide, 106),
      y: v(48, 498),
      width: v(332 - wide, 560),
      height: 96,
    }),
    label({
      var: 'lab_starCount',
      font: FONT,
      fontSize: v(34, 40),
      color: '#EF713A',
      x: v(458 + wide, 750),
      y: v(149, 525, 165),
    }),
    panel(
      {
        var: 'panel_content',
        x: left,
        y: v(306 + tall, 664),
        width,
        height: 190 + rows - tall,
        vScrollBarSkin: art('img_newbar'),
      },
      label({
        var: 'lab_courseTarget',
        font: FONT,
        fontSize: v(29, 36, 34) + Math.round(rows / 33),
        leading: v(16, 18, 13),
        color: INK,
        wordWrap: true,
        width: width - 30,
      }),
    ),
    nothing(v, 'lab_noTarget', '老师还没有写学习目标', v(306 + tall, 664), width),
    list(
      {
        var: 'teachList',
        x: left,
        y: v(564 + rows, 936),
        width,
        height: v(156, 188),
        hScrollBarSkin: '',
        repeatY: 1,
        spaceX: 16,
      },
      box(
        { name: 'render', width: v(238, 256), height: v(150, 180) },
        image({ name: 'img', ...FULL }),
        image({ name: 'blackbg', skin: art('img_veil'), ...FULL }),
        image({ name: 'btn', skin: art('img_play'), centerX: 0, centerY: 0, width: 80, height: 80 }),
        image({
          renderType: 'mask',
          skin: art('img_round'),
          sizeGrid: '40,40,40,40',
          width: v(238, 256),
          height: v(150, 180),
        }),
      ),
    ),
    nothing(v, 'lab_noTeach', '这节课不用教具', v(564 + rows, 936), width),
  )
}

const sign = (v: Pick, name: string, x: number, y: number) =>
  image({ skin: art(name), x, y, width: v(40, 48), height: v(40, 48) })

/**
 * Its icon is a sign at 0, 0, since the hbox sets the places across and only y is left to the
 * children.
 */
const heading = (v: Pick, icon: string, text: string, y: number) =>
  hbox(
    { x: v(36, 40), y, space: 10 },
    sign(v, icon, 0, 0),
    label({ text, font: FONT, fontSize: v(34, 42), color: INK, y: v(1, 2) }),
  )

/**
 * Takes the place of an empty panel or list, so callers pass the same y and width as that one has.
 * It does not hide what it stands over.
 */
const nothing = <const N extends string>(v: Pick, name: N, text: string, y: number, width: number) =>
  label({
    var: name,
    text,
    font: FONT,
    fontSize: v(26, 32, 29),
    color: SOFT,
    align: 'center',
    valign: 'middle',
    x: v(36, 40),
    y,
    width,
    height: v(150, 180),
    visible: false,
  })

/**
 * Right board. The four steps grow by about 0.8 of the spare rows together, while box_minor moves
 * down by 0.9 of them; the remaining tenths widen the gaps above and below it. With 197 spare rows
 * the steps end at 700, and box_minor spans 743 to 903 of 957.
 */
const way = (v: Pick) =>
  box(
    { x: v(850, 910), y: v(140, 200), width: v(910, 990), height: v(760 + more(v), 1160) },
    image({ skin: art('img_board'), sizeGrid: gridOf('board'), ...FULL }),
    step(v, 'box_pre', 0, '预热一下', 'icon_pre'),
    step(v, 'box_class', 1, '进入课堂', 'icon_class'),
    step(v, 'box_work', 2, '课后练习', 'icon_practice', tag(v, 'img_correct')),
    step(v, 'box_littleteacher', 3, '小老师视频', 'icon_littleteacher', tag(v, 'img_remainTime')),
    box(
      {
        var: 'box_minor',
        x: v(36, 40),
        y: v(566 + Math.round(more(v) * 0.9), 846),
        width: v(838, 910),
        height: v(160, 260),
      },
      extra(v, 'box_summary', 0, '知识总结', 'icon_small_summary'),
      extra(v, 'box_review', 1, '课件复习', 'icon_small_review'),
      extra(v, 'box_childsong', 2, '学儿歌', 'icon_small_song'),
    ),
  )

/** One of the large steps. What else is told about it stands behind its name. */
const step = <const N extends string, const C extends readonly Tree[]>(
  v: Pick,
  name: N,
  place: number,
  text: string,
  icon: string,
  ...told: C
) => {
  // Each of the four steps gets a fifth of the spare rows. As y is the step's middle, half of that
  // is added so the first top edge stays put: 96 - 116 / 2 = 38 on wide screens, whatever the
  // growth. The distance grows by the full amount, which keeps 130 - 116 = 14 between steps.
  const higher = Math.round(more(v) / 5)
  return box(
    {
      var: name,
      runtime: boxRunTime,
      x: v(455, 495),
      y: v(96, 130) + higher / 2 + place * (v(130, 195) + higher),
      width: v(838, 910),
      height: v(116, 170) + higher,
    },
    image({ name: 'imgbg', skin: art('img_bg_task1'), sizeGrid: gridOf('row'), ...FULL }),
    image({ name: 'icon', skin: art(icon), x: v(16, 22), centerY: -2, width: v(92, 132), height: v(92, 132) }),
    label({ name: 'text', text, font: FONT, fontSize: v(50, 66), color: '#125649', x: v(130, 184), centerY: -4 }),
    image({ name: 'done', skin: art('img_done'), right: v(30, 36), centerY: -4, width: v(60, 80), height: v(60, 80) }),
    ...told,
  )
}

/**
 * Stands left of the step's done mark, which reaches 30 + 60 = 90 from the right edge on wide
 * screens; 112 leaves 22 between them. The label has no text, var or name here, so it has to be
 * reached through the tag.
 */
const tag = <const N extends string>(v: Pick, name: N) =>
  image(
    {
      var: name,
      skin: art('img_tag'),
      sizeGrid: gridOf('badge'),
      right: v(112, 140),
      centerY: -4,
      width: v(230, 290),
      height: v(56, 68),
      visible: false,
    },
    label({ font: FONT, fontSize: v(26, 34, 29), color: '#C98300', centerX: 0, centerY: 0 }),
  )

/** One of the small things to look at after class. */
const extra = <const N extends string>(v: Pick, name: N, place: number, text: string, icon: string) =>
  box(
    {
      var: name,
      runtime: boxRunTime,
      x: v(140, 152) + place * v(279, 303),
      y: v(80, 130),
      width: v(240, 270),
      height: v(160, 250),
    },
    image({ name: 'icon', skin: art(icon), centerX: 0, y: 0, width: v(112, 170), height: v(112, 170) }),
    label({ text, font: FONT, fontSize: v(32, 44, 34), color: INK, centerX: 0, y: v(116, 180) }),
    image({ name: 'done', skin: art('img_done'), x: v(146, 176), y: v(66, 106), width: v(44, 60), height: v(44, 60) }),
  )
