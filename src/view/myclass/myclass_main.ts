/*
 * Shows the child's courses as cards under subject tabs, with ways to trial and missed lessons.
 * setPageData wires the buttons and starts load, which fetches the list, keeps it and then has the
 * tab box choose a subject. On EVENT_SELECT_TYPE, chooseSubject picks and sorts the courses of
 * that tab, notes which of them get a title, and hands them to the row, which gets its nodes from
 * cardOf. The order matters: chooseSubject turns back as long as there are no courses, and cardOf
 * reads the titles noted just before.
 */
import { EVENT_CLOSE_PAGE_FOR_JIANYI } from '../../common/events'
import { E_SUBJECT_TYPE } from '../../common/lessons/subjects'
import { E_PAGE_TYPE } from '../../common/page_types'
import { MISSED_NOTE_CLOSED } from '../../common/storage_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { warn } from '../../core/tools/log'
import type { Node } from '../../engine/node'
import { storage } from '../../engine/storage'
import { CPopTool } from '../../model/home/CPopTool'
import { recordsIn } from '../../model/live_lesson/course_centre'
import { MyClassConst } from '../../model/myclass/MyClassConst'
import { MyClassControl } from '../../model/myclass/MyClassControl'
import { MyClassModel } from '../../model/myclass/MyClassModel'
import type { MyClassCategory } from '../../model/myclass/records'
import type { Given } from '../../model/pages/all'
import { CZinnyBox } from '../../runtime/CZinnyBox'
import { E_RESOLUTION_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { myclass_main as layout } from '../../ui/myclass/myclass_main'
import { NoCards } from '../main_ui/strip/NoCards'
import { suggestions } from '../new_main/suggestions'
import { CardRow } from './CardRow'
import { SelectBox } from './SelectBox'
import { title_tag } from './title_tag'
import { vip_card } from './vip_card'

const { MATHEMATICS, MATHEMATICS_AB, CHINESE, CHINESE_AB, ART } = E_SUBJECT_TYPE

/** Kinds of courses whose records belong to a tab, those of the first kind before those of the second. */
const KINDS: { [tab: number]: E_SUBJECT_TYPE[] } = {
  [MATHEMATICS]: [MATHEMATICS, MATHEMATICS_AB],
  [CHINESE]: [CHINESE, CHINESE_AB],
  [ART]: [ART],
}

/** What stands before the first course of a `type`. */
const TITLES: { [type: number]: string } = { 1: MyClassConst.STR_MAIN_COURSE, 2: MyClassConst.STR_EXTEND_COURSE }

/** Between such a title and its course. */
const BESIDE = 12

type Params = Given<'myclass_main'>

/** The child's courses. */
export class myclass_main extends Page(layout) {
  /**
   * Undefined until a load succeeds; a load that fails leaves it as it was.
   */
  private courses: MyClassCategory[] | undefined
  /** Courses of the chosen tab, and what stands before some of them. */
  private titles = new Map<MyClassCategory, string>()
  private readonly tabs = new SelectBox(this)
  private readonly failed = new NoCards(this.box_failed, this, () => this.load())
  private readonly row = new CardRow<MyClassCategory>(this.content_vip, (course) => this.cardOf(course))
  private params: Params = {}

  override setPageData(open: ParamRespOpenUI, params: Given<'myclass_main'>) {
    MyClassControl.ins().isIpad = open.resolution === E_RESOLUTION_TYPE.RATIO_PAD
    MyClassControl.ins().registMainView(this)
    // Kept by reference, not copied: chooseSubject writes the chosen tab into the very object the
    // page was opened with.
    this.params = params
    const forParents = !CPlayerInfo.instance().getIsGovermentAccount()
    for (const node of [this.trylesson, this.misslesson, this.lab_try, this.lab_mission]) node.visible = forParents
    this.img_return.on('click', this, () => this.close())
    this.trylesson.on('click', this, () => MyClassControl.ins().openMyClassTestLesson())
    for (const way of [this.misslesson, this.box_bk_count] as Node[])
      way.on('click', this, () => MyClassControl.ins().openMyClassMissionLesson())
    // The tap ends at the cross, so that nodes around it, which may open the missed lessons, don't
    // hear it as well.
    this.img_close.on('click', this, (event) => {
      event.stop()
      this.closeNote()
    })
    this.on(MyClassConst.EVENT_SELECT_TYPE, this, this.chooseSubject)
    this.load()
    CPopTool.reqActivityPop(E_PAGE_TYPE.MY_COURSES, this)
    suggestions.instance().show(this, 'myCourses')
  }

  override onPageUnfold() {
    suggestions.instance().show(this, 'myCourses')
  }

  override onPageClose() {
    MyClassControl.ins().unRegistMainView()
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  /** Shows the courses of a tab. */
  chooseSubject(subject: E_SUBJECT_TYPE) {
    if (!this.courses) return warn('我的课程: 还没有课程数据')
    // With this tab it comes back after a restart.
    this.params.subject = subject
    // Sorted by kind first, then as the service sent them: for the Chinese tab, AB course a, plain
    // course b and AB course c become b, a, c. A tab without kinds gives an empty row.
    const shown = (KINDS[subject] ?? []).flatMap((kind) => this.courses!.filter((each) => each.subjectType === kind))
    this.titles = new Map()
    for (const [type, title] of Object.entries(TITLES)) {
      // One title for each type, however often it recurs: types 2, 1, 1, 2 put titles before the
      // first and second course, none before the last. The keys of TITLES come back as strings,
      // hence Number.
      const first = shown.find((each) => each.type === Number(type))
      if (first) this.titles.set(first, title)
    }
    this.row.show(shown)
  }

  private async load() {
    this.failed.show(undefined)
    // A request that fails and an answer that is empty both end as undefined, and so at the same
    // notice, whose retry runs load again.
    const answer = await this.still(MyClassModel.ins.requestCategoryList()).catch(() => undefined)
    if (!answer) return this.failed.show('failed')
    this.courses = recordsIn(answer.list)
    this.tabs.updateView()
    // On the first load this is the tab from the opening parameters, if they name one; on later
    // ones it is the tab last chosen.
    this.tabs.chooseSubject(this.params.subject)
    const missed = answer.missedLessonCount ?? 0
    this.lab_count.text = `${missed}节待补课程`
    // Needs a count above 0, an account that has the missed lessons link, and a note never closed
    // here. Once the key is stored, a higher count doesn't bring the note back.
    this.box_bk_count.visible = !!missed && this.misslesson.visible && !storage.read(MISSED_NOTE_CLOSED)
  }

  private cardOf(course: MyClassCategory): Node {
    const card = new vip_card()
    card.setCardData(course)
    const title = this.titles.get(course)
    if (!title) return card
    const both = new CZinnyBox()
    const tag = both.addChild(Object.assign(new title_tag().say(title), { centerY: 0 }))
    // With a tag 40 wide and a card 300 wide, the card begins at 40 + 12 = 52 and the box is 352
    // wide.
    both.addChild(card).x = tag.width + BESIDE
    both.width = card.x + card.width
    both.height = card.height
    return both
  }

  private closeNote() {
    this.box_bk_count.visible = false
    storage.write(MISSED_NOTE_CLOSED, '1')
  }
}
