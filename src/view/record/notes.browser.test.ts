/*
 * Opens the pop-ups and notes around recorded lessons on the true stage, with a made-up host
 * behind them, and checks what they show and what they ask the host for. The client is started
 * afresh before each test, so answers set on `client.host` don't reach the next one. Time is moved
 * by hand: `clock.advance` lets animations run, `settle` lets promises finish, and a tap that
 * closes a pop-up needs both, in that order. What went to the host is read back through `inHost`.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_LESSON_RATED } from '../../common/events'
import { EENTRANCE_TYPE } from '../../common/lessons/lessons'
import type { SelectableObj } from '../../component/script/SelectableObj'
import { EventNotice } from '../../core/event/EventNotice'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { CHILD, type Client, settle, startPages } from '../testing'
import { class_info } from './class_info'
import { cousel_panle_detail } from './cousel_panle_detail'
import { pop_lock } from './pop_lock'
import { pop_pre } from './pop_pre'
import { publicity } from './publicity'

const { AI, RECORD, RM, PARENTS } = EENTRANCE_TYPE
/**
 * Pages that the host shows itself. They aren't among those given to `startPages`, so they need an
 * answer in `client.host.views`, and `inHost` finds them again by these names.
 */
const HOST = ['record_preview', 'online_homework', 'ai_record_course_video', 'open_classroomAppraise']

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
beforeEach(async () => {
  client = await startPages({ class_info, cousel_panle_detail, pop_lock, pop_pre, publicity })
  for (const page of HOST) client.host.views[page] = { returnCode: 0 }
  // Makes this check say yes whatever it is asked for, so that no button is held back by it.
  vi.spyOn(CPlayerInfo.instance(), 'getUpdateCheck').mockReturnValue(true)
})

/** The latest page of the host that was opened, and what it was given. */
const inHost = () =>
  (client.host.heard('requestOpenView') as { subModule: string; param: object }[])
    .filter(({ subModule }) => HOST.includes(subModule))
    .map(({ subModule, param }) => [subModule, param])
    .at(-1)

test('a notice turns by one picture when it is drawn far enough, and never beyond its ends', async () => {
  const noticeBeforeClassImgUrl = ['a.png', 'b.png', 'c.png', 'd.png']
  const respData = { noticeBeforeClassStatus: 1, evaStatus: 1, noticeBeforeClassImgUrl }
  const page = await client.open<cousel_panle_detail>('cousel_panle_detail', E_UI_TYPE.TIPS, { dataBig: { respData } })
  expect([page.btnLookAss1.visible, page.btnAss2.visible]).toEqual([true, false])
  // The number of visible dots, the index of the selected one, and how far the panel is scrolled.
  const shown = () => {
    const dots = (page.boxThree.children as SelectableObj[]).filter(({ visible }) => visible)
    return [dots.length, dots.findIndex(({ isSelected }) => isSelected), page.pan1.scroll.value]
  }
  // Starts at a point inside the panel and moves level; a negative distance draws to the left,
  // towards the next picture. The second on the clock lets the turn come to rest before it is
  // looked at.
  const draw = (distance: number) => {
    const from = page.pan1.toStage(400, 200)
    finger.swipe(from, { x: from.x + distance, y: from.y })
    clock.advance(1000)
    return shown()
  }
  // 170 is still too short and the picture springs back to 0; one more turns to the second, which
  // lies 795 further.
  expect(draw(-170)).toEqual([4, 0, 0])
  expect(draw(-171)).toEqual([4, 1, 795])
  expect(draw(300)).toEqual([4, 0, 0])
  expect(draw(300)).toEqual([4, 0, 0])
  // Five draws where three steps are left: the last picture has index 3 and lies at 3 * 795 =
  // 2385.
  for (let i = 0; i < 5; i++) draw(-300)
  expect(shown()).toEqual([4, 3, 3 * 795])
})

test.each([
  ['btnPre', '确定上课', 'record_preview', 'yx'],
  ['btnTmp', '确定上课', 'ai_record_course_video', 'stu'],
  ['btnTmp', '确定巩固', 'online_homework', 'work'],
  ['btn_close', '确定上课', undefined, undefined],
] as const)('who has not prepared itself chooses: %s, %s', async (button, text, opened, sign) => {
  const chapter = { chapterId: 7, campChapterId: 70, getStarNum: 3, type: 5 }
  // The text decides the form of the data: a lesson comes as a camp with its list of chapters, an
  // exercise as the chapter alone.
  const data = text === '确定上课' ? { campId: 2, chapterList: [chapter] } : chapter
  const page = await client.open<pop_pre>('pop_pre', E_UI_TYPE.TIPS, { text, data, campId: 2, index: 4 })
  clock.advance(1000)
  finger.tap(page[button])
  clock.advance(400)
  await settle()
  expect(client.find('pop_pre')).toBeUndefined()
  // The key is made of the child and the camp, here `1_2recordCardData`. Closing opens nothing and
  // leaves no entry, so both values are undefined.
  expect([inHost()?.[0], client.host.app.get(`${CHILD}_2recordCardData`)]).toEqual([
    opened,
    sign && { index: 4, starNumber: 3, sign },
  ])
  // The host gets the `campChapterId` 70 as `liveId`, not the `chapterId` 7.
  if (opened === 'online_homework') expect(inHost()?.[1]).toMatchObject({ liveId: 70, campChapterId: 70, type: 2 })
})

// The columns after the name are the kind, the study status, whether rating is on, and then what
// is expected: may it be rated, and is there a report.
test.each([
  ['a lesson that answers the child', AI, 2, 1, true, true],
  ['one for beginners', RM, 2, 1, true, false],
  ['one for parents', PARENTS, 2, 1, true, false],
  ['a film', RECORD, 2, 1, false, false],
  ['one that is not done', AI, 1, 1, false, false],
  ['one while nothing is rated', AI, 2, 0, false, false],
])('what can be said about %s', async (_, prType, studyStatus, isEvaluateDimension, canRate, hasReport) => {
  // Tags and `&nbsp;` must both vanish, so that 一二三 is left as one plain line.
  const about = '<p>一&nbsp;二</p><p><b>三</b></p>'
  const data = {
    chapterList: [{ chapterName: '', coverUrl: '', unlockTime: '', about, studyStatus, campChapterId: 70 }],
  }
  const rated = vi.fn()
  EventNotice.instance().AddNotice(EVENT_LESSON_RATED, {}, rated)
  const params = { courseIndex: 0, data, isEvaluateDimension, prType }
  const page = await client.open<class_info>('class_info', E_UI_TYPE.TIPS, params)
  expect([page.btnAppraise.visible, page.btnLookReport.visible]).toEqual([canRate, hasReport])
  expect(page.labTips.text).toBe('课程简介：一二三')
  // What follows taps the rating button, which the last three cases don't show.
  if (!canRate) return
  finger.tap(page.btnAppraise)
  await settle()
  expect(inHost()?.[1]).toMatchObject({ liveId: 70, classType: 1, type: prType === PARENTS ? 4 : 5 })
  // The host's word that its page changed something: the button then offers to rate again, and the
  // rest of the client hears of it once.
  client.host.say('action_flush_ui')
  expect([page.labAppraise.text, rated.mock.calls.length]).toEqual(['再次评价', 1])
})

test('notes of one line stand in the middle, longer ones begin at the left; a code is shown where there is one', async () => {
  const aligned = async (note: string) => {
    const page = await client.open<pop_lock>('pop_lock', E_UI_TYPE.TIPS, ['', note])
    clock.advance(1000)
    finger.tap(page.btn_sure)
    // Read before the clock goes on, while the page is still there; the 400 ms after it let the
    // page leave, so that the next note opens afresh.
    const { align } = page.lab_note
    clock.advance(400)
    await settle()
    return align
  }
  // `pop_lock` multiplies the number of letters by the font size: 14 still fit the width of the
  // label, 15 don't.
  expect([await aligned('字'.repeat(14)), await aligned('字'.repeat(15))]).toEqual(['center', 'left'])
  const news = await client.open<publicity>('publicity', E_UI_TYPE.TIPS, { fileUrl: 'a.png', qrcodeUrl: '' })
  expect([news.titleImg.skin, news.imgQrCode.visible]).toEqual(['a.png', false])
})
