import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { fillIn } from './fill_in'

/** Differences that borrow. */
export class gameMode5_1 extends fillIn({
  level: 5,
  index: 1,
  title: '请计算以下算式，填入正确的答案。',
  signs: SIGNS.green,
}) {}
