/*
 * Checks by the colours of single pixels that grey and glow come, change and go with their node's
 * properties. The subject is a red plate of 40 by 40, and the stage is emptied after each test so
 * that none sees another's nodes.
 */
import { afterEach, beforeAll, expect, test } from 'vitest'
import { Node } from './node'
import { Image } from './nodes/image'
import { stage } from './stage'
import { openTestStage, painted, passesOf, pixel } from './testing'

beforeAll(openTestStage)
afterEach(() => stage.removeChildren(true))

const plate = () => Object.assign(new Image(), { x: 50, y: 50, source: painted(40, 40, ['#ff0000', 0, 0, 40, 40]) })

test('a grey node greys its children, and its colours come back', () => {
  const box = stage.addChild(new Node())
  box.addChild(plate())
  expect(pixel(60, 60)).toBe('#ff0000')
  box.gray = true
  // Red weighs 0.299 in the grey matrix: 0.299 × 255 is about 76, or 4c in each channel.
  expect(pixel(60, 60)).toBe('#4c4c4c')
  box.disabled = true
  box.gray = false
  expect([box.gray, pixel(60, 60)]).toEqual([false, '#4c4c4c'])
  box.disabled = false
  expect(pixel(60, 60)).toBe('#ff0000')
})

test('a glow shines around a node, in its colour', () => {
  const image = stage.addChild(plate())
  image.glow = { color: '#ffff00', blur: 6 }
  // The glow reaches blur + 4 = 10 pixels: 48 is 2 left of the plate's edge, 30 is 20 away.
  expect([pixel(60, 60), pixel(48, 70).slice(0, 5), pixel(30, 70)]).toEqual(['#ff0000', '#ffff', ''])
  image.glow = { color: '#0000ff', blur: 6 }
  expect(pixel(48, 70)).toBe('#0000ff')
  image.glow = undefined
  expect(pixel(48, 70)).toBe('')
})

test('what was grey beyond the edge is grey when it comes into view, and costs no more passes then', () => {
  const image = stage.addChild(Object.assign(plate(), { x: -20, gray: true }))
  expect([passesOf(stage.draw), pixel(10, 60)]).toEqual([3, '#4c4c4c'])
  // At -20 the plate's left half was off the stage; pixel 105 shows a column that stood at -15.
  image.x = 100
  expect([passesOf(stage.draw), pixel(105, 60), pixel(135, 60), pixel(10, 60)]).toEqual([1, '#4c4c4c', '#4c4c4c', ''])
})
