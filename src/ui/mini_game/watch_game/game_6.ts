/*
 * Builds a page with a figure and a row of five cards, two of which are to be chosen, and a judge
 * button.
 */
import { layout } from '../../../core/layout/layout'
import { changing, pictures, row } from './choices'
import { game, judgeButton, spine, tappingFinger } from './parts'

/**
 * Five cards just fit the work area: 4 * 318 + 304 = 1576 of 1580.
 */
const CARD = { width: 304, height: 360 }

/** Five pictures, two of them the same; somebody looks on. */
export const game_6 = layout({
  pad: () =>
    game(
      'gc2_pic_bj.png',
      [40, 480, 1580, 750],
      changing(spine('maomao'), 830, 850, 3.5),
      row(
        { ...CARD, count: 5, pitch: 318, selCount: 2, shown: 0 },
        pictures(CARD.width, CARD.height),
        tappingFinger(170, 280),
      ),
      judgeButton(),
    ),
})
