/*
 * Plays through the story box and its purchase page with taps, against a Park that answers for the
 * server. Sound is replaced: each call of playMusic adds a Telling to told, and a test ends it by
 * hand. Most checks compare heard, the stories in the order in which they began, and ends, the
 * plays whose end was told to the server. Every test begins with a new Park, an empty told and a
 * freshly opened box, so nothing carries over.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { isLoading } from '../../../../../core/tools/overlays'
import { finger } from '../../../../../engine/pointer/finger'
import type { PlayOptions } from '../../../../../engine/sound/playback'
import { sound } from '../../../../../engine/sound/sound'
import { E_UI_TYPE } from '../../../../../terrok/ui/open_request'
import { type Client, startPages } from '../../../../testing'
import { openPad, Park, pass } from '../../testing'
import { buyMusic } from './buyMusic'
import { vioce_box } from './vioce_box'

/** A story that is told for as long as a test wants. */
class Telling {
  stopped = false
  destroyed = false
  constructor(
    readonly path: string,
    private readonly over: PlayOptions['done'],
  ) {}
  pause = () => (this.stopped = true)
  resume = () => (this.stopped = false)
  stop = () => (this.destroyed = true)
  /**
   * Ends the telling as playback would, by calling the done that the player gave to playMusic;
   * isHeard false stands for one that broke off. The wait lets the player begin the next story
   * before a test looks.
   */
  async end(isHeard = true) {
    this.destroyed = true
    this.over?.(isHeard)
    await pass(300)
  }
}

let park: Park
let client: Client
let told: Telling[]
let box: vioce_box

/**
 * A count of 0 makes a locked story. The number in the store differs from the id, so mixing them
 * up shows: story 2 is bought as item 102.
 */
const story = (id: number, count = 1) => ({
  id,
  itemName: `第${id}个故事`,
  rurireItemId: id + 100,
  count,
  voiceDuration: 60,
  itemBuyPrice: 20,
})

beforeAll(openPad)
beforeEach(async () => {
  park = new Park()
  told = []
  Object.assign(park.answers, {
    listByWeight: { normal: [] },
    // Kind 0 is the list that the box opens with, where story 2 is locked; any other kind gets
    // stories 7 and 8.
    list: ({ item_sub_type }: { item_sub_type: number }) =>
      item_sub_type ? [story(7), story(8)] : [story(1), story(2, 0), story(3)],
    subtypes: [
      { name: '睡前故事', subType: 5, count: 2 },
      { name: '古诗', subType: 6, count: 0 },
    ],
    // Play numbers are ten times the story's id, so an end of [30, 0] means story 3, told for 0
    // seconds.
    playStart: ({ id }: { id: number }) => ({ playId: id * 10, voiceUrl: `${id}.mp3` }),
    info: { sprite: { star: 50 } },
  })
  vi.spyOn(sound, 'load').mockResolvedValue(true)
  vi.spyOn(sound, 'playMusic').mockImplementation((path, { done } = {}) => {
    told.push(new Telling(path, done))
    return told.at(-1) as never
  })
  client = await startPages({ vioce_box, buyMusic })
  box = await client.open('vioce_box', E_UI_TYPE.TIPS)
  // The lists and the names of the tabs must be here before a test taps on them.
  await pass(500)
})
afterEach(() => void vi.restoreAllMocks())

const heard = () => told.map(({ path }) => path.replace('.mp3', '')).join(' ')
const ends = () => (park.bodies('playEnd') as { play_id: number; time: number }[]).map((end) => Object.values(end))
/**
 * The 300 ms count as listening time when a story is playing, so the waits in the tests are
 * shorter by that much.
 */
async function tap(at: Parameters<typeof finger.tap>[0]) {
  finger.tap(at)
  await pass(300)
}
const card = (index: number) => box.listPlay.getCell(index)!

test('one story follows the other without those that the child lacks, and each play is told once', async () => {
  await tap(card(0))
  await pass(4700)
  await tap(box.btnRes)
  await pass(60_000)
  // 300 ms of the tap and 4700 ms make five seconds; the minute spent paused adds nothing.
  expect([told[0].stopped, box.fontBef.text]).toEqual([true, '00:05'])
  await tap(box.btnRes)
  await tap(box.btnDown)
  // Story 2 is locked, so the step down goes from 1 to 3.
  expect([heard(), ends()]).toEqual(['1 3', [[10, 5]]])
  await told[1].end()
  expect([heard(), ends()]).toEqual([
    '1 3 1',
    [
      [10, 5],
      [30, 0],
    ],
  ])
  // The same one again and again.
  await tap(box.btnChange)
  expect([box.boxChange.visible, box.labType.text]).toEqual([true, '单曲循环'])
  await told[2].end()
  expect(heard()).toBe('1 3 1 1')
  // Another kind only shows its stories, until one of them is chosen.
  await tap(box.boxSel.childAt(1)!)
  // This kind has a count of 0, so its tab takes no taps and the first kind stays chosen.
  await tap(box.boxSel.childAt(2)!)
  const tab = box.boxSel.childAt(1)!
  expect([box.listPlay.array.length, heard(), box.imgMove.x]).toEqual([2, '1 3 1 1', tab.x - tab.width / 2])
  await tap(card(1))
  expect(heard()).toBe('1 3 1 1 8')
})

test('the loading animation stays until the next story is here', async () => {
  for (const action of ['show', 'dismiss']) client.host.views[`${action}_loading_animation`] = { returnCode: 0 }
  await tap(card(0))
  await pass(2000)
  // This promise never settles, so the next story stays on its way.
  vi.mocked(sound.load).mockReturnValue(new Promise(() => {}))
  await tap(box.btnDown)
  expect([ends().at(-1), isLoading()]).toEqual([[10, 2], true])
})

test('a child that taps on while a story is fetched hears the last one alone', async () => {
  park.wait()
  await tap(card(0))
  await tap(card(2))
  await park.answer()
  expect(heard()).toBe('3')
  // One that nobody has heard is told to the server only if the child goes on to the next.
  const load = vi.mocked(sound.load)
  load.mockReturnValue(new Promise(() => {}))
  await tap(card(0))
  await tap(card(2))
  // Story 1 was given up before its sound had loaded, so the only end is that of story 3, which
  // had been playing.
  expect(ends()).toEqual([[30, 0]])
  await tap(box.btnDown)
  // The second end belongs to the second telling of story 3, which never sounded but was left with
  // btnDown.
  expect(ends()).toEqual([
    [30, 0],
    [30, 0],
  ])
  // A sound that fails to load leaves the story chosen but paused, and btnRes tries it again.
  vi.mocked(sound.load).mockResolvedValue(false)
  await tap(card(0))
  expect([heard(), card(0).labStatus.text]).toEqual(['3', '已暂停'])
  vi.mocked(sound.load).mockResolvedValue(true)
  await tap(box.btnRes)
  expect(heard()).toBe('3 1')
  // A telling that broke off neither goes on to the next story nor reports an end for play 10.
  await told[1].end(false)
  expect([heard(), card(0).labStatus.text, ends().at(-1)]).toEqual(['3 1', '已暂停', [30, 0]])
})

test('a slow purchase is for the story that was paid, whatever the child looks at meanwhile', async () => {
  const lock = (index: number) => card(index).imgLock.visible
  park.answers.list = [story(1, 0), story(2, 0)]
  await tap(box.boxSel.childAt(0)!)
  const look = async (index: number) => {
    await tap(card(index))
    await pass(1000)
    return client.find<buyMusic>('buyMusic')!
  }
  const { btnYes, btnReset } = await look(0)
  park.wait()
  await tap(btnYes)
  // Closes the first page while its purchase still waits for an answer; the second story is then
  // offered before that answer comes.
  await tap(btnReset)
  await look(1)
  await park.answer()
  expect([lock(0), lock(1)]).toEqual([false, true])
})

test('who drums on a locked story is asked, and buys nothing', async () => {
  park.answers.list = [1, 2, 3, 4, 5, 6].map((id) => story(id, 0))
  await tap(box.boxSel.childAt(0)!)
  await tap(card(0))
  await pass(1000)
  const { btnYes, btnReset } = client.find<buyMusic>('buyMusic')!
  // The spot is worked out while the button is still on the stage, as the page is closed before
  // the drumming begins.
  const at = btnYes.toStage(btnYes.width / 2, btnYes.height / 2)
  await tap(btnReset)
  finger.tap(at)
  for (let i = 0; i < 8; i++) {
    await pass(500)
    finger.again(at)
  }
  // The page was closed by btnReset, so finding it open shows that a tap reached a locked card,
  // and the empty list shows that no later one paid.
  expect([!!client.find('buyMusic'), park.bodies('itemFromStar')]).toEqual([true, []])
})

test.each([
  ['', {}],
  [', also if the answer to an earlier purchase was lost', 30011],
])('a story is bought once, and can be heard then%s; a refusal leaves it where it was', async (_, bought) => {
  const buy = async () => {
    await tap(card(1))
    await pass(1000)
    const { btnYes } = client.find<buyMusic>('buyMusic')!
    // Two taps in a row must send one request, which is why two rounds of buying leave exactly two
    // bodies below: one refused, one bought.
    finger.tap(btnYes)
    finger.tap(btnYes)
    await pass(1500)
  }
  park.answers.itemFromStar = 30020
  await buy()
  expect([card(1).imgLock.visible, client.find('buyMusic')]).toEqual([true, undefined])
  park.answers.itemFromStar = bought
  await buy()
  expect([card(1).imgLock.visible, card(1).imgNew.visible, park.bodies('itemFromStar')]).toEqual([
    false,
    true,
    Array(2).fill({ item_id: 102, count: 1, source: '星星购买音乐' }),
  ])
  // The story can now be reached by going on, and loses its mark as new once it is begun.
  await tap(box.btnDown)
  expect([heard(), card(1).imgNew.visible]).toEqual(['2', false])
})
