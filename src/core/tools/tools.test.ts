/*
 * Checks the helpers that CUtils offers, from pure text functions to those that depend on the
 * device or open pages. A fake host is started before each test; cases change what it tells about
 * the device and read back which pages it was asked to open. Sound is replaced by spies, so a call
 * can be seen without anything being played.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { E_RESOLUTION_TYPE, E_UI_TYPE } from '../../terrok/ui/open_request'
import { CPlayerInfo } from '../session/CPlayerInfo'
import { CUtils } from './CUtils'
import { readLog } from './log'
import { openTextTip } from './pages'

/**
 * vi.mock is moved above the imports, so the spies must be hoisted too, or its factory would find
 * them not yet set.
 */
const sound = vi.hoisted(() => ({ stopEffects: vi.fn(), play: vi.fn() }))
vi.mock('../../engine/sound/sound', () => ({ sound }))

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
})
afterEach(() => void vi.restoreAllMocks())

// "2.7" and "2.7.0" agree as far as both go, so neither is at least the other. A part that is no
// number gives NaN and is passed over: "1.x.2" against "1.9.1" is decided by 2 against 1.
test.each([
  ['2.7.0', '2.7.0', true],
  ['2.10.0', '2.9.9', true],
  ['2.9.9', '2.10.0', false],
  ['2.7.1', '2.7.0', true],
  ['3', '2.9.9', true],
  ['2.7', '2.7.0', false],
  ['2.7.0', '2.7', false],
  ['1.x.2', '1.9.1', true],
])('version %s is at least %s: %s', (a, b, answer) => expect(CUtils.isNewVersion(a, b)).toBe(answer))

// The limit doesn't count the dots. In "ab中文" the last letter would bring the width from 4 to 6,
// so limits 4 and 5 cut at the same place. The picture is 4 wide: behind "a" it would reach 5, so
// at limit 4 it goes as a whole.
test.each([
  ['ab中文', 6, 4, 'ab中...'],
  ['ab中文', 6, 5, 'ab中...'],
  ['ab中文', 6, 6, 'ab中文'],
  ['é中', 3, 1, 'é...'],
  // Never half a picture.
  ['a😀b', 6, 4, 'a...'],
  [undefined, 0, 0, undefined],
])('%s has width %i and is shown in %i as %s', (text, width, limit, shown) => {
  expect(CUtils.getBLen(text)).toBe(width)
  if (text) expect(CUtils.omission(text, limit)).toBe(shown)
})

// Entities other than the fixed space stay, and just the first line break goes. An image ending
// counts at the end of the path or before "?" or "#", so "a.png.mp4" is none.
test('texts of the service', () => {
  expect(CUtils.analysisHtmlToText('<p class="x">A&nbsp;B<br/></p>&lt;')).toBe('AB&lt;')
  expect(CUtils.getStrByAnyCut('a\nb\nc', '\n')).toBe('ab\nc')
  expect(['a/b.PNG', 'a.jpeg?x=1', 'a.png.mp4', 'png'].map(CUtils.urlIsImage)).toEqual([true, true, false, false])
  expect([CUtils.getImageResizerUrl('u'), CUtils.getImageResizerUrl('u', 60, false)]).toEqual([
    'u?x-oss-process=image/resize,p_40/rounded-corners,r_30&imageMogr2/thumbnail/!40p',
    'u?x-oss-process=image/resize,p_60&imageMogr2/thumbnail/!60p',
  ])
})

// The password "abc-123" is long enough but has no six plain letters or digits in a row, while
// "-abc123" has. The slice gives exactly 16 letters, the longest allowed. Abroad an empty number
// is accepted, and its result looks the same as a refusal.
test.each<[string, (text: string) => string, string[], string[]]>([
  [
    'phone',
    (text) => CUtils.updataPhoneNumber(text, true),
    ['13800138000'],
    ['23800138000', '1380013800', '1380013800a'],
  ],
  ['phone abroad', (text) => CUtils.updataPhoneNumber(text, false), ['123456789012345', ''], ['1234567890123456']],
  [
    'password',
    CUtils.updataPassword,
    ['-abc123', 'abcdef-7890123456'.slice(0, 16)],
    ['abcde-', 'abc-123', 'a'.repeat(17)],
  ],
  ['code', CUtils.updataSMSCode, ['1234', '1234567'], ['12a4', '123']],
])('%s', (_, accept, right, wrong) => {
  expect(right.map(accept)).toEqual(right)
  expect(wrong.map(accept)).toEqual(wrong.map(() => ''))
  // The keyboard's space is put behind the first letter and must be gone from the result, not
  // merely be tolerated.
  expect(accept(`${right[0].slice(0, 1)}\u2006${right[0].slice(1)}`)).toBe(right[0])
})

// A narrow screen gives the pad layout in these rows; a wide one gives the small layout to phones
// and the other one to a PC.
test.each([
  // platform, device, wide: layout, phone, with a notch, an iPhone
  ['win', 'PcStudent', true, E_RESOLUTION_TYPE.RATIO_OTHER, [false, false, false]],
  ['win', 'PcStudent', false, E_RESOLUTION_TYPE.RATIO_PAD, [false, false, false]],
  ['Android', 'AphoneXStudent', true, E_RESOLUTION_TYPE.RATIO_SMALL, [true, true, false]],
  ['iOS', 'IphoneStudent', true, E_RESOLUTION_TYPE.RATIO_SMALL, [true, false, true]],
  ['iOS', 'IpadStudent', false, E_RESOLUTION_TYPE.RATIO_PAD, [false, false, false]],
])('%s, %s, wide %s', (platform, device_type, wide, layout, kinds) => {
  Object.assign(host.nativeInfo!, { platform, device_type })
  CUtils.updateIsOther(wide)
  expect(CUtils.getUIType()).toBe(layout)
  expect([CUtils.getIsPhone(), CUtils.getIsPhoneX(), CUtils.getIsIPhone()]).toEqual(kinds)
  expect([CUtils.getIsPc(), CUtils.getIsIos(), CUtils.getIsAndroid()]).toEqual(
    ['win', 'iOS', 'Android'].map((name) => name === platform),
  )
  expect(CUtils.getNewSpinePath('a_ipad/b.sk')).toBe(wide ? 'a/b.sk' : 'a_ipad/b.sk')
})

// The upper bound comes first, and both bounds can be drawn. With 200 even draws from three
// numbers, missing one is practically impossible. When all numbers are used up, one is repeated
// instead of searching on forever.
test('chance stays within its bounds, and ends when nothing is left', () => {
  const drawn = Array.from({ length: 200 }, () => CUtils.getRandom(3, 1))
  expect([...new Set(drawn)].sort()).toEqual([1, 2, 3])
  expect(CUtils.getRandomNoRepetition(3, 1, [1, 3])).toBe(2)
  expect(CUtils.getRandomNoRepetition(1, 1, [1])).toBe(1)
})

// Asking whether the home is open has an effect: if it's closed, the question itself opens a box
// and plays a sound. An open home must leave the host unasked.
test("the message box says what is wrong, also when the pet's home is closed", async () => {
  const boxes = () =>
    (host.heard('requestOpenView') as { subModule: string; param: unknown }[])
      .filter(({ subModule }) => subModule === 'common_win')
      .map(({ param }) => param)
  const isOpen = vi.spyOn(CPlayerInfo.instance(), 'getSpriteHome').mockReturnValue(true)
  expect([CUtils.getIsOpenSpriteHome(), boxes()]).toEqual([true, []])
  isOpen.mockReturnValue(false)
  expect(CUtils.getIsOpenSpriteHome()).toBe(false)
  // The sound starts some time after the call has returned, so the test waits for it.
  await expect.poll(() => sound.play).toHaveBeenCalledWith('./pages/audio/mainui_zinnySprite.wav', {})
  expect([boxes(), sound.stopEffects.mock.calls.length]).toEqual([['需要前往功能设置里打开精灵之家'], 1])
  expect(CUtils.getUIByName(E_UI_TYPE.TIPS, 'common_win')).toBeDefined()
  openTextTip('dropped, as a box is open')
  // Gives a second box time to reach the host; without this the count could be right merely
  // because it was taken too early.
  await settle()
  expect(boxes()).toHaveLength(1)
})

// The token is masked before the reader gets it, and the second argument isn't passed on. Once the
// reader is taken away, later entries no longer reach it.
test('whoever reads the log sees no secrets', () => {
  const read = vi.fn()
  readLog(read)
  CUtils.warn({ token: 'abc' }, 'dropped')
  readLog(undefined)
  CUtils.log('unread')
  expect(read.mock.calls).toEqual([['warn', { token: '***' }]])
})
