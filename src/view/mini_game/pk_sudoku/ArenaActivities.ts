import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { activiytArrayIndex, activiytCode } from '../../../common/playground/arena'
import { ONE_DAY_TICK } from '../../../common/time'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import type { NodesOf } from '../../../core/layout/layout'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofChild } from '../../../core/session/of_child'
import { atMost } from '../../../core/tools/at_most'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { log, warn } from '../../../core/tools/log'
import { getNowTime } from '../../../core/tools/now'
import { onShowTips } from '../../../core/tools/overlays'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { listOf, tellFailed } from '../../../model/answers'
import { claim } from '../../../model/claim'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPublicTextPop } from '../../../model/mini_game/openers/park'
import { findActivity, isUnderWay } from '../../../model/mini_game/pk_sudoku/activities'
import { type ArenaActivity, CHALLENGE_OVER } from '../../../model/mini_game/upgrade/Challenge'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import type { new_pkmain } from '../../../ui/mini_game/pk_sudoku/new_pkmain'
import { ARENA_MUSIC } from './arena_music'

const { UPGRADE, SODUKU_KING } = activiytArrayIndex

/** From the stage's upper edge, by an activity's place in the list. */
const iconTop = [170, 420, 670, 920]
/** Prizes of the challenge, by the least credit for each. */
const rewardIconRes = [
  [16_000, '一等奖'],
  [13_000, '二等奖'],
  [10_000, '三等奖'],
  [500, '四等奖'],
] as const

/** When the arena last opened the tournament for the child by itself, in ms; once a week is enough. */
const SUDO_KING_OPENTIME = 'SUDO_KING_OPENTIME'
const WEEK = 7 * ONE_DAY_TICK
/** Ms for which the window waits until the prize has come. */
const LONGEST_CLAIM = 3000
/** How the hub was opened from the notice of the tournament. */
const FROM_STUDENT = 222

type Hub = Node &
  NodesOf<typeof new_pkmain> & {
    /** The child has gone back to the map: nothing may open any more. */
    readonly isLeft: boolean
    /** Nothing lies over it. */
    readonly isInFront: boolean
  }

/** The arena's two activities: the challenge for those who will start school, and the sudoku tournament. */
export class ArenaActivities {
  private activityList: ArenaActivity[] | undefined

  constructor(
    private readonly hub: Hub,
    /** The hub's parameter `openSudoKing`. */
    private readonly kingOpenType: () => number | boolean | undefined,
    /** Ends when the child has seen what else was new. */
    private readonly news: () => Promise<void> | undefined,
  ) {}

  /** Decides which buttons show. */
  async check() {
    const game = CGameInfo.instance()
    const { redDocInfo } = game
    // After a restart the arena stands before the home knows what is open.
    if (!redDocInfo.isKnown()) await this.hub.still(game.updateEntryConfig())
    if (redDocInfo.getRole()) {
      this.hub.btnUpGrade.visible = !!redDocInfo.getUpgrade()
      this.hub.btnSudoKing.visible = !!redDocInfo.getKingBtnVisible()
      return
    }
    this.checkUpgradeReward()
    this.getActivityList()
  }

  /** The way into the challenge. */
  async openUpgrade() {
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.UP_GRADE)) return
    const { redDocInfo, pk } = CGameInfo.instance()
    if (!(redDocInfo.getUpgrade() && redDocInfo.getRole())) {
      // Without an entry the server decides.
      const end = findActivity(this.activityList, activiytCode[UPGRADE])?.playEndTime
      if (end && getNowTime() > new CTimeTool().getTimeFromLocalTime(end)) {
        if (await openPublicTextPop(CHALLENGE_OVER)) log('打开默认弹窗成功')
        return
      }
    }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.CHALLENGEENTER })
    const isWanted = newWish(this.hub)
    try {
      await loading(pk.reqUpgradeData())
    } catch (error) {
      log('幼升小活动数据请求失败')
      return isWanted() ? tellFailed(error) : undefined
    }
    if (this.hub.isLeft || !isWanted()) return
    const isOpen = await openPage('upgrade_judge')
    if (isOpen) sound.stop(ARENA_MUSIC)
    log(isOpen ? '打开幼升小进入页界面成功' : '打开幼升小进入页界面失败')
  }

  /** The tournament, for a tap. */
  openSudoKing(entrance: string) {
    openPage('sudoku_king_main', { openType: entrance })
  }

  private async getActivityList() {
    const { btnUpGrade, btnSudoKing } = this.hub
    const list = await loading(CGameInfo.instance().pk.reqGroundActivityList()).then(
      ({ respData }) => listOf(respData),
      () => [],
    )
    if (this.hub.isLeft) return
    if (!list.length) btnUpGrade.visible = btnSudoKing.visible = false
    this.activityList = list.filter(({ code }) => activiytCode.includes(code))
    this.draw()
    if (isUnderWay(this.activityList, activiytCode[SODUKU_KING])) this.kingBtnShow()
  }

  /** Shows the activities as they are at this hour: the arena may have been open for days. */
  draw() {
    for (const [place, activity] of (this.activityList ?? []).entries()) {
      const isOn = isUnderWay(this.activityList, activity.code)
      if (activity.code === activiytCode[SODUKU_KING]) this.place(this.hub.btnSudoKing, place, isOn)
      if (activity.code !== activiytCode[UPGRADE]) continue
      this.place(this.hub.btnUpGrade, place, isOn)
      this.changeUpgradeBtnUI(activity)
    }
  }

  private place(button: Node, place: number, isOn: boolean) {
    button.top = iconTop[place]
    button.visible = isOn
  }

  private changeUpgradeBtnUI({ playStartTime = '', playEndTime = '' }: ArenaActivity) {
    const tool = new CTimeTool()
    const now = getNowTime()
    const days = (tool.getTimeFromLocalTime(playEndTime).getTime() - now.getTime()) / ONE_DAY_TICK
    const text = () => {
      if (now < tool.getTimeFromLocalTime(playStartTime)) return '活动未开始'
      if (days >= 1) return `剩余:${Math.floor(days)}天`
      return days <= 0 ? '活动已结束!' : '即将结束!'
    }
    this.hub.labDay.text = text()
  }

  // The tournament opens by itself

  private async kingBtnShow() {
    // What lay beneath the tournament would lie over its game.
    await this.news()
    if (this.isBusy) return
    const type = this.kingOpenType()
    if (type) return this.openKingItself(type === FROM_STUDENT ? '学生端活动页面及弹窗' : '游乐园活动入口')
    const last = Number(await ofChild.disk.read(SUDO_KING_OPENTIME)) || 0
    const now = getNowTime().getTime()
    if (this.isBusy || (last > 0 && now - last < WEEK)) return
    if (await this.openKingItself('PK竞技场自动弹出')) ofChild.disk.write(SUDO_KING_OPENTIME, now)
  }

  /** The child is about to take its prize, or plays already: nothing may come over that. The next visit will do. */
  private get isBusy(): boolean {
    return !this.hub.isInFront || this.hub.drawUpgradeReward.visible
  }

  /** Nobody tapped: if it doesn't open, the child needn't hear of it. */
  private openKingItself(entrance: string): Promise<boolean> {
    return openPage('sudoku_king_main', { openType: entrance }, { comesByItself: true })
  }

  // The challenge's reward

  private async checkUpgradeReward() {
    const { pk } = CGameInfo.instance()
    try {
      await pk.reqUpgradeCheckReward()
    } catch {
      return warn('幼升小结算奖励接口请求失败')
    }
    const won = pk.getUpgradeCheckReward()
    if (this.hub.isLeft || won?.status !== 0) return
    const { reward, rankIcon } = this.hub
    reward.value = `${won.star}`
    const prize = rewardIconRes.find(([credit]) => won.credit >= credit)
    if (prize) rankIcon.text = prize[1]
    this.offerUpgradeReward(won.id)
  }

  private offerUpgradeReward(id: number) {
    const { drawUpgradeReward, inBox, btnDraw } = this.hub
    drawUpgradeReward.visible = true
    inBox.openSelf()
    btnDraw.on('click', this, () => this.takeUpgradeReward(id))
  }

  /** The window closes, so that nobody has to wait; it comes back if the prize still waits. */
  private async takeUpgradeReward(id: number) {
    const { drawUpgradeReward, btnDraw } = this.hub
    btnDraw.offOwner(this)
    const claiming = this.take(id)
    await loading(atMost(LONGEST_CLAIM, claiming))
    drawUpgradeReward.visible = false
    const isTaken = await claiming
    if (this.hub.isLeft) return
    if (!isTaken && !this.isBusy) {
      onShowTips(isTaken === false ? '领取失败' : '网络不太好，下次再来看看吧')
      if (isTaken === false) this.offerUpgradeReward(id)
    }
    CGameInfo.instance().reqSpriteInfo().catch(log)
  }

  /** Tells whether the child has its prize, if anybody knows. */
  private async take(id: number): Promise<boolean | undefined> {
    const { pk } = CGameInfo.instance()
    try {
      await claim(
        () => pk.reqUpgradeRewardDraw(id),
        () => false,
      )
      return true
    } catch {
      return pk.reqUpgradeCheckReward().then(
        ({ respData }) => respData?.status !== 0,
        () => undefined,
      )
    }
  }
}
