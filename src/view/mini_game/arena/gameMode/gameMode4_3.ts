import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { choose } from './choose'

/** Sums that carry. */
export class gameMode4_3 extends choose({ level: 4, index: 3, signs: SIGNS.table }) {}
