import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { link } from './link'

/** Sums that carry. */
export class gameMode4_2 extends link({
  level: 4,
  index: 2,
  title: '请将算式和对应结果连起来吧。',
  signs: SIGNS.card,
}) {}
