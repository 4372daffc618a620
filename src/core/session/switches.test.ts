/*
 * Checks how the session turns the service's configuration, the list of modules and the parents'
 * rule into the yes or no that pages ask for. Each test begins with a started host and a new
 * session; it puts answers into `host.service` by path, lets the session fetch or take them, and
 * then asks its getters. Where something is kept, a second session made by hand stands for the
 * page after a reload. Requests are counted from what the host has heard.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from '../../common/settings'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { above } from './above'
import { CPlayerInfo } from './CPlayerInfo'
import { HomeSwitch } from './HomeSwitch'
import { isSpriteHomeOpen } from './sprite_home'

let host: FakeHost
let session: CPlayerInfo
beforeEach(async () => {
  ;({ host } = await start())
  session = new CPlayerInfo()
})

const configure = (module_config: Record<string, { value?: unknown }>, more = {}) =>
  session.setAppConfig({ code: 200, data: { module_config, ...more } })

// On is 1 or true, as a value or as its text. 'TRUE' and 2 show that neither another case nor mere
// truthiness is enough.
test.each([
  ['1', true],
  [1, true],
  ['true', true],
  [true, true],
  ['0', false],
  [0, false],
  ['TRUE', false],
  ['yes', false],
  [2, false],
  [undefined, false],
])('a switch at %s is on: %s', (value, on) => {
  configure({ receive_audition_class: { value }, programmingEntrance_tip: { value } })
  // The home's methods are taken off their object and called bare, so they have to work without
  // `this`.
  const { receviceAuditionClass, programmingTipsSwitch } = HomeSwitch.instance()
  expect([session.getReceiveAuditionSwitch(), receviceAuditionClass(), programmingTipsSwitch()]).toEqual([on, on, on])
})

test('what the service leaves out is off for the session, and mostly on for the home', () => {
  configure({})
  const home = HomeSwitch.instance()
  // The same missing `receive_audition_class` is off for the session and on for the home, so the
  // two defaults can't be merged.
  expect([session.getReceiveAuditionSwitch(), home.receviceAuditionClass()]).toEqual([false, true])
  expect([home.getSpriteCenterSwitch(), home.programmingTipsSwitch(), home.appleOrderSwitch()]).toEqual([
    true,
    false,
    false,
  ])
})

test('the account for reviews and builds for reviews see less', () => {
  const on = { value: 1 }
  configure({ English_entrance: on, shop_qingli: on, programmingEntrance: on, amusement_park: on })
  // Read afresh at each call, since the account and the build change between the checks.
  const seen = () => [
    session.getEnIslandSwitch(),
    session.getQingliShopSwitch(),
    session.getProgramSwitch(),
    session.getAmusementParkSwitch(),
  ]
  expect(seen()).toEqual([true, true, true, true])
  session.setUserId(9)
  // The number 9 and the text '9' have to match as one account, which then loses the English
  // island and the shop.
  session.setAuditUserId('9')
  expect(seen()).toEqual([false, false, true, true])
  // With another account for reviews the shop comes back, so what is off next is due to
  // `padReview` alone.
  session.setAuditUserId('10')
  settings.padReview = true
  expect(seen()).toEqual([false, true, false, false])
  // `settings` isn't made anew with the session, so the flag has to be put back by hand.
  settings.padReview = false
})

test('a configuration is fetched until one lists packages; it names the servers of the playground', async () => {
  const path = '/api_index.php/index/publics/app_config'
  const servers = vi.spyOn(above, 'setParkServers')
  await expect(session.getAppConfigFault()).rejects.toBeUndefined()
  host.service[path] = { code: 200 }
  await expect(session.getAppConfigFault()).rejects.toBeUndefined()
  const res_list = [{ name: 'student_h5_script', version: 'h5_1_2_2103050903' }]
  const module_config = { rurire_marvoly_cn: { value: ['https://park'] }, online_consulting: { value: '2' } }
  host.service[path] = { code: 200, data: { res_list, module_config, empty: {} } }
  await session.getAppConfigFault()
  await session.getAppConfigFault()
  // Four calls make three requests: no answer, and an answer without data, both reject and leave
  // the next call to ask again. The third answer lists packages, so the fourth call is served
  // without the host.
  expect(host.heard('requestData').length).toBe(3)
  expect(session.getAppConfig()?.data).toEqual({ res_list, module_config, empty: null })
  expect(servers).toHaveBeenCalledWith(['https://park'])
  // The digits 2103050903 are read in pairs: 21, 03, 05, 09 and 03 give 2021/03/05 09:03.
  expect(session.getReleaseTime()).toBe('2021/03/05 09:03-version1.3.2')
  expect([session.getModuleConfig('online_consulting'), session.getModuleConfig('unknown')]).toEqual([2, 0])
  // Asking for a module that isn't configured gives 0 and also sends the host a notice, which
  // needs a moment to arrive.
  await settle()
  expect(JSON.stringify(host.heard('requestOpenView'))).toContain('未配置unknown')
})

// A stamp that is one digit short can still be read: 210305093 ends in 3, taken as minute 03. Of
// two packages with the name, the last one listed, here also the newer, gives the time. An empty
// list or a version without a stamp falls back to a fixed time, and no list at all gives
// undefined.
test.each([
  [undefined, undefined],
  [[], '2019/9/29 10:30'],
  [['x_1_2_210305093'], '2021/03/05 09:03-version1.3.2'],
  [['x_1_2_2103050903', 'x_1_2_2203050903'], '2022/03/05 09:03-version1.3.2'],
  [['1.0.0'], '2019/9/29 10:30'],
])('the release of packages %j is %s', (versions, time) => {
  configure({}, { res_list: versions?.map((version) => ({ name: 'student_h5_script', version })) })
  expect(session.getReleaseTime()).toBe(time)
})

const weekdays: [number, number] = [1, 5]
const day: [string, string] = ['08:00', '20:00']
// Sunday's `getDay()` of 0 is read as 7, so [6, 7] holds it, while [7, 1] holds no day, as 7 <= 1
// fails. Likewise 20:00 to 02:00 never opens, because both hours are set on the same day. Rules 1
// and 2 decide without days and hours; 0 goes by them just as 3 does.
test.each([
  // 2021-03-01 was a Monday.
  [3, weekdays, day, '2021-03-01T07:59:59', false],
  [3, weekdays, day, '2021-03-01T08:00:00', true],
  [3, weekdays, day, '2021-03-01T20:00:00', true],
  [3, weekdays, day, '2021-03-01T20:00:01', false],
  [3, weekdays, day, '2021-03-06T12:00:00', false],
  [3, [6, 7], day, '2021-03-07T12:00:00', true],
  [3, [7, 1], day, '2021-03-07T12:00:00', false],
  [3, weekdays, ['20:00', '02:00'], '2021-03-01T21:00:00', false],
  [0, weekdays, day, '2021-03-01T12:00:00', true],
  [3, undefined, undefined, '2021-03-01T12:00:00', false],
  [2, weekdays, day, '2021-03-01T12:00:00', false],
  [1, undefined, undefined, '2021-03-01T12:00:00', true],
] as const)("the pet's home with rule %i, days %j, hours %j at %s is open: %s", (openType, week, time, now, open) => {
  const openConfig = { week: week as [number, number], time: time as [string, string] }
  expect(isSpriteHomeOpen({ openType: openType as number, openConfig }, new Date(now))).toBe(open)
})

test("the rule for the pet's home outlives the page", async () => {
  session.setSpriteHomeInfo({ openType: 2 })
  await settle()
  const later = new CPlayerInfo()
  // A new session has the home open until the kept rule is read, so this check must come before
  // the read.
  expect(later.getSpriteHome()).toBe(true)
  later.setSpriteHomeInfoFromRam()
  await settle()
  expect(later.getSpriteHome()).toBe(false)
})

test('after a restart the last switches serve until the service answers', async () => {
  host.service['/api_index.php/index/publics/app_config'] = {
    code: 200,
    data: { module_config: { helpline: { value: 1 } } },
  }
  await session.reqAppConfig()
  await settle()
  const later = new CPlayerInfo()
  await later.setAppConfigFromRam()
  expect(later.getHelplineSwitch()).toBe(true)
  const quicker = new CPlayerInfo()
  // Not awaited yet: the service's answer comes in while the kept one is still being read, and the
  // kept one must not replace it.
  const reading = quicker.setAppConfigFromRam()
  quicker.setAppConfig({ code: 200, data: { module_config: {} } })
  await reading
  expect(quicker.getHelplineSwitch()).toBe(false)
})

test('a module for some users is reported once, when the service has taken it', async () => {
  const path = '/api_index.php/student/Abtest/updateActivationStatus'
  host.service['/api_index.php/student/Abtest/getUserModulesStatus'] = {
    code: 200,
    data: { codeEntry: { status: 1 }, currencyMarket: { status: 0 }, testH5: { status: 1, isActivate: 1 } },
  }
  expect(session.getModuleGrayIsOpen('codeEntry')).toBe(false)
  await session.getUserModuleGrayData()
  expect(['codeEntry', 'currencyMarket', 'other'].map((code) => session.getModuleGrayIsOpen(code))).toEqual([
    true,
    false,
    false,
  ])
  // The first report gets no answer and stays due, the second is taken, and the third is no longer
  // sent. `testH5` is active already, so two requests remain.
  for (const answer of [undefined, { code: 200 }, { code: 200 }]) {
    host.service[path] = answer
    await session.setModuleToActivity('codeEntry')
  }
  await session.setModuleToActivity('testH5')
  expect(host.heard('requestData').filter((data) => JSON.stringify(data).includes(path)).length).toBe(2)
})

test('modules that are known late are not those of the next child', async () => {
  const answer = { code: 200, data: { codeEntry: { status: 1 } } }
  host.service['/api_index.php/student/Abtest/getUserModulesStatus'] = answer
  session.setPlayerInfo({ id: 7 }, false)
  // The answer is held until child 8 is signed in, so that what was asked for child 7 arrives late
  // and has to be dropped.
  host.holds.add('requestData')
  const asking = session.getUserModuleGrayData()
  session.setPlayerInfo({ id: 8 }, false)
  host.answerHeld()
  await asking
  expect(session.getModuleGrayIsOpen('codeEntry')).toBe(false)
})
