/*
 * Lays out the card of one lesson and lists the pictures that change with its subject. The layout
 * starts in the look of `math` before the lesson, with each step open; code that fills the card
 * swaps skins by name from `SUBJECTS`. The buttons at the bottom start hidden and without words,
 * and the middle one overlaps the outer two, so either it or the pair is shown. The state tag and
 * countdown come last, to lie above the rest.
 */
import { stretched } from '../../component/look/controls'
import { pressable } from '../../component/look/pressable'
import { FONT, INK, SOFT } from '../../component/look/words'
import { layout, type Pick } from '../../core/layout/layout'
import { box, image, label } from '../../core/layout/makers'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { BUTTON, countdown, cover, GROUNDS, LEFT, line, paper, RIGHT, slot, stateTag } from './card_parts'

const art = (name: string) => `pages/main_ui/cards/${name}.png`
/**
 * Shared by date and time, which stand in white on the coloured band where other cards have their
 * title.
 */
const words = { font: FONT, color: '#FFFFFF' }

/** From one step of a lesson to the next. */
const PITCH = 150

const link = <const N extends string>(name: N, i: number) =>
  image({ var: name, skin: art('line_open'), x: 34 + i * PITCH, y: 22, width: 82, height: 10 })
/**
 * Half the width of 54 is taken off, so the mark is centred on its step. With `progressBox` at 150
 * inside a box at 25, the marks' centres fall at 175, 325 and 475 on the card, the second on the
 * card's middle.
 */
const mark = <const N extends string>(name: N, i: number) =>
  image({ var: name, skin: art('step_open'), x: i * PITCH - 27, y: 0, width: 54, height: 54 })
/**
 * The caption is centred under its mark in the same way. At 140 wide it leaves 10 before the next
 * caption, so a wider one or a smaller `PITCH` would make them collide.
 */
const word = <const N extends string>(v: Pick, name: N, text: string, i: number) =>
  label({
    var: name,
    text,
    x: i * PITCH - 70,
    y: 58,
    width: 140,
    font: FONT,
    fontSize: v(28, 28, 30),
    color: SOFT,
    align: 'center',
  })

/** Around it the card's picture takes the finger. */
const RATE_ON_PHONES = { x: 474, y: 448, width: 216, height: 112 }

/** One live lesson: when and what, how far the child is, and what to do now. */
export const card_course = layout((v) =>
  slot(
    v,
    1,
    paper('blue', 'imgBg'),
    image({ var: 'imgSubject', skin: art('subject_math'), x: 56, y: 94, width: 96, height: 100 }),
    label({ var: 'labelDate', text: '2021.03.05', ...words, x: 170, y: 96, fontSize: 34 }),
    label({ var: 'labelTime', text: '周五 18:00', ...words, x: 170, y: 138, fontSize: 46 }),

    box({ var: 'imgCourseMask', x: 75, y: 216, width: 500, height: 330, mouseEnabled: true }),
    cover('imgCoursePic', 222),
    image({ var: 'imgDemoCourse', skin: art('trial'), x: 70, y: 214, width: 130, height: 74, visible: false }),
    image(
      { var: 'imgStar', ...stretched('badge', 'white'), x: 76, y: 424, width: 150, height: 74, mouseEnabled: false },
      image({ skin: 'pages/home/icon_star.png', x: 18, y: 8, width: 48, height: 48 }),
      label({ var: 'labelStar', text: '5', font: FONT, fontSize: 38, color: INK, x: 78, y: 12 }),
    ),
    pressable('btnOpinion', '评一评', {
      colour: 'yellow',
      ...v({ x: 490, y: 458, width: 180, height: 88 }, { x: 490, y: 458, width: 180, height: 88 }, RATE_ON_PHONES),
    }),
    image({ var: 'btnGoCourse', runtime: ImageRunTime, skin: art('enter'), x: 325, y: 350, width: 150, height: 156 }),
    line('labelCourseName', { y: 498, fontSize: 44 }),

    box(
      { var: 'studyProgressBox', x: 25, y: 560, width: 600, height: 92, mouseThrough: true },
      box(
        { var: 'progressBox', x: 150, height: 92 },
        link('line1', 0),
        link('line2', 1),
        mark('imgStatusPreview', 0),
        mark('imgStatusCourse', 1),
        mark('imgStatusWork', 2),
        word(v, 'labelPreview', '预热', 0),
        word(v, 'labelCourse', '上课', 1),
        word(v, 'labelWork', '巩固', 2),
      ),
    ),

    pressable('btnLeft', '', { ...BUTTON, ...LEFT, label: 'labelLeft', fontSize: 44, visible: false }),
    pressable('btnMid', '', { ...BUTTON, label: 'labelMid', fontSize: 52, visible: false }),
    pressable('btnRight', '', { ...BUTTON, ...RIGHT, label: 'labelRight', fontSize: 44, visible: false }),
    stateTag(),
    countdown(),
  ),
)

/**
 * Only pictures of reached steps and finished lines differ by subject: with `_en`, `now` becomes
 * `step_now_en`, while `open` stays `step_open`.
 */
const marks = (of: '' | '_en') => ({
  step: { open: art('step_open'), now: art(`step_now${of}`), done: art(`step_done${of}`) },
  line: { open: art('line_open'), done: art(`line_done${of}`) },
})

/** How a lesson's card looks in each subject; once the lesson is over, its ground is darker. */
export const SUBJECTS = {
  math: { before: GROUNDS.blue, after: art('card_bg_1_after'), icon: art('subject_math'), ...marks('') },
  chinese: { before: GROUNDS.pink, after: art('card_bg_2_after'), icon: art('subject_chinese'), ...marks('') },
  english: { before: GROUNDS.purple, after: art('card_bg_4_after'), icon: art('subject_english'), ...marks('_en') },
} as const
