/*
 * Shows stage evaluations that aren't finished as a paged list of cards, and closes itself when
 * none are left. The data comes with the opening request or, once it is older than five seconds,
 * from askStages; both ways end in updateView, which fills the list that paging and the card
 * buttons then read. mStageList is the state they share: it has the order of the cards, so a
 * card's index finds its evaluation. Closing with the box ticked stores the time.
 */
import { clock } from '../../clock/clock'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { SENSOR } from '../../core/analytics/sensor'
import { Page } from '../../core/layout/page'
import { ofChild } from '../../core/session/of_child'
import { formatDate } from '../../core/tools/dates'
import { listOf } from '../../model/answers'
import { askStages, type Evaluation, KIND } from '../../model/check_and_evaluate/evaluations'
import { openHostPage } from '../../model/host_page'
import type { Given } from '../../model/pages/all'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { stage_evaluate_pop as layout } from '../../ui/check_and_evaluate/stage_evaluate_pop'
import { fitLines } from '../fit_text'

/** What was fetched so long ago still holds. */
const FRESH = 5000

/** Reminds of stage evaluations that wait. Who knows about them can have silence for two days. */
export class stage_evaluate_pop extends Page(layout) {
  private mStageList: Evaluation[] = []
  private mRefreshTime = 0
  private readonly leave = () => this.close()

  override setPageData(_open: ParamRespOpenUI, given: Given<'stage_evaluate_pop'>) {
    // Without a timestamp this is 0, so the data counts as stale and is fetched at once.
    this.mRefreshTime = given.timestamp ?? 0
    const { list } = this
    list.scroll.elasticDistance = 10
    list.scroll.elasticTime = 100
    list.onRender(({ btn_review, lab_name }, index) => {
      fitLines(lab_name)
      btn_review.on('click', this, () => this.gotoEvaluate(index))
    })
    list.scroll.on('change', this, this.showPage)
    this.btn_prev.on('click', this, () => this.turn(-1))
    this.btn_next.on('click', this, () => this.turn(1))
    this.btn_close.on('click', this, this.leave)
    if (this.needUpdate) this.updateNetData()
    else this.updateView(given.cardInfos)
  }

  override onPageUnfold() {
    if (this.needUpdate) this.updateNetData()
  }

  override onPageClose() {
    if (this.checkBox.isSelected) ofChild.disk.write(E_NEW_LOCAL_DATA.POP_STAGE_EVA_DATA, clock.now())
  }

  private get needUpdate(): boolean {
    return clock.now() - this.mRefreshTime > FRESH
  }

  private updateNetData() {
    this.still(askStages()).then(
      (items) => {
        this.mRefreshTime = clock.now()
        this.updateView(items)
      },
      () => this.leave(),
    )
  }

  private updateView(items: Evaluation[] | null | undefined) {
    // A missing status becomes NaN, which differs from END, so such an evaluation stays in the
    // list.
    this.mStageList = listOf(items).filter(({ status }) => Number(status) !== E_EVALUATION.END)
    if (!this.mStageList.length) return this.leave()
    this.list.array = this.mStageList.map(({ testImgUrl, name, status }) => ({
      img_evaluate: testImgUrl,
      lab_name: name,
      lab_btn: status === E_EVALUATION.START ? '继续总结' : '开始总结',
    }))
    this.list.visible = true
    // Two fit: with no more than that there is nowhere to turn.
    for (const node of [this.btn_prev, this.btn_next, this.lab_page]) node.visible = this.list.pageCount > 1
    this.showPage()
  }

  private showPage() {
    const { scroll, width, pageCount } = this.list
    const { value, max } = scroll
    // While the list is pulled beyond an end, the label keeps the page it had.
    if (value < 0 || value > max) return
    const count = this.mStageList.length
    // One card's share of the whole content. Five cards in a list 1000 wide with max 1500 give
    // 2500 / 5 = 500; at value 1500 the page is floor(2000 / 1000) + 1 = 3, where without the
    // added card the half-filled last page would read as 2.
    const pitch = (width + max) / count
    this.lab_page.text = count <= 1 ? '1/1' : `${Math.floor((value + pitch) / width) + 1}/${pageCount}`
  }

  /** To the page before or after. */
  private turn(by: -1 | 1) {
    const { scroll, width } = this.list
    // Stopped before the value is read, so the target is worked out from where the list rests.
    scroll.stop()
    const { value, min, max } = scroll
    if (by < 0 ? value <= min : value >= max) return
    const pitch = (width + max) / this.mStageList.length
    // The rounding keeps a card that is cut by the edge in view. With cards of 500 in a width of
    // 1000, next from 250 gives floor(2.5) = 2 and back from 1250 gives ceil(0.5) = 1.
    const index = by < 0 ? Math.max(0, Math.ceil((value - width) / pitch)) : Math.floor((value + width) / pitch)
    this.list.tweenTo(index, 500)
  }

  private gotoEvaluate(index: number) {
    const item = this.mStageList[index]
    if (!item) return
    SENSOR.STUDENT.阶段测评提醒弹窗({
      button_name: '开始阶段测评-测评中心弹窗',
      page_name: '测评中心-提醒阶段测评弹窗',
      evaName: item.name,
      evaStep: `S${item.step}`,
      test_time: formatDate(new Date(clock.now())),
    })
    openHostPage('evaluation_lesson', { ...item, categoryId: KIND.STAGE })
  }
}
