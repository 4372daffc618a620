import { CLASSIC_KINDS, type E_NEW_SUDOKU_TYPE } from '../../../common/playground/sudoku'
import { CGameInfo } from '../CGameInfo'
import { sudo_default } from './sudo_default'

/** Plain sudoku: rows, columns, and boxes where the size has some. */
export class sudo_number extends sudo_default {
  /** The plain bank's number of a kind; −1 for the others. */
  static getNumByStr = (kind: string) => CLASSIC_KINDS.indexOf(kind as E_NEW_SUDOKU_TYPE) + 1 || -1

  protected override fetch(num?: number) {
    return CGameInfo.instance().getNewSoduInfo.getOldSudoFun(sudo_number.getNumByStr(this.mSuduType), this.mRank, num)
  }
}
