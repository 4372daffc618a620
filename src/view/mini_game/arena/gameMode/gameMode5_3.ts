import { SIGNS } from '../../../../model/arena/levels'
import { choose } from './choose'

/** Differences that borrow. */
export class gameMode5_3 extends choose({ level: 5, index: 3, signs: SIGNS.table }) {}
