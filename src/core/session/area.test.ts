/*
 * Checks how the host's start-up record settles region, environment, debug console and lesson
 * source, and how dial codes are searched and preset. The record cases build their own
 * `AreaConfig`, so the shared instance keeps its defaults for the last test. That one changes the
 * shared instance, because `AreaSearch` and `CPlayerInfo` read the region from there.
 */
import { expect, test, vi } from 'vitest'
import { clock } from '../../clock/clock'
import { area_code } from '../../common/area_code'
import type { NativeInfo } from '../../velth/envelope'
import { AreaConfig } from './AreaConfig'
import { AreaSearch } from './AreaSearch'
import { above } from './above'
import { CPlayerInfo } from './CPlayerInfo'

test.each([
  // start-up record: abroad, environment, debug, source of free lessons
  [{ platform: 'H5' }, false, 0, true, 10030],
  [{ platform: 'iOS', environmentType: 4, xregion: 1, channel: 5 }, false, 4, false, 10030],
  [{ platform: 'iOS', environmentType: 4, xregion: '10' }, true, 4, false, 467734],
  [{ platform: 'iOS', environmentType: 0, xregion: 10 }, true, 0, true, 205584],
  [{ platform: 'iOS', xregion: 10 }, true, undefined, false, 467734],
  [{ platform: 'iOS', xregion: 'moon' }, false, undefined, false, 10030],
])('a host that says %j', (record, isAbroad, environment, isDebug, auditionChannelId) => {
  // The spy outlives a case, so its calls are cleared; otherwise a debug case would count towards
  // the next one.
  const enable = vi.spyOn(above, 'enableConsole').mockClear()
  const area = new AreaConfig()
  expect([area.isAbroad, area.areaType]).toEqual([false, 1])
  area.nativeInitInfo = record as NativeInfo
  expect(area).toMatchObject({ isAbroad, environment, isDebug, auditionChannelId, nativeInitInfo: record })
  // 1400 and then 100 ms reach the delay of 1500 exactly: nothing may happen before it.
  clock.advance(1400)
  expect(enable).not.toHaveBeenCalled()
  clock.advance(100)
  expect(enable).toHaveBeenCalledTimes(isDebug ? 1 : 0)
})

test('the authorization of the host stands in no log', () => {
  const info = vi.spyOn(console, 'info')
  new AreaConfig().nativeInitInfo = { platform: 'iOS', authorization: 'secret-token' } as NativeInfo
  // Proves that the record was logged at all; without this the check for the token would also pass
  // on an empty log.
  expect(JSON.stringify(info.mock.calls)).toContain('初始化启动参数')
  expect(JSON.stringify(info.mock.calls)).not.toContain('secret-token')
})

const codes = (rows: readonly { areaCode: string }[]) => rows.map((row) => row.areaCode).join(' ')

// Matches are plain substrings in the table's order: "86" also finds 686, and "(" is no pattern.
test.each([
  ['86', '686 386 86 886'],
  ['中国', '86 852 853 886'],
  ['1808', '1808 1808 1808'],
  ['+86', ''],
  ['(', ''],
  ['中国香', '852'],
])('looking for %s finds %s', (key, found) => {
  expect(codes(AreaSearch.findBykeyOnce(key))).toBe(found)
})

test('letters find their list; further keys narrow it', () => {
  const m = AreaSearch.findBykeyOnce('m')
  expect([m.length, new Set(m.map((row) => row.firstLetter)).size]).toEqual([20, 1])
  expect(AreaSearch.findBykeyOnce('M')).toEqual(m)
  expect(AreaSearch.findBykeyOneByOne('', m)).toEqual(m)
  expect(codes(AreaSearch.findBykeyOneByOne('37', m))).toBe('373 377')
  expect([AreaSearch.findBykeyOnce('').length, new Set(area_code.map((row) => row.id)).size]).toEqual([214, 214])
})

test('a phone field begins with the code of the region', () => {
  const area = AreaConfig.instance()
  expect([AreaSearch.findFirstHotAreaCode(), new CPlayerInfo().getCode()]).toEqual(['86', '86'])
  area.areaType = 10
  const session = new CPlayerInfo()
  expect([AreaSearch.findFirstHotAreaCode(), session.getCode()]).toEqual(['65', '65'])
  area.areaType = 1
  // The first `getCode` stored 65 in this session, so a later change of region doesn't alter it;
  // only `updateCode` does.
  expect(session.getCode()).toBe('65')
  session.updateCode('1')
  expect(session.getCode()).toBe('1')
  expect(codes(AreaSearch.AbroadHotArea)).toBe('65 60 66 1 44 81 61')
})
