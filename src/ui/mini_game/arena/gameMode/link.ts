/*
 * Lays out questions in which three cards at the left are linked with three numbers at the right.
 * board sets up the matching_game box that holds all cards, and item places each one by its row
 * and side. Both work from the same Cards measure, so the two have to be given the same one, or
 * the columns no longer fit the box.
 */
import { stretched } from '../../../../component/look/controls'
import { matching_game } from '../../../../component/script/matching_game'
import { matching_item } from '../../../../component/script/matching_item'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { asked, calculate, digits, operator, question } from '../frame'

/** Cards below each other, with their numbers at the right. Lines run between them. */
interface Cards {
  /**
   * Counts for the cards at the left only; those at the right are as wide as NUMBER.
   */
  width: number
  /**
   * Shared by both sides, so that the rows stay level.
   */
  height: number
}

/**
 * The free space between the columns, in which the links are drawn.
 */
const LINES = 260
const BETWEEN = 24
const NUMBER = 230

/**
 * Gives a board of 560 + 260 + 230 = 1050 by 3 * 215 + 2 * 24 = 693.
 */
const EQUATIONS: Cards = { width: 560, height: 215 }

/**
 * Cards at the left are camp 1 and accept only camp 2, those at the right the reverse, so two
 * cards of one side cannot be linked. With EQUATIONS, place 2 at the right stands at x 820, y 478.
 */
const item = <const N extends string, const C extends readonly Tree[]>(
  name: N,
  place: number,
  { width, height }: Cards,
  isQuestion: boolean,
  ...content: C
) =>
  box(
    {
      var: name,
      runtime: matching_item,
      camp: isQuestion ? 1 : 2,
      connectableCamps: isQuestion ? '2' : '1',
      filterColor: '#FF9A3C',
      x: isQuestion ? 0 : width + LINES,
      y: place * (height + BETWEEN),
      width: isQuestion ? width : NUMBER,
      height,
    },
    image({
      ...stretched(isQuestion ? 'board' : 'button', isQuestion ? 'white' : 'blue'),
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
    }),
    ...content,
  )

const number = <const N extends string>(name: N) =>
  label({
    var: name,
    text: '',
    font: 'Fredoka',
    fontSize: 120,
    color: '#FFFFFF',
    stroke: 14,
    strokeColor: '#2F88D0',
    centerX: 0,
    centerY: -6,
  })

const board = <const C extends readonly Tree[]>({ width, height }: Cards, ...items: C) => {
  // Three rows have two gaps, hence 3 and 2; a fourth row of cards would need both changed.
  const size = { width: width + LINES + NUMBER, height: 3 * height + 2 * BETWEEN }
  return asked(
    size.width,
    size.height,
    box(
      {
        var: 'mathingGame',
        runtime: matching_game,
        direction: 0,
        lineSkin: calculate('jsdr_line_xian.png'),
        lineWidth: 18,
        mouseThrough: true,
        ...size,
      },
      ...items,
    ),
  )
}

/**
 * The digits stand at 107, half the card's height of 215, and the box lifts them by 6, as number
 * does with its label.
 */
const equation = <const A extends string, const S extends string, const B extends string>(a: A, sign: S, b: B) =>
  box({ y: -6 }, digits(a, 130, 107, 150), operator(sign, 280, 107, 96), digits(b, 430, 107, 150))

/** Three equations, and their results beside them in another order. */
export const link = layout(() =>
  question(
    board(
      EQUATIONS,
      item('item1', 0, EQUATIONS, true, equation('fc1', 'pic1', 'fc2')),
      item('item2', 1, EQUATIONS, true, equation('fc3', 'pic2', 'fc4')),
      item('item3', 2, EQUATIONS, true, equation('fc5', 'pic3', 'fc6')),
      item('item4', 0, EQUATIONS, false, number('answer1')),
      item('item5', 1, EQUATIONS, false, number('answer2')),
      item('item6', 2, EQUATIONS, false, number('answer3')),
    ),
  ),
)

/** Ten things in a row; on pads, which are higher, in two. */
const THINGS = { wide: { width: 1080, height: 150, inRow: 10 }, pad: { width: 580, height: 270, inRow: 5 } }
/**
 * The step from one thing to the next; the picture itself is 6 smaller.
 */
const THING = 104

/**
 * The last thing in a row has no gap after it, so 6 is added before centring. In the wide form x
 * is (1080 + 6 - 1040) / 2 = 23, and 23 stays free at the right as well. In rows of five, thing 7
 * lands in column 2 of the second row.
 */
const things = <const N extends string>(name: N, { width, inRow }: { width: number; inRow: number }) =>
  box(
    { var: name, x: (width + 6 - inRow * THING) / 2, y: 20 },
    ...Array.from({ length: 10 }, (_, i) =>
      image({
        x: (i % inRow) * THING,
        y: Math.floor(i / inRow) * (THING + 12),
        width: THING - 6,
        height: THING - 6,
        visible: false,
      }),
    ),
  )

/** Three pictures with things to count, and the numbers beside them. */
export const link_counts = layout((v) => {
  // The chosen measure also carries inRow, which things needs and board ignores.
  const cards = v(THINGS.wide, THINGS.pad)
  return question(
    board(
      cards,
      item('item1', 0, cards, true, things('imgBox1', cards)),
      item('item2', 1, cards, true, things('imgBox2', cards)),
      item('item3', 2, cards, true, things('imgBox3', cards)),
      item('item4', 0, cards, false, number('fc1')),
      item('item5', 1, cards, false, number('fc2')),
      item('item6', 2, cards, false, number('fc3')),
    ),
  )
})
