/*
 * Builds the panel where a child rates a lesson: two equal cards from rating, one for the teacher
 * and one for the network, over a text field and a submit button. Everything is measured for the
 * panel with its tags open, and then TAG_ROWS is taken off the cards and off boxMove, which is how
 * the panel starts. boxScale keeps the full height around it, so the panel has room to grow
 * without moving its middle. Words and tags start hidden and the lit stars start transparent.
 */
import { gridOf, stretched } from '../../component/look/controls'
import { cross, veil } from '../../component/look/note'
import { FULL, stageOf } from '../../component/look/page'
import { again, pressable } from '../../component/look/pressable'
import { FONT, INK } from '../../component/look/words'
import { layout } from '../../core/layout/layout'
import { box, image, label, textInput, view } from '../../core/layout/makers'
import type { Named, Tree } from '../../core/layout/tree'
import type { Label } from '../../engine/nodes/label'
import type { CZinnyBox } from '../../runtime/CZinnyBox'
import { ImageRunTime } from '../../runtime/ImageRunTime'
import { win_runTime } from '../../runtime/win_runTime'

const art = (name: string) => `en_student_res/appraise/${name}.png`
const shared = (name: string) => `en_student_res/en_public/${name}.png`
/**
 * Without as const, valign would widen to string and no longer fit where a fixed set of words is
 * expected.
 */
const words = { font: FONT, color: INK, valign: 'middle' } as const

/**
 * Two cards of 800, a gap of 28 between them and a margin of 56 at either end: 56 + 800 + 28 + 800
 * + 56 = 1740. The x of each card, 56 and 884, is written out where rating is called and has to
 * follow a change here.
 */
const WIDTH = 1740
/**
 * The height with tags. rating spreads this first and then sets 506 - 218 = 288; the other way
 * round, the spread would bring back 506.
 */
const CARD = { y: 56, width: 800, height: 506 }
/** So many rows of the panel are for tags: it is lower as long as there are none. */
export const TAG_ROWS = 218
/** Tags are drawn for a narrower grid, and shown larger. */
const TAG_SCALE = 1.1
const STARS = [0, 1, 2, 3, 4]
/**
 * The last star ends at 4 * 146 + 120 = 704, just the width of the box around them. Empty and lit
 * stars both take their place from here, so they cover each other.
 */
const star = (i: number) => ({ x: i * 146, width: 120, height: 120 })

/**
 * Names the nodes that a card adds to the tree. rating casts its result to fit, so the compiler
 * doesn't notice when a var there and this type drift apart; change them together.
 */
type Rating<B extends string, S extends string, L extends string, T extends string> = Named<B | S | T, CZinnyBox> &
  Named<L, Label>

/** Up to five stars, what they mean, and what else can be said. */
const rating = <const B extends string, const S extends string, const L extends string, const T extends string>(
  block: B,
  [stars, word, tags]: readonly [S, L, T],
  title: string,
  x: number,
): Tree<Rating<B, S, L, T>> =>
  box(
    { var: block, x, ...CARD, height: CARD.height - TAG_ROWS, mouseThrough: true },
    image({ ...stretched('row', 'white'), ...FULL }),
    label({ text: title, ...words, fontSize: 50, x: 156, y: 20, height: 108 }),
    label({
      var: word,
      ...words,
      fontSize: 44,
      x: 520,
      y: 20,
      width: 244,
      height: 108,
      align: 'right',
      visible: false,
    }),
    box(
      { x: 48, y: 140, width: 704, height: 120, mouseThrough: true },
      ...STARS.map((i) => image({ skin: art('img_'), ...star(i) })),
      box(
        { var: stars, ...FULL, mouseEnabled: false },
        ...STARS.map((i) => image({ skin: art('img_7'), ...star(i), alpha: 0, mouseEnabled: true })),
      ),
    ),
    box({
      var: tags,
      x: 30,
      y: 284,
      width: 740 / TAG_SCALE,
      height: 192,
      scaleX: TAG_SCALE,
      scaleY: TAG_SCALE,
      mouseThrough: true,
      visible: false,
    }),
  ) as never

/** How was the lesson? The teacher and the network stand side by side, and below them there is room for words. */
export const en_appraise = layout((v) => {
  const writing = v(176, 300)
  // 56 + 506 + 28 + 176 + 62 = 828 on wide screens and 952 on pads. Less TAG_ROWS, boxMove starts
  // at 610 or 734. The text field hangs from the bottom edge, so it keeps its gap of 28 below the
  // cards if they and boxMove grow by the same 218.
  const height = CARD.y + CARD.height + 28 + writing + 62
  const scale = v(0.96, 1.08, 1)
  // Shared by btnSubmit and btnAgain, so that one stands exactly where the other does. The y is
  // the middle of the text field, 88 or 150.
  const submit = { x: 1434, y: writing / 2, width: 390, height: 170 }
  return view(
    stageOf(v),
    image(veil),
    box(
      {
        var: 'boxScale',
        runtime: win_runTime,
        width: WIDTH,
        height,
        centerX: 0,
        centerY: 0,
        scaleX: scale,
        scaleY: scale,
        mouseThrough: true,
      },
      box(
        { var: 'boxMove', width: WIDTH, height: height - TAG_ROWS, centerY: 0, mouseThrough: true },
        image({
          var: 'imgAllBg',
          skin: shared('img_2'),
          sizeGrid: gridOf('board'),
          ...FULL,
          mouseThrough: false,
        }),
        rating('boxTeacherBig', ['boxPerfor', 'labTeacherAppraise', 'boxTagOne'], '老师的表现如何', 56),
        rating('boxNetBig', ['boxNet', 'labNetAppraise', 'boxTagTwo'], '网络质量评价', 884),
        image({
          var: 'btnTeacherInfo',
          runtime: ImageRunTime,
          skin: art('img_4'),
          x: 138,
          y: 130,
          width: 124,
          height: 124,
        }),
        image({ skin: art('network'), x: 910, y: 76, width: 108, height: 108 }),
        box(
          { var: 'boxInputBig', x: 56, bottom: 62, width: 1628, height: writing, mouseThrough: true },
          image({ skin: art('img_5'), sizeGrid: gridOf('row'), width: 1212, height: writing, mouseEnabled: false }),
          textInput({
            var: 'inputText',
            x: 36,
            y: 20,
            width: 1140,
            height: writing - 40,
            font: FONT,
            fontSize: 42,
            color: INK,
            leading: 12,
            multiline: true,
            maxChars: 50,
            restrict: '^ ',
            promptColor: '#80888D',
            prompt: '',
          }),
          pressable('btnSubmit', '提交', { final: true, skin: shared('btn_Ybg'), colour: 'yellow', ...submit }),
          again('btnAgain', submit),
        ),
        cross('btnClose', WIDTH - 30, 34),
      ),
    ),
  )
})
