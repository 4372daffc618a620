import { activiytArrayIndex, activiytCode, E_MESSAGE } from '../../../common/playground/arena'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { AchievementMessage } from '../../../model/mini_game/achievement/achievement'
import { findActivity } from '../../../model/mini_game/pk_sudoku/activities'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import { ParkDoors } from './ParkDoors'

/** What is new in the playground: its red dots, and what pops up by itself. */
export abstract class ParkNews extends ParkDoors {
  /** Asks for all news at once, and shows them. */
  async allUnreadMessage() {
    const { pk, redDocInfo, task } = this.hub
    const subjects = [E_MESSAGE.TASK, E_MESSAGE.ACHIEVEMENT, E_MESSAGE.ACHIEVEMENT_BADGE, E_MESSAGE.UPGRADE2021]
    const isWanted = newWish()
    let stages: unknown[] | null | undefined
    try {
      stages = (await pk.unReadMessage(subjects)).respData?.upgrade2021
    } catch (error) {
      debug(error)
      return debug('未读消息接口读取失败')
    }
    if (this.isLeft) return
    this.updateAchievementRed()
    this.redTask.visible = (task.getmUureadCount() ?? 0) > 0
    this.onTaskClose()
    if (isWanted()) this.achievementReach()
    if (redDocInfo.getClassExercise() || redDocInfo.getDailyExercise()) this.guide.getTowerGuideHandler()
    this.imgUpGrade2021.visible = !!stages?.[stages.length - 1]
  }

  /** The task board, or another page where tasks are done, has closed. */
  async onTaskClose() {
    const { task } = this.hub
    const isKnown = await task.reqTaskData().then(
      () => true,
      () => false,
    )
    if (isKnown) this.redTask.visible = task.hasReward()
  }

  /** Something was reached elsewhere. */
  async achievementHandler() {
    const { achievement } = this.hub
    const isWanted = newWish()
    await achievement.reqUnreadCount().catch(debug)
    if (!this.isLeft && isWanted()) this.tellReached(achievement.getmAchievementMessageData())
  }

  /** The arena's tournament has a button of its own while it is announced. */
  async checkKingBtn() {
    const { pk, redDocInfo } = this.hub
    try {
      await pk.reqGroundActivityList()
    } catch (error) {
      return debug(error)
    }
    const isAnnounced = !!findActivity(pk.getmActivityList(), activiytCode[activiytArrayIndex.SODUKU_KING])
    this.btnKing.visible = this.labRedWrite.visible = isAnnounced && !!redDocInfo.getKingBtnVisible()
  }

  /** Shows the gift for a finished stage, still wrapped. */
  async openStudentupgrade() {
    if (await openPage('student_upgrade')) debug('打开升阶领取页成功')
  }

  /** Shows what is in that gift, if anything waits to be taken. */
  async openStudentupgradeWin() {
    const { pk } = this.hub
    const isWanted = newWish()
    await pk.studentUpgradeStatus()
    if (this.isLeft || !isWanted()) return
    if (!pk.getmStudentUpgradeGiftsStatus()) return onShowTips('奖励已领取')
    if (await openPage('student_upgrade_draw')) debug('打开升阶领取页成功')
  }

  private achievementReach() {
    const { achievement, pk } = this.hub
    if (pk.getInGround()) this.tellReached(achievement.getmAchievementMessageData(), false)
  }

  private tellReached(messages: AchievementMessage[], boo?: boolean) {
    if (messages.length) this.openTip(messages, boo)
    else log('没有未触达的成就')
  }
}
