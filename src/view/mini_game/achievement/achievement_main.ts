/*
 * Shows the child's medals in a list that turns eight at a time, with a tab for each kind, the
 * child's level and the prize pack. Opening fills the list from what the achievement model holds,
 * while level, pack and rewards are asked for side by side and may come in any order. A tab runs
 * `clickTopItem`, then `show` and `hangUp`, which go back to the first page; dots and swipes meet
 * in `moveTo`. Taps that open a page after waiting check first that this is still wanted.
 */
import { isEmptyObject } from '../../../common/convert'
import { E_MESSAGE } from '../../../common/playground/arena'
import { EVENT_ACHIEVEMENT_BY_CLOSE } from '../../../common/playground/game_events'
import { ACHIEVEMENT_TYPE } from '../../../common/playground/playground'
import { E_FORMAT_DATE_TYPE } from '../../../common/time'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { sayAlone } from '../../../core/sound/say_alone'
import { formatDate } from '../../../core/tools/dates'
import { debug, log } from '../../../core/tools/log'
import type { Label } from '../../../engine/nodes/label'
import type { Pointing } from '../../../engine/pointer/pointing'
import { sound } from '../../../engine/sound/sound'
import { listOf, tellFailed } from '../../../model/answers'
import { loading } from '../../../model/loading'
import type { Medal, StagePack } from '../../../model/mini_game/achievement/medals'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { achievement_main as layout } from '../../../ui/mini_game/achievement/achievement_main'
import { asksAgain } from '../../asks_again'
import { fitText } from '../../fit_text'
import { reportMedals } from './report'

const { ALL, EXPLORER, TASK, APPRAISAL, SPIRIT, GROUND } = ACHIEVEMENT_TYPE

const art = (name: string) => `game_res/achievement/page/${name}.png`

/** Medals of a page. */
const pageIndexNum = 8
/** A swipe that is longer turns a page. */
const SWIPE = 200

/** Shapes of medals without a picture of their own, by their kind. */
const defaultIcon: Partial<Record<number, string>> = {
  [EXPLORER]: art('cjgc_hz_none_dun'),
  [TASK]: art('cjgc_hz_none_linx'),
  [APPRAISAL]: art('cjgc_hz_none_liubian'),
  [SPIRIT]: art('cjgc_hz_none_yuan'),
}

/** The hall where the child's medals hang, eight at a time. */
export class achievement_main extends Page(layout) {
  private readonly hub = CGameInfo.instance()
  /**
   * What hangs in the list now. It is emptied while another kind is asked for, whereas `shown`
   * keeps the last result to go back to.
   */
  private currentListData: Medal[] = []
  private currentTab = ALL
  /** The latest medals that came. */
  private shown: { kind: ACHIEVEMENT_TYPE; medals: Medal[] } = { kind: ALL, medals: [] }
  /**
   * Counts from 1, while the list counts its cells from 0.
   */
  private currentPageIndex = 1
  /**
   * Where the last press began, to measure the swipe on release.
   */
  private cMouseX = 0
  private pack: StagePack | undefined

  static override askAhead() {
    CGameInfo.instance().achievement.askAhead()
  }

  override setPageData(open: ParamRespOpenUI, { messageUpGrade }: Given<'achievement_main'>) {
    const { achievement, pk } = this.hub
    // When this says yes, nothing below runs: no handler is set and nothing is read from the
    // model.
    if (asksAgain(this, open, achievement.reqHall)) return
    // Nobody waits for this; if it fails, that is only logged and the page opens all the same.
    if (messageUpGrade) pk.reqReadMessage(null, E_MESSAGE.UPGRADE2021).catch(debug)
    this.btnClose.on('click', this, () => this.close())
    this.btnHelp.on('click', this, () => openPage('achievement_help'))
    this.btnDetail.on('click', this, this.openUserInfo)
    this.btnXin.on('click', this, this.openMail)
    for (const [kind, tab] of this.tabs) tab.on('click', this, () => this.clickTopItem(kind))
    // The list must not run on after a finger leaves it, since `moveTo` decides where it comes to
    // rest.
    this.iconList.scroll.inertia = 0
    // A cell is rendered more than once, so the old handler goes before the new one is set;
    // otherwise one tap would open a medal several times.
    this.iconList.onRender((cell, index) => {
      fitText(cell.childByName<Label>('name')!)
      cell
        .childByName('icon')!
        .offAll('click')
        .on('click', this, () => this.onItemClick(index))
    })
    this.pageList.onRender((cell, index) => {
      cell
        .childByName('btn')!
        .offAll('click')
        .on('click', this, () => this.moveTo(index + 1))
    })
    this.on('press', this, this.press).on('release', this, this.release)
    this.showUser()
    this.showPack()
    this.show(achievement.getmAchievementListData() as Medal[])
    this.checkReward()
    reportMedals(EVENT_KEY.ACHIEVE_SQUARE)
    this.sk.play('star4', true)
    sayAlone('game_res/achievement/music/achi_welcome.wav')
  }

  override onPageClose() {
    sound.stopEffects()
    EventNotice.instance().Emit(EVENT_ACHIEVEMENT_BY_CLOSE)
  }

  /**
   * Used both to set the taps and to light the chosen tab, so a kind and its node are paired only
   * here.
   */
  private get tabs() {
    return [
      [ALL, this.all],
      [EXPLORER, this.one],
      [TASK, this.two],
      [APPRAISAL, this.three],
      [SPIRIT, this.four],
      [GROUND, this.five],
    ] as const
  }

  /**
   * 17 medals take 3 pages; none take 0.
   */
  private get pages(): number {
    return Math.ceil(this.currentListData.length / pageIndexNum)
  }

  /** Shows the medals of a kind, unless another one was tapped meanwhile. If they can't be had, those from before stay. */
  private async clickTopItem(kind: ACHIEVEMENT_TYPE) {
    const { shown } = this
    // The tab lights up and the list empties at once, before the answer is there.
    this.turnTo(kind)
    this.hangUp([])
    const { achievement } = this.hub
    const asking = achievement.reqAchievementListData(kind, kind === GROUND ? 1 : 0)
    const answer = await this.still(loading(asking), 'medals').catch(tellFailed)
    // Must come before `show`, which stores the current tab together with the medals. The other
    // way round, the old medals would be kept under the kind that failed.
    if (!answer) this.turnTo(shown.kind)
    this.show(answer ? (answer.respData as Medal[]) : shown.medals)
  }

  private turnTo(kind: ACHIEVEMENT_TYPE) {
    this.currentTab = kind
    for (const [of, tab] of this.tabs) tab.childByName('bg')!.visible = of === kind
  }

  private show(list: Medal[] | null | undefined) {
    const medals = listOf(list)
    this.shown = { kind: this.currentTab, medals }
    this.hangUp(medals)
    // Set after `hangUp`, which hides it. So an empty result says so, but the list emptied during
    // a request doesn't.
    this.labEmpty.visible = !medals.length
  }

  private hangUp(medals: Medal[]) {
    this.currentListData = medals
    this.labEmpty.visible = false
    this.currentPageIndex = 1
    this.hang()
    this.iconList.scrollTo(0)
    this.updatePage()
  }

  private hang() {
    const { achievement } = this.hub
    // Worked out anew each time, so calling `hang` again is enough to take the sign off a medal
    // whose news are gone.
    const fresh = achievement.getNewUserMedieIDArr(achievement.getmAchievementBadgeData())
    this.iconList.array = this.currentListData.map((medal) => ({
      icon: getSkin(medal),
      name: medal.name,
      newType: { visible: achievement.getAchievementIsNew(fresh, medal.id) },
    }))
  }

  /** A dot for each page, if there are several. */
  private updatePage() {
    const { pages, pageList, iconList } = this
    pageList.visible = pages > 1
    pageList.repeatX = Math.max(1, pages)
    // Each dot takes 30 with 4 between them: 3 pages give 3 * 30 + 2 * 4 = 98. The row is then
    // centred on the list.
    pageList.width = pages * 30 + (pages - 1) * 4
    pageList.x = iconList.x + (iconList.width - pageList.width) / 2
    pageList.array = Array.from({ length: pages > 1 ? pages : 0 }, (_, i) => ({
      btn: art(i + 1 === this.currentPageIndex ? 'cjgc_pic_point_sel' : 'cjgc_pic_point_board'),
    }))
  }

  private press({ x }: Pointing) {
    this.cMouseX = x
  }

  private release({ x }: Pointing) {
    // Positive when the finger went left: pressed at 900 and released at 650 gives 250, which is
    // enough to turn to the next page. A shorter way glides back to the page it was on.
    const way = this.cMouseX - x
    if (Math.abs(way) >= SWIPE) this.moveTo(this.currentPageIndex + Math.sign(way))
    else if (this.pages > 1) this.moveTo(this.currentPageIndex)
  }

  /** The last page ends with the last medal. */
  private moveTo(page: number) {
    if (this.pages <= 1) return debug('只有一页,不允许翻页')
    // Keeps to the pages there are: a swipe past page 3 of 3 asks for 4 and gets 3 again.
    this.currentPageIndex = Math.max(1, Math.min(page, this.pages))
    this.updatePage()
    // Page 3 begins at cell (3 - 1) * 8 = 16.
    this.iconList.tweenTo((this.currentPageIndex - 1) * pageIndexNum, 300)
  }

  /** Shows a medal with its levels; it is new no more. */
  private async onItemClick(index: number) {
    const { achievement } = this.hub
    // Taken before anything is waited for, so that it can tell afterwards whether this tap still
    // counts.
    const isWanted = newWish(this)
    const medal = this.currentListData[index]
    const news = achievement.getAchievementID(medal.id) ?? []
    if (news.length) {
      // The request gets a copy, as the same array goes to `deleteBadgeData` next. The sign goes
      // without waiting for the answer, and stays away on this page even if the request fails.
      achievement.reqReadMessageNew([...news]).catch(debug)
      achievement.deleteBadgeData(news)
      this.hang()
    }
    const answer = await loading(achievement.reqAchievementItemData(medal.id)).catch(tellIf(isWanted))
    if (answer && isWanted())
      log((await openPage('achievement_win', { id: medal.id })) ? '打开成就成功' : '打开成就失败')
  }

  /** The level of the last visit stands until the new one is known. */
  private async showUser() {
    const { achievement } = this.hub
    const show = () => {
      // Without user data the level is left empty, not written as undefined.
      this.level.text = `${achievement.getmAchievementUserData()?.level ?? ''}`
    }
    show()
    await this.still(loading(achievement.reqAchievementUserData(), this)).catch(debug)
    show()
  }

  /** The prize for the last stage of the course, and what else came with it. */
  private async showPack() {
    // A failure is only logged, and the prize's fields stay as they were.
    const answer = await this.still(loading(this.hub.achievement.reqStudentUpgradeData2021())).catch(debug)
    if (!answer) return
    const pack = answer.respData as StagePack | null
    const { prize, info, letter } = pack ?? {}
    // A missing pack, a missing prize and a prize without fields all count as none.
    if (!prize || isEmptyObject(prize)) {
      this.labStudName.text = '当前还未获得奖项'
      this.labNoScore.visible = true
      return
    }
    // Kept for `openMail`, which hands it to the mail page.
    this.pack = pack!
    SENSOR.STUDENT.学生端_升阶礼包_游乐园展示({ browsePage: '奖杯' })
    this.labStudName.text = prize.prizeName ?? ''
    this.labGetDate.text = `获得时间：${dayOf(prize.sendTime)}`
    this.imgType.skin = prize.picture ?? ''
    this.labGetDate.visible = this.imgType.visible = true
    // Either picture is enough to offer the mail.
    this.btnXin.visible = !!(info?.picture || letter?.picture)
  }

  private openMail() {
    SENSOR.STUDENT.学生端_升阶礼包_游乐园展示({ browsePage: '信箱' })
    openPage('grade_mail', { message: this.pack })
  }

  private async checkReward() {
    const { achievement, pk } = this.hub
    const isWanted = newWish(this)
    // Turns the outcome into yes or no, so a failure ends here without a word to the child.
    const isHere = await pk.unReadMessage([E_MESSAGE.ACHIEVEMENT_LEVEL_UP, E_MESSAGE.ACHIEVEMENT_BADGE]).then(
      () => true,
      () => false,
    )
    if (!isHere || !isWanted()) return
    // Read only after the wait above, and the reward page opens only if there is a message for it.
    if (!achievement.getmAchimentRewardMessage()?.length) return log('不需要弹出奖励界面')
    log((await openPage('achievement_reward')) ? '打开成就奖励成功' : '打开成就奖励失败')
  }

  private async openUserInfo() {
    const isWanted = newWish(this)
    const answer = await loading(this.hub.achievement.reqAchievementUserData()).catch(tellIf(isWanted))
    // A failed request and one no longer wanted end alike, with only a log line here.
    if (!answer || !isWanted()) return log('请求成就信息失败')
    log((await openPage('achievement_user')) ? '打开成就成功' : '打开成就失败')
  }
}

/** A child that has gone on hears nothing of what it no longer waits for. */
const tellIf = (isWanted: () => boolean) => (error: unknown) => {
  // Returns nothing in either case, so after a failure the caller's `answer` is undefined and its
  // check stops it.
  if (isWanted()) tellFailed(error)
}

/**
 * An empty `iconUrl` counts as none, too. Then the shape of the kind is used, and a kind without a
 * shape gets an empty skin.
 */
const getSkin = ({ type, iconUrl }: Medal): string => iconUrl || defaultIcon[type] || ''

/** 2020.03.10 */
export const dayOf = (seconds = 0): string =>
  formatDate(new Date(seconds * 1000), E_FORMAT_DATE_TYPE.DATE).replaceAll('-', '.')
