/*
 * Draws the card of one English lesson, from picture and name at the top to the buttons at the
 * bottom, with a row of three steps in between. Each step is a plain icon with hidden marks lying
 * on it, and showing a mark is what moves the step on. The buttons start hidden as well, and
 * btnBlue and btnRight share one place, so the card's code has to choose between them.
 */
import { FONT, INK, SOFT } from '../../../component/look/words'
import { layout } from '../../../core/layout/layout'
import { image, label } from '../../../core/layout/makers'
import { cover, LEFT, line, RIGHT, slot } from '../../main_ui/card_parts'
import { art, board, cardButton, sign } from './parts'

/** Middles of the three steps: before, in and after the lesson. */
const STEPS = [124, 325, 526]
/**
 * Icons and lines both hang from this, just below the row of date and time, which ends at 496 + 46
 * = 542.
 */
const Y = 546
const SIZE = { y: Y, width: 90, height: 94 }

/**
 * STEPS holds middles, so half of the icon's 90 is taken off: the second one runs from 280 to 370.
 */
const step = (icon: string, i: number) => image({ skin: art(`${icon}_later`), x: STEPS[i] - 45, ...SIZE })
/**
 * Same place and size as step, so a mark hides the plain icon under it as long as it comes later
 * in the slot. The middle step has two marks, one for during the lesson and one for after it.
 */
const mark = <const N extends string>(name: N, skin: string, i: number) =>
  image({ var: name, skin: art(skin), x: STEPS[i] - 45, ...SIZE, visible: false })
/**
 * Fills the space between two icons: the first line runs from 174 to 274, between an icon that
 * ends at 169 and one that begins at 280. It starts with the picture that LINE calls open.
 */
const way = <const N extends string>(name: N, i: number) =>
  image({ var: name, skin: art('img14'), x: STEPS[i] + 50, y: Y + 36, width: 100, height: 12 })

/**
 * Date and time differ in size, 34 and 42, and stay on one line because they share this height and
 * are centred in it.
 */
const row = { font: FONT, y: 496, height: 46, valign: 'middle' } as const

/** One English lesson: what and when, how far the child is, and what to do now. */
export const en_card_course = layout((v) =>
  slot(
    v,
    1,
    board('blue', 'imgBg'),
    cover('imgCoursePic', 150, '', 540, 244),
    image({ var: 'imgTitleLeaf', skin: art('leaf'), x: 44, y: 108, width: 104, height: 104 }),
    image({ var: 'imgTitleFruit', skin: art('fruit'), x: 44, y: 108, width: 104, height: 104, visible: false }),

    line('labelCourseName', { y: 398, height: 98, fontSize: 46, text: 'Fruit Time' }),
    label({
      var: 'labelDate',
      text: '2021.03.09',
      ...row,
      x: 60,
      width: 250,
      fontSize: 34,
      color: SOFT,
      align: 'right',
    }),
    label({ var: 'labelTime', text: '周五 18:00', ...row, x: 330, width: 260, fontSize: 42, color: INK }),

    way('line1done', 0),
    way('line2done', 1),
    step('preview', 0),
    step('class', 1),
    step('review', 2),
    mark('imgStatusPreviewFinish', 'preview_done', 0),
    mark('imgStatusCoursing', 'class_now', 1),
    mark('imgStatusCourseFinish', 'class_done', 1),
    mark('imgStatusWorkFinish', 'review_done', 2),

    cardButton('btnLeft', '去预习', 'yellow', { ...LEFT, label: 'labelLeft', fontSize: 44, visible: false }),
    cardButton('btnMid', '进入教室', 'orange', { label: 'labelMid', fontSize: 52, visible: false }),
    cardButton('btnBlue', '一起学', 'blue', { ...RIGHT, fontSize: 44, visible: false }),
    cardButton('btnRight', '进入教室', 'orange', { ...RIGHT, label: 'labelRight', fontSize: 44, visible: false }),

    cardButton('btnOpinion', '评价', 'yellow', {
      x: 512,
      y: 364,
      width: 134,
      height: 92,
      fontSize: 32,
      visible: false,
      label: 'labelOpinion',
    }),
    image({ var: 'imgJiao', skin: art('star'), x: 566, y: 306, width: 46, height: 46, visible: false }),
    sign('imgCourseState', 'labelCourseState', '待上课', 'blue'),
  ),
)

/** From one step to the next. */
export const LINE = { done: art('img13'), open: art('img14') }
