/*
 * Follows a child on a pad from the study tab to the lesson cards of a course, and back the same
 * way. In between it checks which category the client asked the service for.
 */
import { expect } from 'vitest'
import { cookieOf, newFamily } from '../sandbox/service/family'
import { test } from './flow'
import { openStudy } from './home_tabs'

const [child] = newFamily().children

test('a child goes from the study tab to the lessons of a course, and back', async ({ open }) => {
  const flow = await open({ disk: { cookie_info: cookieOf(child) }, host: { device: 'pad' } })
  await openStudy(flow)
  await flow.tapFor('page_study/btn_course', 'myclass_main/select/1')
  await flow.step(1500)
  await flow.tap('myclass_main/select/1')
  await flow.step(500)
  await flow.tapFor('myclass_main/content_vip/0/1', 'course_list_v2/boxCards/0')
  // Takes the latest request, so earlier ones don't matter. Without any, asked is undefined and
  // the match fails.
  const asked = (await flow.requests()).filter(({ path }) => path.endsWith('my/courseCenter')).at(-1)
  expect(asked?.body).toMatchObject({ catePid: 301 })
  await flow.step(1500)
  await flow.tapFor('course_list_v2/btnClose', 'myclass_main/img_return')
  await flow.step(1100)
  await flow.tapFor('myclass_main/img_return', 'page_study/btn_course')
})
