import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { fillIn } from './fill_in'

/** Numbers below 100. */
export class gameMode7_1 extends fillIn({
  level: 7,
  index: 1,
  title: '请计算以下算式，填入正确的答案吧。',
  signs: SIGNS.book,
}) {}
