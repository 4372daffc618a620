/*
 * Checks the lines of the task card and the state of the next lesson against a fixed noon. Each
 * record goes through `tasksOf`, and its lines are joined in their order, with "!" behind those
 * that can be opened. The rows about overdue tasks share the ages that `tasks.ts` remembers
 * between calls, so their order matters.
 */
import { expect, test } from 'vitest'
import { nextLessonOf, type TaskRecord, tasksOf } from './tasks'

const [MINUTE, HOUR] = [60_000, 3_600_000]
/** Noon on the device, so that an hour more or less is the same day. */
const NOW = new Date(2026, 4, 4, 12).getTime()
const at = (hours: number) => new Date(NOW + (hours + 8) * HOUR).toISOString().slice(0, 16).replace('T', ' ')

const preview = (hours: number) => ({ prepareLessonsTask: { id: 1, startTime: at(hours) } })
const work = (hours: number, onlineWorkStatus = 0) => ({
  onlineWorkTask: { liveId: 1, startTime: at(hours), onlineWorkStatus },
})
const topic = (hours: number) => ({ subjectEvaTask: { evaId: 1, startTime: at(hours) } })

// In the first overdue row homework is 72 hours old and the evaluation 48, which ranks them 12 and
// 13. These ages are kept, so the last row gets the same ranks although its homework is only 24
// hours old. Run alone, that row would rank the evaluation 11 and put homework first.
test.each<[string, string, TaskRecord]>([
  ['nothing to do', '完成了课程预热 | 巩固都完成了 | 专题探索都完成了', {}],
  [
    'homework of today before the next preview',
    '去做今日巩固! | 预热下一节课! | 专题探索都完成了',
    { ...preview(48), ...work(1) },
  ],
  ['an evaluation of today', '去做今天的专题探索! | 完成了课程预热 | 巩固都完成了', topic(1)],
  ['homework without a date', '去做今日巩固! | 完成了课程预热 | 专题探索都完成了', { onlineWorkTask: { liveId: 1 } }],
  ['homework that is done', '完成了课程预热 | 巩固都完成了 | 专题探索都完成了', work(1, 1)],
  [
    'a recorded course before all',
    '去学习入门课! | 预热下一节课! | 巩固都完成了 | 专题探索都完成了',
    { ...preview(1), recordBeginner: { campId: 1 } },
  ],
  ['a recorded course without its number', '完成了课程预热 | 巩固都完成了 | 专题探索都完成了', { recordBeginner: {} }],
  // The first overdue ones of a run decide for all later ones.
  [
    'the later of two that are overdue',
    '去做5月02日专题探索! | 去做5月01日的巩固! | 完成了课程预热',
    { ...work(-72), ...topic(-48) },
  ],
  ['the same again', '去做5月01日专题探索! | 去做5月03日的巩固! | 完成了课程预热', { ...work(-24), ...topic(-72) }],
])('%s', (_, lines, record) => {
  const { tasks, isUrgent } = tasksOf(record, NOW)
  expect(tasks.map(({ text, canOpen }) => text + (canOpen ? '!' : '')).join(' | ')).toBe(lines)
  // Open tasks rank above 0 and finished ones far below, so one open line is enough to make the
  // card urgent.
  expect(isUrgent).toBe(lines.includes('!'))
})

// A quarter of an hour is exactly the window of 15 minutes and already counts as ready. A lesson
// marked as running is "coursing" even an hour before its start.
test.each([
  ['none', 0, { liveId: undefined }],
  ['prepare', 24, {}],
  ['countdown', 0.5, {}],
  ['ready', 0.25, {}],
  ['coursing', 0, {}],
  ['coursing', 1, { liveStatus: 1 }],
  ['over', -1, { liveStatus: 2 }],
  ['leave', 1, { liveStatus: 3 }],
  ['leave', 1, { checkStatus: 2 }],
])('the next lesson is "%s" %d hours before it', (state, hours, change) => {
  // `change` is spread last so that a row can also take the `liveId` away.
  const liveTask = { liveId: 1, startTime: at(hours), checkStatus: 0, liveStatus: 0, ...change }
  expect(nextLessonOf({ liveTask }, NOW, 15 * MINUTE).state).toBe(state)
})
