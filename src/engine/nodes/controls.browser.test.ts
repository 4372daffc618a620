/*
 * Draws the picture controls and the row on a real stage and reads sizes, positions and single
 * pixels back. The sources are painted in flat colours, so the colour found at a point tells which
 * piece was cut out and where it was put. One stage serves all tests: it is opened once and
 * emptied after each of them.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from '../node'
import { stage } from '../stage'
import { openTestStage, painted, pixel } from '../testing'
import { Button } from './button'
import { Clip } from './clip'
import { FontClip } from './font_clip'
import { HBox } from './hbox'
import { Label } from './label'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const [red, green, blue] = ['#ff0000', '#00ff00', '#0000ff']

test('a font clip draws known characters side by side, aligned in its width', () => {
  const source = painted(30, 10, [red, 0, 0, 10, 10], [green, 10, 0, 10, 10], [blue, 20, 0, 10, 10])
  const clip = stage.addChild(new FontClip())
  Object.assign(clip, { source, sheet: '1/分', value: '1分' })
  const look = () => [5, 15, 25, 35, 45, 55].map((x) => pixel(x, 5))
  expect([clip.width, clip.height, look()]).toEqual([20, 10, [red, blue, '', '', '', '']])
  clip.value = '/?1'
  expect([clip.width, look()]).toEqual([30, [green, '', red, '', '', '']])
  // Two glyphs of 10 with a gap of 10 measure 2 * (10 + 10) - 10 = 30, as no gap follows the last
  // one. The third glyph, left over from the longer text before, has to go blank.
  clip.spaceX = 10
  clip.value = 11
  expect([clip.value, clip.width, look()]).toEqual(['11', 30, [red, '', red, '', '', '']])
  // Aligned right, the text starts at 60 - 30 = 30, with glyphs at 30 and 50; centred and without
  // a gap at (60 - 20) / 2 = 20, with glyphs at 20 and 30.
  clip.width = 60
  clip.align = 'right'
  expect(look()).toEqual(['', '', '', red, '', red])
  clip.align = 'center'
  clip.spaceX = 0
  expect(look()).toEqual(['', '', red, red, '', ''])
  clip.source = painted(30, 20, [blue, 0, 0, 30, 20])
  expect([clip.height, pixel(25, 15)]).toEqual([20, blue])
  clip.value = ''
  expect(look().join('')).toBe('')
})

test('a clip shows one of its frames', () => {
  const source = painted(20, 20, [red, 0, 0, 10, 10], [green, 10, 0, 10, 10], [blue, 0, 10, 10, 10])
  const clip = stage.addChild(Object.assign(new Clip(), { source, clipX: 2, clipY: 2 }))
  // Frame 3 exists but was left unpainted, while 4 lies beyond the grid of 2 by 2; both must read
  // as blank.
  const seen = [0, 1, 2, 3, 4].map((index) => {
    clip.index = index
    return pixel(5, 5)
  })
  expect(seen).toEqual([red, green, blue, '', ''])
  clip.index = 1
  expect([clip.width, clip.height, pixel(15, 5)]).toEqual([10, 10, ''])
})

test('a button shows the state that a pointer puts it in, and its text', () => {
  const source = painted(100, 120, [red, 0, 0, 100, 40], [green, 0, 40, 100, 40], [blue, 0, 80, 100, 40])
  const button = stage.addChild(Object.assign(new Button(), { source }))
  // The button asks for a real PointerEvent and its pointerType, so the name 'x' has no effect.
  const raise = (type: string, pointerType = 'mouse') => {
    button.event(type, { native: new PointerEvent('x', { pointerType }) })
    return pixel(5, 5)
  }
  expect([button.width, button.height, pixel(5, 5)]).toEqual([100, 40, red])
  expect(['over', 'press', 'release', 'out'].map((type) => raise(type))).toEqual([green, blue, green, red])
  expect([raise('press'), raise('release', 'touch')]).toEqual([blue, red])
  button.stateNum = 1
  expect([button.height, pixel(5, 110), raise('press')]).toEqual([120, blue, red])
  expect(button.numChildren).toBe(0)
  // The button is still pressed here, and two colours have none for that state, so the first one
  // stands in.
  Object.assign(button, { stateNum: 3, label: '■', labelSize: 40, labelColors: '#ffffff,#000000' })
  raise('out')
  expect(pixel(50, 20)).toBe('#ffffff')
  raise('over')
  expect(pixel(50, 20)).toBe('#000000')
})

test('a row follows the sizes of its children', () => {
  const row = stage.addChild(Object.assign(new HBox(), { space: 10 }))
  const [title, tag, end] = [new Label(), new Node(), new Node()]
  for (const child of [title, tag, end]) row.addChild(child)
  // Drawn 40 * 0.5 = 20 wide, with its anchor 10 into that: after the title and a gap its x is
  // width + 10 + 10.
  Object.assign(tag, { width: 40, scaleX: 0.5, anchorX: 0.5 })
  end.width = 5
  title.text = 'long text'
  const width = title.width
  expect([title.x, tag.x, end.x, row.width]).toEqual([0, width + 20, width + 40, width + 45])
  // An empty label is still visible and so keeps its gap; a hidden child, as below, takes none.
  title.text = ''
  expect([tag.x, end.x]).toEqual([20, 40])
  row.setChildIndex(end, 0)
  expect([end.x, tag.x]).toEqual([0, 35])
  row.setChildIndex(end, 2)
  tag.visible = false
  expect(end.x).toBe(10)
  row.removeChild(title)
  expect([end.x, row.width]).toEqual([0, 5])
})
