import { CGameInfo } from '../game/CGameInfo'
import { getNumByStr } from './puzzle'
import { sudo_default } from './sudo_default'

/** Plain sudoku: rows, columns, and boxes where the size has some. */
export class sudo_number extends sudo_default {
  protected override fetch(num?: number) {
    return CGameInfo.instance().getNewSoduInfo.getOldSudoFun(getNumByStr(this.mSuduType), this.mRank, num)
  }
}
