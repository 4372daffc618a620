/*
 * Answers what a lesson's page needs, put together from the school's lesson and from what the
 * child has already looked at. about finds the lesson and hands it to a function such as detailOf,
 * while note writes into the seen lists that detailOf reads back. A page therefore shows a summary
 * or song as done only after one of the note routes was called for the same liveId.
 */
import { E_COMPLETE_STATUS, E_COURSE_STATUS, E_DAILY_TIME } from '../../../../src/common/lessons/states'
import { E_SUBJECT_TYPE } from '../../../../src/common/lessons/subjects'
import type { Lesson } from '../../../../src/model/home/home_records'
import type { LessonDetail, TeachingTool } from '../../../../src/model/new_main/detail_record'
import type { Child } from '../../family'
import { type Answer, type Ask, ok, refuse, routes } from '../../route'
import { type Seen, seen } from '../../state/lesson/lessons'
import { allLessonsOf } from '../../state/lesson/school'

/**
 * Either id may be missing; about decides which one counts.
 */
type LessonId = Partial<Pick<Lesson, 'liveId' | 'liveStudentId'>>

const VIDEO = '/pictures/video.mp4'
const tools: TeachingTool[] = [
  { type: 'image', cover: '/pictures/tools/blocks.png' },
  { type: 'video', cover: '/pictures/tools/counting.png', url: VIDEO },
  { type: 'image', cover: '/pictures/tools/map.png' },
]

/**
 * Statuses go out as 1 or 0. Summary and review are offered for any lesson, a song only for
 * Chinese, and playback stays null until the lesson is over.
 */
function detailOf(child: Child, lesson: Lesson): LessonDetail {
  const isOver = lesson.liveStatus === E_COURSE_STATUS.OVER
  const isChinese = lesson.subject === E_SUBJECT_TYPE.CHINESE
  // A lesson of which nothing was noted has no list at all, hence the optional call; it then
  // counts as 0.
  const has = (what: Seen) => (seen(child)[lesson.liveId]?.includes(what) ? 1 : 0)
  // One step of a lesson becomes two numbers, whether it is offered and whether it is done.
  // No_DISPLAY gives 0 and 0, COMPLETED gives 1 and 1, and another value gives 1 and 0.
  const [offered, done] = [
    (step: number) => (step === E_COMPLETE_STATUS.No_DISPLAY ? 0 : 1),
    (step: number) => (step === E_COMPLETE_STATUS.COMPLETED ? 1 : 0),
  ]
  return {
    chapter: {
      chapterName: lesson.chapterName,
      subjectName: lesson.knowledgePoint,
      tableName: lesson.tips,
      subjectType: lesson.subject,
      coverUrl: lesson.imgUrl,
      description: `<p>1. ${lesson.tips}。</p><p>2. 和老师、小伙伴一起动脑筋，说出自己的想法。</p><p>3. 学会${lesson.knowledgePoint}，回家讲给爸爸妈妈听。</p>`,
    },
    liveInfo: {
      liveId: lesson.liveId,
      startTime: lesson.startTime ?? undefined,
      liveStatus: lesson.liveStatus,
      courseType: lesson.courseType,
    },
    checkStatus: lesson.checkStatus,
    totalScore: lesson.score,
    remedial: { missedLessonStatus: lesson.missedLessonStatus },
    prepare: { prepareStatus: offered(lesson.previewStatus), userPrepareStatus: done(lesson.previewStatus) },
    onlineWork: {
      onlineWorkStatus: offered(lesson.onlineWorkStatus),
      userOnlineWorkStatus: done(lesson.onlineWorkStatus),
      userOnlineWorkRate: '90%',
    },
    littleTeacher: {
      littleTeacherStatus: offered(lesson.littleTeacherStatus),
      userLittleTeacherStatus: done(lesson.littleTeacherStatus),
      littleTeacherScore: 5,
      limitTime: lesson.littleTeacher?.limitTime,
    },
    summary: { summaryStatus: 1, userSummaryStatus: has('summary'), summaryUrl: lesson.imgUrl },
    review: { reviewStatus: 1, userReviewStatus: has('review') },
    childrenSong: { childSongStatus: isChinese ? 1 : 0, userChildSongStatus: has('song'), childSongUrl: VIDEO },
    evaluation: { evaluationStatus: has('opinion') },
    teachingTool: { coverUrl: tools },
    playback: { data: isOver ? { status: 4, expire: 30 } : null },
  }
}

/** Answers about one of the child's lessons. */
const about =
  (answer: (child: Child, lesson: Lesson) => unknown) =>
  ({ child, body }: Ask<LessonId>): Answer => {
    const { liveStudentId, liveId } = body
    // liveStudentId wins when both ids are sent: with liveStudentId 5 and liveId 9 only 5 is
    // looked for, and there is no second try with 9. A liveStudentId of 0 counts as not sent. The
    // comparison is strict, so the text "5" does not find the number 5.
    const lesson = allLessonsOf(child).find((each) =>
      liveStudentId ? each.liveStudentId === liveStudentId : each.liveId === liveId,
    )
    return lesson ? ok(answer(child, lesson)) : refuse(404, '没有找到这节课')
  }

const note =
  (what?: Seen) =>
  ({ child, body }: Ask<{ liveId: number; what?: Seen }>) => {
    // The first note of a lesson creates its list inside the child's own record, so the push below
    // is kept. Noting a thing twice adds it twice, which changes nothing for includes.
    const list = (seen(child)[body.liveId] ??= [])
    // What the route fixes goes before what the body says, so setReadSummary notes a summary
    // whatever is sent. Only the host's route leaves the choice to the body, with review as the
    // last resort.
    list.push(what ?? body.what ?? 'review')
    return ok()
  }

export default routes({
  'route_student/course/getCourseDetail': about(detailOf),
  /** For the classroom. */
  'api_index.php/index/my/getCourseDetail': about((_, lesson) => ({ ...lesson, CourseStep: lesson.courseStep })),
  /** For the recorded lesson that makes up for a missed one. */
  'api_index.php/index/missed_lesson/liveInfo': about((_, lesson) => ({
    ...lesson,
    consumeHourFloat: 1.5,
    courseConfig: { recordChapterConfig: { aiType: lesson.checkStatus === E_DAILY_TIME.ASK_FOR_LEAVE ? 1 : -1 } },
  })),
  'api_index.php/student/review/startReview': () => ok(),

  'api_index.php/index/my/setReadSummary': note('summary'),
  'api_index.php/student/live/setUserViewSummary': () => ok(),
  'route_student/course/setChildrenSong': note('song'),
  /** The host tells what the child did in its pages. */
  'host/lesson/seen': note(),
})
