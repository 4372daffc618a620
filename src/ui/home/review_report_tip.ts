/*
 * Puts a veil over the page and on it a board with two halves built alike, each with a title,
 * picture, button, caption and hint. Both halves start hidden, so the page must show them.
 */
import { gridOf, stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { FONT, INK, SOFT, wordsOn } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, view } from '../../core/layout/makers'
import { FitBox } from '../../runtime/FitBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'

const BOARD = { width: 1260, height: 860 }

/** The two reports of a topic, each under its lock until its part is done. Somebody looks over the board's edge. */
export const review_report_tip = layout((v) => {
  // Asks for about 1058 by 722 on wide screens, 1512 by 1032 on pads and 983 by 671 on phones.
  const scale = v(0.84, 1.2, 0.78)
  return view(
    stageOf(v),
    image({ ...veil, var: 'img_bg' }),
    box(
      {
        var: 'box_board',
        runtime: FitBox,
        ...BOARD,
        anchorX: 0.5,
        anchorY: 0.5,
        centerX: 0,
        centerY: v(70, 60, 82),
        scaleX: scale,
        scaleY: scale,
      },
      image({ ...stretched('board', 'blue'), ...FULL }),
      image({ skin: 'pages/home/peek_reports.png', centerX: 0, y: -206, width: 280, height: 240 }),
      box(
        { var: 'leftBox', ...half(-1) },
        title('专题复习报告'),
        image({ var: 'img_left', skin: 'pages/home/img_11.png', ...picture }),
        button('btn_reviewReport'),
        caption('lab_reviewReport'),
        lock('复习后解锁报告'),
      ),
      box(
        { var: 'rightBox', ...half(1) },
        title('专题探索报告'),
        image({ var: 'img_right', skin: 'pages/home/img_06.png', ...picture }),
        button('btn_evaReport'),
        caption('lab_evaReport'),
        lock('完成探索后解锁报告'),
      ),
      cross('img_close', BOARD.width - 40, 40),
    ),
  )
})

/**
 * Centres 580 apart with a width of 540 leave 40 between the halves, and 70 to the board's sides.
 */
const half = (side: -1 | 1) => ({ width: 540, height: 740, centerX: side * 290, y: 64, visible: false })
const picture = { centerX: 0, y: 100, width: 330, height: 330 }

const title = (text: string) => label({ text, centerX: 0, y: 10, font: FONT, fontSize: 58, color: INK })

/**
 * Its x, like the caption's, is half of a half's width of 540; change them together.
 */
const button = <const N extends string>(name: N) =>
  image({
    var: name,
    runtime: ImageRunTime,
    skin: 'pages/card/bg_btn_2.png',
    sizeGrid: gridOf('button'),
    x: 270,
    y: 540,
    width: 400,
    height: 150,
  })

/** Lies over its button, which the page turns grey while the report is locked. */
const caption = <const N extends string>(name: N) =>
  label({ var: name, text: '查看报告', ...wordsOn('blue', 56), anchorX: 0.5, anchorY: 0.5, x: 270, y: 535 })

/**
 * Has a name and no var, because both halves hold one: look for it inside leftBox or rightBox.
 */
const lock = (text: string) =>
  label({ name: 'lab_tip', text, centerX: 0, y: 640, font: FONT, fontSize: 44, color: SOFT })
