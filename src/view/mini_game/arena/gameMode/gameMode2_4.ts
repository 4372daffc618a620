import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { choose } from './choose'

/** Sums and differences within 10. */
export class gameMode2_4 extends choose({ level: 2, index: 4, signs: SIGNS.table }) {}
