import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { fillIn } from './fill_in'

/** Sums that carry. */
export class gameMode4_1 extends fillIn({
  level: 4,
  index: 1,
  title: '请计算以下算式，填入正确的答案。',
  signs: SIGNS.book,
}) {}
