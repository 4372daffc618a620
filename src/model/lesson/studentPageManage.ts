import { CDataStatistics } from '../../core/analytics/CDataStatistics'
import { EVENT_KEY } from '../../core/analytics/event_keys'
import { log, warn } from '../../core/tools/log'
import { ask } from '../ask'
import { openPage } from '../open_page'
import { type ChapterCard, type EvaluationItem, UIHelper } from './UIHelper'

/** How the host learns that a topic is reviewed, not a lesson. */
const TOPIC = 2

/** One unit of review. The host's page gets the whole record. */
export interface ReviewUnit {
  subjectId?: number | null
  chapterName?: string | null
}

/** What came of a review: the host brings it along, or a card makes it. */
export interface ReviewResult {
  param?: { userReviewLogId?: number; subjectId?: number; finishCount?: number; courseType?: number }
}

/** A lesson of a topic. */
export interface TopicLesson {
  coverUrl?: string
  chapterName?: string
  /** In seconds. */
  startTime?: number
  /** An `E_DAILY_TIME`. */
  checkStatus?: number
}

/** An evaluation that is known by its `evaId`. */
export type TopicEvaluation = EvaluationItem & { evaId?: number }

/** Reviews of topics: their lesson, what came of it, and which lessons they are about. */
export class studentPageManage {
  /** Starts a review. The service is told, but the child doesn't wait for that. */
  static goReviewClass(unit: ReviewUnit): Promise<boolean> {
    ask
      .lessons('/api_index.php/student/review/startReview', { subjectId: unit.subjectId ?? null })
      .catch(() => warn('记录复习课去上课发送给后端失败'))
    CDataStatistics.reqAddDoc({ eventKey: EVENT_KEY.CAMPREVIEWCOURSE, reqObj: { courseName: unit.chapterName } })
    return UIHelper.openNativeReviweWareCourse({ chapterList: [unit as ChapterCard] }, TOPIC)
  }

  static openReviewClassReport(result: ReviewResult): Promise<boolean> {
    return openPage('explore_mian', result)
  }

  static openRelatedCourseDetails(lessons: readonly TopicLesson[]): Promise<boolean> {
    return openPage('explore_course', lessons)
  }
}

/** Starts the evaluation of a topic. */
export function startEvaluation(evaluation: TopicEvaluation): Promise<boolean> {
  evaluation.id = evaluation.evaId
  log(`开始专题测评:${JSON.stringify(evaluation)}`)
  return UIHelper.openNativeEvaluationLesson(evaluation)
}
