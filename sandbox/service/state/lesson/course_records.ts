/*
 * Rewrites home lessons into the shape of the course centre and picks out those missed with leave.
 * `recordOf` splits the status of a step into answers of 0 and 1 and adds what `seen` has noted
 * for the lesson. `missedOf` and `isMadeUp` go by statuses that the lesson already carries, so
 * they follow the clock with it.
 */
import {
  E_COMPLETE_STATUS,
  E_COURSE_STATUS,
  E_DAILY_TIME,
  E_MISSED_COURSE_STATUS,
} from '../../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../../src/common/lessons/subjects'
import type { Lesson } from '../../../../src/model/home/home_records'
import type { CourseRecord } from '../../../../src/model/live_lesson/lesson'
import type { Child } from '../../family'
import { seen } from './lessons'
import { allLessonsOf } from './school'

const { COMPLETED, No_DISPLAY } = E_COMPLETE_STATUS

/** A lesson as the course centre writes it. */
export function recordOf(child: Child, lesson: Lesson): CourseRecord & { chapterId: number } {
  // Fields that get a new name or form are taken out, so that `rest` doesn't carry the old ones
  // along. The preview's status becomes two answers: `No_DISPLAY` gives 0 and 0, `NOT_COMPLETE` 1
  // and 0, `COMPLETED` 1 and 1.
  const { imgUrl, subject, liveStatus, liveId, previewStatus, onlineWorkStatus, littleTeacher, ...rest } = lesson
  // A lesson without an entry counts as not seen.
  const has = (what: 'summary' | 'review' | 'opinion') => (seen(child)[liveId]?.includes(what) ? 1 : 0)
  return {
    ...rest,
    liveId,
    startTime: lesson.startTime!,
    status: liveStatus,
    subjectType: subject,
    coverUrl: imgUrl,
    chapterId: liveId + 20_000,
    isPrepareStatus: previewStatus === No_DISPLAY ? 0 : 1,
    isOnlineWorkStatus: onlineWorkStatus === No_DISPLAY ? 0 : 1,
    prepareLessons: previewStatus === COMPLETED ? 1 : 0,
    onlineWorkStatus: onlineWorkStatus === COMPLETED ? 1 : 0,
    reviewStatus: has('review'),
    summaryStatus: 1,
    readSummary: has('summary'),
    isEvaluate: has('opinion'),
    playback: { data: { status: 4, expire: 0 } },
    littleTeacher: {
      littleTeacherStatus: subject === E_SUBJECT_TYPE.CHINESE ? 1 : 0,
      limitTime: littleTeacher?.limitTime,
      userLittleTeacherStatus: lesson.littleTeacherStatus === COMPLETED ? 1 : 0,
    },
  }
}

/** Lessons that the child missed with an excuse, the earliest first. */
export const missedOf = (child: Child) =>
  allLessonsOf(child).filter(
    ({ checkStatus, liveStatus }) => checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE && liveStatus === E_COURSE_STATUS.OVER,
  )

/** Whether something has made up for it. */
export const isMadeUp = ({ missedLessonStatus }: Lesson) => missedLessonStatus === E_MISSED_COURSE_STATUS.COURSED
