/*
 * Calls routes straight from the route table, to show that a child made by `addChild` gets empty
 * answers where the family's first child gets content. One family serves the whole run: the tests
 * add their children to it and nothing is reset in between. `ask` hands back only the `data` of an
 * answer, so code and message play no part in what is compared.
 */
import { expect, test } from 'vitest'
import { ECLASS_TYPE } from '../../src/common/lessons/subjects'
import { newFamily } from './family'
import { addChild } from './phones'
import { findRoute } from './table'

const family = newFamily()
const CENTER = 'index/evaluation_center'

const ask = (child: (typeof family.children)[number], path: string, body: object = {}) =>
  findRoute([path])!.route({ child, family, body } as never).data

/** What only somebody has who was here before, and what a new child has of it. */
const CASES: [path: string, body: object, nothing: object | null][] = [
  ['app/achievement/index', { type: 0 }, []],
  ['app/DailyWork/progress', { step: null }, null],
  ['app/message/unreadMessageList', { subject: 'task' }, []],
  ['app/game/rank', { game_id: 4 }, { my: undefined }],
  ['index/review/adventureListV2', {}, { generalList: [], winterList: [] }],
  [`${CENTER}/getStageEvaluationList`, {}, []],
  [
    'api_index.php/student/message/commonList',
    { pageSize: 9, pageNum: 1, readStatus: 2, templateType: 2 },
    { totalRecord: 0 },
  ],
  ['route_student/app_purchase/getNotice', {}, { list: [] }],
  ['v1/app/StarShop/bill/qlb/income', { pageNum: 1, pageSize: 9 }, { total: 0 }],
  ['app/UpgradePrimarySchool/progress', {}, { credit: 0 }],
]

test.each(CASES)('a new child has nothing of %s, the girl has', (path, body, nothing) => {
  // The cases share one phone number, so several children end up with it. That does no harm, since
  // `ask` takes the child itself and doesn't look it up by phone.
  const child = addChild(family, '13900000000')
  const answer = ask(child, path, body)
  // An object in the table names just the fields that matter: `{ total: 0 }` lets the answer carry
  // more. Arrays and null must equal the whole answer; the array check is needed because `typeof
  // []` is 'object' too.
  if (nothing && typeof nothing === 'object' && !Array.isArray(nothing)) expect(answer).toMatchObject(nothing)
  else expect(answer).toEqual(nothing)
  // Guards against a route that is empty for everybody: the girl's JSON must be longer, so `[]`,
  // with its 2 characters, can't stand on both sides.
  expect(JSON.stringify(ask(family.children[0], path, body)).length).toBeGreaterThan(JSON.stringify(answer).length)
})

test('no level has a heart, no evaluation was begun, and no task is done', () => {
  const child = addChild(family, '13900000001')
  // It is in school: what lies before its grade it hasn't done either.
  ask(child, 'host/child/told', { name: '小宇', attendClass: 5 })
  const maps = [1, 4, 5].map((step) => ask(child, 'app/Homework/progress', { step }))
  const { list } = ask(child, `${CENTER}/gradeEvaluationList`, { type: ECLASS_TYPE.MATH_COUSE }) as {
    list: { status: number }[]
  }
  const { allTaskList } = ask(child, 'app/task/index') as { allTaskList: { progressCurrent: number }[] }
  // Without a match this is null, and `new Set(null)` is empty, so maps without any bestMark fail
  // the comparison below instead of passing it.
  const found = JSON.stringify(maps).match(/"bestMark":\d/g)
  expect([new Set(found), new Set(list.map(({ status }) => status))]).toEqual([new Set(['"bestMark":0']), new Set([0])])
  expect(allTaskList.every(({ progressCurrent }) => !progressCurrent)).toBe(true)
  expect(ask(child, 'api_index.php/index/my/info')).toMatchObject({ name: '小宇', isNewUser: 0, studentType: 0 })
})
