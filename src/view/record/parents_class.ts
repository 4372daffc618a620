/*
 * Shows the camps for parents as a row of cards and opens the one that is tapped. A list that
 * comes with the page is drawn at once if it is an answer, and the service is asked either way.
 * Each answer goes through `refreshWnd`, which keeps the camps in `mWndData`; taps and the arrows
 * of the cards are worked out from there. Suggestions are shown on opening and again on unfolding.
 */
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { EENTRANCE_TITLE } from '../../common/lessons/lessons'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getImageResizerUrl, omission } from '../../core/tools/texts'
import { listOf } from '../../model/answers'
import { KeptFirst } from '../../model/kept_first'
import { CRequestData } from '../../model/lesson/CRequestData'
import type { Given } from '../../model/pages/all'
import { arrowAt, type Camp, openCamp, openDay } from '../../model/record/camps'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { parents_class as layout } from '../../ui/record/camps'
import { NoCards } from '../main_ui/strip/NoCards'
import { suggestions } from '../new_main/suggestions'
import { CampRow } from './CampRow'

/** So wide a description may be; a Chinese letter counts two. */
const TIPS = 40

/** Lessons for parents. */
export class parents_class extends Page(layout) {
  private mWndData: Camp[] = []
  private noCamps!: NoCards
  private readonly row = new CampRow(this)
  private readonly loads = new KeptFirst(this)

  override setPageData(_open: ParamRespOpenUI, params: Given<'parents_class'>) {
    const [list, isAnswer, entrance] = params
    this.titleWnd.text = EENTRANCE_TITLE[entrance] ?? ''
    this.btn_break.on('click', this, () => this.close())
    // A tap on an index that has no camp does nothing.
    this.list.onPointer((event, index) => {
      if (event.type === 'click' && this.mWndData[index]) openCamp(this.mWndData[index], entrance)
    })
    // An answer without a list becomes an empty one, a failure becomes null: `refreshWnd` tells
    // the two apart by that.
    const load = () =>
      this.loads.load<Camp[] | null>(
        CRequestData.question.newCateList(entrance),
        (list) => this.refreshWnd(list ?? []),
        () => this.refreshWnd(null),
      )
    // Has to be made before the first `refreshWnd`, which calls it at once when a list was given.
    this.noCamps = new NoCards(this.lab_noC, { labNothing: this.noTitle, btnAgain: this.btnAgain }, load)
    if (isAnswer) this.refreshWnd(list)
    load()
    suggestions.instance().show(this, 'parentClass')
  }

  override onPageFold() {
    this.row.toStart()
  }

  override onPageUnfold(isAlone = false) {
    if (!isAlone) this.row.toStart()
    suggestions.instance().show(this, 'parentClass')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /**
   * Null means that asking failed, an empty list that there are no camps. The first is passed over
   * if camps are already known, otherwise each gets its own notice.
   */
  refreshWnd(list: Camp[] | null) {
    // Without an answer, those that are known stay.
    if (!list && this.mWndData.length) return
    const camps = listOf(list)
    this.box_c.visible = !!camps.length
    this.noCamps.show(camps.length ? undefined : list ? 'none' : 'failed')
    if (!camps.length) return
    // Must come before the cards are made, since `cardOf` hands `mWndData` to `arrowAt`.
    this.mWndData = camps
    this.row.show(camps.map((camp, i) => this.cardOf(camp, i)))
  }

  /**
   * Counts that are missing are written as 0, so a new camp reads 0次播放 and 共0课.
   */
  private cardOf(camp: Camp, index: number) {
    const { name, coverUrl, playNum = 0, chapterCount = 0, description } = camp
    return {
      lab_title: name,
      lab_count: `${playNum}次播放`,
      lab_time: `${openDay(camp)}开课 共${chapterCount}课`,
      lab_tips: omission(description ?? '', TIPS),
      img: getImageResizerUrl(coverUrl),
      img_jt: arrowAt(index, this.mWndData),
    }
  }
}
