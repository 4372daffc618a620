/*
 * Works out how far a child is with the review of a topic, and steers a card's buttons and picture
 * by it. `show` stores the record and its state, and the click handlers bound in the constructor
 * act on whatever was stored last. From there a tap leads to the lessons, to the review or to its
 * report, and a review that begins also emits `EVENT_FLUSH_CARD`.
 */
import { EVENT_FLUSH_CARD } from '../../../common/events'
import { E_DAILY_TIME, E_MISSED_COURSE_STATUS } from '../../../common/lessons/states'
import { SENSOR } from '../../../core/analytics/sensor'
import { EventNotice } from '../../../core/event/EventNotice'
import type { Node } from '../../../engine/node'
import { type ReviewUnit, studentPageManage, type TopicLesson } from '../../../model/lesson/studentPageManage'
import { recordsIn } from '../../../model/live_lesson/course_centre'
import type { CZinnyImage } from '../../../runtime/CZinnyImage'

/** The review of a topic, with the lessons that it is about. */
export interface CampRecord extends ReviewUnit {
  courseList?: (TopicLesson & { missedLessonStatus?: number })[] | null
  /** 1 once the child did it. */
  reviewStatus?: number | boolean
  subjectName?: string
  mapImg?: string
  courseCategory?: number | string
  courseStep?: number | string
  finishCount?: number
  userReviewLogId?: number
  /** Stars to win. */
  getScore?: number
}

interface CampNodes {
  imgBg: Node
  compImg: CZinnyImage
  btnLock: Node
  btnGo: Node
  btnGoAgain: Node
}

/** `courseType` of a review that ended, for its report. */
const REVIEW = 2

/** How far a child is with a review. */
export enum CAMP {
  /** Lessons are still to come. */
  LOCKED,
  /** Some were missed. */
  MISSED,
  /**
   * The child has been to each lesson or caught up on it, and the review is still to be done.
   */
  OPEN,
  DONE,
}

/**
 * The order of the checks matters: one lesson with `NOT_SIGN` locks the review even if another was
 * missed. An empty list passes both checks, so `reviewStatus` alone decides.
 */
export function stateOf({ courseList, reviewStatus }: CampRecord): CAMP {
  const lessons = recordsIn(courseList)
  if (lessons.some(({ checkStatus }) => checkStatus === E_DAILY_TIME.NOT_SIGN)) return CAMP.LOCKED
  // A missed lesson counts as attended once the child has caught up on it.
  const wasThere = ({ checkStatus, missedLessonStatus }: (typeof lessons)[number]) =>
    checkStatus === E_DAILY_TIME.SIGN || missedLessonStatus === E_MISSED_COURSE_STATUS.COURSED
  if (!lessons.every(wasThere)) return CAMP.MISSED
  return reviewStatus ? CAMP.DONE : CAMP.OPEN
}

/** What the two cards of a review have in common. */
export class Camp {
  /**
   * Until the first `show` the state is `LOCKED`, and a tap on the background opens an empty list
   * of lessons.
   */
  private record: CampRecord = {}
  private state = CAMP.LOCKED

  /** `canReview` is asked before a review begins. */
  constructor(
    private readonly nodes: CampNodes,
    private readonly canReview = () => true,
  ) {
    nodes.btnGo.on('click', this, this.onGo)
    nodes.btnGoAgain.on('click', this, this.onGoAgain)
    nodes.btnLock.on('click', this, this.showLessons)
    nodes.imgBg.on('click', this, this.onCardClick)
  }

  show(record: CampRecord): CAMP {
    const { btnLock, btnGo, btnGoAgain, compImg } = this.nodes
    this.record = record
    this.state = stateOf(record)
    btnLock.visible = this.state === CAMP.LOCKED
    // Exactly one of the three buttons is visible. This one also serves `MISSED`, where `onGo`
    // opens the lessons instead of the review.
    btnGo.visible = this.state === CAMP.MISSED || this.state === CAMP.OPEN
    btnGoAgain.visible = this.state === CAMP.DONE
    // Without a picture the skin is emptied, so that the one of an earlier record doesn't stay.
    compImg.skin = record.mapImg ?? ''
    return this.state
  }

  /**
   * Lets go of the picture only; record and state stay until the next `show`.
   */
  clear() {
    this.nodes.compImg.skin = ''
  }

  private onGo() {
    // A refusal stops the report as well as the review.
    if (!this.canReview()) return
    if (this.state === CAMP.OPEN) this.review()
    else this.showLessons()
    SENSOR.STUDENT['前往复习（复习课卡片）']({ ...this.unit(), courseStep: this.record.courseStep })
  }

  private onGoAgain() {
    if (!this.canReview()) return
    this.review()
    SENSOR.STUDENT['再次复习（复习课）']({ ...this.unit(), Channel: '复习课卡片' })
  }

  private review() {
    studentPageManage.goReviewClass(this.record)
    // The strip asks again when the child comes back.
    EventNotice.instance().Emit(EVENT_FLUSH_CARD, this.record)
  }

  private showLessons() {
    studentPageManage.openRelatedCourseDetails(this.record.courseList ?? [])
  }

  private onCardClick() {
    // An open review begins only with its button, so a tap beside it does nothing.
    if (this.state === CAMP.OPEN) return
    if (this.state !== CAMP.DONE) return this.showLessons()
    const { finishCount, userReviewLogId, subjectId } = this.record
    // `subjectId` may be null in the record, and is passed on as undefined then.
    const param = { courseType: REVIEW, finishCount, subjectId: subjectId ?? undefined, userReviewLogId }
    studentPageManage.openReviewClassReport({ param })
  }

  private unit() {
    const { courseCategory, subjectName: UnitName, subjectId } = this.record
    return { courseCategory, UnitName, UnitID: `${subjectId}` }
  }
}
