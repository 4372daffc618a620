/*
 * Hands `bent` the smallest stretchable picture of each listed control with its borders, clockwise
 * from the top, and expects an empty list.
 */
import { expect, test } from 'vitest'
import { allControls, formOf } from '../../../../src/component/look/controls.ts'
import { bent } from '../testing.ts'
import { stretching } from './controls.ts'

test.each(allControls)('a $colour $control has nothing round where it is stretched', ({ control, colour }) => {
  const { top, right, bottom, left } = formOf(control).borders
  expect(bent(stretching(control, colour), [top, right, bottom, left])).toEqual([])
})
