/*
 * Serves the playground: its marks and doors, the star store, the tasks and the news. The routes
 * turn a body into calls to the wallet, tasks, pet and messages, and shape the results for the
 * client. Marks, stars, task states and the plan belong to the child and are changed in place, so
 * a later request sees them.
 */
import { kept } from '../../family'
import { markRead, newsOf, type Subject } from '../../playground/messages'
import { petOf } from '../../playground/pet'
import { GROWN } from '../../playground/seedling'
import { type Item, items, TICKET } from '../../playground/shop'
import { tasks } from '../../playground/tasks'
import { buy, countOf, sell } from '../../playground/wallet'
import { type Ask, ok, refuse, routes } from '../../route'

/** What the playground's server remembers for a child, by subject and name. */
const marks = kept('marks', (): Record<string, unknown> => ({}))
/**
 * Without a subject the key starts with a slash. The entry route reads "/isFirst" directly, so
 * this form must not change alone.
 */
const keyOf = ({ subject = '', name }: Mark) => `${subject}/${name}`

interface Mark {
  name: string
  subject?: string
  value?: unknown
}

interface Order {
  item_id: number
  count?: number
}

/** Doors of the playground; 1 is open. The activities belong to pages that come later. */
const doors = {
  notice: 1,
  pkArena: 1,
  adventure: 1,
  homework: 1,
  dailywork: 1,
  gzPkSdds1: 1,
  gzPkYsxtzs: 1,
  userRole: 0,
  activity: 0,
  activityId: 0,
}

const notices = [
  {
    bannerFilesUrls: ['/pictures/notices/arena.png'],
    urls: ['shapes', 'numbers', 'rocket'].map((name) => ({
      videoImg: `/pictures/lessons/${name}.png`,
      video: `/videos/${name}.mp4`,
    })),
  },
  { bannerFilesUrls: ['/pictures/notices/pet.png'] },
  { bannerFilesUrls: ['/pictures/notices/shop.png'] },
]

/**
 * In the store, an answer from buy goes out as it is; only when buy returns nothing does the route
 * report the new count of tickets or the stars left.
 */
export default routes({
  'app/settings/flag': ({ child, body }: Ask<Mark>) => ok(marks(child)[keyOf(body)] ?? ''),
  'app/settings/markFlag': ({ child, body }: Ask<Mark>) => {
    marks(child)[keyOf(body)] = body.value
    return ok()
  },
  'app/entry/info': ({ child }) => ok({ ...doors, flags: { isFirst: marks(child)['/isFirst'] ?? null } }),
  'app/version/h5': () => ok({ version: '1.3.2' }),

  // The star store
  'app/order/itemFromStar': ({ child, body: { item_id, count } }: Ask<Order>) =>
    buy(child, item_id, count) ?? ok(item_id === TICKET ? countOf(child, TICKET) : { star: child.stars }),
  'app/order/itemToStar': ({ child, body: { item_id, count } }: Ask<Order>) => sell(child, item_id, count),
  'app/item/list': ({ body: { type } }: Ask<{ type?: number }>) => ok(items.filter((item) => item.type === type)),
  'app/item/listByWeight': ({ child, body: { type } }: Ask<{ type?: number }>) => {
    const shelf = items.filter((item) => item.type === type)
    // An item without a spriteLevel is never locked. One with level 8 is locked for a pet of level
    // 7 and open from 8 on.
    const locked = shelf.filter(({ spriteLevel = 0 }) => spriteLevel > petOf(child).level)
    const open = shelf.filter((item) => !locked.includes(item))
    // Only things bought once carry a count, by which an owned one can be told; for the others it
    // is null.
    const owned = (item: Item) => ({ ...item, count: item.once ? countOf(child, item.id) : null })
    // Splits the open items by isNew, where a missing isNew means normal. A new item that is still
    // locked appears under locked only.
    const [fresh, normal] = [true, false].map((isFresh) => open.filter(({ isNew }) => !!isNew === isFresh).map(owned))
    return ok({ new: fresh, normal, locked: locked.map(owned) })
  },

  // Tasks
  'app/task/index': ({ child }) => {
    const { all, plan } = tasks(child)
    return ok({
      // A seedling neither eats nor bathes.
      allTaskList: all.filter(
        ({ id, event }) => !plan.includes(id) && (petOf(child).level >= GROWN || !event.startsWith('sprite.')),
      ),
      planList: plan.map((number) => all.find(({ id }) => id === number)),
    })
  },
  'app/task/transCategory': ({ child, body }: Ask<{ task_id: number; category: number }>) => {
    const { plan } = tasks(child)
    const others = plan.filter((id) => id !== body.task_id)
    // The array is refilled in place because tasks hands out the kept plan; a new array would be
    // lost. Taking the task out first prevents duplicates and moves it to the end: from [1, 2, 3],
    // task 1 with category 1 gives [2, 3, 1], and with category 0 gives [2, 3].
    plan.splice(0, plan.length, ...others, ...(body.category ? [body.task_id] : []))
    return ok()
  },
  'app/task/getReward': ({ child, body }: Ask<{ task_id: number }>) => {
    const task = tasks(child).all.find(({ id }) => id === body.task_id)
    // Only state 1 can be paid out. An unknown task is refused the same way, and state 2 below
    // makes a second request fail.
    if (task?.state !== 1) return refuse(15000, '奖励已经领过啦')
    task.state = 2
    // The stars come from the first reward, so a task needs at least one.
    child.stars += task.rewards[0].itemValue
    return ok({ rewards: task.rewards })
  },

  // News
  'app/message/unreadMessageList': ({ child, body }: Ask<{ subject: Subject | Subject[] }>) =>
    ok(newsOf(child, body.subject)),
  'app/message/readMessage': ({ child, body }: Ask<{ message_id?: number | number[]; subject?: Subject }>) => {
    // One id, a list or none all become a flat list: 5 gives [5], [5, 6] stays, and a missing id
    // gives [].
    markRead(child, [body.message_id ?? []].flat(), body.subject)
    return ok()
  },
  'app/message/checkItemsAfterClass': () => ok({ ticket: 0, fragment: 0 }),
  'app/notice/activityList': () => ok(notices),
})
