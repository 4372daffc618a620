/*
 * Tries out the overlay that lies over the pet's rooms: the colours of its needs, the way from one
 * room to the next, and its help button. Tests come in through the feeding room with `enter`, and
 * mostly judge by the requests to open a page that the client has noted. The overlay is fetched
 * through `publicWnd.instance()`, which gives a new one after a change of room.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { finger } from '../../../../engine/pointer/finger'
import { sound } from '../../../../engine/sound/sound'
import { CGameInfo } from '../../../../model/mini_game/CGameInfo'
import type { SpriteInfo } from '../../../../model/mini_game/qlSprite/records'
import { roomPage } from '../../../../model/mini_game/qlSprite/rooms'
import { openRequest } from '../../../../model/open_page'
import { type Client, startPages } from '../../../testing'
import { openPad, Park, pass } from '../testing'
import { cleanMode } from './cleanMode'
import { eatMode } from './eatMode'
import { publicWnd } from './publicWnd'
import { exit_vioce } from './stories/exit_vioce'

let park: Park
let client: Client
let pet: SpriteInfo

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  // Hunger lies right on the limit of a fifth and cleanliness one above it, so the first is red
  // and the second still green.
  pet = { level: 5, wisdom: 450, hunger: 20, clean: 21, mood: 100, weary: 90, sleep: 0 }
  park.answers.info = () => ({ sprite: { ...pet }, levelLimit: { nextWisdom: 900 }, bag: [] })
  client = await startPages({ eatMode, cleanMode, exit_vioce })
})
afterEach(() => void vi.restoreAllMocks())

async function enter() {
  await openRequest(roomPage('eatMode'))
  await pass(500)
  return publicWnd.instance()
}
/**
 * Counts requests, not standing pages, so a second request for the same room would show.
 */
const opened = (page: string) => client.asked.filter((one) => one.page === page).length

test('a need of a fifth is red, and a meal makes it green', async () => {
  const { eatImg, cleanImg, moodImg } = await enter()
  // Keeps what stands between the last underscore and `.png`, so a skin ending in `_hong.png`
  // gives `hong`.
  const colours = () => [eatImg, cleanImg, moodImg].map(({ skin }) => skin.replace(/.*_|\.png/g, ''))
  expect(colours()).toEqual(['hong', 'lv', 'lv'])
  // The value goes from 20 to 60, and the overlay is then told of the same 40.
  CGameInfo.instance().getQlInfo.setAttributeValue('SatietyValue', 60)
  publicWnd.instance().addAngle('eat', 40)
  await pass(500)
  expect(colours()).toEqual(['lv', 'lv', 'lv'])
})

test('two quick taps lead into one room, where the overlay lies anew', async () => {
  const overlay = await enter()
  overlay.openCleanWnd()
  overlay.openCleanWnd()
  await pass(2500)
  expect([opened('cleanMode'), !!client.find('eatMode'), overlay.destroyed]).toEqual([1, false, true])
  expect(publicWnd.instance().parent?.name).toBe('cleanMode')
})

test('nobody is washed asleep', async () => {
  pet.sleep = 1
  const overlay = await enter()
  overlay.openCleanWnd()
  await vi.waitFor(() => expect(park.said).toContain('41_elf_sleep'), 30_000)
  // Waits on after the refusal was heard, in case the room should still open late.
  await pass(1500)
  expect(opened('cleanMode')).toBe(0)
})

test('a story is cut off only if the child says so', async () => {
  const overlay = await enter()
  CGameInfo.instance().getQlInfo.setChangeVioceOpen(true)
  const ask = async () => {
    overlay.openCleanWnd()
    await pass(1500)
    return client.find<exit_vioce>('exit_vioce')!
  }
  finger.tap((await ask()).btnNot)
  await pass(1500)
  // A no closes the question and leaves the story's state alone, so the next tap must ask again.
  expect([opened('cleanMode'), client.find('exit_vioce')]).toEqual([0, undefined])
  finger.tap((await ask()).btnYes)
  await pass(2500)
  expect(opened('cleanMode')).toBe(1)
})

test.each([
  ['plays', 0, ['silent']],
  ['refuses', 1, ['silent', 'heard']],
])('music goes on only if the host doesn’t play the help film: it %s it', async (_, returnCode, expected) => {
  const { btnHelp } = await enter()
  const log: string[] = []
  // Notes the order of the calls, since the music has to fall silent before the host's answer is
  // known.
  const music = { stopped: false, pause: () => log.push('silent'), resume: () => log.push('heard') }
  vi.spyOn(sound, 'music', 'get').mockReturnValue(music as never)
  client.host.views.open_video = { returnCode }
  finger.tap(btnHelp)
  await vi.waitFor(() => expect(log).toHaveLength(expected.length), 30_000)
  // Leaves time for a wrong `heard` to turn up after the host has agreed to play.
  await pass(500)
  expect(log).toEqual(expected)
})
