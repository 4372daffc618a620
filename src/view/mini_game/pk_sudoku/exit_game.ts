import { EVENT_QUIT_CURRENTGAME, SUDOKU_TIME_OUT } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { playPkBtnSound } from '../../../core/sound/playPkBtnSound'
import { debug } from '../../../core/tools/log'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { exit_game as layout } from '../../../ui/mini_game/pk_sudoku/exit_game'

/** Asks whether a sudoku shall end. The game hears of it when nothing lies over it any more, and asks once more. */
export class exit_game extends Page(layout) {
  override setPageData() {
    this.btnNo.on('click', this, this.closeMySe)
    this.btnYes.on('click', this, this.closeThree)
    EventNotice.instance().AddNotice(SUDOKU_TIME_OUT, this, this.closeMySe)
  }

  /** The game goes on. */
  private closeMySe(): Promise<boolean> {
    playPkBtnSound()
    return this.close()
  }

  private async closeThree() {
    if (!(await this.closeMySe())) return
    EventNotice.instance().Emit(EVENT_QUIT_CURRENTGAME, false)
    CGameInfo.instance().reqSpriteInfo().catch(debug)
  }
}
