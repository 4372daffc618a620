import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { link } from './link'

/** Numbers below 100. */
export class gameMode7_2 extends link({
  level: 7,
  index: 2,
  title: '请将算式和对应结果连起来。',
  signs: SIGNS.bright,
}) {}
