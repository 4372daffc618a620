/*
 * One page with three uses, picked by `viewType`: missed lessons, trial lessons and a search. The
 * first two ask the model as soon as the page gets its data, while the search waits for the event
 * that SearchBox raises on this page. Whatever comes back ends in `show`, which gives the records
 * to the one row of cards.
 */
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_COURSE_TYPE } from '../../common/lessons/cards'
import { wordsOn } from '../../component/look/words'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { onShowTips } from '../../core/tools/overlays'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { MyClassModel } from '../../model/myclass/MyClassModel'
import type { MyClassRecord } from '../../model/myclass/records'
import type { Given } from '../../model/pages/all'
import { E_RESOLUTION_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { myclass_child as layout } from '../../ui/myclass/myclass_child'
import { suggestions } from '../new_main/suggestions'
import { CardRow } from './CardRow'
import { card } from './card'
import { SearchBox } from './SearchBox'

const { TYPE_MISSION, TYPE_TEST, TYPE_SEARCH, STR_MY_MISSION, STR_TRY } = MyClassConst
const ALL = -1
/** Missed lessons that wait to be made up for, and those that were. */
const [WAITING, MADE_UP] = [1, 2]

type Params = Given<'myclass_child'>

/** Missed lessons, trial lessons, or lessons that the child looks for. */
export class myclass_child extends Page(layout) {
  private params!: Params
  /**
   * True at first, so the first request is for lessons that still wait. `askForMissed` reads it,
   * so `turnTo` has to change it before asking again.
   */
  private isReadyMissLesson = true
  /**
   * `params` isn't set yet when the row is built. The callback reads it only when a card is made,
   * which is after `setPageData`.
   */
  private readonly row = new CardRow<MyClassRecord>(this.view_content, (record) =>
    new card().setCardData(record, this.params.viewType),
  )

  override setPageData(open: ParamRespOpenUI, params: Given<'myclass_child'>) {
    // CardRow reads this flag from the shared instance for its spaces, so it has to be set before
    // the first cards are made.
    MyClassControl.ins().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    MyClassControl.ins().registChildView(this)
    this.params = params
    const { viewType } = params
    for (const node of [this.box_select_top, this.img_rules, this.lab_rules]) node.visible = viewType === TYPE_MISSION
    this.box_search.visible = viewType === TYPE_SEARCH
    this.img_title.visible = viewType !== TYPE_SEARCH
    this.img_return.on('click', this, () => this.close())
    if (viewType === TYPE_MISSION) this.showMissLessonView()
    else if (viewType === TYPE_TEST) this.showTestLessonView()
    else if (viewType === TYPE_SEARCH) this.showSearchView()
  }

  override onPageUnfold() {
    suggestions.instance().show(this, 'myCourses')
  }

  override onPageClose() {
    // Undoes the registration made in `setPageData`, so that the shared control doesn't hold on to
    // a closed page.
    MyClassControl.ins().unRegistChildView()
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  private showMissLessonView() {
    this.lab_title.text = STR_MY_MISSION
    this.lab_left.on('click', this, this.turnTo, [true])
    this.lab_right.on('click', this, this.turnTo, [false])
    this.img_rules.on('click', this, () => MyClassControl.ins().enableMakeUpMissedTip(true))
    this.askForMissed()
  }

  private showTestLessonView() {
    this.lab_title.text = STR_TRY
    this.fill(MyClassModel.ins.requestTestLesson(E_COURSE_TYPE.TRY))
  }

  private showSearchView() {
    // No field is needed: the listeners that the box adds to this page's nodes keep it alive.
    new SearchBox(this)
    this.on(MyClassConst.EVENT_UI_SEACHE_BOX, this, this.confirmSerachText)
  }

  /** To the lessons that wait, or to those that were made up for. */
  private turnTo(isReady: boolean) {
    // A click on the side that is already chosen asks for nothing.
    if (isReady === this.isReadyMissLesson) return
    this.isReadyMissLesson = isReady
    const { lab_left, lab_right, img_select } = this
    const [chosen, other] = isReady ? [lab_left, lab_right] : [lab_right, lab_left]
    img_select.x = chosen.x - 3
    Object.assign(chosen, wordsOn('orange', chosen.fontSize))
    // The stroke is set to 0 first, in case the label still has one from when it was chosen.
    Object.assign(other, { stroke: 0, ...wordsOn('white', other.fontSize) })
    this.askForMissed()
  }

  private askForMissed() {
    this.fill(MyClassModel.ins.requestMyMissLesson(ALL, ALL, this.isReadyMissLesson ? WAITING : MADE_UP))
  }

  private async confirmSerachText(keyword: string) {
    const { catePid, grade } = this.params
    const found = await this.still(MyClassModel.ins.requestSearchLesson(keyword, catePid, grade), 'lessons')
    // Without an answer, the cards and the count of the last search stay. An empty list is an
    // answer: it hides the count and replaces the cards.
    if (!found) return onShowTips('没有搜索成功，请重试')
    if (found.length) this.lab_result.text = `共搜索到课程${found.length}节`
    this.lab_result.visible = found.length > 0
    this.show(found)
  }

  private async fill(answer: Promise<MyClassRecord[] | undefined>) {
    // Unlike in the search, a missing answer counts as an empty list here, so the row is emptied
    // in both cases.
    this.show((await this.still(answer, 'lessons')) ?? [])
  }

  private show(records: MyClassRecord[]) {
    // The hint comes on top of the picture that the row itself shows for an empty list.
    if (!records.length) onShowTips('暂时没有课程！')
    this.row.show(records)
  }
}
