/*
 * Builds a child's board of tasks from two fixed lists of seeds. `taskOf` turns each seed into a
 * task, and `tasks` joins both lists into one state per child; a new child gets the same tasks
 * without any progress.
 */
import { isNew, kept } from '../../family'

/** A task of the playground's board. */
export interface Task {
  id: number
  name: string
  dec: string
  /** 1 of the lessons, 2 of the day. */
  taskType: 1 | 2
  /** 0 to do, 1 its reward waits, 2 taken. */
  state: 0 | 1 | 2
  progressCurrent: number
  progressCount: number
  iconUrl: string
  transferable: 0 | 1
  rewards: { itemName: string; itemIcon: string; itemValue: number }[]
  /** Where it is done. */
  event: string
  limit: number
}

/**
 * `done` of `of` steps is the progress with which a child starts that isn't new.
 */
type Seed = [name: string, dec: string, event: string, picture: string, stars: number, done: number, of: number]

/**
 * Ids follow from the place: lessons count from 1 and daily tasks from 11. A row put in between
 * shifts the ids after it, and `plan` names 11 by number.
 */
const lessons: Seed[] = [
  ['预习一节课', '上课前先看看要学什么', 'course.preview', 'books', 10, 1, 1],
  ['上一节课', '准时来上课，和老师一起玩', 'course.attend', 'school', 20, 0, 1],
  ['完成课后练习', '把今天学到的再做一遍', 'course.homework', 'pencil', 15, 0, 2],
]
const daily: Seed[] = [
  ['喂精灵吃饭', '精灵肚子饿啦，喂它吃点好吃的', 'sprite.feed', 'apple', 5, 0, 1],
  ['给精灵洗澡', '洗得香喷喷，精灵更开心', 'sprite.shower', 'soap', 5, 0, 1],
  ['逛逛星星商城', '看看有什么新东西', 'mall.shopping', 'cake', 3, 0, 1],
  ['参加一场PK', '到竞技场和大家比一比', 'game.playing_pk', 'ticket', 8, 1, 2],
  ['看看公告栏', '公告栏里有新消息', 'activity.opening_notice', 'notice', 3, 0, 1],
]

/**
 * Progress decides the state: 1 of 1 gives 1, while 1 of 2 stays 0.
 */
const taskOf =
  (taskType: 1 | 2, first: number) =>
  ([name, dec, event, picture, stars, done, of]: Seed, i: number): Task => ({
    id: first + i,
    name,
    dec,
    taskType,
    state: done >= of ? 1 : 0,
    progressCurrent: done,
    progressCount: of,
    iconUrl: `/pictures/items/${picture}.png`,
    transferable: 1,
    rewards: [{ itemName: '星星', itemIcon: '/pictures/items/star.png', itemValue: stars }],
    event,
    limit: 0,
  })

/** All tasks of a child, and the numbers of those in its plan. */
export const tasks = kept('tasks', (child) => ({
  all: [...lessons.map(taskOf(1, 1)), ...daily.map(taskOf(2, 11))].map((task) =>
    isNew(child) ? { ...task, state: 0, progressCurrent: 0 } : task,
  ),
  plan: isNew(child) ? [] : [11],
}))
