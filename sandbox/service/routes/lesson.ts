/*
 * Tells the client which lesson comes next and gives the lesson pages their setup, while the host
 * reports back what happened in a lesson. Those reports go into the child's plan for that lesson.
 */
import type { E_COMPLETE_STATUS } from '../../../src/common/lessons/states'
import { type Ask, ok, routes } from '../route'
import { type Attendance, nextLesson, type Step } from '../state/lesson/lessons'
import { planOf } from '../state/lesson/school'

/** The host's lesson pages get it as it is. */
const setup = { version: 1, domain: '/service/main' }

export default routes({
  'api_index.php/index/my/task': ({ child }) => {
    // A child without a coming lesson gets an empty object, with no liveTask in it, and not a
    // refusal.
    const next = nextLesson(child)
    if (!next) return ok({})
    // The record's liveStatus goes out under the name status; the other fields keep their names.
    const { liveStatus: status, checkStatus, startTime, liveId, catePid, cateSid, cnId, chapterName } = next
    return ok({ liveTask: { status, checkStatus, startTime, liveId, catePid, cateSid, cnId, chapterName } })
  },
  'api_index.php/student/live/publicConfig': () => ok({ publicConfig: setup }),
  'api_index.php/student/live/liveChapterInfo': ({ body }: Ask<{ gameUrl?: string }>) =>
    ok({ gameUrl: body.gameUrl, recordChapterConfig: { aiType: 1 }, ...setup }),
  'api_index.php/student/live_video/getCpbUse': () => ok({ cpbUse: 1 }),
  'api_index.php/student/live_video/reportUserCpb': () => ok(),

  // What the host tells of its lesson pages
  'host/lesson/left': ({ child, body }: Ask<{ liveId: number; attendance: Attendance }>) => {
    // The attendance is replaced as a whole, so the host has to send the complete value each time.
    planOf(child, body.liveId).attendance = body.attendance
    return ok()
  },
  'host/lesson/step': ({ child, body }: Ask<{ liveId: number; step: Step; status: E_COMPLETE_STATUS }>) => {
    // One status is kept for each step, and a later report for the same step overwrites the
    // earlier one.
    planOf(child, body.liveId).steps[body.step] = body.status
    return ok()
  },
})
