import { EVENT_CLOSE_PAGE_FOR_JIANYI, EVENT_DEST_UN_MAIN } from '../../common/events'
import { E_MESSAGE_KEY } from '../../common/host_messages'
import { E_COURSE_TYPE } from '../../common/lessons/cards'
import { ECLASS_TYPE } from '../../common/lessons/subjects'
import { E_PAGE_TYPE } from '../../common/page_types'
import { reqMap } from '../../common/request_paths'
import { CDataStatistics, E_DATA_TYPE } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { EventNotice } from '../../core/event/EventNotice'
import { Page } from '../../core/layout/page'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { ask } from '../../model/ask'
import { CPopTool } from '../../model/home/CPopTool'
import { openPage } from '../../model/open_page'
import type { Given } from '../../model/pages/all'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import type { ParamRespOpenUI } from '../../terrok/ui/page_contract'
import { my_live_couse as layout } from '../../ui/live_lesson/my_live_couse'
import { suggestions } from '../new_main/suggestions'

/** The way to all of the child's lessons. */
export class my_live_couse extends Page(layout) {
  private hasCourses = true

  override setPageData(open: ParamRespOpenUI, { courseCount }: Given<'my_live_couse'>) {
    this.bind()
    EventNotice.instance().AddNotice(EVENT_DEST_UN_MAIN, this, this.close)
    open.onMessage(E_MESSAGE_KEY.EVENT_DOWN_LOAD_NOTNE_RESOURCE_END, () => this.close())
    // Who isn't known yet, as after a restart, may have some.
    this.hasCourses = !!courseCount || CPlayerInfo.instance().getStudentPayStatus()
    this.lab_noC.visible = !this.hasCourses
    this.box_c.visible = this.hasCourses
    if (!this.hasCourses) return
    suggestions.instance().show(this, 'myCourses')
    CPopTool.reqActivityPop(E_PAGE_TYPE.MY_COURSES, this)
    this.reqCourseTypeStates()
  }

  override onPageUnfold() {
    if (this.hasCourses) suggestions.instance().show(this, 'myCourses')
  }

  override onPageClose() {
    EventNotice.instance().Emit(EVENT_CLOSE_PAGE_FOR_JIANYI)
  }

  private bind() {
    const { MATH_COUSE, SD_COUSE, CAL_COUSE, YOUNG_JOIN } = ECLASS_TYPE
    this.btn_break.on('click', this, this.leave)
    this.btn_math.on('click', this, this.openCouseList, [MATH_COUSE])
    this.btn_sd.on('click', this, this.openCouseList, [SD_COUSE])
    this.btn_cal.on('click', this, this.openCouseList, [CAL_COUSE])
    this.btn_young.on('click', this, this.openCouseList, [YOUNG_JOIN])
    this.btn_exp.on('click', this, this.openOthers, [E_COURSE_TYPE.TRY])
    this.btn_eng.on('click', this, this.openOthers, [E_COURSE_TYPE.ENGLISH])
    this.btn_bk.on('click', this, () => openPage('missedlessons'))
  }

  /** The lessons of one course; the list finds its title by the category. */
  private openCouseList(category: ECLASS_TYPE) {
    openPage('course_list_v2', [null, false, category])
  }

  /** Trial lessons, or activities. */
  private openOthers(kind: E_COURSE_TYPE) {
    openPage('experience_couse_list_v2', kind, { type: E_UI_TYPE.LAYER_2 })
  }

  /** Activities have a door only for children who have some. */
  private async reqCourseTypeStates() {
    type States = { englishStatus?: number; chineseStatus?: number } | null
    const answer = await this.still(ask.lessons<States>(reqMap.getCourseTypeStatus)).catch(() => undefined)
    const { englishStatus, chineseStatus } = answer?.respData ?? {}
    if (CPlayerInfo.instance().getActClassEntraSwitch() && (englishStatus || chineseStatus)) this.btn_eng.visible = true
  }

  private leave() {
    CDataStatistics.reqDataStatistics(E_DATA_TYPE.THREE, EVENT_KEY.IN_MY_CLASS)
    this.close()
  }
}
