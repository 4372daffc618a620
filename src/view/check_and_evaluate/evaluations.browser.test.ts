/*
 * Drives the evaluation pages against a scripted host, service and clock, and checks what a child
 * or parent would see. Before each test a new client is started with the common set of pages. A
 * test puts answers into `client.host.service`, opens a page, lets it settle and then reads its
 * nodes, the pages asked for or the messages the host heard. An answer has to be in place before
 * the step that requests it, and `settle` has to run before its effect is read. Timers move when a
 * test advances `clock`.
 */
import { beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_CLOSE_CONFIRM } from '../../common/events'
import { EventNotice } from '../../core/event/EventNotice'
import { setVariant } from '../../core/layout/page'
import { updateIsOther } from '../../core/tools/device'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import type { Evaluation } from '../../model/check_and_evaluate/evaluations'
import { DataPoolEx } from '../../model/home/DataPoolEx'
import { CGameInfo } from '../../model/mini_game/CGameInfo'
import { terrok } from '../../terrok/terrok'
import { E_PARAM_PASS_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { explore_mian } from '../common_module/explore_mian'
import { first_end } from '../common_module/first_end'
import { tips_view } from '../new_main/tips_view'
import { type Client, settle, startPages } from '../testing'
import { assess_mathe_finish } from './assess_mathe_finish'
import { assessment_center } from './assessment_center'
import { evaluate_precondition } from './evaluate_precondition'
import { lead_assess } from './lead_assess'
import { stage_evaluate_pop } from './stage_evaluate_pop'
import { sudoku_score_assess } from './sudoku_score_assess'
import { topic_big_list } from './topic_big_list'
import { type_guide } from './type_guide'

const CENTER = '/api_index.php/index/evaluation_center'
/**
 * Wraps data as a successful answer, stamped with the test clock's time. Failures are written out
 * by hand with code 500.
 */
const ok = (data: unknown) => ({ code: 200, data, time: clock.now() })

beforeAll(async () => {
  await stage.open({ width: 1920, height: 1000 })
  updateIsOther(true)
})

let client: Client
beforeEach(async () => {
  client = await startPages({
    sudoku_score_assess,
    assess_mathe_finish,
    assessment_center,
    evaluate_precondition,
    lead_assess,
    topic_big_list,
    type_guide,
    explore_mian,
    first_end,
    tips_view,
  })
  terrok.activeProtoCache()
})

/** Ids of the evaluations that the host was asked to run. */
const begun = () =>
  (client.host.heard('requestOpenView') as { subModule: string; param: Evaluation }[])
    .filter(({ subModule }) => subModule === 'evaluation_lesson')
    .map(({ param }) => param.id)
/**
 * Names the visible buttons of one cell. A cell that doesn't exist gives an empty list instead of
 * throwing, so a wrong index shows up as a failed comparison.
 */
const shown = (page: { _listScroll: { getCell(i: number): object | undefined } }, index: number) =>
  Object.entries(page._listScroll.getCell(index) ?? {})
    .filter(([name, node]) => name.startsWith('_btn') && node.visible)
    .map(([name]) => name)

test('each state has its buttons; sudoku ends with what it is; a late list of another category is dropped', async () => {
  // One item for each case: not begun, begun, finished with `gradeType` 2, finished without it,
  // and a status of 9, which is expected to fall back to the start button.
  const items: Evaluation[] = [
    { id: 1, status: 0 },
    { id: 2, status: 1 },
    { id: 3, status: 2, gradeType: 2 },
    { id: 4, status: 2 },
    { id: 5, status: 9 },
  ]
  client.host.service[`${CENTER}/gradeEvaluationList`] = ok({ list: items })
  const page = await client.open<sudoku_score_assess>('sudoku_score_assess', E_UI_TYPE.LAYER_3, { type: 183 })
  await settle()
  expect(page._lableTop.text).toBe('数独专题能力自评')
  expect([0, 1, 2].map((i) => shown(page, i))).toEqual([
    ['_btnStart'],
    ['_btnContione'],
    ['_btnLookReport', '_btnAgain'],
  ])
  // The later cells are read after scrolling to them. Index 5 lies one past the five items: under
  // category 183 the list ends with an extra cell that has its own button.
  page._listScroll.scrollTo(5)
  await settle()
  expect([3, 4, 5].map((i) => shown(page, i))).toEqual([['_btnMath'], ['_btnStart'], ['_btnOpenMp']])

  // The answer is exchanged before the event, because the change of category is what makes the
  // page ask again. An empty list swaps the cards for the empty picture, and the title follows the
  // category.
  client.host.service[`${CENTER}/gradeEvaluationList`] = ok({ list: [] })
  EventNotice.instance().Emit('assessment_screen', 206)
  await settle()
  expect([page._ImgEnd.visible, page._listScroll.visible, page._lableTop.text]).toEqual([
    true,
    false,
    '运算专题能力自评',
  ])

  // The service once made no sense. The client keeps that, too, and asks again all the same.
  client.host.service[`${CENTER}/gradeEvaluationList`] = ok({ list: 'none' })
  EventNotice.instance().Emit('assessment_screen', 36)
  await settle()
  expect(page._ImgEnd.visible).toBe(true)
  client.host.service[`${CENTER}/gradeEvaluationList`] = ok({ list: items })
  page.onPageUnfold()
  await settle()
  // Under category 36 the array holds just the five items, without the extra cell that category
  // 183 had.
  expect([page._ImgEnd.visible, page._listScroll.array.length]).toEqual([false, items.length])
})

test('only whoever has asked acts on the answer, and on the evaluation that it meant', async () => {
  // This answer is keyed by id instead of being an array. Integer keys enumerate in ascending
  // order, so cell 0 is evaluation 7 and cell 1 is evaluation 8.
  const list = { 7: { id: 7, status: 2 }, 8: { id: 8, status: 2 } }
  client.host.service[`${CENTER}/getLiveGraduateEvaluationList`] = ok({ list })
  const page = await client.open<assess_mathe_finish>('assess_mathe_finish', E_UI_TYPE.LAYER_3, {})
  await settle()
  // The confirmation is broadcast to whoever listens. Nothing has been asked on this page yet, so
  // it must not begin an evaluation.
  EventNotice.instance().Emit(EVENT_CLOSE_CONFIRM, 2)
  await settle()
  expect(begun()).toEqual([])
  finger.tap(page.listEndSeek.getCell(1)!._btnAgain)
  await settle()
  // Meanwhile the list has become shorter.
  client.host.service[`${CENTER}/getLiveGraduateEvaluationList`] = ok({ list: [{ id: 8, status: 2 }] })
  page.onPageUnfold()
  await settle()
  // Evaluation 8 was asked about at index 1 and now stands at index 0. A page that remembered the
  // index would find nothing there. The second confirmation must find the question already used
  // up, so 8 is begun once and not twice.
  EventNotice.instance().Emit(EVENT_CLOSE_CONFIRM, 2)
  EventNotice.instance().Emit(EVENT_CLOSE_CONFIRM, 2)
  await settle()
  expect(begun()).toEqual([8])
})

test('a centre whose evaluations do not come asks for them again by itself', async () => {
  const KINDS = `${CENTER}/getEvaluationCategoryList`
  client.host.service[KINDS] = { code: 500, msg: 'x' }
  const page = await client.open<assessment_center>('assessment_center', E_UI_TYPE.LAYER_1)
  await settle()
  expect(page.imgAss1.visible).toBe(false)
  client.host.service[KINDS] = ok([{ id: 1, imgUrl: '' }])
  // Nothing is tapped or unfolded here: the passing of 8 seconds alone has to bring the second
  // request.
  clock.advance(8000)
  await settle()
  expect(page.imgAss1.visible).toBe(true)
})

test("the sheet with all topics says that they didn't come, and asks for them again", async () => {
  const TOPICS = `${CENTER}/subjectEvaluationList`
  client.host.service[TOPICS] = { code: 500, msg: 'x' }
  const page = await client.open<topic_big_list>('topic_big_list', E_UI_TYPE.TIPS)
  await settle()
  // The sheet slides up, and the toast goes.
  clock.advance(4000)
  await settle()
  // Reads both nodes afresh at each call. The pair goes from true, true after a failure to true,
  // false for an empty answer, where asking again is not offered, and to false, false once there
  // is a topic.
  const said = () => [page.boxNothing.visible, page.btnAgain.visible]
  expect(said()).toEqual([true, true])
  client.host.service[TOPICS] = ok({ list: [] })
  finger.tap(page.btnAgain)
  await settle()
  expect(said()).toEqual([true, false])
  client.host.service[TOPICS] = ok({ list: [{ id: 1, time: '2026-12' }] })
  page.onPageUnfold()
  await settle()
  expect(said()).toEqual([false, false])
})

test('parents say the grade, promise, and wait a little; nothing is sent for a grade without an evaluation', async () => {
  const evaInfo = { id: 5, name: '自评', status: 0 }
  // The keys again give the order of the cells: cell 0 is grade 3 and cell 1 is grade 100, the one
  // for which nothing may be sent.
  const data = { isSetGrade: 0, evaInfo, gradeList: { 3: '大班', 100: '其他' }, remind: {} }
  const page = await client.open<type_guide>('type_guide', E_UI_TYPE.LAYER_3, { data })
  const SET = '/api_index.php/student/evaluate/setUserGrade'
  const sent = () => client.host.heard('requestData').filter((asked) => (asked as { path: string }).path === SET).length
  // Chooses a grade, lets 1.6 seconds pass and confirms. All of this runs synchronously up to
  // `settle`, so a caller that doesn't await it at once gets control back while the answer is
  // still pending.
  const next = async (index: number) => {
    finger.tap(page.TypeList.getCell(index)!)
    clock.advance(1600)
    finger.tap(page.btnNext2)
    await settle()
  }
  // Parents may take their time to read.
  page.onPageUnfold(true)
  finger.tap(page.btnNext1)
  await next(1)
  expect([page.boxNotEnough.visible, sent()]).toEqual([true, 0])
  finger.tap(page.btnBackTips)
  // With `isFinished` at 1 the grade is accepted but there is nothing left to do, so the page
  // explains that instead of going on to the third step.
  client.host.service[SET] = ok({ isFinished: 1, evaInfo: {} })
  await next(0)
  expect([page.boxCant.visible, page.childByName('step3')!.visible]).toEqual([true, false])
  finger.tap(page.btnEnd2)
  // A grade that the server refuses, or of which it says nothing, is no secret.
  for (const [answer, words] of [
    [{ code: 500, msg: '年级不存在' }, '年级不存在'],
    [ok([]), '请求失败，请重试'],
  ] as const) {
    // A refusal is shown in the server's own words. A successful code with an empty array carries
    // no usable result, so the general request to try again is expected.
    client.host.service[SET] = answer
    await next(0)
    expect(client.asked.at(-1)).toMatchObject({ page: 'tips_view', params: { str: words } })
    clock.advance(4000)
    await settle()
  }
  client.host.service[SET] = ok({ isFinished: 0, evaInfo })
  // Another grade is chosen before the answer comes: that answer is about the former one.
  const asking = next(0)
  // `next(0)` has already tapped its confirm button and waits for the answer, so this tap changes
  // the choice from grade 3 to grade 100 in between. The answer for grade 3 must then not open the
  // third step.
  finger.tap(page.TypeList.getCell(1)!)
  await asking
  expect(page.childByName('step3')!.visible).toBe(false)
  await next(0)
  expect([page.childByName('step3')!.visible, page.btnNext3.visible]).toEqual([true, false])
  // The last button is held back at first and has to be there after 5 seconds. Before that the
  // parents can't go on to the evaluation.
  clock.advance(5000)
  expect(page.btnNext3.visible).toBe(true)
  finger.tap(page.btnNext3)
  await settle()
  expect(begun()).toEqual([5])
})

test('a review shows its stars, time and answers, at the same places when it is drawn again', async () => {
  const DETAIL = '/api_index.php/index/review/getReviewDetailV2'
  // The 125 seconds have to read as 2 minutes and 5 seconds, since 125 = 2 × 60 + 5. An
  // `aheadRate` of 79 is expected to appear as 50%, not as itself.
  const detail = { title: 'x', getScore: 3, aheadRate: 79, timeLong: 125, answerList: [{ index: 1, answer: true }] }
  client.host.service[DETAIL] = ok(detail)
  const page = await client.open<explore_mian>('explore_mian', E_UI_TYPE.TIPS, { param: { userReviewLogId: 4 } })
  await settle()
  // Kept from the first drawing, as the measure for the later ones.
  const y = page.htmlText.y
  expect([page.lab_star.text, page.lab_time.text, page.listBox.visible]).toEqual(['x3', '2分5秒', true])
  expect(page.htmlText.innerHTML).toContain('50%')
  client.host.service[DETAIL] = ok({ ...detail, answerList: null, getScore: 0 })
  // Without answers the text moves by 62. Drawing twice shows that the shift is counted from the
  // original place: if it added up, the second round would end at `y + 124`.
  for (let i = 0; i < 2; i++) {
    page.onPageUnfold()
    await settle()
  }
  expect([page.lab_star.text, page.listBox.visible, page.htmlText.y]).toEqual(['', false, y + 62])
  // The tap follows without a `settle`, so it comes while the review is being fetched again. The
  // review names no evaluation, so a tip is expected and nothing begins.
  page.onPageUnfold()
  finger.tap(page.btn_evaluation)
  await settle()
  expect([begun(), client.asked.some(({ page }) => page === 'tips_view')]).toEqual([[], true])
})

test('the stars of a first review show at once, however long it takes to get them', async () => {
  const { viClass } = CGameInfo.instance()
  vi.spyOn(viClass, 'reqExpDetRight').mockResolvedValue({ id: 5, isAward: true, klsXing: 30 } as never)
  // This promise never settles. A page that waited for the claim before showing the stars would
  // leave the text without its `x30`.
  const claim = vi.spyOn(viClass, 'reqGetBao').mockReturnValue(new Promise(() => {}))
  const page = await client.open<first_end>('first_end', E_UI_TYPE.GUIDE, { param: { subId: 7, logId: 8 } })
  await settle()
  // The nested arrays mean one call with one argument: the claim is made once, with the id 5 from
  // the first answer.
  expect([claim.mock.calls, page.starFont.text]).toEqual([[[5]], 'x30'])
  // The spies sit on an object that `CGameInfo.instance()` shares, so later tests would meet them
  // if they stayed.
  vi.restoreAllMocks()
})

test('the reminder of stages comes once, not with each restart', async () => {
  client.host.service[`${CENTER}/getStageEvaluationList`] = ok([{ id: 1, status: 0 }])
  const center = { model: 'test', page: 'assessment_center', type: E_UI_TYPE.LAYER_1 }
  const reminders = () => client.asked.filter(({ page }) => page === 'stage_evaluate_pop').length
  // The first round has to raise the reminder and the second must add none. `client.asked` keeps
  // growing, so the same count of 1 proves both.
  for (const paramsPassType of [E_PARAM_PASS_TYPE.DEVELOPER, E_PARAM_PASS_TYPE.RECOVER]) {
    clock.advance(1100)
    await terrok.openUI({ ...center, paramsPassType })
    await settle()
    expect(reminders()).toBe(1)
    await terrok.closeUI(center)
  }
})

test('the long name of a stage stays between its picture and its button', async () => {
  // The common set leaves this page out, so the test starts a client of its own. The name is 6
  // characters repeated 6 times, 36 in all.
  const pages = await startPages({ stage_evaluate_pop })
  const cardInfos = [{ id: 1, status: 0, name: '数学思维总结'.repeat(6) }] as never
  const given = { cardInfos, timestamp: clock.now() }
  const { list } = await pages.open<stage_evaluate_pop>('stage_evaluate_pop', E_UI_TYPE.TIPS, given)
  await settle()
  const { lab_name } = list.getCell(0)!
  expect(lab_name.textHeight).toBeLessThanOrEqual(lab_name.height)
})

test('what a topic still needs stays while the new home asks for news, and goes with its card', async () => {
  const card = (checkStatus: number) => ({ evaluation: { evaId: 91 }, courseList: [{ chapterName: 'a', checkStatus }] })
  const page = await client.open<evaluate_precondition>('evaluate_precondition', E_UI_TYPE.TIPS, { cardInfo: card(0) })
  const attended = () => page.list.getCell(0)!.img_state.visible
  expect(attended()).toBe(false)
  // The pushed card has the same `evaId` of 91, so the open sheet has to take over the new lesson
  // state in place rather than close.
  DataPoolEx.set(DataPoolEx.HOME_KEY, { cardList: [{ cardType: 9, cardData: card(1) }] })
  await settle()
  expect([page.destroyed, attended(), page.btn_eva.visible]).toEqual([false, true, false])
  // The last lesson is done.
  const open = { ...card(1), evaluation: { evaId: 91, unLockStatus: 1, code: 'c' } }
  client.host.service['/api_index.php/student/live/liveChapterInfo'] = ok({ pages: 3 })
  DataPoolEx.set(DataPoolEx.HOME_KEY, { cardList: [{ cardType: 9, cardData: open }] })
  clock.advance(1000)
  await settle()
  finger.tap(page.btn_eva)
  await settle()
  expect(begun()).toEqual([91])
  // With no card left for evaluation 91 the sheet has lost its subject and has to close by itself.
  DataPoolEx.set(DataPoolEx.HOME_KEY, { cardList: [] })
  await settle()
  expect(page.destroyed).toBe(true)
})

test('on phones eight rules of the service are read whole', async () => {
  setVariant('small')
  // Registered before anything can fail, so the wide variant comes back for later tests even when
  // an expectation throws.
  onTestFinished(() => setVariant('wide'))
  const content = Array.from({ length: 8 }, (_, i) => `${i + 1}.请在安静的环境下完成自评。`).join('\n')
  client.host.service[`${CENTER}/getPublicGuide`] = ok({ content })
  const page = await client.open<lead_assess>('lead_assess', E_UI_TYPE.TIPS)
  await settle()
  // Eight lines are twice as many as the built-in rules. Fitting them may change how the label
  // looks, but must not cut its text.
  expect(page._aaaccc.text).toBe(content)
})
