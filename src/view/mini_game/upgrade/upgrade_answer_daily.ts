/*
 * Shows how one level was answered: the counts, a ring for the accuracy and one cell per question
 * that opens its analysis. The level comes with the page's data or, if that has none, from the
 * device's disk; load then asks the server for the answers and show fills the page from them.
 * Playing again, whole or just the wrong questions, goes through ChallengeStart, which reports
 * when it is busy so that further taps are turned down. When the host tells that a round has
 * ended, the same loading runs again.
 */
import { clock } from '../../../clock/clock'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { EVENT_BUYAFTER_OPGM_TIP, EVENT_RETURN_PICKET_YES_AGAIN_TIP } from '../../../common/playground/game_events'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { ofDevice } from '../../../core/session/of_device'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { sound } from '../../../engine/sound/sound'
import { openHostPage } from '../../../model/host_page'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import type { ChallengeAnswers, ChallengeLevel } from '../../../model/mini_game/upgrade/Challenge'
import { answerKey, ChallengeStart, forgetPlay } from '../../../model/mini_game/upgrade/ChallengeStart'
import { openPage } from '../../../model/open_page'
import type { Given } from '../../../model/pages/all'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { upgrade_answer_daily as layout } from '../../../ui/mini_game/upgrade/upgrade_answer_daily'
import { closer, darken } from '../common_win/window'

const RIGHT = 1
const FAULT = '当前关卡挑战信息错误，请重试!'

/** How a level was answered; it can be played again, or only what was wrong. */
export class upgrade_answer_daily extends Page(layout) {
  /**
   * Once known it is kept: load reads the disk only while this is undefined.
   */
  private level: ChallengeLevel | undefined
  /**
   * Stays undefined until an answer with a list of questions has come; practice and explain start
   * nothing without it.
   */
  private answers: ChallengeAnswers | undefined
  private leave!: () => Promise<boolean>
  /**
   * False while the game reports itself busy. The host's requestOpenViewResult message sets it
   * back too, so a tap is not refused for longer than needed.
   */
  private allow = true
  /**
   * Must stand before notices, which takes its handlers from this object; fields are set up in the
   * order they are written.
   */
  private readonly game = new ChallengeStart((isBusy) => this.wait(isBusy), true)
  private readonly notices = {
    [EVENT_RETURN_PICKET_YES_AGAIN_TIP]: this.game.resume,
    [EVENT_BUYAFTER_OPGM_TIP]: this.game.buyAfterOpen,
  }

  override setPageData(open: ParamRespOpenUI, { mapData }: Given<'upgrade_answer_daily'>) {
    // Set before the listeners below, because they are handed the function itself and not a look
    // at the field.
    this.leave = closer(this, this.board, this.bg)
    this.level = mapData
    for (const node of [this.btnClose, this.bg]) node.on('click', this, this.leave)
    this.btnRegame.on('click', this, () => {
      if (this.allow && this.level) this.game.start(this.level)
      else log('连续点击')
    })
    this.btnWrongTest.on('click', this, this.practice)
    // A cell can be rendered again, for the same or another index. Without offAll the earlier
    // listener would stay, and one tap would open several analyses.
    this.titleList.onRender((cell, index) => {
      cell
        .childByName('answer')!
        .offAll('click')
        .on('click', this, () => this.explain(index))
    })
    // The end of a round played on the host's side arrives here and leads to a new load.
    open.onMessage<{ backCode?: number }>(E_MESSAGE_KEY.EVENT_upgrade_return, (end) => this.played(end), this)
    // The host has opened something: taps count again. That may be the loading animation itself, which stays.
    open.onMessage('requestOpenViewResult', () => (this.allow = true), this)
    EventNotice.instance().AddNotices(this, this.notices)
    sound.stopMusic()
    darken(this.bg)
    this.load()
  }

  override onPageClose() {
    this.game.leave()
  }

  /**
   * Fills the page in two steps, the level first and then its answers. It runs on opening and
   * after each round; a level already held is used again, so the second time just the answers are
   * fetched.
   */
  private async load() {
    // After a restart only the device knows which level it is.
    this.level ??= (await this.still(ofDevice.disk.read<{ mapData?: ChallengeLevel }>(answerKey(), true)))?.mapData
    if (!this.level) {
      onShowTips(FAULT)
      return this.showEmpty()
    }
    const { pk } = CGameInfo.instance()
    const asking = pk.reqUpgradeAnswerDaily(CPlayerInfo.instance().getUserId(), this.level.test.id)
    // A failed request goes to debug instead of breaking off load, so the tip and the empty look
    // below still come.
    const answer = await this.still(loading(asking)).catch(debug)
    if (!answer) onShowTips(FAULT)
    const answers = answer?.respData
    // An answer without a list counts as empty as well, since show maps over that list. In that
    // case no tip appears, just the empty look.
    if (!Array.isArray(answers?.questionList)) return this.showEmpty()
    this.answers = answers
    this.showEmpty(false)
    this.show(answers)
  }

  /**
   * Switches between two groups that are not shown together: the results with their two buttons,
   * and the signs for no data.
   */
  private showEmpty(isEmpty = true) {
    this.uiBox.visible = this.btnRegame.visible = this.btnWrongTest.visible = !isEmpty
    this.zanwu.visible = this.wushuju.visible = isEmpty
  }

  /**
   * False as long as there are no answers. With 10 right of 10 it is true, and then the second
   * button leaves the page instead of starting a practice.
   */
  private get isPerfect(): boolean {
    return !!this.answers && this.answers.trueCount === this.answers.totalCount
  }

  private show({ questionList, name, totalScore, trueCount, errorCount, time, accuracy }: ChallengeAnswers) {
    this.titleIcon.text = this.isPerfect ? '你的表现太优秀了' : '继续努力哦!'
    this.wrongIcon.text = this.isPerfect ? '先退出了' : '错题重练'
    this.titleName.text = name ?? ''
    this.scoreFc.text = `${totalScore ?? 0}分`
    this.trueFc.text = `${trueCount ?? 0}题`
    this.falseFc.text = `${errorCount ?? 0}题`
    this.timeFc.text = time ?? ''
    this.pFc.text = accuracy ?? ''
    // Cells count from 01: index 0 gives "01", index 9 gives "10". A status other than RIGHT gets
    // the picture for wrong.
    this.titleList.array = questionList.map(({ status }, i) => ({
      answer: `game_res/upgrade/page/yxxj_zctz_pic_${status === RIGHT ? 'zhengque' : 'cuowu'}.png`,
      answerFc: `${i + 1}`.padStart(2, '0'),
    }))
    // parseInt takes the leading whole number: "85%" becomes 85 and 306 degrees, "66.7%" becomes
    // 66. Text without leading digits gives NaN, which turns into 0.
    this.fill((Number.parseInt(accuracy ?? '', 10) || 0) * 3.6)
  }

  /** The ring grows from the top to the share of right answers. */
  private fill(angle: number) {
    const ring = this.masks
    // The top lies at -90 degrees, so 306 degrees end at 216. The cap keeps a share above 100%
    // from going round twice.
    const end = Math.min(angle, 360) - 90
    // A full ring is set to 270 at once; a smaller one starts at the top with nothing filled.
    ring.endAngle = angle >= 360 ? end : -90
    // What is left of an earlier one would go on to its own end.
    clock.clearAll(ring)
    // Adds 2 degrees a step and is cut off at the end, so it can't overshoot: 306 degrees take 153
    // steps. At 0 degrees the first step already finds the end reached and clears the loop.
    const grow = () => {
      ring.endAngle = Math.min(ring.endAngle + 2, end)
      if (ring.endAngle >= end) clock.clear(ring, grow)
    }
    clock.loop(25, ring, grow)
  }

  /**
   * The order of the checks matters: a perfect result leaves the page even while the game is busy,
   * and the tap is counted in the statistics before a busy game turns it down.
   */
  private async practice() {
    const { level, answers, allow } = this
    if (this.isPerfect) return void this.leave()
    if (!level || !answers) return
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.PRACTICE, reqObj: { ChallengeLvID: level.level } })
    if (!allow) return log('连续点击')
    // Gathers the places of the wrong answers, counted from 0: with right, wrong, right, wrong the
    // list is [1, 3].
    const wrong = answers.questionList.flatMap(({ status }, i) => (status === RIGHT ? [] : [i]))
    await this.game.redo(level, wrong, answers.logId)
  }

  /**
   * The statistics number questions from 1, while the detail page gets the index from 0 together
   * with the whole list.
   */
  private explain(index: number) {
    const { level, answers } = this
    if (!level || !answers) return
    const reqObj = { ChallengeLvID: level.level, SubjectID: index + 1 }
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.SUBJECTANALYSIS, reqObj })
    const { gameUrl, courseConfig, gameCode: courseKey, questionList: topicArray, totalCount } = answers
    const { id: testId, testName } = level.test
    const question = { testId, level: level.level, gameUrl, testName, courseConfig, courseKey }
    openHostPage('upgrade_detail', { ...question, topicArray, index, totalCount })
  }

  /**
   * The stored play is forgotten before load asks again. A backCode of 0 also opens the ranking on
   * the way.
   */
  private played({ backCode }: { backCode?: number }) {
    sound.stopMusic()
    if (backCode === 0) openPage('upgrade_list')
    forgetPlay()
    this.load()
  }

  private wait(isBusy: boolean) {
    this.allow = !isBusy
  }
}
