import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { choose } from './choose'

/** Differences that borrow. */
export class gameMode5_3 extends choose({ level: 5, index: 3, signs: SIGNS.table }) {}
