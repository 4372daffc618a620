/*
 * Leads the child through a queue of new medals, with an animation, a sound and a read report for
 * each. While more are to come, a tap on hit moves on; at the last medal two buttons take its
 * place, one to leave and one to go to the hall of medals. Leaving can also set off the upgrade
 * gift, whose timer belongs to an object outside the page so that it can fire after the page has
 * closed.
 */
import { clock } from '../../../clock/clock'
import { E_MESSAGE } from '../../../common/playground/arena'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug } from '../../../core/tools/log'
import { taps } from '../../../engine/pointer/taps'
import { sound } from '../../../engine/sound/sound'
import { chain } from '../../../engine/tween'
import type { AchievementMessage } from '../../../model/mini_game/achievement/achievement'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { closeIfOpen, openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_tip as layout } from '../../../ui/mini_game/achievement/achievement_tip'
import { closer } from '../common_win/window'
import { openTROPHY } from './openWall'
import { reportMedals, turnRays } from './report'

interface NewMedal {
  achievementName?: string
  iconUrl?: string
  medalExper?: number
  medalLevel?: number
}

/** The gift follows when this page has gone. */
const GIFT = 800
/** The card comes with its figure; if that never ends, without it. */
const PATIENCE = 1500

/** Shows new medals one after the other; each counts as seen when it is shown. */
export class achievement_tip extends Page(layout) {
  override readonly ready = 'never'
  private queue: AchievementMessage[] = []
  private currentIndex = 0

  override setPageData(_open: ParamRespOpenUI, params: Given<'achievement_tip'>) {
    const { achievementData, boo } = params
    // Only a missing queue falls back to the model's messages. An empty one that was handed in
    // stays empty.
    this.queue = achievementData ?? CGameInfo.instance().achievement.getmAchievementMessageData()
    const close = closer(this, this.board, this.bg)
    const leave = async () => {
      // The wish is taken at the tap, because it is checked much later: after the delay of 800 ms
      // and a request.
      const isWanted = newWish()
      // The delay is set before close is awaited, so it counts from the tap and not from the end
      // of closing.
      if (boo) clock.once(GIFT, sign, () => openStudentUpgrade(isWanted))
      await close()
    }
    turnRays(this.light)
    for (const node of [this.bg, this.btnknow]) node.on('click', this, leave)
    this.btnGo.on('click', this, async () => {
      // The hall is opened only after closing has finished, and only if close gave a truthy
      // result.
      if (await close()) openTROPHY()
    })
    this.hit.on('click', this, () => {
      // The index must move first, since the rest of the queue is cut from it. With three medals
      // the first tap leaves the last two in params, which are what a reopened page starts from.
      this.currentIndex++
      // After a restart only those come that the child hasn't seen.
      params.achievementData = this.queue.slice(this.currentIndex)
      taps.replaced()
      this.show()
    })
    this.show()
  }

  override onPageClose() {
    sound.stopEffects()
  }

  private show() {
    const next = this.queue[this.currentIndex]
    // An empty queue counts as being at its end (0 >= -1), so the buttons to leave are there
    // although no medal is shown.
    const isLast = this.currentIndex >= this.queue.length - 1
    this.btnGo.visible = this.btnknow.visible = isLast
    this.hit.visible = !isLast
    // Taps on hit do nothing until scaleBox has brought the card up, so a medal can't be skipped
    // before it is seen.
    this.hit.mouseEnabled = false
    this.boxImg.scale(0)
    if (!next) return
    const { achievementName = '', iconUrl = '', medalExper = 0, medalLevel } = (next.message ?? {}) as NewMedal
    this.lab.text = `+${medalExper}`
    this.names.text = achievementName
    this.icon.skin = iconUrl
    this.sk.once('stopped', this, this.scaleBox)
    this.sk.play('in')
    // The end of the figure's animation and this timer race to call scaleBox; whichever comes
    // first calls off the other.
    clock.once(PATIENCE, this, this.scaleBox)
    sayAlone('game_res/achievement/music/achi_new.wav')
    CGameInfo.instance().achievement.reqReadMessage(next.id, E_MESSAGE.ACHIEVEMENT).catch(debug)
    const badge_id = this.currentIndex ? next.id : achievementName
    reportMedals(EVENT_KEY.ACHIEVE_GET, { badge_id, badge_lv: medalLevel })
    reportMedals(EVENT_KEY.ACHIEVE_EXP, { badge_exp: medalExper })
  }

  private scaleBox() {
    // Both triggers are removed, or the late one would make the card grow a second time, perhaps
    // during the next medal.
    clock.clear(this, this.scaleBox)
    this.sk.off('stopped', this, this.scaleBox)
    // Runs when the card has grown to 1.1, after 200 ms. The last 50 ms, in which it shrinks to
    // its real size, needn't be waited for.
    const hear = () => {
      this.hit.mouseEnabled = true
    }
    chain(this.boxImg, [
      [{ scaleX: 1.1, scaleY: 1.1 }, 200, { done: hear }],
      [{ scaleX: 1, scaleY: 1 }, 50],
    ])
  }
}

/** Outlives the page. */
const sign = {}

/**
 * A failed status request is only logged, and the page is still tried. The wish is checked after
 * the request, since the child may have moved on meanwhile. student_upgrade is closed in either
 * case.
 */
async function openStudentUpgrade(isWanted: () => boolean) {
  await CGameInfo.instance().pk.studentUpgradeStatus().catch(debug)
  if (isWanted() && (await openPage('student_upgrade_draw'))) debug('打开升阶领取页成功')
  closeIfOpen('student_upgrade')
}
