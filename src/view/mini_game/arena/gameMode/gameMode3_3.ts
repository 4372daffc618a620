import { SIGNS } from '../../../../model/mini_game/arena/levels'
import { choose } from './choose'

/** Up to 20. */
export class gameMode3_3 extends choose({ level: 3, index: 3, signs: SIGNS.table }) {}
