import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { link } from './link'

/** Up to 20, without carrying. */
export class gameMode3_2 extends link({
  level: 3,
  index: 2,
  title: '请将算式和对应结果连起来。',
  signs: SIGNS.bright,
}) {}
