import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { link } from './link'

/** Differences that borrow. */
export class gameMode5_2 extends link({
  level: 5,
  index: 2,
  title: '请将算式和对应结果连起来吧。',
  signs: SIGNS.bright,
}) {}
