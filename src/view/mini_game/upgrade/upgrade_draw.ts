/*
 * Lets the child collect the credit for a level and celebrates it. A tap on the button sends the
 * request; on success the new score is announced, the coins fly off one after the other, a closing
 * clip plays and the page leaves. On failure a tip is shown, the score is announced without a
 * value so that listeners ask for it, and the page leaves at once.
 */
import { clock } from '../../../clock/clock'
import { EVENT_UPDATE_SCORE } from '../../../common/playground/game_events'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { NO_NETWORK_TEXT } from '../../../core/request/failures'
import { onShowTips } from '../../../core/tools/overlays'
import { quintOut } from '../../../engine/ease'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { chain } from '../../../engine/tween'
import { isRefused } from '../../../model/answers'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { ChallengeLevel } from '../../../model/mini_game/upgrade/Challenge'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_draw as layout } from '../../../ui/mini_game/upgrade/upgrade_draw'
import { closer } from '../common_win/window'

/** Where the coins fly to. */
const pos = { x: 390, y: 400 }
/** The stars' clip ends the page; if it never does, this does. */
const PATIENCE = 3000

/** The child takes what a level without a mistake brings. */
export class upgrade_draw extends Page(layout) {
  override readonly ready = 'never'
  private leave!: () => Promise<boolean>

  override setPageData(_open: ParamRespOpenUI, params: Given<'upgrade_draw'>) {
    const { level, fullScoreCredit = 0, test } = params as ChallengeLevel
    this.leave = closer(this, this.board, this.bg)
    this.title.text = test?.testName ?? ''
    this.scoreFC.text = `${fullScoreCredit}`
    this.btnClose.on('click', this, this.leave)
    this.btnDraw.on('click', this, () => this.draw(level))
  }

  override onPageClose() {
    // Coin sounds may still be playing when the page goes.
    sound.stopEffects()
  }

  /**
   * The button is disabled before the request goes out, so a second tap can't ask for the same
   * credit. It is not enabled again, because success and failure both end in leaving.
   */
  private async draw(level: number) {
    this.btnDraw.disabled = true
    try {
      const answer = await loading(CGameInfo.instance().pk.reqUpgradeDraw(level))
      EventNotice.instance().Emit(EVENT_UPDATE_SCORE, [answer?.respData])
      this.celebrate()
    } catch (error) {
      // A refusal by the server gets its own text; other errors are told as a missing network.
      onShowTips(isRefused(error) ? '积分领取失败' : NO_NETWORK_TEXT)
      // It may have arrived: the map asks.
      EventNotice.instance().Emit(EVENT_UPDATE_SCORE, [])
      this.leave()
    }
  }

  private celebrate() {
    this.coins.children.forEach((coin, i) => {
      // The coins start 100 ms apart, in the order of the children.
      clock.once(100 * i, this, () => fly(coin))
    })
    // Just when the last coin lands: of 5 coins it starts at 400 ms and flies 80 + 100 + 700 = 880
    // ms, and 5 * 100 + 780 is 1280 as well. A change to the times in fly has to be made here too.
    clock.once(100 * this.coins.numChildren + 780, this, () => {
      this.sk.visible = true
      this.sk.once('stopped', this, this.leave)
      this.sk.play('idle')
    })
    // Counted from the start of the celebration, not of the clip. With 23 coins the clip would
    // begin at 3080 ms, after this has already fired.
    clock.once(PATIENCE, this, this.leave)
  }
}

/**
 * Swells the coin, lets it shrink a little and sends it to pos; on arrival it is hidden and
 * sounds.
 */
function fly(coin: Node) {
  coin.visible = true
  const done = () => {
    coin.visible = false
    sound.play('game_res/start_pk/bgsound/coin.wav')
  }
  chain(coin, [
    [{ scaleX: 1.8, scaleY: 1.8 }, 80],
    [{ scaleX: 1.2, scaleY: 1.2 }, 100],
    [pos, 700, { ease: quintOut, done }],
  ])
}
