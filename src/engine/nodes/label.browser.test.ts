/*
 * Measures, wraps and draws labels with a real font whose Chinese letters are all equally wide, so
 * that expected widths can be calculated. Sizes are read from the label itself, line breaks from
 * `typeset`, and positions from the pixels that reach the canvas. Further tests cover fonts that
 * arrive late, the cost of measuring and drawing, use after destruction, and scrolling. The stage
 * and the font are set up once; the stage is emptied after each test.
 */
import kuaile from '@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf?url'
import { afterEach, beforeAll, expect, test, vi } from 'vitest'
import { Node } from '../node'
import { finger } from '../pointer/finger'
import { stage } from '../stage'
import { openTestStage, screenshot } from '../testing'
import { fonts } from '../text/fonts'
import { measureText } from '../text/measure'
import { typeset } from '../text/typeset'
import { Label } from './label'

beforeAll(async () => {
  await openTestStage()
  await fonts.add('Kuaile', kuaile)
})
afterEach(() => stage.removeChildren(true))

/** Width of each of this font's Chinese letters, as a share of its size. */
const WIDE = 0.92
/**
 * Props come last, so a test may replace the font or the size given here.
 */
const label = (props: Partial<Label>) => Object.assign(new Label(), { font: 'Kuaile', fontSize: 20, ...props })

/** The rectangle that was really drawn. */
function ink() {
  stage.draw()
  const { width, height } = stage.canvas
  const context = new OffscreenCanvas(width, height).getContext('2d')!
  context.drawImage(stage.canvas, 0, 0)
  const { data } = context.getImageData(0, 0, width, height)
  // Starts inside out, so that the first pixel found sets all four sides. If nothing was drawn,
  // right and bottom stay 0.
  let [left, top, right, bottom] = [width, height, 0, 0]
  // Starts at 3 because alpha is the last of a pixel's four bytes; `n` counts the pixels. On a
  // canvas 100 wide, pixel 205 is x 5, y 2.
  for (let i = 3, n = 0; i < data.length; i += 4, n++) {
    // Faint pixels at the edges of letters would widen the rectangle, so they don't count.
    if (data[i] < 40) continue
    const [x, y] = [n % width, Math.floor(n / width)]
    left = Math.min(left, x)
    // Right and bottom lie just behind the last pixel: a single one at x 4 gives 4 to 5, with its
    // middle at 4.5.
    right = Math.max(right, x + 1)
    top = Math.min(top, y)
    bottom = Math.max(bottom, y + 1)
  }
  return { left, top, right, bottom, middle: (left + right) / 2, centre: (top + bottom) / 2 }
}

test('its size is right on the next line, also while it is hidden or nowhere', () => {
  const text = label({ visible: false, text: '学习' })
  expect([text.width, text.height]).toEqual([expect.closeTo(2 * 20 * WIDE), 20])
  // Two lines of 20 and a leading of 4 between them make 44. With the values set next it is 2 * 40
  // + 10 = 90.
  stage.addChild(text).text = '学习国语\n学'
  expect([text.width, text.height]).toEqual([expect.closeTo(4 * 20 * WIDE), 44])
  text.leading = 10
  text.fontSize = 40
  expect([text.width, text.height]).toEqual([expect.closeTo(4 * 40 * WIDE), 90])
  // The padding leaves 100 - 2 - 4 = 94 for letters of 36.8 each, so two fit and five letters take
  // three lines. The last 4 in the height is the padding above and below, 1 + 3.
  Object.assign(text, { wordWrap: true, width: 100, padding: '1,2,3,4' })
  expect([text.width, text.height]).toEqual([100, 3 * 40 + 2 * 10 + 4])
  expect(measureText('学习国语', { font: 'Kuaile', fontSize: 23 })).toBeCloseTo(4 * 23 * WIDE)
})

test.each([
  ['letters anywhere', '今天天气很好', 4, '今天天气/很好'],
  ['words whole, with the Chinese around them', '我们学Maths吧', 5, '我们学/Maths吧'],
  ['no line before a closing sign', '今天很好，去吧', 4, '今天很/好，去吧'],
  ['no line after an opening sign', '今天天“好”吧', 4, '今天天/“好”吧'],
  ['blanks at a line’s end away', 'on  it', 2, 'on/it'],
  ['a word that is longer than a line', 'aaaaaaaaaaaa', 2, 'long'],
  ['at line breaks, also empty ones', 'a\n\n学习', 4, 'a//学习'],
  ['not what just fits', '今天天气', 4, '今天天气'],
])('wrapping breaks %s', (_, text, letters, expected) => {
  const look = label({})
  const { lines } = typeset([{ text, look }], 0, letters * 20 * WIDE)
  const broken = lines.map((line) => line.pieces.map((piece) => piece.text).join('')).join('/')
  // Where the long word breaks depends on the width of its Latin letters. So it is only checked
  // that no letter is lost and that there is more than one line.
  if (expected === 'long') expect([broken.replaceAll('/', ''), lines.length > 1]).toEqual([text, true])
  else expect(broken).toBe(expected)
  // Half a pixel is left for rounding, as one of the texts fills its line exactly.
  for (const line of lines) expect(line.width).toBeLessThanOrEqual(letters * 20 * WIDE + 0.5)
})

const box = { x: 100, y: 100, width: 200, height: 100, text: '国', fontSize: 40 }
// The letter is counted as 40 wide: at the right end its middle is 300 - 20 = 280, and a padding
// of 20 moves it to 260.
test.each<[string, Partial<Label>, { middle?: number; centre?: number; right?: number; bottom?: number }]>([
  ['at its beginning', {}, { middle: 120, centre: 120 }],
  ['in its middle', { align: 'center', valign: 'middle' }, { middle: 200, centre: 150 }],
  ['at its end', { align: 'right', valign: 'bottom' }, { middle: 280, centre: 180 }],
  ['within its padding', { align: 'right', padding: '10,20,0,0' }, { middle: 260, centre: 130 }],
  ['cut off', { text: '国'.repeat(9), overflow: 'hidden', height: 20 }, { right: 300, bottom: 120 }],
])('the text stands in its box %s', (_, props, expected) => {
  stage.addChild(label({ ...box, ...props }))
  const drawn = ink()
  // A letter really takes 36.8 of those 40, which shifts its middle by 1.6; the tolerance covers
  // that.
  for (const [side, at] of Object.entries(expected)) expect(Math.abs(drawn[side as 'middle'] - at)).toBeLessThan(2.5)
})

test('a late font measures, places and draws what shows already; what is away follows when it is back', async () => {
  const shown = stage.addChild(label({ font: 'Late', text: 'Wide', fontSize: 50, centerX: 0, y: 100 }))
  const away = label({ font: 'Late', text: 'Wide', fontSize: 50, centerX: 0, y: 300 })
  // It has been on the stage with the substitute font, so what was worked out there must not
  // survive the arrival of the real one.
  stage.addChild(away).removeSelf()
  const { width } = shown
  const before = ink()
  await fonts.add('Late', kuaile)
  expect(shown.width).not.toBeCloseTo(width, 0)
  const after = ink()
  expect(after.right - after.left).not.toBeCloseTo(before.right - before.left, 0)
  expect(Math.abs(after.middle - stage.width / 2)).toBeLessThan(4)
  stage.addChild(away)
  expect([away.width, away.x]).toEqual([shown.width, shown.x])
})

test('a font on offer is brought for a text that shows already', async () => {
  const shown = stage.addChild(label({ font: 'Offered', text: '学习', fontSize: 50 }))
  expect(shown.width).not.toBeCloseTo(2 * 50 * WIDE, 0)
  // Draws once before the font is offered, so that the text has already been shown without it. The
  // range offered below contains both of its letters.
  stage.draw()
  const arrival = fonts.offer('Offered', kuaile, 'U+4E00-9FFF')
  stage.draw()
  await arrival
  expect(shown.width).toBeCloseTo(2 * 50 * WIDE)
})

test('a label that nobody sees or asks costs no measuring, and an equal value no frame', () => {
  const measured = vi.spyOn(CanvasRenderingContext2D.prototype, 'measureText')
  const page = stage.addChild(Object.assign(new Node(), { width: 500, height: 500, visible: false }))
  const text = page.addChild(label({ text: 'never seen', color: '#ff0000' }))
  text.text = 'still not'
  stage.draw()
  expect(measured).toHaveBeenCalledTimes(0)
  page.visible = true
  stage.draw()
  expect(measured).toHaveBeenCalled()
  const { frames } = stage
  // These are the values that the label has already, some of them by default; writing them again
  // must not make the stage draw.
  Object.assign(text, { text: 'still not', color: '#ff0000', fontSize: 20, bold: false, align: 'left' })
  stage.draw()
  expect(stage.frames).toBe(frames)
  // Emptying the text and filling it again are two real changes, with one frame each, and the
  // letters must come back.
  text.text = ''
  stage.draw()
  text.text = 'again'
  stage.draw()
  expect(stage.frames).toBe(frames + 2)
  expect(ink().right).toBeGreaterThan(20)
  // The cleanup after each test only empties the stage, so the spy has to be taken off here or it
  // would stay for the tests that follow.
  measured.mockRestore()
})

test('what is written to a destroyed one harms nobody', () => {
  // A scrolling text has listeners for the finger, which must be gone after its end and must not
  // be added again by the later writes.
  const text = stage.addChild(label({ ...box, overflow: 'scroll' }))
  stage.draw()
  text.destroy()
  Object.assign(text, { text: 'late', width: 5, height: undefined, align: 'right', overflow: 'hidden', scrollY: 3 })
  expect([text.text, text.listenerCount]).toEqual(['late', 0])
  stage.draw()
})

test('in an enlarged box it is as sharp as a larger one', () => {
  const shown = (props: Partial<Label>, scale: number) => {
    const box = stage.addChild(Object.assign(new Node(), { scaleX: scale, scaleY: scale }))
    box.addChild(label({ text: '学习', ...props }))
    const picture = screenshot()
    // Goes before the next picture is taken, which would otherwise show both texts.
    box.destroy()
    return picture
  }
  // The pictures can only be equal if the letters are drawn at their final size of 60, and not
  // drawn at 20 and enlarged.
  expect(shown({ fontSize: 20 }, 3)).toBe(shown({ fontSize: 60 }, 1))
})

test('it draws its children, above its text', () => {
  const text = stage.addChild(label({ ...box }))
  text.addChild(label({ text: '国', fontSize: 40, x: 300 }))
  // The child begins at 100 + 300 = 400 and ends near 437, while the label's own letter ends near
  // 137.
  expect(ink().right).toBeGreaterThan(430)
})

test('a text that scrolls follows the finger and jumps to its end', () => {
  // The last line break opens a tenth, empty line. Ten lines of 40 in a box of 100 leave 300 to
  // scroll.
  const text = stage.addChild(label({ ...box, text: '国\n'.repeat(9), leading: 0, overflow: 'scroll' }))
  const rows = (ink().bottom - ink().top) / 40
  expect(rows).toBeGreaterThan(2)
  expect(text.maxScrollY).toBe(10 * 40 - 100)
  // The finger moves up by 50; the check asks for a little less than that.
  finger.swipe({ x: 150, y: 180 }, { x: 150, y: 130 })
  expect(text.scrollY).toBeGreaterThan(40)
  // At the end the empty line takes the lowest 40 of the box, so the last letter ends at 200 - 40
  // = 160.
  text.scrollY = text.maxScrollY
  // The last line is empty.
  expect(Math.abs(ink().bottom - 160)).toBeLessThan(5)
  // A text that fits leaves nothing to scroll, so the old position of 300 must not remain.
  text.text = 'short'
  expect(text.scrollY).toBe(0)
})
