/*
 * Checks how dial codes are grouped and how HTML breaks into lines; the counts rest on the real
 * table of regions.
 */
import { expect, test } from 'vitest'
import { AreaSearch } from '../../core/session/AreaSearch'
import { groupAreas, titlePlaces } from './dial_codes'
import { linesOfHtml } from './text_lines'

test('dial codes stand once at home; abroad the usual ones stand under their letters, too', () => {
  const rows = (groups: ReturnType<typeof groupAreas>) => groups.flatMap(({ areas }) => areas).length + groups.length
  const [home, abroad] = [groupAreas(), groupAreas(AreaSearch.AbroadHotArea)]
  // Titles count as rows: 23 and 214 areas make 237; abroad 7 usual ones come on top.
  expect([home.length, rows(home), abroad.length, rows(abroad)]).toEqual([23, 237, 23, 244])
  expect(home[0].areas.map(({ areaCode }) => areaCode)).toEqual(['86', '1808', '852', '853', '886'])
  expect(
    abroad
      .at(-1)!
      .areas.slice(-2)
      .map(({ areaCode }) => areaCode),
  ).toEqual(['853', '886'])
  // Five areas and their title fill rows 0 to 5, so the second title stands at 6.
  expect(titlePlaces(home).slice(0, 3)).toEqual([0, 6, 26])
})

test.each([
  ['<p>一</p><p>&nbsp;</p>', ['一']],
  ['<p class="a">一二三四</p>五', ['一二三', '四', '五']],
  ['一二三', ['一二三']],
])('a text breaks into lines that fit: %s', (html, lines) => {
  // Each letter is 10 wide, so three just fit into 30.
  expect(linesOfHtml(html, 30, (text) => text.length * 10)).toEqual(lines)
})
