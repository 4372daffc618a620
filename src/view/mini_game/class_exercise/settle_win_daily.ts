/*
 * Fills the window that ends a daily level, either straight after a play or as a look back at an
 * old result. `setPageData` picks the answers, hands them with the button callbacks to a
 * `Settlement`, and reports a fresh play to analytics. Replay, redo and explain all pass through
 * the same `alone` guard. They load the map progress before reading the step from it. A fresh
 * result also emits the completion event when the page closes.
 */
import { clock } from '../../../clock/clock'
import { DAILY_STEP, E_DAILY_EVENT } from '../../../common/playground/exercise'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import { Page } from '../../../core/layout/page'
import { debug } from '../../../core/tools/log'
import { oneAtATime } from '../../../core/tools/one_at_a_time'
import { onShowTips } from '../../../core/tools/overlays'
import { loading } from '../../../model/loading'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { difficultyOf } from '../../../model/mini_game/class_exercise/DAILY_PRACTICE'
import type { Answers, ExerciseEnd } from '../../../model/mini_game/class_exercise/records'
import type { Given } from '../../../model/pages/all'
import { newWish } from '../../../model/while_here'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { settle_win_daily as layout } from '../../../ui/mini_game/class_exercise/settle_win_daily'
import { asksAgain } from '../../asks_again'
import { Settlement } from './Settlement'

const art = (name: string) => `pages/main_ui/daily_win/${name}.png`

/** The end of a level of the daily practice; also over the home, where the host may have played it. */
export class settle_win_daily extends Page(layout) {
  private readonly model = CGameInfo.instance().dailyInfo
  /** How the play ended; nothing if the child only looks at an old one. */
  private end: ExerciseEnd | undefined
  /**
   * Falls back to an empty object if the model has nothing, which is why readers below bring their
   * own defaults, such as `testSort = 1`.
   */
  private answers!: Partial<Answers>

  override setPageData(open: ParamRespOpenUI, { bData }: Given<'settle_win_daily'>) {
    // A true result ends this call before `end` is set, so closing in that state emits no
    // completion event.
    if (asksAgain(this, open, () => this.model.askAnswersAgain(bData))) return
    this.end = bData
    this.answers = (bData ? this.model.getAnswerData() : this.model.getLastAnswerData()) ?? {}
    const settlement = new Settlement(this, this.answers as Answers, {
      sounds: 'pages/main_ui/daily_win',
      marks: [art('yxxj_zctz_pic_zhengque'), art('yxxj_zctz_pic_cuowu')],
      alone: 442,
      beside: 632,
      leave: () => this.close(),
      replay: () => this.alone(() => this.play()),
      redo: (wrong) => this.alone(() => this.play(wrong)),
      explain: (index) => this.alone(() => this.explain(index)),
    })
    settlement.show(open, bData)
    this.topicAni.visible = !!bData
    this.detilTitle.visible = !bData
    // A value of 0 swaps in the losing picture; one right answer is enough to keep the skin of the
    // layout.
    if (!settlement.right) this.topicAni.skin = art('img_lose')
    if (bData) this.report(settlement.right)
  }

  override onPageClose() {
    if (this.end) EventNotice.instance().Emit(E_DAILY_EVENT.EVENT_COMPLETE_TIP)
  }

  /** One thing at a time: each of them asks the server first. */
  private readonly alone = oneAtATime((act: () => Promise<unknown>) => act())

  /** Plays the level again, or only its wrong questions. */
  private async play(wrongIndex?: number[]) {
    const { testSort = 1, testSortName, chapterId } = this.answers
    // Over the home nobody has asked for the map yet.
    const isKnown = await loading(this.model.reqMapProgress()).catch(debug)
    // Returns without closing, so the window stays and the child can try again.
    if (!isKnown) return onShowTips('开始游戏失败!')
    // Spreading an undefined `wrongIndex` adds neither key, which makes it a play of the whole
    // level. For an old result `end` is undefined, and so is `preLogId`.
    await this.model.playLevel({
      step: this.model.getMapProgress()?.step,
      level: testSort,
      levelName: testSortName,
      chapterId,
      ...(wrongIndex && { wrongIndex, preLogId: this.end?.logId }),
      leave: () => this.close(),
    })
  }

  /** Has the host explain a question. */
  private async explain(index: number) {
    // Taken before the wait, so that the check after it can tell whether the explanation is still
    // wanted.
    const isWanted = newWish(this)
    const isKnown = await loading(this.model.reqMapProgress()).catch(debug)
    if (!isKnown || !isWanted()) return
    // An empty level list counts as not hard and is reported as S2.
    const isHard = this.model.getMapProgressLevel()[0]?.step === DAILY_STEP.HARD
    // `index` counts from 0 but the reported question from 1: index 0 becomes "1".
    SENSOR.RURIRE.游乐园_每日一练_解析界面打开({
      grade: isHard ? 'S4' : 'S2',
      stage: `${this.answers.testSort}`,
      questId: `${index + 1}`,
      difficulty: isHard ? '挑战' : '简单',
    })
    this.model.explainTo(this.answers, index)
    this.close()
  }

  private report(right: number) {
    // Without fields for this level neither of the two events is sent.
    const fields = this.model.sensorsFun(this.answers.testSort ?? 0)
    if (!fields) return
    const { grade, stage } = fields
    const about = { grade, stage, park_time: `${clock.now()}` }
    const difficulty = difficultyOf(this.model.getMapProgress()?.step)
    SENSOR.RURIRE.游乐园_每日一练_关卡完成({ ...about, rank: `${right}`, difficulty })
    SENSOR.RURIRE.游乐园_每日一练_游戏完成(about)
  }
}
