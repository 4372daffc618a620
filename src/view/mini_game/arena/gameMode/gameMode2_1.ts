import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { fillIn } from './fill_in'

/** Sums and differences within 10. */
export class gameMode2_1 extends fillIn({
  level: 2,
  index: 1,
  title: '请计算以下算式，填入正确的答案。',
  signs: SIGNS.table,
}) {}
