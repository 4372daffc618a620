/*
 * Taps and reads pixels on a real stage to check where links answer and which colours parts take.
 * The tests share that stage, so each leaves it empty.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { finger } from '../pointer/finger'
import { stage } from '../stage'
import { openTestStage, pixel } from '../testing'
import { RichText } from './rich_text'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const rich = (props: Partial<RichText>) =>
  stage.addChild(Object.assign(new RichText(), { x: 100, y: 100, width: 400, fontSize: 40, ...props }))

test('a tap on a link raises its address and nothing else does', () => {
  const text = rich({ innerHTML: '████<br>████<a href="go">████</a>', align: 'right', leading: 10 })
  const heard: string[] = []
  text.on('link', heard, (href) => heard.push(href))
  // The second row is two equal pieces, so half is the link's width. The taps fall a row above it,
  // 40 left of it (its slop is 12) and on it.
  const half = text.textWidth / 2
  for (const [x, y] of [
    [500 - half / 2, 120],
    [500 - half - 40, 170],
    [500 - half / 2, 170],
  ])
    finger.tap({ x, y })
  expect(heard).toEqual(['go'])
  text.innerHTML = 'none'
  // Without an href the text drops its own click listener, which leaves the one for link.
  expect(text.listenerCount).toBe(1)
})

test('parts keep their own colour, the others follow the text’s', () => {
  const text = rich({ innerHTML: '██<font color="#ff0000">██</font>' })
  const colours = () => [pixel(110, 125), pixel(100 + text.textWidth - 10, 125)]
  expect(colours()).toEqual(['#000000', '#ff0000'])
  text.color = '#0000ff'
  expect(colours()).toEqual(['#0000ff', '#ff0000'])
})
