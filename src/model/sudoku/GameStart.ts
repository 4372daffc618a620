import { E_PK_GAME_TYPE, E_PK_SUDOKU_TYPE } from '../../common/arena'
import { CLASSIC_KINDS, SUDOKU_KINDS } from '../../common/sudoku'
import { E_EXP_TYPE, E_LOAD_PICKET_TYPE, E_RES_TYPE, E_RETURN_PICKET_TYPE, type PlayRecord } from '../../common/tickets'
import { warn } from '../../core/tools/log'
import { terrok } from '../../terrok/terrok'
import { openTickets } from '../game/arena_openers'
import { CGameInfo } from '../game/CGameInfo'
import { openGamePage } from '../game/pages'
import type { Refund } from '../game/refund'
import { sudokuGame } from './running_game'

/** What the child wants to play: a row of the menu, and which of its difficulties. */
export interface Choice {
  kind: number
  entry: number
}

/** The way from a tap in the menu to the game: over a match that broke off, a ticket, or the place where tickets are. */
export class GameStart {
  private choice: Choice | undefined

  /** `busy` is told while the child has to wait. */
  constructor(private readonly busy: (isBusy: boolean) => void) {}

  /** The child chose: the ticket of a match that broke off is offered first. */
  start(choice: Choice) {
    this.choice = choice
    return this.waiting(async () => {
      const refund = await this.refund()
      if (refund) await openGamePage('picket_return', { rpData: refund })
      else await this.pay()
    })
  }

  /** The child plays with the ticket of the match that broke off. */
  resume = (refund: Refund) => this.waiting(() => this.play(refund))

  /** The child has bought a ticket for this game. */
  buyAfterOpen = () => this.waiting(() => this.pay())

  private async refund(): Promise<Refund | undefined> {
    const { PK } = E_RETURN_PICKET_TYPE
    try {
      const { value } = await terrok.loadJsonDataFromHardDisk<PlayRecord>({ key: E_LOAD_PICKET_TYPE.PK })
      const { respData } = await CGameInfo.instance().reqPkPicketIsReturn(PK, value!)
      return { ...respData, gameType: PK }
    } catch {
      // Nothing is kept, or its ticket was used up.
      return undefined
    }
  }

  private async pay() {
    if (CGameInfo.instance().checkRes(E_RES_TYPE.TICKETS, E_EXP_TYPE.SODUKU)) await this.play()
    else await openTickets(true)
  }

  private async play(refund?: Refund) {
    const { kind: row, entry } = this.choice!
    const { kind, entries } = SUDOKU_KINDS[row]
    const { rank, size } = entries[entry]
    const { pk, getNewSoduInfo } = CGameInfo.instance()
    sudokuGame.newSudoType = kind
    const { NEWSUDOKU } = E_PK_GAME_TYPE
    const instead = refund && ([refund.gameType, refund.sourceType, refund.sourceId] as const)
    await pk.reqGamePlay(NEWSUDOKU, rank, true, instead?.[0], instead?.[1], instead?.[2], row + 1)
    const game = {
      type: E_PK_SUDOKU_TYPE.SUDOKUNEW,
      OpenUiPageNum: size,
      SudokuNewTypeEnumStr: kind,
      NewSudoDifEnum: rank,
    }
    if (await openGamePage('soduku_control', game)) getNewSoduInfo.checkIsLoadConfig(kind, CLASSIC_KINDS.includes(kind))
  }

  private async waiting(work: () => Promise<unknown>) {
    this.busy(true)
    // The child was told why.
    await work().catch(warn)
    this.busy(false)
  }
}
