/*
 * Checks that a text which was fitted before its font had come ends up like one fitted afterwards,
 * and that shrinking stops at the right size. The font is a real one, added in the middle of the
 * test.
 */
import kuaile from '@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf?url'
import { beforeAll, expect, test } from 'vitest'
import { Label } from '../engine/nodes/label'
import { stage } from '../engine/stage'
import { fonts } from '../engine/text/fonts'
import { cutText, fitLines, fitText } from './fit_text'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

// The name of each case is also the name of its font, so no case finds the font already there from
// the one before.
test.each([
  ['one line', fitText, { width: 500 }],
  ['a line that loses its end', cutText, { width: 300 }],
  ['several lines', fitLines, { width: 250, height: 100, wordWrap: true }],
])('a text fits as well when its font comes late: %s', async (font, makeFit, room) => {
  const fitted = (text: string) => {
    const label = stage.addChild(Object.assign(new Label(), { font, fontSize: 40, text, ...room }))
    makeFit(label)
    return label
  }
  const looks = ({ text, fontSize }: Label) => [text, fontSize]
  const text = '学习国语'.repeat(5)
  // One label stays on the stage, one is off it when the font comes, and one has meanwhile got a
  // text that nobody fitted and that must stay.
  const [late, away, other] = [fitted(text), fitted(text), fitted(text)]
  away.removeSelf()
  other.text = 'Another'
  const before = looks(late)
  await fonts.add(font, kuaile)
  expect(looks(late)).not.toEqual(before)
  expect(looks(late)).toEqual(looks(fitted(text)))
  expect(looks(stage.addChild(away))).toEqual(looks(late))
  expect(other.text).toBe('Another')
})

test('a number loses no digit where letters have whole widths, and so do not follow their size exactly', () => {
  const label = Object.assign(new Label(), { fontSize: 42, text: '9999999' })
  // At size 42 the seven digits are 7 × 22 = 154 wide, so `fitText` first tries 42 × 118 / 154,
  // rounded down to 32. There a digit is 17 wide and the text 119, one too many. At 31 it is 7 ×
  // 16 = 112 and fits.
  const textWidth = () => label.text.length * Math.round(label.fontSize * 0.524)
  Object.defineProperty(label, 'textWidth', { get: textWidth })
  fitText(label, 118)
  expect([label.text, label.fontSize]).toEqual(['9999999', 31])
})
