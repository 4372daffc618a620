/*
 * Plays the board and the page of a single task with a simulated finger and clock against a small
 * fake server. The server's state is two variables, the tasks and the ids in the plan, which are
 * reset before each test and which a test may set before it opens the board. Each answer is built
 * anew from them, so a reload shows what was changed meanwhile.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { clock } from '../../../clock/clock'
import { getNowTime } from '../../../core/tools/now'
import { finger } from '../../../engine/pointer/finger'
import { CGameInfo } from '../../../model/mini_game/CGameInfo'
import { E_UI_TYPE } from '../../../terrok/ui/open_request'
import { type Client, startPages } from '../../testing'
import { openPad, Park, pass } from '../qlSprite/testing'
import { game_task } from './game_task'
import { game_task_win } from './game_task_win'

let park: Park
let client: Client
let tasks: { id: number; state: number }[]
let planned: number[]

/**
 * The state doubles as progress out of 1: state 0 gives an empty bar, and state 1 a full one.
 * Being transferable is what makes the button for the plan visible.
 */
const taskOf = ({ id, state }: { id: number; state: number }) => ({
  id,
  state,
  name: `${id}`,
  taskType: 1,
  transferable: 1,
  progressCurrent: state,
  progressCount: 1,
  rewards: [{ itemName: '星星', itemIcon: '', itemValue: 5 }],
})

beforeAll(openPad)
beforeEach(async () => {
  tasks = [1, 2, 3].map((id) => ({ id, state: 0 }))
  planned = []
  park = new Park()
  Object.assign(park.answers, {
    index: () => ({
      allTaskList: tasks.filter(({ id }) => !planned.includes(id)).map(taskOf),
      planList: tasks.filter(({ id }) => planned.includes(id)).map(taskOf),
    }),
    // It only ever adds an id, also when a task is put back, so the drawing test counts requests
    // and does not look at the ids.
    transCategory: ({ task_id }: { task_id: number }) => void planned.push(task_id),
  })
  client = await startPages({ game_task, game_task_win })
})
afterEach(() => void vi.restoreAllMocks())

async function openBoard() {
  // The model is filled first, as the board takes its lists from there when it opens.
  await CGameInfo.instance().task.reqTaskData()
  const board = await client.open<game_task>('game_task', E_UI_TYPE.TIPS)
  await pass(500)
  return board
}

test('a finger that taps on in one place puts one task into the plan; the next ones have moved there', async () => {
  const board = await openBoard()
  expect(board.allTaskBtn.isSelected).toBe(true)
  // Looked up anew for each use, because the first row belongs to another task once the one before
  // it has moved.
  const button = () => board.taskList.getCell(0)!.childByName('btnPlan')!
  finger.drum(button(), 4, 1000)
  await pass(2000)
  expect(planned).toEqual([1])
  finger.tap(button())
  await pass(500)
  expect(planned).toEqual([1, 2])
})

test('a planned task that is drawn to the others leaves the plan, unless the system takes the finger away', async () => {
  planned = [1]
  const board = await openBoard()
  const sent = () => park.count('transCategory')
  const card = board.planList.getCell(0)!
  // The cancelled draw comes first. The count is still 0 when the second round starts, which
  // proves that the cancel sent nothing; the release over the list then brings it to 1.
  for (const end of [finger.cancel, () => finger.release(board.taskList)]) {
    expect([sent(), board.drag.visible]).toEqual([0, false])
    finger.press(card)
    finger.move(board.taskList)
    expect(board.drag.visible).toBe(true)
    end()
    await pass(100)
  }
  expect([sent(), board.drag.visible]).toEqual([1, false])
})

test('a board that was open over night shows the tasks of the morning', async () => {
  const board = await openBoard()
  tasks = [{ id: 9, state: 0 }]
  board.onPageUnfold()
  await pass(100)
  // An array has to match in length too, so the three old tasks must be gone.
  expect(board.taskList.array).toMatchObject([{ taskDes: '9' }])
})

test.each([
  [0, '任务还没有完成哦!'],
  [2, '已经领取过了哦!'],
])('the chest of a task in state %i says: %s', async (state, text) => {
  tasks = [{ id: 1, state }]
  const board = await openBoard()
  finger.tap(board.taskList.getCell(0)!.childByName('box')!)
  await pass(300)
  expect(client.asked.at(-1)).toMatchObject({ page: 'tips_view', params: { str: text } })
})

test('a task says how long it lasts, and that it has ended: also to who slept before it', async () => {
  // Rounded down to whole seconds, so that at most 3600 are left and the hours read 1. With 3600.4
  // left they would be rounded up to 2.
  const limit = Math.floor(getNowTime().getTime() / 1000) + 3600
  const task = { ...taskOf({ id: 1, state: 0 }), limit }
  const page = await client.open<game_task_win>('game_task_win', E_UI_TYPE.TIPS, task)
  const looks = () => [page.textBox.visible, page.labNoTime.visible, page.btnTask.visible]
  expect([page.labDay.text, page.labHours.text, ...looks()]).toEqual(['0', '1', true, false, true])
  clock.leap(10 * 3_600_000)
  // Long enough for the page's loop of one second to run once after the leap and notice the end.
  await pass(1100)
  expect([page.labNoTime.text, ...looks()]).toEqual(['时间已经到啦，下次再来吧', false, true, false])
})
