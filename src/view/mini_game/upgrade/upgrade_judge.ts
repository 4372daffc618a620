/*
 * Decides whether the child gets into the challenge. The page shows the sign-up period and leads
 * to the ranking and the rules; the start button runs a row of checks on the stored activity data,
 * where the first that fails decides what the child sees: a tip, a popup or the sign-up page.
 * Passing them stops the music and opens the map in place of this page.
 */
import { Page } from '../../../core/layout/page'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getNowTime } from '../../../core/tools/now'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPublicTextPop } from '../../../model/mini_game/openers/park'
import { dateText } from '../../../model/mini_game/upgrade/badges'
import { CHALLENGE_OVER, type ChallengeInfo } from '../../../model/mini_game/upgrade/Challenge'
import { openPage } from '../../../model/open_page'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_judge as layout } from '../../../ui/mini_game/upgrade/upgrade_judge'
import { asksAgain } from '../../asks_again'
import { closer, darken } from '../common_win/window'
import { playArenaMusic } from './music'

/** Only this status of the activity admits to play. */
const ADD = 1

/** The door to the challenge: it knows who may play. */
export class upgrade_judge extends Page(layout) {
  override readonly ready = 'never'

  override setPageData(open: ParamRespOpenUI) {
    // When asksAgain takes over, this call ends here and connects no buttons.
    if (asksAgain(this, open, () => CGameInfo.instance().pk.reqUpgradeData())) return
    const close = closer(this, this.board, this.bg)
    for (const node of [this.btnClose, this.bg])
      node.on('click', this, () => {
        // This way out starts the arena's music; going on to the map stops the music instead.
        playArenaMusic()
        close()
      })
    this.btnList.on('click', this, () => openPage('upgrade_list'))
    this.btnHelp.on('click', this, () => openPage('upgrade_rule', this.info?.activity?.bannerFilesUrls?.[0]))
    this.btnStart.on('click', this, this.judgeGame)
    const [start, end] = (this.info?.apply?.activityTime ?? []) as number[]
    if (start)
      this.timeLab.text = end ? `(报名时间:${dateText(start)}-${dateText(end)})` : `(报名开始时间:${dateText(start)})`
    darken(this.bg)
  }

  /**
   * Read from the shared game data at each use and not kept here, so the start button judges by
   * what is stored at the time of the tap.
   */
  private get info(): ChallengeInfo | undefined {
    return CGameInfo.instance().pk.getmUpgradeActivityData()
  }

  /**
   * The order decides the message: a child who has not signed up is sent to sign-up even before
   * the playing time begins, because that check comes first.
   */
  private judgeGame() {
    const { redDocInfo } = CGameInfo.instance()
    // Both flags together skip the checks below, those for sign-up, time and lessons included.
    if (redDocInfo.getUpgrade() && redDocInfo.getRole()) {
      onShowTips('灰度用户')
      return this.openUpgradeGame()
    }
    const { activity, apply, classCount = 0 } = this.info ?? {}
    if (!activity) return onShowTips('活动未开始!')
    const { playStartTime, playEndTime, status, studentClassCount } = activity
    const [now, time] = [getNowTime(), new CTimeTool()]
    if (!apply?.hasApplied) return this.signUp()
    if (now < time.getTimeFromLocalTime(playStartTime)) return onShowTips('活动未开始!')
    if (now > time.getTimeFromLocalTime(playEndTime)) return void openPublicTextPop(CHALLENGE_OVER)
    // With 5 lessons required, 3 done are refused and 5 are enough. A missing classCount counts as
    // 0.
    if (studentClassCount > classCount) {
      openPublicTextPop(`需要完成${studentClassCount}节课程后,才可以进行挑战哦!`)
      return
    }
    // Signed up, in time and with enough lessons, a child still lands on the sign-up page if the
    // status is another one.
    if (status === ADD) this.openUpgradeGame()
    else this.signUp()
  }

  private signUp() {
    openPage('upgrade_apply', this.info)
  }

  private async openUpgradeGame() {
    sound.stopMusic()
    // Closes only once the map has opened; if it did not, the child still has this page.
    if (await openPage('upgrade_map')) this.close()
  }
}
