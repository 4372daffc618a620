/*
 * Draws the topics of a category side by side, month after month, on a sheet that slides up when
 * it opens and down before it closes. onPageUnfold fetches the list, both at the start and on a
 * retry, and draw() rebuilds the strip if the answer differs from the one drawn last. The items
 * field holds the newest answer, which the repeat callback searches by id. Once the sheet has slid
 * out and closed, EVENT_TOPIC_BIG_LIST tells the page beneath.
 */
import { EVENT_TOPIC_BIG_LIST } from '../../common/events'
import { E_EVALUATION } from '../../common/lessons/lessons'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { getIsAndroid, getIsOther } from '../../core/tools/device'
import { log } from '../../core/tools/log'
import { stage } from '../../engine/stage'
import { tween } from '../../engine/tween'
import { tellFailed } from '../../model/answers'
import { Again } from '../../model/check_and_evaluate/again'
import {
  CENTER,
  type Evaluation,
  evaluationsIn,
  KIND,
  openReportOf,
  startEvaluationOf,
} from '../../model/check_and_evaluate/evaluations'
import { byMonth } from '../../model/check_and_evaluate/months'
import { KeptFirst } from '../../model/kept_first'
import type { Given } from '../../model/pages/all'
import { fitInto } from '../../runtime/fit'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { Box1 as topicLayout } from '../../ui/check_and_evaluate/Box1'
import { Box2 as monthLayout } from '../../ui/check_and_evaluate/Box2'
import { topic_big_list as layout } from '../../ui/check_and_evaluate/topic_big_list'
import { fitLines } from '../fit_text'
import { NoCards } from '../main_ui/strip/NoCards'

/**
 * Topic and Month aren't opened as pages here: draw() makes them with new and places them in the
 * strip as tiles.
 */
class Topic extends Page(topicLayout) {}
class Month extends Page(monthLayout) {}

/** Where the first month stands, and where the first topic does, on wide screens and on pads. */
const MONTH = { x: 170, y: 24 }
const PLACES = {
  // The others follow, each month so much nearer to the flag at the end of the one before, whose last topic is so wide.
  wide: { x: 255, y: 65, near: 11, last: 498 },
  pad: { x: 322, y: 78, near: 47, last: 756 },
}
/** Beyond the last flag, so that the arrow at the edge doesn't cover it. */
const BEYOND = 100
const SLIDE = 350
/** On wide screens the whole page has so many of its rows: it takes three fifths of them. */
const AROUND = 645
/** Its tab stands out above it. */
const TAB = 80
const MOST = 200

/** All topics of a category, the newest month first, on a sheet over the page of topics. */
export class topic_big_list extends Page(layout) {
  private category: ECLASS_TYPE = ECLASS_TYPE.MATH_COUSE
  private items: Evaluation[] = []
  private lastText = ''
  private readonly loads = new KeptFirst(this)
  private readonly none = new NoCards(this.boxNothing, this, () => this.onPageUnfold())
  private readonly again = new Again((id) => {
    const item = this.items.find((each) => each.id === id)
    if (item) startEvaluationOf(item, KIND.TOPIC)
  }, true)

  override setPageData(_open: ParamRespOpenUI, category: Given<'topic_big_list'>) {
    this.category = Number(category) || this.category
    this._btnDownAll.on('click', this, () => this.closeMyBox())
    const arrows = [this.imgLeft, this.imgRight]
    for (const [i, arrow] of arrows.entries()) {
      if (getIsAndroid()) arrow.visible = false
      arrow.on('click', this, () => this.push(i ? 1000 : -1000))
    }
    // Fitted before hidden is read, since that depends on the box's height and scale.
    fitInto(this._boxAllTest, { rows: getIsOther() ? AROUND : stage.height })
    this._boxAllTest.bottom = this.hidden
    tween(this._boxAllTest, { bottom: 0 }, SLIDE)
    this.onPageUnfold()
  }

  override onPageUnfold() {
    const reqData = { type: this.category, limit: MOST }
    this.loads.load<{ list: Evaluation[] }>(
      [`${CENTER}/subjectEvaluationList`, reqData],
      ({ list }) => this.draw(evaluationsIn(list)),
      (error) => {
        tellFailed(error)
        // Topics from an earlier answer stay on screen when a later request fails.
        if (!this.items.length) this.none.show('failed')
      },
    )
  }

  override onPageClose() {
    this.again.forget()
  }

  /** How far below the page's edge nothing of it is seen. */
  private get hidden() {
    const { height, scaleY } = this._boxAllTest
    // The tab is counted in the box's own units, so it is added before scaling: a height of 600 at
    // scale 1.5 gives -(600 + 80) * 1.5 = -1020.
    return -(height + TAB) * scaleY
  }

  private closeMyBox() {
    tween(this._boxAllTest, { bottom: this.hidden }, SLIDE, {
      done: async () => {
        if (await this.close()) EventNotice.instance().Emit(EVENT_TOPIC_BIG_LIST)
      },
    })
  }

  private push(by: number) {
    const { scroll } = this.ssdd
    scroll.stop()
    // Kept within the ends: from value 300 with max 900, a push of 1000 goes to 900 and, with min
    // 0, one of -1000 goes to 0.
    tween(scroll, { value: Math.max(scroll.min, Math.min(scroll.value + by, scroll.max)) }, 300)
  }

  private draw(items: Evaluation[]) {
    // Renewed even when nothing is drawn, because the repeat callback and the error case read it.
    this.items = items
    this.none.show(items.length ? undefined : 'none')
    const text = JSON.stringify(items)
    // An unchanged answer leaves the tiles as they are. The first answer is drawn even if it is
    // empty, as '[]' differs from ''.
    if (text === this.lastText) return log('全部专题测评列表两次数据一样，不刷新ui')
    this.lastText = text
    this.ssdd.removeChildren(true)
    const places = PLACES[getIsOther() ? 'wide' : 'pad']
    let x = 0
    for (const [i, { year, month, items }] of byMonth(this.items).entries()) {
      const header = new Month()
      header._liang.visible = i === 0
      header._imgNo.visible = i !== 0
      header._lableMonth.text = month && `${month}月`
      header._lableYear.text = year
      // x is the right end of what has been placed. On wide screens a first month with one topic
      // ends at 255 + 498 = 753, so the next header stands at 742 and its topics begin one header
      // width further.
      header.pos(i ? x - places.near : MONTH.x, MONTH.y)
      this.ssdd.addChild(header)
      x = i ? header.x + header.width : places.x
      for (const item of items) {
        const topic = this.topicOf(item)
        topic.pos(x, places.y)
        // In this loop items is the month's own list, which shadows the parameter. The last topic
        // gets its flag and its width before x moves on, so the next month starts from the true
        // end.
        if (item === items.at(-1)) {
          topic._imgEnd.visible = true
          topic.width = places.last
        }
        this.ssdd.addChild(topic)
        x += topic.width
      }
    }
    // Out here items is the parameter again, the whole list; an empty one gets no extra room.
    if (items.length) this.ssdd.scroll.max += BEYOND
  }

  private topicOf(item: Evaluation): Topic {
    const topic = new Topic()
    const isDone = item.status === E_EVALUATION.END
    const isHalf = item.status === E_EVALUATION.START
    topic._lableName.text = item.name ?? ''
    topic._lableInformation.text = `关联课件：${item.courseNames ?? ''}`
    for (const label of [topic._lableName, topic._lableInformation]) fitLines(label)
    // The two flags exclude each other, so a topic shows start, or continue, or the pair of again
    // and report.
    topic._btnStart.visible = !isDone && !isHalf
    topic._btnContione.visible = isHalf
    topic._btnAgain.visible = topic._btnLookReport.visible = isDone
    for (const button of [topic._btnStart, topic._btnContione])
      button.on('click', this, () => startEvaluationOf(item, KIND.TOPIC))
    topic._btnLookReport.on('click', this, () => openReportOf(item, KIND.TOPIC))
    topic._btnAgain.on('click', this, () => this.again.ask(item.id!))
    return topic
  }
}
