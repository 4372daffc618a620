import { beforeAll, expect, test } from 'vitest'
import { clock } from '../../clock/clock'
import { CourseStatus } from '../../common/lessons/english'
import { stage } from '../../engine/stage'
import { CEnPlayerInfo } from '../../model/english/CEnPlayerInfo'
import { E_UI_TYPE } from '../../terrok/ui/open_request'
import { settle, startPages } from '../testing'
import { en_course_list } from './en_course_list'

beforeAll(() => stage.open({ width: 1920, height: 1000 }))

const lesson = (_: unknown, i: number) => ({
  courseId: i,
  startTime: -i,
  courseStatus: CourseStatus.SIX,
  topic: `${i}`,
})

test("the home's cards, which come under the same name, neither empty the list nor turn it back", async () => {
  const { host, open } = await startPages({ en_course_list })
  const path = (name: string) => `/api_index.php/stellan/course/${name}`
  const data = { list: Array.from({ length: 8 }, lesson), page: 1, pageSize: 8, pageTotal: 8 }
  host.service[path('courseList')] = { code: 200, data, msg: '' }
  host.service[path('cardList')] = { code: 200, data: { list: [] }, msg: '' }
  const home = () => CEnPlayerInfo.instance().getEnCardData().reqEnCardList()

  host.holds.add('requestData')
  const page = await open<en_course_list>('en_course_list', E_UI_TYPE.LAYER_1)
  host.holds.clear()
  await home()
  expect([page.boxNoCourse.visible, page.boxCards.visible]).toEqual([false, false])
  host.answerHeld()
  await settle()
  clock.advance(1000)
  expect([page.boxNoCourse.visible, page.boxCards.visible]).toEqual([false, true])

  page.boxCards.scrollTo(3)
  await home()
  clock.advance(1000)
  expect(page.boxCards.startIndex).toBe(3)
})
