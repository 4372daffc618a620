/*
 * Renders each listed control at its smallest and compares both ends of the stretch between its
 * borders: a row or column whose ends differ isn't uniform there.
 */
import { Resvg } from '@resvg/resvg-js'
import { expect, test } from 'vitest'
import { allControls, formOf } from '../../../src/component/look/controls.ts'
import { stretching } from './controls.ts'
import { svg } from './picture.ts'

test.each(allControls)('a $colour $control has nothing round where it is stretched', ({ control, colour }) => {
  const { width, height, pixels } = new Resvg(svg(stretching(control, colour))).render()
  const { top, right, bottom, left } = formOf(control).borders
  const pixel = (x: number, y: number) => [...pixels.subarray((y * width + x) * 4, (y * width + x + 1) * 4)]
  // A channel may be off by up to 5 of 255, so faint differences in rendering pass.
  const differ = (a: number[], b: number[]) => a.some((part, i) => Math.abs(part - b[i]) > 5)
  // Both pixels lie just inside the borders, hence the 1 taken off.
  const rows = [...Array(height).keys()].filter((y) => differ(pixel(left, y), pixel(width - right - 1, y)))
  const columns = [...Array(width).keys()].filter((x) => differ(pixel(x, top), pixel(x, height - bottom - 1)))
  expect({ rows, columns }).toEqual({ rows: [], columns: [] })
})
