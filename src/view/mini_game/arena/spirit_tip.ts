/*
 * Plays the companion's animations: an idle loop in the look of the current level, broken by a
 * cheer when an event reports one. The level comes with the opening and changes when a tester
 * jumps, and `rest` brings each cheer back to the loop. Without a level the page tells so and
 * closes.
 */
import { EVENT_CUT_LEVEL, EVENT_SPIRIT_ANI } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { onShowTips } from '../../../core/tools/overlays'
import { SPIRITA_STATE, sceneOf } from '../../../model/mini_game/arena/levels'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { spirit_tip as layout } from '../../../ui/mini_game/arena/spirit_tip'

/**
 * States without an entry leave the running animation alone.
 */
const CHEERS: Partial<Record<SPIRITA_STATE, string>> = {
  [SPIRITA_STATE.RIGHT1]: 'right1',
  [SPIRITA_STATE.RIGHT2]: 'right2',
}

/** The companion beside the questions of a match: it cheers when the child is right. */
export class spirit_tip extends Page(layout) {
  override readonly ready = 'never'
  private dif = 1

  constructor() {
    super()
    EventNotice.instance().AddNotice(EVENT_SPIRIT_ANI, this, this.changeSpiritAni)
    EventNotice.instance().AddNotice(EVENT_CUT_LEVEL, this, this.changeLook)
  }

  override setPageData(_open: ParamRespOpenUI, level?: Given<'spirit_tip'>) {
    if (typeof level === 'number') return this.changeLook(level)
    onShowTips('精灵打开失败')
    this.close()
  }

  private changeLook(level: number) {
    this.dif = level
    this.rest()
  }

  private changeSpiritAni(state: SPIRITA_STATE) {
    const cheer = CHEERS[state]
    if (!cheer) return
    // Another cheer may still run: its end isn't the end of this one.
    this.sk.clearStopEvent(this, this.rest)
    this.sk.play(sceneOf(this.dif).prefix + cheer)
    this.sk.addStopEvent(this, this.rest)
  }

  private rest() {
    // A change of level may come in the middle of a cheer; its listener must go, or it would start
    // the loop again later.
    this.sk.clearStopEvent(this, this.rest)
    this.sk.play(`${sceneOf(this.dif).prefix}idle`, true)
  }
}
