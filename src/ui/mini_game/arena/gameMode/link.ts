import { stretched } from '../../../../component/look/controls'
import { matching_game } from '../../../../component/script/matching_game'
import { matching_item } from '../../../../component/script/matching_item'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { calculate, digits, operator, PAD, question } from '../frame'

/** Three cards in a row, and how far they are from each other. */
interface Cards {
  width: number
  height: number
  step: number
}

/** On some levels the companion stands beside them. */
const EQUATIONS: Cards = { width: 530, height: 205, step: 545 }
const THINGS: Cards = { width: 575, height: 290, step: 587 }

const item = <const N extends string, const C extends readonly Tree[]>(
  name: N,
  place: number,
  cards: Cards,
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
      x: 1024 + (place - 1) * cards.step - (isQuestion ? cards.width : 220) / 2,
      y: isQuestion ? 525 : 920,
      width: isQuestion ? cards.width : 220,
      height: isQuestion ? cards.height : 200,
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

const board = <const C extends readonly Tree[]>(...items: C) =>
  box(
    {
      var: 'mathingGame',
      runtime: matching_game,
      direction: 1,
      lineSkin: calculate('jsdr_line_xian.png'),
      lineWidth: 18,
      mouseThrough: true,
      ...PAD,
    },
    ...items,
  )

const equation = <const A extends string, const S extends string, const B extends string>(a: A, sign: S, b: B) =>
  box({ y: -6 }, digits(a, 122, 102, 130), operator(sign, 265, 102, 94), digits(b, 408, 102, 130))

/** Three equations, and their results below in another order. */
export const link = layout({
  pad: () =>
    question(
      board(
        item('item1', 0, EQUATIONS, true, equation('fc1', 'pic1', 'fc2')),
        item('item2', 1, EQUATIONS, true, equation('fc3', 'pic2', 'fc4')),
        item('item3', 2, EQUATIONS, true, equation('fc5', 'pic3', 'fc6')),
        item('item4', 0, EQUATIONS, false, number('answer1')),
        item('item5', 1, EQUATIONS, false, number('answer2')),
        item('item6', 2, EQUATIONS, false, number('answer3')),
      ),
    ),
})

const things = <const N extends string>(name: N) =>
  box(
    { var: name, x: 23, y: 23, scaleX: 1.4, scaleY: 1.4 },
    ...Array.from({ length: 10 }, (_, i) =>
      image({ x: (i % 5) * 76, y: Math.floor(i / 5) * 88, width: 74, height: 74, visible: false }),
    ),
  )

/** Three pictures with things to count, and the numbers below. */
export const link_counts = layout({
  pad: () =>
    question(
      board(
        item('item1', 0, THINGS, true, things('imgBox1')),
        item('item2', 1, THINGS, true, things('imgBox2')),
        item('item3', 2, THINGS, true, things('imgBox3')),
        item('item4', 0, THINGS, false, number('fc1')),
        item('item5', 1, THINGS, false, number('fc2')),
        item('item6', 2, THINGS, false, number('fc3')),
      ),
    ),
})
