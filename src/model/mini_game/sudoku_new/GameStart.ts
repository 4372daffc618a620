/*
 * Turns a menu choice into a running sudoku game. `start` keeps the choice and enters the gate,
 * `begin` asks for the play, and `open` shows the page and then has the puzzles brought. Both read
 * the kept choice through `game`, so it must be set before `enter`.
 */
import { E_PK_GAME_TYPE, E_PK_SUDOKU_TYPE } from '../../../common/playground/arena'
import { CLASSIC_KINDS, SUDOKU_KINDS } from '../../../common/playground/sudoku'
import { openPage } from '../../open_page'
import { CGameInfo } from '../CGameInfo'
import type { Refund } from '../pk_sudoku/refund'
import { TicketGate } from '../pk_sudoku/TicketGate'
import { sudokuGame } from './running_game'

/** What the child wants to play: a row of the menu, and which of its difficulties. */
export interface Choice {
  kind: number
  entry: number
}

/** The way from a tap in the menu to the game. */
export class GameStart extends TicketGate {
  private choice: Choice | undefined

  async start(choice: Choice) {
    // `begin` and `open` still read the earlier choice while the gate is on, so another tap must
    // not replace it.
    if (this.isOn) return
    this.choice = choice
    await this.enter()
  }

  protected override begin(refund?: Refund) {
    const { row, kind, rank } = this.game
    const { gameType, sourceType, sourceId } = refund ?? {}
    sudokuGame.newSudoType = kind
    const { NEWSUDOKU } = E_PK_GAME_TYPE
    // Rows count from 0 here but from 1 in the request: row 0 goes out as 1.
    return CGameInfo.instance().pk.reqGamePlay(NEWSUDOKU, rank, true, gameType, sourceType, sourceId, row + 1)
  }

  protected override async open() {
    const { kind, rank, size } = this.game
    const game = {
      type: E_PK_SUDOKU_TYPE.SUDOKUNEW,
      OpenUiPageNum: size,
      SudokuNewTypeEnumStr: kind,
      NewSudoDifEnum: rank,
    }
    if (!(await openPage('soduku_control', game))) return
    // Plain kinds share one bank, which the flag selects.
    CGameInfo.instance().getNewSoduInfo.checkIsLoadConfig(kind, CLASSIC_KINDS.includes(kind))
  }

  private get game() {
    const { kind: row, entry } = this.choice!
    const { kind, entries } = SUDOKU_KINDS[row]
    return { row, kind, ...entries[entry] }
  }
}
