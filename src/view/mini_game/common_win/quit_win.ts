import { EVENT_QUIT_CURRENTGAME } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { quit_win as layout } from '../../../ui/mini_game/common_win/quit_win'
import { closer } from './window'

/** Asks whether the game shall end. The game hears of it when nothing lies over it any more. */
export class quit_win extends Page(layout) {
  override readonly ready = 'never'

  override setPageData() {
    const close = closer(this, this.board)
    for (const node of [this.btn_cancel, this.bg]) node.on('click', this, close)
    this.btn_sure.on('click', this, async () => {
      if (!(await close())) return
      EventNotice.instance().Emit(EVENT_QUIT_CURRENTGAME, [false])
      CGameInfo.instance().reqSpriteInfo().catch(debug)
    })
  }
}
