/*
 * Lays out a screen with a figure on the left and, on the right, four sets of three cards in the
 * same places. The sets all start hidden, so one can be shown for each topic.
 */
import { stretched } from '../../../component/look/controls'
import { layout } from '../../../core/layout/layout'
import { box, image } from '../../../core/layout/makers'
import { figure, game, judgeButton, page, slidingFinger, spine } from './parts'

const CARD = { width: 370, height: 427 }
/**
 * The middles of the cards; less 185, half a card's width, they give the left edges.
 */
const PLACES = [1045, 1432, 1819]

/** The three friends of a topic. */
const choices = <const N extends string>(name: N) =>
  box(
    { var: name, visible: false },
    ...PLACES.map((x, i) =>
      box(
        { name: `answer${i + 1}`, x: x - 185, y: 490, ...CARD },
        image({ ...stretched('board', 'white'), ...CARD }),
        image({ name: 'answerImg', x: 31, y: 31, width: 308, height: 346 }),
      ),
    ),
  )

/** A screen with a shadow on it, and three friends. */
export const game_1 = layout({
  // `answer1` to `answer3` recur in each set, so look them up within their `topic` box. `dragImg`
  // is shifted by half its size, which puts its middle on the position of `drag`.
  pad: () =>
    game(
      'gc1_pic_bj.png',
      [70, 480, 1940, 750],
      image({ skin: page('gc1_screen'), x: 80, y: 480, width: 740, height: 750 }),
      box({ var: 'topicAniBox' }, figure({ url: spine('012'), curAniName: 'idle', bLoop: true }, 1290, 1190)),
      figure({ var: 'sk', url: spine('01') }, 450, 1090),
      box({ var: 'drop', x: 450, y: 850, width: 660, height: 620, anchorX: 0.5, anchorY: 0.5 }),
      image({ var: 'answerImg', x: 560, y: 900, width: 200, height: 225, visible: false }),
      choices('topic1'),
      choices('topic2'),
      choices('topic3'),
      choices('topic4'),
      judgeButton(),
      box(
        { var: 'drag', visible: false, mouseEnabled: false },
        image({ var: 'dragImg', x: -154, y: -173, width: 308, height: 346 }),
      ),
      slidingFinger(PLACES[1], 700),
    ),
})
