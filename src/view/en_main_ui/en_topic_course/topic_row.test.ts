/*
 * Checks the values that `courseRow` and `endRow` give for a card, without drawing one: first
 * state and button, then name, levels and picture, then the last card.
 */
import { expect, test } from 'vitest'
import { courseRow, endRow } from './topic_row'

const row = (specialSpType: number, courseRecord: number, more: object = {}) =>
  courseRow({ level: 3, unit: 1, coursewareSpStatus: { specialSpType, courseRecord }, ...more }, false)

// State 9 is in no table: it gets the label of a booked course, but no button. In states 1 and 4
// the record decides whether there is a button.
test.each([
  [1, 1, '已预约', '查看课程'],
  [1, 2, '已预约', ''],
  [2, 0, '可预约', '去约课'],
  [3, 0, '不匹配', '联系老师'],
  [4, 1, '已完课', '查看课程'],
  [4, 0, '已完课', ''],
  [5, 0, '已结束', '已结束'],
  [9, 1, '已预约', ''],
])('a course in state %i with record %i', (state, record, said, button) => {
  const { labRightStatus, labBtn, imgBtnCenter } = row(state, record)
  expect([labRightStatus.text, labBtn.text, !!imgBtnCenter.skin]).toEqual([said, button, !!button])
})

test('its name, levels and picture', () => {
  // 13 characters are just within the limit; with 14 the name is cut to 12 and gets dots.
  const name = (znName: string) => row(1, 1, { znName }).labCourseName.text
  expect([name('字'.repeat(13)), name('字'.repeat(14))]).toEqual(['字'.repeat(13), `${'字'.repeat(12)}...`])
  const levels = (...recommendLevel: string[]) => row(1, 1, { recommendLevel }).labForLevel
  expect([levels('Level1', 'Level3'), levels()]).toEqual(['level1,3', 'level'])
  // One odd record must not empty the whole list.
  expect(row(1, 1, { recommendLevel: 'Level1', znName: 7 })).toMatchObject({ labForLevel: 'level' })
  // This category has no picture of its own, so one is visible only in the child's own list.
  const other = { level: 1, unit: 1, categoryName: '推荐' }
  expect([courseRow(other, false).imgLeftDress.visible, courseRow(other, true).imgLeftDress.visible]).toEqual([
    false,
    true,
  ])
})

test('the last card only tells that there will be more', () => {
  const shown = Object.entries(endRow()).filter(([, value]) => (value as { visible: boolean }).visible)
  expect(shown.map(([key]) => key)).toEqual(['imgNoTopic', 'labNoTopic'])
})
