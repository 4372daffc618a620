/*
 * Shows the units of two classes as cards and leads from a card to the review, its report or the
 * lessons that must come first. One request brings both lists; the chosen class and filter are
 * written to the page's params, and everything on view is derived from lists and params in one
 * drawing step. The first answer restores the saved choice, while later ones only refresh what is
 * shown. Until there is a first answer the class and filter controls stay deaf.
 */
import { clock } from '../../../clock/clock'
import { E_NATIVE_VERSION } from '../../../common/host_abilities'
import { E_MESSAGE_KEY } from '../../../common/host_messages'
import { E_DAILY_TIME } from '../../../common/lessons/states'
import { CDataStatistics } from '../../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../../core/analytics/event_keys'
import { SENSOR } from '../../../core/analytics/sensor'
import { Page } from '../../../core/layout/page'
import { CPlayerInfo } from '../../../core/session/CPlayerInfo'
import { sayAlone } from '../../../core/sound/say_alone'
import { debug, log } from '../../../core/tools/log'
import { onShowTips } from '../../../core/tools/overlays'
import { omission } from '../../../core/tools/texts'
import type { Node } from '../../../engine/node'
import { sound } from '../../../engine/sound/sound'
import { listOf } from '../../../model/answers'
import {
  type ReviewResult,
  type ReviewUnit,
  studentPageManage,
  type TopicLesson,
} from '../../../model/lesson/studentPageManage'
import { loading } from '../../../model/loading'
import { reqNewReviewList } from '../../../model/mini_game/review_class/CReviewClass'
import { sceneImages } from '../../../model/mini_game/scenes'
import { openPage, switchPage } from '../../../model/open_page'
import { type Given, pageRequest } from '../../../model/pages/all'
import { lessonVideo, playVideo } from '../../../model/play_video'
import type { ParamRespOpenUI } from '../../../terrok/ui/page_contract'
import { base_camp as layout } from '../../../ui/mini_game/review_class/base_camp'
import { NoCards } from '../../main_ui/strip/NoCards'

/** A unit of the course that can be reviewed. */
interface Unit extends ReviewUnit {
  coverUrl?: string
  getScore?: number
  /** 1 when it was reviewed. */
  reviewStatus?: number
  /** Above 0 when it can be. */
  unLockStatus?: number
  courseList?: TopicLesson[] | null
  userReviewLogId?: number
  finishScore?: number
  courseCategory?: string
  UnitName?: string
  UnitID?: number | string
}

/**
 * Either list may be null or absent; `units` passes it through listOf before use.
 */
interface Lists {
  generalList?: Unit[] | null
  winterList?: Unit[] | null
}

/** How the page looks for each of the classes. */
const CLASSES = {
  putong: { list: 'generalList', title: '复习课' },
  hanjiaban: { list: 'winterList', title: '寒假班复习课' },
} as const

/** Reviews of the new kind bring no stars. */
const NEW_KIND = 3
const REVIEWED = 1
/** Room of a name. */
const NAME = 16
/** The page is deaf for so long while a report opens. */
const REPORT = 1500

/** The camp where units of the course are reviewed. */
export class base_camp extends Page(layout) {
  private open!: ParamRespOpenUI
  /**
   * Undefined until the first answer has come, which is how load tells a first load from a
   * refresh.
   */
  private lists: Lists | undefined
  /** What the child has chosen. */
  private params: Given<'base_camp'> = {}
  /**
   * The units in the order of the rows. Taps find their unit here by row index, so it has to
   * change together with the array of mListDetail.
   */
  private shown: Unit[] = []
  private readonly none = new NoCards(this.imgListMask, { labNothing: this.labNone, btnAgain: this.btnRetry }, () =>
    this.load(),
  )

  override setPageData(open: ParamRespOpenUI, params: Given<'base_camp'>) {
    this.open = open
    // The given object itself is kept, and showClass and filter write to it, so the choice remains
    // in it for a later opening.
    this.params = params
    open.onMessage<ReviewResult>(E_MESSAGE_KEY.EVENT_OPEN_REVIWE_COURSE, (result) => this.showReport(result), this)
    this.btnClose.on('click', this, this.back)
    this.btnHjb.on('click', this, () => this.showClass(true))
    this.btnHelp.on('click', this, this.explain)
    this.selAll.clickHanler = () => this.filter(false)
    this.selWait.clickHanler = () => {
      SENSOR.RURIRE.切换待复习列表({})
      this.filter(true)
    }
    this.mListDetail.onRender((row, index) => {
      // A row can be rendered more than once, so old handlers are dropped first; otherwise one tap
      // would act several times.
      const hear = (node: Node, then: (unit: Unit) => void) =>
        node.offAll('click').on('click', this, (event) => {
          // The buttons lie inside the row. Without this, a tap on one would go on to the row and
          // run look as well.
          event.stop()
          then(this.shown[index])
        })
      hear(row, (unit) => this.look(unit))
      hear(row.btnReviewOrthe, (unit) => this.review(unit, false))
      hear(row.btnAgain, (unit) => this.review(unit, true))
    })
    this.mListDetail.array = []
    sayAlone('game_res/review_class/sound/ns1.wav')
    this.load()
  }

  override onPageUnfold() {
    // Coming back, for instance from a review, asks again so that the cards show the new state.
    this.load()
  }
  override onPageFold() {
    sound.stopMusic()
  }
  override onPageClose() {
    sound.stopEffects()
  }

  /** Asks for all units. Without an answer, those that are shown stay. */
  private async load() {
    // Without lists there is nothing to switch or filter, and a choice made now would draw an
    // empty camp.
    this.boxSel.mouseEnabled = this.btnHjb.mouseEnabled = !!this.lists
    try {
      const lists = (await this.still(loading(reqNewReviewList()))) as Lists
      const isNew = !this.lists
      this.lists = lists
      this.boxSel.mouseEnabled = this.btnHjb.mouseEnabled = true
      // Only the first answer goes through showClass, which scrolls to the top. A refresh just
      // draws, so class, filter and place in the list stay.
      if (isNew) this.showClass(this.params.isWinter, this.params.waitsOnly)
      else this.draw()
    } catch (error) {
      debug(error)
      onShowTips('出错了，请重试')
      // The failure notice with its retry button is kept for a page that has nothing to show;
      // otherwise the message is enough.
      if (!this.lists) this.none.show('failed')
    }
  }

  private get units(): Unit[] {
    return listOf(this.lists?.[classOf(this.params).list])
  }

  /**
   * Called without arguments it shows the general class with all its units, which back relies on.
   */
  private showClass(isWinter = false, waitsOnly = false) {
    this.params.isWinter = isWinter
    this.labFuxiType.text = classOf(this.params).title
    this.btnHjb.visible = this.btnHelp.visible = !isWinter
    const tab = waitsOnly ? this.selWait : this.selAll
    tab.isSelected = true
    this.filter(waitsOnly)
  }

  /** All units, or those that wait. */
  private filter(waitsOnly: boolean) {
    this.params.waitsOnly = waitsOnly
    this.draw()
    this.mListDetail.scrollTo(0)
  }

  /** Shows them as they are now, and where the child was. A red dot counts those that wait. */
  private draw() {
    const { waitsOnly } = this.params
    // A missing reviewStatus counts as waiting. Of two units, one with status 1 and one without
    // any, the dot reads 1, and it is visible only while all units are shown.
    const waiting = this.units.filter(({ reviewStatus }) => reviewStatus !== REVIEWED)
    this.shown = waitsOnly ? waiting : this.units
    this.imgRedShow.visible = !waitsOnly && waiting.length > 0
    this.labRed.text = `${waiting.length}`
    this.mListDetail.array = this.shown.map(rowOf)
    this.none.show(this.shown.length ? undefined : 'none')
  }

  private back() {
    // From the winter class the first tap leads only to the general class; the next one leaves the
    // camp.
    if (this.params.isWinter) return this.showClass()
    const day = CPlayerInfo.instance().getDayType()
    switchPage(this.open, pageRequest('property', [day, false, null, null, false], { image: sceneImages(day) }))
  }

  private explain() {
    const url = CPlayerInfo.instance().getLocalRes('zc1.mp4')
    // The two keys after the spread win over whatever lessonVideo sets for them.
    playVideo({ ...lessonVideo(url, true), videoFullScreen: 1, needCloseButton: 0 })
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.CAMPEXPLAIN })
  }

  // A unit

  /** Before it is open there are lessons to be done, and after its review there is a report. */
  private look(unit: Unit) {
    // A status of 0 or a missing one both mean locked. A unit that is open but not yet reviewed
    // does nothing on a tap of its row; its button starts the review.
    if (!unit.unLockStatus) studentPageManage.openRelatedCourseDetails(unit.courseList ?? [])
    else if (unit.reviewStatus === REVIEWED) {
      const { userReviewLogId, finishScore: finishCount, subjectId } = unit
      this.showReport({ param: { courseType: 2, userReviewLogId, finishCount, subjectId: subjectId ?? undefined } })
    }
  }

  private review(unit: Unit, again: boolean) {
    // Comes before everything else, so a failed version check starts no review and opens no
    // lessons.
    if (!CPlayerInfo.instance().getUpdateCheck(E_NATIVE_VERSION.NEW_REVIEW_CLASS)) return
    if (!unit.unLockStatus) return void studentPageManage.openRelatedCourseDetails(unit.courseList ?? [])
    studentPageManage.goReviewClass(unit)
    const { courseCategory, UnitName, UnitID } = unit
    const about = { courseCategory, UnitName, UnitID: `${UnitID}` }
    if (again) SENSOR.STUDENT['再次复习（复习课）']({ Channel: '复习课卡片', ...about })
    else SENSOR.RURIRE['前往复习（复习课列表）'](about)
  }

  /** What came of a review, and its stars if it is the first one. */
  private async showReport(result: ReviewResult) {
    // A result without `param` becomes an empty object, so every field is undefined and no stars
    // page opens. The cast adds `cardType`, which the declared type doesn't carry.
    const {
      userReviewLogId: logId,
      subjectId: subId,
      finishCount,
      cardType,
    } = (result.param ?? {}) as ReviewResult['param'] & {
      cardType?: number
    }
    this.mouseEnabled = false
    // Lets the page hear again after 1500 ms even if the report is still on its way; if it settles
    // sooner, the call at the end does so.
    clock.once(REPORT, this, this.hear)
    // Started but not yet awaited, so that for a `finishCount` of 1 the stars page is opened while
    // the report is under way.
    const report = studentPageManage.openReviewClassReport(result)
    if (cardType === NEW_KIND) log('新版复习课不打开奖励星星弹窗')
    else if (finishCount === 1) await openPage('first_end', { param: { subId, logId } })
    await this.still(report)
    this.hear()
  }

  private hear() {
    this.mouseEnabled = true
  }
}

/**
 * A missing `isWinter` gives the general class.
 */
const classOf = ({ isWinter }: Given<'base_camp'>) => CLASSES[isWinter ? 'hanjiaban' : 'putong']

function rowOf({ coverUrl, chapterName, getScore, reviewStatus, unLockStatus, courseList }: Unit) {
  const isReviewed = reviewStatus === REVIEWED
  // One lesson with NOT_SIGN is enough to disable the review button and change its text; an empty
  // list doesn't lock. A reviewed unit hides that button, and offers another go only when its
  // unLockStatus is exactly 1.
  const isLocked = listOf(courseList).some(({ checkStatus }) => checkStatus === E_DAILY_TIME.NOT_SIGN)
  return {
    imgDetail: coverUrl ?? '',
    imgyfx: { visible: isReviewed },
    btnAgain: { visible: isReviewed && unLockStatus === 1 },
    btnReviewOrthe: { visible: !isReviewed, disabled: isLocked },
    labOr: isLocked ? '即将开始' : '前往复习',
    labName: omission(chapterName ?? '', NAME),
    labStar: `x${getScore ?? 0}`,
  }
}
