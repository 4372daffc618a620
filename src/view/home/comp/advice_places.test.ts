/*
 * Checks the placing of advice screens, alone and in a row, against sizes worked out by hand.
 */
import { expect, test } from 'vitest'
import { placeAlone, placeInRow } from './advice_places'

const screen = (widthSize: number, heightSize: number, moduleList: object[] = []) => ({
  pagePosition: 1,
  widthSize,
  heightSize,
  moduleList,
})

// At a height of 680 the first screen would be 3000 × 680 / 600 = 3400 wide, over 1920, so the
// width decides: 1920 / 3000 = 0.64. A PC takes 0.9 of that.
test.each([
  // width and height of the screen, on a PC: drawn so large
  [3000, 600, false, [1920, 384, 0.64]],
  [3000, 600, true, [1728, 345.6, 0.576]],
  [1000, 680, false, [1000, 680, 1]],
  [1000, 680, true, [900, 612, 0.9]],
])('a screen of %i × %i alone, on a PC %s', (width, height, isPc, [w, h, scale]) => {
  const place = placeAlone(screen(width, height), 1920, 680, isPc)
  expect([place.width, place.height, place.scale]).toEqual([w, h, scale].map((n) => expect.closeTo(n)))
})

test('screens in a row are as wide as what is on them', () => {
  // The furthest end is 500 + 300 = 800; the item without a width is ignored despite its 9000.
  // Doubled, that gives 1600, and the last screen adds a gap of 40 to its 800.
  const items = [{ abscissa: 500, widthSize: 300 }, { abscissa: 9000 }, { abscissa: 0, widthSize: 700 }]
  const places = placeInRow([screen(999, 300, items), screen(999, 600), screen(999, 600, items)], 600)
  expect(places.map(({ x, width, scale }) => [x, width, scale])).toEqual([
    [40, 1600, 2],
    [1680, 0, 1],
    [1720, 840, 1],
  ])
})
