import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { choose } from './choose'

/** Numbers below 100. */
export class gameMode7_3 extends choose({ level: 7, index: 3, signs: SIGNS.table }) {}
