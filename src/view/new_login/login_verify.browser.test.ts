/*
 * Checks the sliding puzzle of `login_verify` with simulated fingers and a clock moved by hand:
 * solving it, missing the gap, running out of time and using its buttons. Each test opens the page
 * anew with the message `hello` and collects emitted proofs in `answers`.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { EVENT_PUZZLE_SOLVED } from '../../common/events'
import { answerOf } from '../../core/event/answer_of'
import { finger } from '../../engine/pointer/finger'
import { stage } from '../../engine/stage'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { type Client, settle, startPages } from '../testing'
import { login_verify } from './login_verify'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

let client: Client
let page: login_verify
let answers: string[]
beforeEach(async () => {
  answers = []
  client = await startPages({ login_verify })
  page = await client.open('login_verify', E_UI_TYPE.TIPS, ['hello'])
  answerOf(EVENT_PUZZLE_SOLVED, (digest) => answers.push(digest))
})

/** Where the piece of the puzzle on screen fits. */
const gapAt = () => [60, 240, -125][Number(page.imgPtBg.skin.at(-5)) - 1]

/** Drags the knob or the piece, and with it the other, to an x of the puzzle. */
function drag(x: number, by = page.imgDrag) {
  // Puzzle positions are relative to the node's parent, while the finger needs stage positions.
  const at = (place: number) => by.parent!.toStage(place, by.y)
  finger.press(at(by.x))
  finger.move(at(x))
  expect(page.imgDrag.x).toBeCloseTo(page.imgDrag2.x)
  finger.release(at(x))
}

const tip = () => (page.imgSelectTips.visible ? page.labelSelectTips.text : '')

test('the piece in its gap answers once with the proof, and closes', async () => {
  // Gaps reach 10 to either side of their middle, so 9 beside it still fits: 69 lies within 50 to
  // 70.
  drag(gapAt() + 9, page.imgDrag2)
  await settle()
  expect([answers, client.find('login_verify')]).toEqual([['5d41402abc4b2a76b9719d911017c592'], undefined])
})

test('beside the gap it goes back; after the fifth time another puzzle comes', async () => {
  // Four misses bring the count up to `TRIES`; the next one gets the other tip and a new puzzle.
  for (let i = 0; i < 4; i++) {
    const { skin } = page.imgPtBg
    // 12 beside the middle is a miss: 72 lies beyond 70.
    drag(gapAt() + 12)
    expect(tip()).toBe('请正确拼合图像')
    // Nothing can be moved while it says so.
    drag(gapAt())
    // Outlasts the tip's 1000 ms, and also the way back of at most 500 ms.
    clock.advance(1050)
    expect([tip(), page.imgDrag.x, page.labelTps.visible, page.imgPtBg.skin]).toEqual(['', -285, true, skin])
  }
  const { skin } = page.imgPtBg
  // A mere tap on the picture counts as a try: the piece still stands at −285, outside every gap.
  finger.tap(page.imgPtBg)
  expect(tip()).toBe('超过限制次数，请重试')
  clock.advance(1050)
  expect(page.imgPtBg.skin).not.toBe(skin)
  // The new puzzle counts from 0 again, so this miss gets the ordinary tip.
  drag(gapAt() - 12)
  expect([tip(), answers]).toEqual(['请正确拼合图像', []])
})

test('time runs out, also while a finger holds the piece', () => {
  const { skin } = page.imgPtBg
  finger.press(page.imgDrag)
  // Ten ticks of one second bring the time from 10 down to 0.
  clock.advance(10_000)
  expect(tip()).toBe('已超时，请重试')
  // The tip is showing, so letting go now neither counts as a try nor changes the text.
  finger.release(page.imgDrag)
  clock.advance(1050)
  expect(page.imgPtBg.skin).not.toBe(skin)
})

test('its buttons are no wrong tries: one brings another puzzle, one closes', async () => {
  const { skin } = page.imgPtBg
  finger.tap(page.btnUpdate)
  expect([tip(), page.imgPtBg.skin === skin]).toEqual(['', false])
  finger.tap(page.btnClose)
  await settle()
  expect([client.find('login_verify'), answers]).toEqual([undefined, []])
})
