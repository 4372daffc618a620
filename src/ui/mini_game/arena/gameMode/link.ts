import { stretched } from '../../../../component/look/controls'
import { matching_game } from '../../../../component/script/matching_game'
import { matching_item } from '../../../../component/script/matching_item'
import { layout } from '../../../../core/layout/layout'
import { box, image, label } from '../../../../core/layout/makers'
import type { Tree } from '../../../../core/layout/tree'
import { calculate, digits, operator, PAD, question } from '../frame'

const COLUMNS = [560, 1024, 1488]
const WIDTH = 430

const item = <const N extends string, const C extends readonly Tree[]>(
  name: N,
  place: number,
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
      x: COLUMNS[place] - (isQuestion ? WIDTH : 220) / 2,
      y: isQuestion ? 545 : 935,
      width: isQuestion ? WIDTH : 220,
      height: isQuestion ? 270 : 200,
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
    ...{
      font: 'Fredoka',
      fontSize: 100,
      color: '#FFFFFF',
      stroke: 14,
      strokeColor: '#2F88D0',
      centerX: 0,
      centerY: -6,
    },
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
  box({ y: -6 }, digits(a, 96, 135, 100), operator(sign, 215, 135, 76), digits(b, 334, 135, 100))

/** Three equations, and their results below in another order. */
export const link = layout({
  pad: () =>
    question(
      board(
        item('item1', 0, true, equation('fc1', 'pic1', 'fc2')),
        item('item2', 1, true, equation('fc3', 'pic2', 'fc4')),
        item('item3', 2, true, equation('fc5', 'pic3', 'fc6')),
        item('item4', 0, false, number('answer1')),
        item('item5', 1, false, number('answer2')),
        item('item6', 2, false, number('answer3')),
      ),
    ),
})

const things = <const N extends string>(name: N) =>
  box(
    { var: name, x: 25, y: 36 },
    ...Array.from({ length: 10 }, (_, i) =>
      image({ x: (i % 5) * 76, y: Math.floor(i / 5) * 92, width: 74, height: 74, visible: false }),
    ),
  )

/** Three pictures with things to count, and the numbers below. */
export const link_counts = layout({
  pad: () =>
    question(
      board(
        item('item1', 0, true, things('imgBox1')),
        item('item2', 1, true, things('imgBox2')),
        item('item3', 2, true, things('imgBox3')),
        item('item4', 0, false, number('fc1')),
        item('item5', 1, false, number('fc2')),
        item('item6', 2, false, number('fc3')),
      ),
    ),
})
