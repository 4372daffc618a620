/*
 * Fills a row with topic courses and does what a tap on one of them asks for, while a `Source`
 * says where the courses come from. `load` asks the source, compares the answer with the one on
 * show, draws it and keeps it; a failure leaves the old cards standing or, if there are none,
 * brings up `noCards`. A tap goes by its index to `courses`, and by `actionOf` to one of the
 * `actions`. The constructor only wires the nodes, so the page has to call `load` or `refresh` for
 * the first cards.
 */
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { EN_CARD } from '../../../common/lessons/english'
import { EventNotice } from '../../../core/event/EventNotice'
import { closePage } from '../../../core/layout/close_page'
import type { NodesOf } from '../../../core/layout/layout'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { getIsOther } from '../../../core/tools/device'
import { log, warn } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import type { Node } from '../../../engine/node'
import { listOf, tellFailed } from '../../../model/answers'
import { CEnOpenPage } from '../../../model/en_main_ui/CEnOpenPage'
import {
  actionOf,
  askBookingCode,
  askTopicIntroduction,
  E_TOPIC_COURSE_TYPE,
  type TopicAction,
  type TopicCourse,
} from '../../../model/en_main_ui/topics'
import { loading } from '../../../model/loading'
import { openPage } from '../../../model/open_page'
import { newWish } from '../../../model/while_here'
import { fitInto } from '../../../runtime/fit'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import type { en_topic_my_list } from '../../../ui/en_main_ui/en_topic_course/en_topic_my_list'
import { BEACH } from '../../../ui/en_main_ui/en_topic_course/topic_parts'
import { NoCards } from '../../main_ui/strip/NoCards'
import { courseRow, endRow } from './topic_row'

const { LOOK_COURSE, GO_PRE, TEACHER_CONTACT, THE_END } = E_TOPIC_COURSE_TYPE

const GLIDE = 500

const say = (text: string) => openPage('en_un_topic', { text })

/**
 * What differs between the pages that show such a row. `coursesOf` is called when the answer has
 * come and not when it was asked for, so it goes by the page's state at that moment.
 */
interface Source<Answer> {
  /** The list holds what the child has booked. */
  isOwn: boolean
  ask(): Promise<Answer | null>
  coursesOf(answer: Answer): TopicCourse[] | null | undefined
  /** Another answer is shown now. */
  drawn?(): void
  /** What was asked for didn't come: what is shown stays. */
  lost?(): void
}

/** A row of topic courses, and what its cards and the buttons round it do. */
export class TopicCards<Answer extends object[]> {
  /** The answer that is shown. */
  answer: Answer | undefined
  /**
   * Card i of the list belongs to `courses[i]`; the list has one row more, its end.
   */
  private courses: TopicCourse[] = []
  private readonly noCards: NoCards

  constructor(
    private readonly page: Node,
    private readonly nodes: NodesOf<typeof en_topic_my_list>,
    open: ParamRespOpenUI,
    private readonly source: Source<Answer>,
  ) {
    const { btnBack, btnRefresh, btnGoBegin, boxBtnInfo, listOne, imgNoCourse } = nodes
    // The cards take what is free above the beach.
    fitInto(listOne, { above: listOne.y, below: BEACH[getIsOther() ? 'wide' : 'pad'], rows: listOne.height })
    this.noCards = new NoCards(imgNoCourse, nodes, () => this.load())
    btnBack.on('click', page, () => closePage(open))
    btnRefresh.on('click', page, () => this.refresh())
    btnGoBegin.on('click', page, () => {
      // A row that is still rolling would work against the glide, so it is stopped first.
      listOne.scroll.stop()
      listOne.tweenTo(0, GLIDE)
    })
    boxBtnInfo.on('click', page, () => this.openIntroduction())
    listOne.onRender(({ imgBtnCenter }, index) => {
      imgBtnCenter.on('click', this, this.act, [index])
    })
  }

  /** Asks once more, and has the English home do so, too. */
  refresh() {
    EventNotice.instance().Emit(EN_CARD.FLUSH_MAIN_VIEW)
    this.load()
  }

  /** Shows what the source has now; of several requests the latest counts. */
  async load() {
    try {
      const came = await this.page.still(loading(this.source.ask()), 'topics')
      // Null, or a text in place of a list, goes the way of a failed request.
      if (!Array.isArray(came)) throw new Error('回答里没有专题课')
      const answer = listOf(came) as Answer
      // Compared as text, so equal content in the same order counts as unchanged: the cards aren't
      // built anew and the row keeps its place.
      if (JSON.stringify(answer) === JSON.stringify(this.answer)) return log('数据未改动，不刷新专题课页面')
      this.show(listOf(this.source.coursesOf(answer)))
      this.answer = answer
      // Has to come after `answer` is set: the topic list builds its tabs from `cards.answer` in
      // this call.
      this.source.drawn?.()
    } catch (failure) {
      warn(failure)
      // Where nothing is shown, the child can ask again.
      if (this.answer) this.source.lost?.()
      else this.noCards.show('failed')
    }
  }

  private show(courses: TopicCourse[]) {
    const { listOne } = this.nodes
    this.courses = courses
    listOne.scrollTo(0)
    // Two courses make three rows, the last being the end row. Without courses there is no end row
    // either: the list is hidden and `noCards` says that there are none.
    listOne.array = courses.length ? [...courses.map((course) => courseRow(course, this.source.isOwn)), endRow()] : []
    listOne.visible = courses.length > 0
    this.noCards.show(courses.length ? undefined : 'none')
  }

  private act(index: number) {
    const course = this.courses[index]
    // The end row's index is `courses.length`, where no course is found, so nothing happens there.
    // The same goes for a course without an action.
    const action = course && actionOf(course)
    if (action) this.actions[action](course)
  }

  /**
   * Being a `Record` over `TopicAction`, it doesn't compile while an action has no handler.
   */
  private readonly actions: Record<TopicAction, (course: TopicCourse) => unknown> = {
    [LOOK_COURSE]: (course) => this.openLessons(course),
    [GO_PRE]: (course) => this.book(course),
    [TEACHER_CONTACT]: () => say('专题课与您的主课级别不相符，请联系班主任约课哦~'),
    // A course that is over opens its lessons only if `courseRecord` is above 0; a missing status
    // or record counts as 0 and gives the message.
    [THE_END]: (course) =>
      (course.coursewareSpStatus?.courseRecord ?? 0) > 0 ? this.openLessons(course) : say('课程已结束～'),
  }

  private openLessons({ level, unit }: TopicCourse) {
    openPage(
      'en_topic_detail_list',
      { level, unit },
      { type: this.source.isOwn ? E_UI_TYPE.LAYER_3 : E_UI_TYPE.LAYER_2 },
    )
  }

  private async book(course: TopicCourse) {
    // Taken before the request and asked after it: if the wish no longer holds by then, neither
    // the code, nor the message, nor the failure is shown.
    const isWanted = newWish(this.page)
    try {
      const code = await loading(askBookingCode(course))
      if (!isWanted()) return
      // An answer without a code means that no lessons are left to book with.
      if (code) openPage('en_small_qrcode', code)
      else say('当前没有主课/专题课课时哦，请联系课程顾问购买课时')
    } catch (failure) {
      if (isWanted()) tellFailed(failure)
    }
  }

  private async openIntroduction() {
    // Where the version check isn't passed, the tap ends here and no address is asked for.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.EN_TOPIC_LIST_INFO_TIP)) return
    const isWanted = newWish(this.page)
    try {
      const address = await loading(askTopicIntroduction())
      if (address && isWanted()) CEnOpenPage.onOpenTopicDetail(address)
    } catch (failure) {
      warn(failure)
      onShowTips('请求失败，请重试')
    }
  }
}
