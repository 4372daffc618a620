/*
 * Shows up to four kinds of evaluation as linked pictures and opens the page that belongs to the
 * tapped one. The chosen category decides what those pages are told; choosing another also loads
 * the kinds anew. A load fills both the pictures and the ids behind them, so a tap finds its kind
 * by position. If it fails, the page stands empty and asks again on a timer until it is folded.
 * Apart from that, a first opening may remind of stage evaluations that aren't finished.
 */
import { clock } from '../../clock/clock'
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { E_PAGE_TYPE } from '../../common/page_types'
import { E_NEW_LOCAL_DATA } from '../../common/storage_keys'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ofChild } from '../../core/session/of_child'
import { DateUtils } from '../../core/tools/DateUtils'
import { debug } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import type { Label } from '../../engine/nodes/label'
import { listOf, tellFailed } from '../../model/answers'
import { askStages, CENTER, KIND } from '../../model/check_and_evaluate/evaluations'
import { CPopTool } from '../../model/home/CPopTool'
import { KeptFirst } from '../../model/kept_first'
import { withoutRing } from '../../model/loading'
import { openPage } from '../../model/open_page'
import { E_PARAM_PASS_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { assessment_center as layout } from '../../ui/check_and_evaluate/assessment_center'
import { suggestions } from '../new_main/suggestions'

/** The rows of the category chooser: what the button then says, and what the topics are called. */
const CATEGORIES = [
  { category: ECLASS_TYPE.MATH_COUSE, button: '思维课程', topics: '青栗益智专题探索' },
  { category: ECLASS_TYPE.SD_COUSE, button: '数独专题', topics: '数独专题探索' },
  { category: ECLASS_TYPE.CAL_COUSE, button: '运算专题', topics: '运算专题探索' },
] as const
/**
 * The children of the box before this one are not rows: row 0 is child 2, and its index is also
 * that of its category.
 */
const FIRST_ROW = 2

const DAYS_OF_SILENCE = 2

/** Ms after which an empty page asks again. */
const ASK_AGAIN = 8000

interface Kind {
  id: number
  imgUrl: string
}

/** From the middle of one picture to that of its neighbour, at least. */
const APART = 550

/** Where a child finds out what it can do. Each kind of evaluation has a list of its own. */
export class assessment_center extends Page(layout) {
  private chosen: (typeof CATEGORIES)[number] = CATEGORIES[0]
  /**
   * The id of the kind behind each picture, by position. It is as long as the list shown, so a
   * position without a kind gives undefined.
   */
  private numType: number[] = []
  private readonly loads = new KeptFirst(this)
  private readonly pictures = [this.imgAss1, this.imgAss2, this.imgAss3, this.imgAss4]
  private readonly links = [this.imgCircle1, this.imgCircle2, this.imgCircle3]
  /**
   * Taken from the layout before anything moves; `show` puts the pictures back here before it
   * centres one or two of them.
   */
  private readonly places = this.pictures.map(({ x, y }) => ({ x, y }))

  override setPageData(open: ParamRespOpenUI) {
    this._btnBack.on('click', this, () => {
      this.close()
      CDataStatistics.reqDataStatistics(E_DATA_TYPE.THREE, EVENT_KEY.IN_TEST)
    })
    // The id is read at the tap and not here, where no kinds are loaded yet.
    for (const [i, picture] of this.pictures.entries()) picture.on('click', this, () => this.openKind(this.numType[i]))
    this._btnLead.on('click', this, () => openPage('lead_assess', {}))
    this._btnSelect.on('click', this, () => (this._centerScreen.visible = true))
    this._btnBlackMeng.on('click', this, () => (this._centerScreen.visible = false))
    for (const [i, row] of this.rows.entries()) row.on('click', this, () => this.choose(i))
    // Only marks the row: the first category is chosen from the start, and `choose` would load the
    // kinds a second time.
    this.markRow(0)
    this.onPageUnfold()
    CPopTool.reqActivityPop(E_PAGE_TYPE.ASSESSMENT_CENTER, this)
    // After a restart the family has read it, or it comes back by itself.
    if (open.paramsPassType !== E_PARAM_PASS_TYPE.RECOVER) this.remindOfStages()
  }

  override onPageUnfold() {
    this.load()
    suggestions.instance().show(this, 'assessmentClassification')
  }

  /**
   * A folded page asks no more by its timer; unfolding loads at once.
   */
  override onPageFold() {
    clock.clear(this, this.loadAgain)
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /**
   * `isAgain` marks a try made by the timer. Its failure isn't told to the family, who would
   * otherwise get the same message every 8 seconds, but it does set the timer for the next try.
   */
  private load(isAgain = false) {
    // A load from elsewhere, such as a new category, takes the place of the try that was due.
    clock.clear(this, this.loadAgain)
    this.loads.load<Kind[] | null>(
      [`${CENTER}/getEvaluationCategoryList`],
      (kinds) => this.show(kinds ?? []),
      (error) => {
        if (!isAgain) tellFailed(error)
        this.show([])
        clock.once(ASK_AGAIN, this, this.loadAgain)
      },
    )
  }

  private loadAgain() {
    withoutRing(() => this.load(true))
  }

  /** One kind stands in the middle, two on both sides of it. */
  private show(kinds: Kind[]) {
    const shown = kinds.slice(0, this.pictures.length)
    this.numType = shown.map(({ id }) => id)
    this.pictures.forEach((picture, i) => {
      picture.visible = i < shown.length
      if (shown[i]) picture.skin = shown[i].imgUrl
      // An earlier list of one or two kinds may have moved it.
      picture.pos(this.places[i].x, this.places[i].y)
    })
    // A link joins two neighbours, so there is one less than there are pictures: three kinds show
    // two links, one kind or none shows no link.
    for (const [i, link] of this.links.entries()) link.visible = i < shown.length - 1
    const [first, second] = this.places
    const [left, right] = this.pictures
    const middle = this.panel.width / 2
    if (shown.length === 1) left.x = middle
    this.links[0].x = (first.x + second.x) / 2
    if (shown.length !== 2) return
    // Two pictures stand at equal distances from the middle, as far apart as in the layout but at
    // least 550. With places 400 apart and a middle of 960, half is 275 and they stand at 685 and
    // 1235.
    const half = Math.max(APART, second.x - first.x) / 2
    left.x = middle - half
    // Takes the height of the first place, so that both stand on one line and the link between
    // them is level.
    right.pos(middle + half, first.y)
    this.links[0].x = middle
  }

  private openKind(kind: number | undefined) {
    const { category, topics } = this.chosen
    const { attendClass } = CPlayerInfo.instance().getPlayerInfo() ?? {}
    if (kind === KIND.TOPIC) {
      const params = { _type: ECLASS_TYPE.MATH_COUSE, _lableTip: topics, step: attendClass }
      return openPage('topic_assessment_fold', params)
    }
    if (kind === KIND.GRADE) return openPage('sudoku_score_assess', { type: category })
    // Also stops a kind this client has no page for, and undefined, before an entry is counted in
    // the statistics.
    if (kind !== KIND.STAGE && kind !== KIND.CAMP && kind !== KIND.CAMP_OLD) return
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.OTHER, EVENT_KEY.ENTER_STAGEEVA)
    if (kind === KIND.STAGE) openPage('stage_assess', attendClass)
    else openPage('assess_mathe_finish', { courseType: category })
  }

  private get rows(): Node[] {
    return this.boxRows.children.slice(FIRST_ROW)
  }

  private choose(index: number) {
    this.chosen = CATEGORIES[index]
    this.markRow(index)
    this._lableSelect.text = this.chosen.button
    this._centerScreen.visible = false
    this.load()
  }

  private markRow(index: number) {
    this.rows.forEach((row, i) => {
      row.childByName('bg')!.visible = i === index
      row.childByName<Label>('text')!.color = i === index ? '#FFFFFF' : '#666666'
    })
  }

  /** Unless the child has said within two days that it knows. */
  private async remindOfStages() {
    // Nothing stored counts as 0, which means not muted.
    const muted = Number((await this.still(ofChild.disk.read(E_NEW_LOCAL_DATA.POP_STAGE_EVA_DATA))) ?? 0)
    if (muted && !DateUtils.isAfterNDayNow(muted, DAYS_OF_SILENCE)) return
    const cardInfos = listOf((await this.still(askStages()).catch(debug)) || null)
    // The status is compared as a number, so '3' and 3 are the same. A missing one becomes NaN and
    // counts as unfinished; an empty list opens nothing.
    if (!cardInfos.some(({ status }) => Number(status) !== E_EVALUATION.END)) return
    openPage('stage_evaluate_pop', { cardInfos, timestamp: clock.now() })
  }
}
