/*
 * Plays the notice board against a test client, with the clock moved by hand. One test covers
 * answers that hold no notice; the other leafs through three notices, of which only the first has
 * videos, and checks posters, videos and dots together.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../../clock/clock'
import type { Node } from '../../../engine/node'
import { stage } from '../../../engine/stage'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../../testing'
import { notice } from './notice'

let client: Client

beforeAll(() => stage.open({ width: 2048, height: 1536 }))
beforeEach(async () => {
  client = await startPages({ notice })
})

/**
 * Goes in steps of 50 ms with a turn after each, so that a timer set by a callback or a promise
 * starts close to its time and can still fire within the same call.
 */
async function pass(ms: number) {
  for (let i = 0; i < ms; i += 50) {
    clock.advance(50)
    await settle()
  }
}
async function openBoard(notices: unknown) {
  client.host.service['/app/notice/activityList'] = notices
  const page = await client.open<notice>('notice', E_UI_TYPE.TIPS)
  // The page asks for its notices without holding up its opening, so the answer needs one more
  // turn.
  await settle()
  return page
}
const tap = (node: Node) => node.event('click', undefined as never)
const poster = (name: string, ...videos: string[]) => ({
  bannerFilesUrls: [name],
  urls: videos.map((video) => ({ videoImg: video, video })),
})
/**
 * Undefined stands for a hidden strip, which differs from the first video, 0.
 */
const videoInView = ({ listImage }: notice) => (listImage.visible ? listImage.startIndex : undefined)

test.each([[[]], [{}], [null]])('without a notice (%j) the board says so, and closes', async (nothing) => {
  const page = await openBoard(nothing)
  expect([page.labNone, page.boxSelect, page.pageList].map(({ visible }) => visible)).toEqual([true, false, false])
  tap(page.btnClose)
  await pass(500)
  expect(client.find('notice')).toBeUndefined()
})

test('notices are leafed through all around; videos belong to theirs and take turns', async () => {
  const page = await openBoard([poster('a', '1', '2', '3'), poster('b'), poster('c')])
  await pass(4900)
  expect(videoInView(page)).toBe(0)
  // 5600 ms in all: the picture stays for 5000, then slides for 500.
  await pass(700)
  expect(videoInView(page)).toBe(1)
  tap(page.btnSelectLeft)
  await pass(600)
  // Left from the first notice leads to the last: (0 - 1 + 3) % 3 = 2. It has no videos, so strip
  // and play button are gone.
  expect([page.listPage.startIndex, videoInView(page), page.btnVideo.visible]).toEqual([2, undefined, false])
  // Impatient fingers don't lose the board's way.
  tap(page.btnSelectRight)
  tap(page.btnSelectRight)
  // From 2 the taps lead to 0, 1 and back to 0. That holds only if each counts from the last
  // target and not from where the slide has got to.
  tap(page.btnSelectLeft)
  await pass(600)
  expect([page.listPage.startIndex, videoInView(page)]).toEqual([0, 0])
  expect(page.pageList.array).toMatchObject([{ click: expect.stringContaining('d1') }, {}, {}])
})
