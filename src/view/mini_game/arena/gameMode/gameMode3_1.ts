import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { fillIn } from './fill_in'

/** Up to 20, without carrying. */
export class gameMode3_1 extends fillIn({
  level: 3,
  index: 1,
  title: '请计算以下算式，填入正确的答案吧。',
  signs: SIGNS.book,
}) {}
