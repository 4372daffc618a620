/*
 * Fills the strip from a fake host that answers by request path, and compares the cards by enum
 * name and in order. The shared setup switches the optional cards on and gives a task answer
 * without tasks. The table goes through `cardsOf`, which sets the child and the answers before it
 * starts filling. The two tests after it call `fillStrip` themselves, as they must hold or lose
 * answers while it runs.
 */
import { beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { E_CARD_TYPE } from '../../common/lessons/cards'
import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { fillStrip } from './home_strip'

const LIST = '/api_index.php/student/live/courseList'
const FREE = '/api_index.php/student/live/contentList'
const TASK = '/api_index.php/index/my/task'
const ADS = '/route_student/activity/current_activity'
const DEVICE = '/api_index.php/index/check_device/checkHomeCard'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  const on = { value: 1 }
  const module_config = { card_advertising_space: on, unit_xception_card: on, course_arrangement: on }
  CPlayerInfo.instance().setAppConfig({ code: 200, data: { module_config } } as never)
  // `data` is there though it holds no task, which is enough for a TASK card.
  host.service[TASK] = { code: 200, data: { liveTask: null } }
})

const cardsOf = async (studentType: number | undefined, answers: Record<string, unknown>) => {
  CPlayerInfo.instance().setPlayerInfo({ id: 7, studentType } as never)
  for (const [path, data] of Object.entries(answers)) host.service[path] = { code: 200, data }
  const cards: string[] = []
  const filling = fillStrip({ addCard: (type) => cards.push(E_CARD_TYPE[type]) }, false)
  await settle()
  // Three seconds stay below the ten that news may take, so that limit drops no card here.
  clock.advance(3000)
  await filling
  return cards
}
const lesson = { startTime: '2026-12-24 18:00', courseType: 1 }

// `studentType` 1 takes the paying path, 0 and undefined the free one. An empty record still
// counts as an answer: `{}` finds nothing and gives the TASK placeholder, while `'x'` is refused
// and gives no card.
test.for<[name: string, type: number | undefined, answers: Record<string, unknown>, cards: string[]]>([
  ['nothing yet', 1, { [LIST]: {} }, ['TASK']],
  [
    'lessons, and one for parents',
    1,
    { [LIST]: { grade: { status: 2 }, liveList: [lesson, { ...lesson, courseType: 10 }] } },
    ['EVALUATION', 'COURSE', 'PERENTS', 'TASK'],
  ],
  [
    'reviews of a known and of an unknown kind, and senseless lists',
    1,
    { [LIST]: { camp: [{ cardType: 3 }, { cardType: 5 }], subject: 'x', stage: null } },
    ['CAMP_BIG', 'TASK'],
  ],
  [
    'an activity and a warning; the cards couldn’t be had',
    1,
    { [ADS]: { course: { list: [{}] } }, [DEVICE]: { isShowCard: 1 } },
    ['ACTIVITY_AD', 'DEVICE_WARN'],
  ],
  [
    'a child who doesn’t pay',
    0,
    { [FREE]: { courseContent: [{ id: 1 }], demoList: [lesson], reserveCard: { data: { cardShow: 1 } } } },
    ['COURSE_INTRO', 'COURSE', 'AUDITION'],
  ],
  ['an answer without a record is none', 1, { [LIST]: 'x' }, []],
  ['nobody knows whether it pays', undefined, { [FREE]: { grade: {} } }, ['EVALUATION']],
])('%s', async ([, type, answers, cards]) => {
  expect(await cardsOf(type, answers)).toEqual(cards)
})

test('on a slow evening nothing waits for another answer, and all comes in its order', async () => {
  CPlayerInfo.instance().setPlayerInfo({ id: 7, studentType: 1 } as never)
  Object.assign(host.service, { [ADS]: { course: { list: [{}] } }, [DEVICE]: { isShowCard: 1 }, [LIST]: { grade: {} } })
  host.holds.add('requestData')
  const cards: string[] = []
  const filling = fillStrip({ addCard: (type) => cards.push(E_CARD_TYPE[type]) }, false)
  await settle()
  // Activities, device, course list and tasks: all four are out before any is answered. Were one
  // to wait for another, fewer would be held here.
  expect(host.heard('requestData').length).toBe(4)
  host.answerHeld()
  expect(await filling).toBe(true)
  expect(cards).toEqual(['ACTIVITY_AD', 'DEVICE_WARN', 'EVALUATION', 'TASK'])
})

test('one answer that gets lost keeps no lesson away for a minute', async () => {
  CPlayerInfo.instance().setPlayerInfo({ id: 7, studentType: 1 } as never)
  Object.assign(host.service, { [ADS]: { course: { list: [{}] } }, [DEVICE]: {}, [LIST]: { grade: {} } })
  for (const lost of [ADS, LIST, TASK]) {
    // A promise that never settles plays the lost answer. Lost activities are given up after the
    // wait; a lost course list or task answer has to be asked for again.
    host.answerNext(lost, new Promise(() => {}))
    const filling = fillStrip({ addCard: () => {} }, false)
    await settle()
    clock.advance(10_000)
    // `settle` ends the race, so a filling that still hangs fails here instead of stalling the
    // test.
    expect(await Promise.race([filling, settle()])).toBe(true)
  }
})
