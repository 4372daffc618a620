/*
 * Puts together the page of one camp: a picture of the way, the list of chapter cards over it,
 * buttons above and below, and the notes that may come up. The page's own parts sit in box_s,
 * which starts hidden; the back button doesn't. The list has a switch of its own, so both must be
 * shown. The notes follow box_s in the tree and so lie over it, each in a hidden box. List, card
 * and the rows of along share a height of 620, or 1020 on a pad, and must change together.
 */
import { stretched } from '../../component/look/controls'
import { answer, cross, note, veil } from '../../component/look/note'
import { back, FULL, stageOf } from '../../component/look/page'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, wordsOn } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label, list, richText, textInput, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { text_input } from '../../runtime/text_input'
import { chapterCard } from './chapter_card'

/**
 * Adds .png to each name, so the picture of the code in booking, which is a .jpg, is written out
 * with its whole path. cousel_view picks between two pictures of the way with it, bg2 for wide
 * screens and bg for pads, and each has its own size there: 1980 by 1320 or 2048 by 1536.
 */
const art = (name: string) => `pages/record/chi_record/${name}.png`

/** The camp's name on a plate as long as it needs. */
const title = <const N extends string>(v: Pick, name: N, width: number): Tree<Named<N, CZinnyBox>> =>
  box(
    { var: name, x: v(176, 226), y: v(28, 40), width, height: v(114, 144), visible: false },
    image({ ...stretched('button', 'blue'), ...FULL }),
    label({
      name: 'lab',
      text: '',
      ...wordsOn('blue', v(48, 62)),
      left: v(40, 50),
      right: v(40, 50),
      centerY: v(-4, -5),
      align: 'center',
      overflow: 'hidden',
    }),
  ) as never

/** A round button of the row below. */
const turn = <const N extends string>(v: Pick, name: N, skin: string, place: number) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: art(skin),
    right: v(36, 50) + place * v(114, 150),
    bottom: v(14, 40),
    width: v(98, 130),
    height: v(102, 136),
  })

/** Something over the page that waits for its moment. */
const later = <const N extends string, F>(name: N, over: Tree<F>): Tree<F & Named<N, CZinnyBox>> =>
  box({ var: name, ...FULL, visible: false }, over) as never

/** What was looked for before. */
const chip = <const I extends 0 | 1 | 2>(v: Pick, i: I) =>
  image(
    {
      var: `imgHis_${i}`,
      name: `imgHis_${i}`,
      ...stretched('row', 'white'),
      x: v(60, 80),
      y: v(330, 440),
      width: v(100, 160),
      height: v(80, 110),
      visible: false,
    },
    label({ var: `labHis_${i}`, text: '', font: FONT, fontSize: v(34, 46), color: INK, centerX: 0, centerY: 0 }),
  )

/**
 * The window for finding a lesson by its name, hidden until sprSearchBg is shown. The white field
 * is only a picture; inputSearch lies on it with a rim of 50 at the sides and 10 above and below
 * on a wide screen (field 60 to 800, input 110 to 750), so the two have to be moved together. The
 * three chips start hidden, empty and in one place, at x 60 and 100 wide. Showing them as they are
 * would pile them up, so whoever fills them has to set their x, and their width if the word is
 * longer.
 */
const searching = (v: Pick) => {
  // Only the board and its close button follow these: on a wide screen the cross stands at 1180 -
  // 34, which is 1146. The field, the input, btnSearch2 and the chips have numbers of their own
  // and need changing by hand when the width does. The chips reach lowest of what is placed here,
  // to 330 + 80 = 410 of 470, or to 550 of 620 on a pad.
  const [width, height] = [v(1180, 1500), v(470, 620)]
  // One box round all of it, so a single switch brings veil and board up together and takes them
  // away again. The veil comes first and the board is drawn over it. The board has mouseThrough
  // off to keep taps on its bare parts from going on to what lies beneath. The names inside aren't
  // lost by the wrapping: later gives back the inner tree's type with its own name added, so
  // inputSearch and the buttons are members of the page just as sprSearchBg is.
  return later(
    'sprSearchBg',
    view(
      stageOf(v),
      image(veil),
      image(
        { ...stretched('board', 'white'), width, height, centerX: 0, y: v(150, 260), mouseThrough: false },
        label({ text: '找一找想上的课', font: FONT, fontSize: v(50, 66), color: INK, centerX: 0, y: v(44, 60) }),
        image({
          ...stretched('field', 'white'),
          x: v(60, 80),
          y: v(150, 204),
          width: v(740, 960),
          height: v(110, 150),
        }),
        textInput({
          var: 'inputSearch',
          runtime: text_input,
          prompt: '课程名称',
          maxChars: 20,
          x: v(110, 140),
          y: v(160, 216),
          width: v(640, 840),
          height: v(90, 126),
          font: FONT,
          fontSize: v(44, 58),
          color: INK,
        }),
        pressable('btnSearch2', '搜索', {
          colour: 'orange',
          x: v(970, 1240),
          y: v(206, 280),
          width: v(300, 380),
          height: v(126, 166),
        }),
        chip(v, 0),
        chip(v, 1),
        chip(v, 2),
        cross('btnSearchClose1', width - v(34, 40), v(34, 40), v(104, 130)),
      ),
    ),
  )
}

/** The code under which parents book lessons. */
const booking = (v: Pick) =>
  later(
    'speSubscriptionBig',
    view(
      stageOf(v),
      image(veil),
      image(
        { ...stretched('board', 'white'), centerX: 0, centerY: 0, width: 660, height: 720, mouseThrough: false },
        label({ text: '请爸爸妈妈扫码约课', font: FONT, fontSize: 52, color: INK, centerX: 0, y: 54 }),
        image({
          var: 'imgQrCode',
          skin: 'pages/record/chi_record/img_sub_qrcode.jpg',
          centerX: 0,
          y: 150,
          width: 480,
          height: 480,
        }),
        cross('btnQrClose', 620, 40, 120),
      ),
    ),
  )

/** Room for the chapters: the title lies above them, and some buttons below. */
const along = (v: Pick) =>
  v({ above: 118, below: 150, rows: 620, columns: 1640 }, { above: 190, below: 250, rows: 1020, columns: 1860 })

/** The chapters of a camp, along its way. */
export const cousel_view = layout((v) =>
  view(
    stageOf(v),
    // The way and the chapters along it grow together.
    box(
      { runtime: FitBox, room: along(v) },
      image({
        skin: v(art('bg2'), art('bg')),
        centerX: 0,
        centerY: v(26, 36),
        width: v(1980, 2048),
        height: v(1320, 1536),
      }),
    ),
    back(v, 'btn_break'),
    box(
      { var: 'box_s', ...FULL, visible: false, mouseThrough: true },
      title(v, 'shortT', v(420, 520)),
      title(v, 'longT', v(700, 740)),
      pressable('btn_hz', '学习成就', {
        colour: 'yellow',
        label: 'btnLab',
        x: v(1746, 1880),
        y: v(84, 110),
        width: v(280, 300),
        height: v(112, 138),
      }),
      image(
        {
          var: 'imgTypeChange',
          runtime: ImageRunTime,
          skin: art('img_kqxz'),
          x: v(1462, 1570),
          y: v(84, 110),
          width: v(280, 310),
          height: v(112, 124),
        },
        label({
          var: 'labTypeChange',
          text: '课前须知',
          font: FONT,
          fontSize: v(36, 40),
          color: INK,
          x: v(96, 108),
          width: v(164, 180),
          height: v(94, 104),
          align: 'center',
          valign: 'middle',
        }),
      ),
      pressable('btnGoToDetail', '课程详情', {
        colour: 'white',
        x: v(1184, 1250),
        y: v(84, 110),
        width: v(270, 300),
        height: v(112, 138),
        visible: false,
      }),
      box(
        { runtime: FitBox, room: along(v) },
        list(
          {
            var: 'list',
            left: 0,
            right: 0,
            centerY: 0,
            height: v(620, 1020),
            repeatY: 1,
            hScrollBarSkin: '',
            visible: false,
          },
          chapterCard(v),
        ),
      ),
      label({ var: 'page_lab', text: '', ...wordsOn('green', v(44, 56)), x: v(50, 100), bottom: v(40, 76) }),
      richText({
        var: 'htmlTips',
        ...wordsOn('green', v(26, 38)),
        leading: 10,
        visible: false,
        left: v(50, 100),
        bottom: v(24, 50),
        width: v(960, 950),
        height: v(90, 116),
        valign: 'middle',
      }),
      box(
        { left: v(1040, 1070), bottom: v(14, 40), width: v(260, 290), height: v(102, 136), mouseThrough: true },
        pressable('btnShowAll', '全部课程', {
          colour: 'white',
          centerX: 0,
          centerY: 0,
          width: v(260, 290),
          height: v(104, 136),
          visible: false,
        }),
      ),
      turn(v, 'btnSearch', 'btn_search', 3),
      turn(v, 'btn_start', 'btn_start', 2),
      turn(v, 'btn_left', 'btn_left', 1),
      turn(v, 'btn_right', 'btn_right', 0),
    ),
    searching(v),
    later(
      'boxEndReport',
      note(v, { who: 'bear', text: '太棒了！这里的课程全部学完啦！', go: ['btnLookEndReport', '看学习成就'] }),
    ),
    later(
      'boxAssOpenNew',
      note(
        v,
        {
          who: 'fox',
          title: ['labOpenNo', ''],
          text: ['labOpenAssDetail', ''],
          go: ['btnTipLookAss1', '我知道了', 'labChangeAssLook'],
          close: 'btnCloseAssLook',
        },
        // What it asks for is confirmed on the right of the next note.
        answer('btnTipLook2', '查看报告', { x: 220 }),
        pressable('btnTipAgainAss', '重新总结', { colour: 'white', x: -350, y: 484, width: 400, height: 140 }),
      ),
    ),
    later(
      'box_tip',
      note(v, {
        who: 'panda',
        text: '要重新做一次结营总结吗？',
        go: ['btn_ok', '重新总结'],
        later: ['btn_qx', '不了'],
        final: 'go',
        close: 'btn_can',
      }),
    ),
    later('box_bg', note(v, { who: 'panda', text: '学完全部课程，就能看到学习成就啦！', go: ['btn_bre', '知道了'] })),
    booking(v),
    box(
      { var: 'tipBox', centerX: 0, centerY: 0, width: v(1240, 1500), height: v(170, 210), visible: false },
      image({ ...stretched('button', 'orange'), ...FULL }),
      label({ var: 'jlLab', text: '', ...wordsOn('orange', v(48, 60)), centerX: 0, centerY: v(-6, -8) }),
    ),
  ),
)
