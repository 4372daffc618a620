/*
 * Follows a login through the session: what the request headers carry, what lies on the disk, and
 * what becomes of both when a child leaves, a start fails or another child signs in. Credentials
 * set before the cookie wait in the session and go out with it; later ones push the headers again
 * as a whole. Saving isn't waited for, so tests call `settle` before they look into the host's
 * disk. The last tests turn to the user's record and information.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { settings } from '../../common/settings'
import { terrok } from '../../terrok/terrok'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { CPlayerInfo } from './CPlayerInfo'
import { ofDevice } from './of_device'

/**
 * One id is text and the other a number, since the session compares ids as text. `more` shows that
 * the whole cookie is kept, not just the fields that the session reads.
 */
const lily = { qolo_ol_home_uid: '7', qolo_ol_home_time: '1', qolo_ol_home_token: 'of-lily', more: 'kept' }
const tom = { qolo_ol_home_uid: 8, qolo_ol_home_time: '2', qolo_ol_home_token: 'of-tom' }

let host: FakeHost
let session: CPlayerInfo
beforeEach(async () => {
  ;({ host } = await start())
  session = new CPlayerInfo()
})

/** The credentials that the next request carries. */
function sent() {
  const headers = terrok.getCookieSyn() ?? {}
  return [headers.qolo_ol_home_token, headers.qolo_ol_home_auth, headers['X-USER-TOKEN']]
}

test('one push of headers carries cookie and authorization; later credentials push again', () => {
  const push = vi.spyOn(terrok, 'setCookieSyn')
  session.setAuthorIzation('auth')
  session.setZOrvusCookie({ token: 'english' })
  expect(push).not.toHaveBeenCalled()
  session.setMyCookie(lily)
  expect(sent()).toEqual(['of-lily', 'auth', 'english'])
  session.setAuthorIzation('auth 2')
  expect(sent()).toEqual(['of-lily', 'auth 2', 'english'])
  // An empty token leaves the authorization alone but still pushes the headers: the cookie made
  // the first push, 'auth 2' the second, this one the third.
  session.setAuthorIzation('')
  expect(push).toHaveBeenCalledTimes(3)
  expect(terrok.getCookieSyn()).toMatchObject({ uid: '7', VERSION_NUMBER: '2.0.0', qolo_ol_home_auth: 'auth 2' })
})

test("after a sign-out nothing is left but the answer to who was there; the next child doesn't get it", async () => {
  session.setAuthorIzation('auth')
  session.setMyCookie(lily)
  session.setZOrvusCookie({ token: 'english' })
  session.setPlayerInfo({ id: 7, attendClass: 3 })
  session.setUserInfo({ code: 200, data: { name: 'Lily' } })
  await settle()
  expect([...host.disk.keys()].sort()).toEqual(['cookie_info', 'user_info', 'zorvus_cookie'])
  expect(host.disk.get('cookie_info')).toEqual(lily)

  // The `false` has no effect here: without a record the method forgets the stored logins and
  // returns before it looks at the flag.
  session.setPlayerInfo(undefined, false)
  await settle()
  expect(host.app.has('main_english_data')).toBe(false)
  expect([host.disk.size, terrok.getCookieSyn(), session.getPlayerCookie(), session.getUserId()]).toEqual([
    0,
    undefined,
    undefined,
    '0',
  ])
  // The authorization stays readable but is bound to user 7, so requests carry none until Tom
  // brings his own, which drops that binding.
  expect([session.getAuthorIzation(), session.getRequestAuthorization()]).toEqual(['auth', ''])
  session.setMyCookie(tom)
  expect(sent()).toEqual(['of-tom', undefined, undefined])
  session.setAuthorIzation("tom's")
  expect(sent()).toEqual(['of-tom', "tom's", undefined])
})

// Only code 401 clears the disk. An `Error` has no `data`, so its code is undefined and it is
// treated like a lost network.
test.each([
  ['a refused login', { data: { code: 401 } }, undefined],
  ['a lost network', { data: { code: 1000 } }, lily],
  ['no answer at all', new Error('发送协议超时'), lily],
])(
  'after %s at the start nobody is signed in; the next start finds a login that may still be good',
  async (_, e, kept) => {
    session.setMyCookie(lily)
    await settle()
    session.giveUpSignIn(e)
    await settle()
    expect([terrok.getCookieSyn(), session.getPlayerCookie()]).toEqual([undefined, undefined])
    expect(host.disk.get('cookie_info')).toEqual(kept)
  },
)

test("who signs in after another child's start has failed doesn't get that child's English login", async () => {
  session.setMyCookie(lily)
  session.setZOrvusCookie({ token: 'english' })
  session.giveUpSignIn(undefined)
  // The same id returns, so the English login stays on the disk although memory has lost it. Tom's
  // id 8 differs from the last user's 7, and then the entry is forgotten.
  session.setMyCookie(lily)
  await settle()
  expect(host.disk.get('zorvus_cookie')).toEqual({ token: 'english' })
  session.giveUpSignIn(undefined)
  session.setMyCookie(tom)
  await settle()
  expect([host.disk.has('zorvus_cookie'), sent()]).toEqual([false, ['of-tom', undefined, undefined]])
})

test('the authorization that the host told at the start goes out with the stored login', () => {
  // Set before the session is first used: signing in reads the host's record, once, before it
  // pushes the headers.
  host.nativeInfo!.authorization = 'from the host'
  session.setMyCookie(lily)
  expect(sent()).toEqual(['of-lily', 'from the host', undefined])
})

test('without a host the login outlives the page', async () => {
  const kept = new Map<string, string>()
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => kept.set(key, text),
    removeItem: (key: string) => kept.delete(key),
  })
  host.nativeInfo!.platform = 'H5'
  session.setMyCookie(lily)
  expect(await ofDevice.disk.read('cookie_info')).toEqual(lily)
  kept.set('cookie_info', '{half')
  expect(await ofDevice.disk.read('cookie_info')).toBeUndefined()
  session.setPlayerInfo(undefined)
  expect(kept.size).toBe(0)
})

test('what is known of a user before and after somebody is here', () => {
  const known = () => [
    session.getUserId(),
    session.getLevel(),
    session.getAttendClassString(),
    session.getStudentPayStatus(),
    session.getUserInfoToAttendClass(),
    session.getShowGradeVideo(),
  ]
  expect(known()).toEqual(['0', '0', '未填写年级', true, 1, false])
  session.setPlayerInfo({ id: 7, attendClass: 4, upgrade: { showVideo: 1 } }, false)
  session.setUserInfo({ code: 200, data: { attendClass: 4, payStatus: 0 } })
  expect(known()).toEqual(['7', '4', '小学一年级', false, 4, true])
  // Grade 8 has no name here, so the text falls back to the one for an unknown grade.
  session.setUserStep(8)
  expect(session.getAttendClassString()).toBe('未填写年级')
  settings.reviewAccount = '7'
  expect(session.getIsGovermentAccount()).toBe(true)
  session.setAuditUserId('9')
  expect(session.getIsGovermentAccount()).toBe(false)
})

test("a user's information is replaced only by other information", async () => {
  const info = (name: string, dhash?: number) => ({ code: 200, data: { name }, dhash })
  const takes = (...given: Parameters<CPlayerInfo['setUserInfo']>) => [
    session.setUserInfo(...given),
    session.getUserInfo()?.data?.name,
  ]
  expect(takes(info('Lily', 1))).toEqual([true, 'Lily'])
  expect(takes(info('again', 1))).toEqual([false, 'Lily'])
  expect(takes(info('no hash'))).toEqual([false, 'Lily'])
  // A `dhash` of 0 counts as given and differs from 1, so Tom's data replaces Lily's; an answer
  // without one can't replace what is held.
  expect(takes(info('Tom', 0))).toEqual([true, 'Tom'])
  await settle()
  expect(host.app.get('main_english_data')).toMatchObject({ user_info: { data: { name: 'Tom' } } })
  expect(takes(null)).toEqual([true, undefined])
})
