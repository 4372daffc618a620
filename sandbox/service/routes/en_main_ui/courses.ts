/*
 * Serves the home of the English part, its first steps, and the lessons with their ratings. Nearly
 * everything is read from or written to the state module for English courses, so what one route or
 * the host notes there is what later requests build on; the lesson reminder comes from the general
 * lessons instead. Only the rating options and a few notices are constant.
 */
import { E_BUBBLE_TYPE } from '../../../../src/common/lessons/lessons'
import type { LessonFilter } from '../../../../src/model/en_main_ui/records'
import { type Ask, ok, refuse, routes } from '../../route'
import { cardsOf, courseOf, type Done, lessonAt, listOf, noteDone, remainOf } from '../../state/en_main_ui/courses'
import { nextLesson } from '../../state/lesson/lessons'

/**
 * `score` lists the numbers of stars for which the tags are offered: 5 stars for a teacher bring
 * up the second group. For a teacher there are no tags below 4 stars.
 */
const category = (score: number[], ...tags: string[]) => ({ score, tags })

/** What can be said of a lesson, by its stars. */
const opinions = {
  teacher: {
    category: [
      category([4], '发音标准', '有耐心', '会鼓励', '讲得清楚', '很有趣'),
      category([5], '发音标准', '非常有耐心', '鼓励宝贝开口', '课堂很有趣', '像朋友一样'),
    ],
  },
  network: {
    category: [
      category([1, 2, 3], '声音卡顿', '画面卡顿', '掉线了', '有杂音'),
      category([4, 5], '画面流畅', '声音清楚'),
    ],
  },
}

export default routes({
  // The home
  'api_index.php/stellan/course/cardList': ({ child }) =>
    ok({ list: cardsOf(child), currentTimestamp: Date.now(), prepareTime: 600 }),
  'api_index.php/stellan/user/courseRemain': ({ child }) => ok(remainOf(child)),
  'api_index.php/student/course/remind': ({ child }) => {
    // Without a next lesson the answer is still a success, with type 0 and no `data`.
    const lesson = nextLesson(child)
    return ok(lesson ? { type: E_BUBBLE_TYPE.NEAR_COURSE, desc: '数学课快开始啦', data: lesson } : { type: 0 })
  },
  'api_index.php/stellan/index/get/yosemite/mar/voly/special/remind': () =>
    ok({ popups: true, desc: '有新的专题课，\n快去看看吧' }),
  'api_index.php/stellan/index/get/yosemite/mar/voly/ai/entrance/status': () => ok({ cnStatus: true, enStatus: false }),

  // First steps
  'api_index.php/stellan/course/guide': ({ child }) => {
    // The numbers 8 and 10 are types that the client reported through guidePlayed; each flag turns
    // true once its type is in `seen`.
    const { seen } = courseOf(child)
    return ok({ url: '/english/guide.mp4', popup: seen.includes(8), popupAnimation: seen.includes(10) })
  },
  'api_index.php/stellan/course/guidePlayed': ({ child, body }: Ask<{ type: number }>) => {
    // The same type may be pushed twice; that changes nothing, as the guide only asks whether it
    // is included.
    courseOf(child).seen.push(body.type)
    return ok()
  },
  'api_index.php/stellan/user/edit': ({ child, body }: Ask<{ nickName?: string; proficiencyType: number }>) => {
    // An empty or missing nickname keeps the old one, whereas the level is overwritten at each
    // call.
    if (body.nickName) child.record.englishNickName = body.nickName
    courseOf(child).level = body.proficiencyType
    return ok()
  },

  // Lessons
  'api_index.php/stellan/course/courseList': ({ child, body }: Ask<LessonFilter>) => ok(listOf(child, body)),
  'api_index.php/stellan/preview/info': ({ body }: Ask<object>) => ok({ ...body, pages: 12 }),
  'api_index.php/stellan/course/evaOption': () => ok(opinions),
  'api_index.php/stellan/course/evaSubmit': ({ child, body }: Ask<{ courseTime: number }>) => {
    // A lesson is identified by its time here, but noted by its `courseId`, so it has to be looked
    // up first. If none is found, the request is refused before anything is noted.
    const lesson = lessonAt(child, Number(body.courseTime))
    if (!lesson) return refuse(201, '没有找到这节课')
    noteDone(child, lesson.courseId as number, 'evaluated')
    return ok()
  },

  // What the host tells of its pages
  'host/english/done': ({ child, body }: Ask<{ courseId: number; what: Done }>) => {
    noteDone(child, body.courseId, body.what)
    return ok()
  },
  'host/english/graded': ({ child }) => {
    // `||=` sets level 1 only where no level is set yet, so one chosen in user/edit survives.
    courseOf(child).level ||= 1
    return ok()
  },
})
