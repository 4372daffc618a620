/*
 * Opens four small dialogs of the home page on a real stage against a simulated client, taps their
 * buttons, and checks which page that leads to and whether the dialog has closed itself. What a
 * test puts into client.host (service answers, views) is what the dialog meets, so it has to be
 * there before the opening or tap that needs it. Answers and page openings arrive asynchronously,
 * so each tap is followed by settle() before its effects are read. The client is started anew
 * before each test, so requests and pages are counted per test.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { class_prepare_tip } from './class_prepare_tip'
import { leave_remind_tip } from './leave_remind_tip'
import { preview_reminder_tip } from './preview_reminder_tip'
import { review_report_tip } from './review_report_tip'

const PREPARE = '/api-class/aic-student-course/course/classPrepareInfo'
/**
 * The skin expected on a button that leads nowhere: a device already checked, or a report still
 * under its lock.
 */
const GREY = 'pages/card/bg_btn_1.png'
const { TIPS } = E_UI_TYPE

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
beforeEach(async () => {
  client = await startPages({ class_prepare_tip, leave_remind_tip, preview_reminder_tip, review_report_tip })
  client.host.app.set('appSupportModule', ['multi_domain'])
  await CPlayerInfo.instance().getModuleAbility()
})

/** Pages of the host, and of the client, that a tap has led to. */
const opened = () =>
  (client.host.heard('requestOpenView') as { subModule: string }[])
    .map(({ subModule }) => subModule)
    .filter((name) => !/loading|_bg$|_tip$/.test(name))

/**
 * With undefined, the service entry itself becomes undefined, which stands for a request that
 * fails; an empty object is truthy and so becomes a successful answer without any fields.
 */
async function prepare(state: object | undefined) {
  client.host.service[PREPARE] = state && { code: 200, data: state }
  const page = await client.open<class_prepare_tip>('class_prepare_tip', TIPS)
  await settle()
  return page
}

test('an empty answer says nothing of the device: it can still be checked', async () => {
  const page = await prepare({})
  expect(page.labelDevice.text).toBe('去检测')
  finger.tap(page.btnDevice)
  await settle()
  // The count covers the whole test, the request at opening included, so it would stay at 1 if the
  // tap led to no further one.
  expect(client.host.requests.filter(({ path }) => path === PREPARE).length).toBe(2)
})

test.each([
  // device checked, evaluation: the buttons, and where the second leads
  [0, 0, ['去检测', '去自评'], 'type_guide'],
  [1, 1, ['已检测', '继续自评'], 'type_guide'],
  [1, 2, ['已检测', '查看报告'], 'sudoku_score_assess'],
])('preparing: device %i, evaluation %i', async (deviceTestStatus, status, texts, leadsTo) => {
  client.host.service['/api_index.php/student/evaluate/getUserGradeEvaInfo'] = { code: 200, data: { evaInfo: {} } }
  const page = await prepare({ deviceTestStatus, gradeEva: { status } })
  expect([page.labelDevice.text, page.labelGradeEva.text]).toEqual(texts)
  expect(page.btnDevice.skin === GREY).toBe(deviceTestStatus === 1)
  // Tapped just in the rows where the device is checked, to show that the grey button does
  // nothing. With status 0 a tap would lead away to the device check, and the dialog would be gone
  // before the second button is tried.
  if (deviceTestStatus) finger.tap(page.btnDevice)
  await settle()
  expect([opened(), page.destroyed]).toEqual([[], false])
  finger.tap(page.btnGradeEva)
  await settle()
  expect([client.asked.at(-1)!.page, page.destroyed]).toEqual([leadsTo, true])
})

test('a tap before the state is known leads nowhere, and asks again after a failure', async () => {
  const page = await prepare(undefined)
  // Set after the dialog has opened, so the first tap still meets an unknown state. That tap opens
  // nothing but has the state asked for again, and the second tap can then act on deviceTestStatus
  // 0.
  client.host.service[PREPARE] = { code: 200, data: { deviceTestStatus: 0 } }
  client.host.views.device_testing = { returnCode: 0 }
  finger.tap(page.btnDevice)
  await settle()
  expect([opened(), page.destroyed]).toEqual([[], false])
  // A button takes one tap a second.
  clock.advance(1100)
  finger.tap(page.btnDevice)
  await settle()
  expect([opened(), page.destroyed]).toEqual([['device_testing'], true])
})

test('reports are under their lock until their part is done; one alone stands in the middle', async () => {
  // Review status 2 is done and evaluation status 1 is not, so the left half is open and the right
  // one locked. The lock shows in three ways: the picture, the grey button and the visible
  // lab_tip.
  const card = { cardType: 9, review: { status: 2, subjectId: 3 }, evaluation: { status: 1 } }
  const page = await client.open<review_report_tip>('review_report_tip', TIPS, card)
  expect([page.leftBox.centerX, page.img_right.skin, page.btn_evaReport.skin]).toEqual([
    expect.any(Number),
    'pages/home/img_08.png',
    GREY,
  ])
  expect([page.leftBox, page.rightBox].map((half) => half.childByName('lab_tip')!.visible)).toEqual([false, true])
  finger.tap(page.btn_evaReport)
  await settle()
  expect(page.destroyed).toBe(false)
  finger.tap(page.btn_reviewReport)
  await settle()
  // The subject is handed on from the card's review part; the card itself doesn't hold the course
  // type 2.
  expect(client.asked.at(-1)).toMatchObject({
    page: 'explore_mian',
    params: { param: { courseType: 2, subjectId: 3 } },
  })
  expect(page.destroyed).toBe(true)

  // Without a review part the left half is hidden and the right one moves to centerX 0.
  const single = await client.open<review_report_tip>('review_report_tip', TIPS, { evaluation: { status: 2 } })
  expect([single.leftBox.visible, single.rightBox.visible, single.rightBox.centerX]).toEqual([false, true, 0])
})

// Card 10 goes by its link, card 9 opens the report without one. With card 10 and an empty link no
// page opens, yet the dialog still closes.
test.each([
  [9, '', 'open_evaluation_report'],
  [10, 'http://x', 'open_link'],
  [10, '', undefined],
])('the exploration of card %i, link "%s", opens %s', async (cardType, chineseReportUrl, page) => {
  const card = { cardType, evaluation: { status: 2, chineseReportUrl } }
  const tip = await client.open<review_report_tip>('review_report_tip', TIPS, card)
  finger.tap(tip.btn_evaReport)
  await settle()
  // opened() drops names that end in "_tip", which "tips_view" does not, so it is taken out here.
  expect(opened().filter((name) => name !== 'tips_view')).toEqual(page ? [page] : [])
  expect(tip.destroyed).toBe(true)
})

test('the warm-up first, or straight into the lesson; a leave only closes', async () => {
  const warm = await client.open<preview_reminder_tip>('preview_reminder_tip', TIPS, { liveId: 1 })
  client.host.views.course_preview = {}
  finger.tap(warm.btnPreview)
  await settle()
  expect([opened(), warm.destroyed]).toEqual([['course_preview'], true])
  const leave = await client.open<leave_remind_tip>('leave_remind_tip', TIPS)
  // A point away from both buttons: a tap beside them must leave the dialog open, as just btn_qd
  // and btnClose close it.
  finger.tap({ x: 20, y: 20 })
  expect(leave.destroyed).toBe(false)
  finger.tap(leave.btn_qd)
  await settle()
  expect(leave.destroyed).toBe(true)
})
