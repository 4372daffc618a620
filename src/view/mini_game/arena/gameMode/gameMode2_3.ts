import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { link } from './link'

/** Sums and differences within 10. */
export class gameMode2_3 extends link({
  level: 2,
  index: 3,
  title: '请将算式和对应结果连起来吧。',
  signs: SIGNS.card,
}) {}
