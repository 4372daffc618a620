/*
 * Checks the control of a lesson's page against a fake host whose service answers as each test
 * dictates. Before a test the host is started anew, its log of messages emptied and a page
 * registered that merely collects the records it is handed. Tests of texts and states pass a
 * record to `updateDetail` by way of `show` and then ask the getters, while tests of loading go
 * through `loadDetail` and compare what the page collected. The last test leaves the control aside
 * and reads from the host's log what `UIHelper` sent.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { E_HOMEWORK, UIHelper } from '../lesson/UIHelper'
import type { LessonDetail } from './detail_record'
import { NewMainControl } from './NewMainControl'

const HOUR = 3_600_000
const DAY = 24 * HOUR
const DETAIL = '/route_student/course/getCourseDetail'

let host: FakeHost
let control: NewMainControl
let seen: LessonDetail[]
const page = { updateView: (detail: LessonDetail) => seen.push(detail) }

beforeEach(async () => {
  ;({ host } = await start())
  host.received.length = 0
  seen = []
  control = NewMainControl.getInstance()
  control.regist(page)
  CPlayerInfo.instance().setPlayerInfo({ id: 7, payStatus: 1 }, false)
})

/** As the service writes it. */
const inMs = (ms: number) => new Date(clock.now() + ms + 8 * HOUR).toISOString().slice(0, 16).replace('T', ' ')

/**
 * The lesson starts `ms` from now, by default an hour ago. `inMs` cuts off the seconds, so the
 * start can lie up to a minute earlier than asked, and cases near a limit need more distance than
 * that. `more` is spread last and replaces a field of the same name as a whole.
 */
const show = (liveStatus: number, checkStatus: number, missedLessonStatus: number, ms = -HOUR, more = {}) =>
  control.updateDetail({
    liveInfo: { liveStatus, startTime: inMs(ms) },
    checkStatus,
    remedial: { missedLessonStatus },
    ...more,
  })

// All rows start an hour ago, so the three numbers alone make the difference. Once the lesson is
// over, attendance 2 leaves the text to the make-up: 0 offers a booking, 1 and 2 the AI lesson, 3
// says it is done. A finished make-up counts as complete like attendance 1, yet gives no review.
test.each([
  // How far the lesson is, whether the child was there, what makes up for it; then what the step says, and whether
  // the child had the lesson and can review it.
  [0, 0, 0, '进入课堂', false, true],
  [1, 2, 0, '你已请假', false, false],
  [2, 0, 0, '进入课堂', false, true],
  [2, 1, 0, '完成上课', true, true],
  [2, 3, 0, '你已旷课', false, true],
  [2, 2, 0, '预约补课', false, false],
  [2, 2, 1, '学习AI课', false, false],
  [3, 2, 2, '学习AI课', false, false],
  [2, 2, 3, '补课完成', true, false],
  [2, 2, 4, '你已请假', false, true],
  [3, 0, 0, '进入课堂', false, true],
])('lesson %i, attendance %i, make-up %i: %s', (live, check, missed, text, complete, review) => {
  show(live, check, missed)
  expect([control.getClassText(), control.isClassComplete(), control.isSupportReview()]).toEqual([
    text,
    complete,
    review,
  ])
})

test('the classroom opens a quarter of an hour before the lesson, unless that was cancelled', () => {
  const opens = (liveStatus: number, minutes: number) => {
    show(liveStatus, 0, 0, minutes * 60_000)
    return control.isUnlockClass()
  }
  // 17 minutes ahead is too early and 14 is enough, both more than the lost seconds away from 15.
  // Ten hours after the start the room is still open. Status 3 shuts it even at 5 minutes, where
  // the time alone would open it.
  expect([opens(0, 17), opens(0, 14), opens(2, -600), opens(3, 5)]).toEqual([false, true, true, false])
})

test('a recording can be watched for some days, and a lesson be judged for sixty', () => {
  // Leaving out `status` gives a record without any recording, which is not the same case as
  // status 0.
  const look = (days: number, status?: number, expire = 7, check = 1) => {
    show(2, check, 0, -days * DAY, { playback: { data: status === undefined ? null : { status, expire } } })
    // Only the digit right before ".png" is compared, so the pictures may move to another folder.
    // No match gives an empty string, which stands for no button picture with a number.
    return control.getPlayBackSkin().match(/\d(?=\.png)/)?.[0] ?? ''
  }
  // With 7 days to watch, day 6.9 gives picture 2 and day 7.5 picture 4. An `expire` of 0 sets no
  // end, so day 7.5 gives 2 again.
  expect([look(6.9, 4), look(7.5, 4), look(7.5, 4, 0)]).toEqual(['2', '4', '2'])
  // No recording and status 0 look alike. The last case has the finished status 4 within its days,
  // but attendance 2, and so no picture.
  expect([look(1), look(1, 0), look(1, 3), look(1, -1), look(1, 5), look(1, 4, 7, 2)]).toEqual([
    ...['0', '0', '1', '3'],
    ...['', ''],
  ])
  const judged = [58.5, 59.5].map((days) => {
    show(2, 1, 0, -days * DAY)
    return control.isShowEvaluate()
  })
  expect(judged).toEqual([true, false])
})

test("no page shows another lesson's record, nor an older one of its own", async () => {
  host.service[DETAIL] = { code: 200, data: { totalScore: 1 } }
  host.holds.add('requestData')
  // Not awaited, because the held answer can't come before `answerHeld`.
  control.loadDetail({ liveStudentId: 1 })
  control.unregist()
  // It writes to the same list as the first page, so a late record would be noticed whichever of
  // the two received it.
  const other = { updateView: (detail: LessonDetail) => seen.push(detail) }
  control.regist(other)
  host.answerHeld()
  await settle()
  expect([seen, control.detail]).toEqual([[], undefined])
  host.service[DETAIL] = { code: 200, data: { totalScore: 2 } }
  expect(await control.loadDetail({ liveStudentId: 2 })).toBe(true)
  // A refusal and an empty record both count as no answer. The page isn't called for either, so
  // the record it got before stays its only one.
  for (const reply of [
    { code: 500, msg: 'down' },
    { code: 200, data: {} },
  ]) {
    host.service[DETAIL] = reply
    expect(await control.loadDetail({ liveStudentId: 2 })).toBe(false)
  }
  expect(seen).toEqual([{ totalScore: 2 }])
})

test('a record with holes is shown without them', async () => {
  // `getCardDetailNew` drops the empty entry before the page sees the record; a page may read each
  // tool without checking for null.
  const tools = [null, { type: 'video' }]
  // The start time is a number where text is expected. The getters must cope with it: no time to
  // show, and a locked classroom.
  host.service[DETAIL] = { code: 200, data: { liveInfo: { startTime: 7 }, teachingTool: { coverUrl: tools } } }
  await control.loadDetail({ liveStudentId: 1 })
  expect([control.getFromtTime(), control.isUnlockClass()]).toEqual(['', false])
  expect(seen[0].teachingTool?.coverUrl).toEqual([{ type: 'video' }])
})

test('the host learns who studies what', async () => {
  for (const name of ['online_homework', 'course_playback', 'makeup_missed_lesson'])
    host.views[name] = { returnCode: 0, type: 'native' }
  host.app.set('appSupportModule', [])
  await CPlayerInfo.instance().getModuleAbility()
  const card = { liveId: 5, catePid: 36, cateSid: 361, cnId: 9, chapterId: 3, campChapterId: 4 }
  const asked = () => {
    const views = host.heard('requestOpenView') as { subModule: string; param: { studyInfoData?: object } }[]
    // The log grows through the whole test, so the latest request counts. Each expectation differs
    // from the one before it, and a call that sent nothing would fail on the older request.
    return views.filter(({ param }) => param?.studyInfoData).at(-1)?.param
  }
  // The user is the one set before each test, and `lectureId` is the card's `cnId`.
  const lesson = { userId: 7, catePid: 36, cateSid: 361, lectureId: 9 }

  await UIHelper.openNativeHomeWorkCourse(card, E_HOMEWORK.LIVE)
  expect(asked()).toMatchObject({ liveId: 5, type: 1, studyInfoData: lesson })
  clock.advance(1000)
  await UIHelper.openNativeHomeWorkCourse(card, E_HOMEWORK.CHAPTER)
  // Homework of a chapter goes by other numbers of the card: `campChapterId` 4 takes the place of
  // `liveId` 5, and `chapterId` 3 becomes the `coursewareId`.
  expect(asked()).toMatchObject({ liveId: 4, campChapterId: 4, studyInfoData: { userId: 7, coursewareId: 3 } })
  await UIHelper.openNativePlayBackCourse(card, '', undefined, 6)
  expect(asked()?.studyInfoData).toEqual({ ...lesson, studyStage: 6 })

  const MAKE_UP = '/api_index.php/index/missed_lesson/liveInfo'
  const makeUp = async (courseConfig?: object) => {
    host.service[MAKE_UP] = { code: 200, data: { cnId: 11, courseConfig } }
    return UIHelper.enableLearnAICourse(card)
  }
  // A lesson that a machine made needs a host that knows such lessons.
  const opened = [await makeUp(), await makeUp({ recordChapterConfig: { aiType: 0 } })]
  // A reply without `courseConfig` is refused just like `aiType` 0; of these three only -1 opens.
  expect([...opened, await makeUp({ recordChapterConfig: { aiType: -1 } })]).toEqual([false, false, true])
  // The lecture is now 11, from the service's reply, and no longer the card's own 9.
  expect(asked()?.studyInfoData).toEqual({ ...lesson, lectureId: 11 })
})
