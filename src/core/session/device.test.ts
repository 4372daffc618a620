/*
 * Checks what the session knows of the device and its host, such as the server's time, version
 * gates, abilities and servers. Before each test a fake host is started and a new session made
 * that has asked it nothing yet. `on` then shapes the host's record, and the first question that
 * needs the record makes the session keep it, so `on` has to come first. Work that nobody waits
 * for gets `settle` before its results are looked at.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { E_ENVIRONMENT_TYPE } from '../../common/servers'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import type { NativeInfo } from '../../velth/envelope'
import { AreaConfig } from './AreaConfig'
import { above } from './above'
import { CPlayerInfo } from './CPlayerInfo'

let host: FakeHost
let session: CPlayerInfo
beforeEach(async () => {
  ;({ host } = await start())
  session = new CPlayerInfo()
  // The area is shared between sessions, and some tests set it to 10, where the version gates are
  // lifted.
  AreaConfig.instance().areaType = 1
})

const on = (platform: string, version = '2.0.0', more: Partial<NativeInfo> = {}) =>
  Object.assign(host.nativeInfo!, { platform, version, ...more })

/** How often the child was told to update the app. */
const tips = () => host.heard('requestOpenView').filter((view) => JSON.stringify(view).includes('update_tips')).length

// With 4000 kept, a candidate exactly 10,000 ms away changes nothing and one 10,001 ms away
// replaces it. A kept 0 gives way to 5000 at once, and a kept 4000 wins over the page's own 9000.
test.each([
  // kept before, this page's own, candidate: offset then
  [0, 0, 5000, 5000],
  [undefined, 0, -70_000, -70_000],
  [undefined, 3000, 90_000, 3000],
  [4000, 0, 14_000, 4000],
  [4000, 0, 14_001, 14_001],
  [4000, 9000, 5000, 4000],
])('the clock: kept %s, own %i, now %i ms ahead of the server: %i', async (kept, own, candidate, offset) => {
  clock.stop()
  // Moves the clock until now and `ms` leave the same remainder, so that their difference is whole
  // seconds: if now ends in 250 and `ms` is 14,001, it advances 751 ms and now ends in 001.
  const learn = async (ms: number) => {
    // The server tells whole seconds.
    clock.advance((1000 - (clock.now() % 1000) + ms) % 1000)
    session.updateServerMistiming((clock.now() - ms) / 1000)
    await settle()
  }
  if (own) await learn(own)
  // Set after the own offset is learned, so that the two can differ.
  if (kept === undefined) host.app.delete('mistining')
  else host.app.set('mistining', kept)
  await learn(candidate)
  expect(session.mMistiming).toBe(offset)
  expect(session.getNowDate().getTime()).toBe(clock.now() - offset)
  expect(host.app.get('mistining')).toBe(kept === undefined && own ? undefined : offset)
})

test('an answer out of the cache, and one without a time, leave the clock alone', async () => {
  session.updateServerMistiming(1_700_000_000, true)
  session.updateServerMistiming(undefined)
  session.updateServerMistiming('soon')
  await settle()
  expect(session.mMistiming).toBe(0)
})

test.each([
  ['Android', '2.7.0', 'nt_slider_verify', true],
  ['Android', '2.6.9', 'nt_slider_verify', false],
  ['win', '2.9.5', 'newReviewClass', false],
  ['mac', '2.10.0', 'newReviewClass', true],
  ['iOS', '0.0.1', 'save_pic', true],
  ['Android', '2.5.0', 'save_pic', false],
  ['iOS', '2.9', 'nt_slider_verify', false],
  ['iOS', '0.0.1', 'no such feature', true],
])('%s %s: %s is there: %s', async (platform, version, feature, there) => {
  on(platform, version)
  // With the tip off a refusal must stay silent, so the two calls together open one hint and not
  // two.
  expect(session.getUpdateCheck(feature, false)).toBe(there)
  expect(session.getUpdateCheck(feature)).toBe(there)
  await settle()
  expect(tips()).toBe(there ? 0 : 1)
})

test.each([
  ['Android', '2.6.9', 1, true],
  ['Android', '2.7.0', 1, false],
  ['iOS', '2.6.9', 1, false],
  // Versions are counted in another way there.
  ['Android', '1.2.0', 10, false],
])('%s %s in region %i must be updated: %s', async (platform, version, region, must) => {
  on(platform, version)
  AreaConfig.instance().areaType = region
  expect(session.isNeedUpdate()).toBe(must)
  await settle()
  expect(tips()).toBe(must ? 1 : 0)
})

test('the device keeps what callers without promises give it', async () => {
  const heard: unknown[] = []
  const read = async () => {
    session.getHardDisk(
      'key',
      (kept) => heard.push(kept),
      () => heard.push('nothing'),
    )
    await settle()
  }
  session.saveHardDisk({ key: 'key', value: { n: 0 } })
  await read()
  session.clearHardDisk({ key: 'key' })
  await read()
  expect(heard).toEqual([{ key: 'key', value: { n: 0 } }, 'nothing'])
})

test('abroad every version passes, but not every ability', async () => {
  on('Android')
  AreaConfig.instance().areaType = 10
  expect(session.getUpdateCheck('zorvus_english')).toBe(true)
  expect(session.getUpdateCheckNew('multi_domain', false)).toBe(false)
  host.app.set('appSupportModule', ['multi_domain'])
  await session.getModuleAbility()
  expect(session.getUpdateCheckNew('multi_domain')).toBe(true)
  // An object without `includes` and a missing value both reject before the list is assigned, so
  // the abilities read earlier still hold at the end.
  host.app.set('appSupportModule', {})
  await expect(session.getModuleAbility()).rejects.toBeUndefined()
  host.app.clear()
  await expect(session.getModuleAbility()).rejects.toBeUndefined()
  expect(session.getUpdateCheckNew('multi_domain')).toBe(true)
})

test('the request clients learn their servers once, when the host is known', () => {
  const choose = vi.spyOn(above, 'chooseServers')
  // With an empty platform nothing is kept and the version stays at its initial 9.9.9, so the
  // domain can still be chosen before H5 is read.
  on('')
  expect(session.getNativeVersion()).toBe('9.9.9')
  session.setRurireDomain(E_ENVIRONMENT_TYPE.UAT)
  on('H5')
  expect([session.getIsH5(), session.getNativeVersion()]).toEqual([true, '2.0.0'])
  expect(choose.mock.calls).toEqual([[{ park: 0, messages: 1, mall: 0, gateway: 0 }]])
  // The first session holds on to its H5 record; only a new one reads the changed host.
  on('iOS', '2.0.0', { environmentType: 4 })
  expect(new CPlayerInfo().getIsH5()).toBe(false)
  expect(choose).toHaveBeenLastCalledWith({ park: 4, messages: 4, mall: 4, gateway: 4 })
})

test.each([
  ['IphoneStudent', undefined, 16723],
  ['IphoneStudent', '16103', 16103],
  ['ApadStudent', undefined, 0],
])('%s with channel %s came from %i', (device_type, channel, id) => {
  on('iOS', '2.0.0', { device_type, channel: channel as never })
  expect(session.getChannelID()).toBe(id)
})

test('the first question for the newest version answers the own one', async () => {
  const ask = vi.spyOn(above, 'newestVersion').mockResolvedValue('1.4.0')
  // The own version is stored before the request is answered, which keeps the second call from
  // asking again.
  expect(session.getNewVersion()).toBe('1.3.2')
  await settle()
  expect([session.getNewVersion(), ask.mock.calls.length]).toEqual(['1.4.0', 1])
})
