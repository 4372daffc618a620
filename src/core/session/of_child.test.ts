/*
 * Checks that values kept per child stay apart, both on the disk and for the run of the host app.
 * The tests switch children through the shared session, which tells the store who is here. As that
 * session outlives a single test, each one begins with a sign-out.
 */
import { beforeEach, expect, test } from 'vitest'
import type { FakeHost } from '../../terrok/testing/fake_host'
import { settle, start } from '../../terrok/testing/start'
import { CPlayerInfo } from './CPlayerInfo'
import { ofChild } from './of_child'

let host: FakeHost
beforeEach(async () => {
  ;({ host } = await start())
  leave()
})

const enter = (id: number) => CPlayerInfo.instance().setPlayerInfo({ id }, false)
const leave = () => CPlayerInfo.instance().setPlayerInfo(undefined, false)

test.each(['disk', 'run'] as const)(
  'each child finds its own values (%s), and nobody leaves or finds any',
  async (where) => {
    const store = ofChild[where]
    const kept = host[where === 'disk' ? 'disk' : 'app']
    const before = kept.size
    expect([await store.write('words', 'lost'), await store.read('words')]).toEqual([false, undefined])
    await settle()
    expect(kept.size).toBe(before)

    enter(7)
    expect(await store.write('words', 'of Lily')).toBe(true)
    leave()
    enter(8)
    expect(await store.read('words')).toBeUndefined()
    // Neither call is waited for, yet the read that follows must find the value gone.
    store.write('words', 'of Tom')
    store.forget('words')
    expect(await store.read('words')).toBeUndefined()
    // Leaving empties the user's record, so the id then comes from the cookie, whose '7' must lead
    // to the same values as the number 7.
    leave()
    // After a restored start only the login is known.
    CPlayerInfo.instance().setMyCookie({ qolo_ol_home_uid: '7', qolo_ol_home_token: 'of-lily' })
    expect(await store.read('words')).toBe('of Lily')
  },
)

test("what an older client kept for the whole device is the first child's who needs it, or its owner's", async () => {
  host.disk.set('words', 'old')
  host.disk.set('match', { playId: 1, owner: 7 })
  enter(8)
  // 'words' names no owner, so child 8 takes it over; 'match' belongs to 7 and stays hidden from
  // 8, whose own write must not replace it.
  expect([await ofChild.disk.read('words'), await ofChild.disk.read('match')]).toEqual(['old', undefined])
  await ofChild.disk.write('match', { playId: 2 })
  enter(7)
  expect([await ofChild.disk.read('words'), await ofChild.disk.read('match')]).toEqual([
    undefined,
    { playId: 1, owner: 7 },
  ])
  enter(8)
  expect([await ofChild.disk.read('words'), await ofChild.disk.read('match')]).toEqual(['old', { playId: 2 }])
})
