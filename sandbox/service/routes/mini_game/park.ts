/*
 * Serves the playground's entry: which doors are open, the flags remembered for a child, its
 * messages and the notices. The flags are a plain store of names and values: markFlag writes them,
 * and flag and the entry info read them back.
 */
import { kept } from '../../family'
import { type Ask, ok, routes } from '../../route'
import { markRead, newsOf, type Subject } from '../../state/mini_game/messages'

/** What the playground's server remembers for a child, by subject and name. */
const marks = kept('marks', (): Record<string, unknown> => ({}))
/**
 * A mark without a subject gets a key that starts with a slash, so isFirst becomes "/isFirst", the
 * very key that the entry info looks up.
 */
const keyOf = ({ subject = '', name }: Mark) => `${subject}/${name}`

/**
 * The value may be of whatever type and comes back as it was stored; it is needed only for
 * writing.
 */
interface Mark {
  name: string
  subject?: string
  value?: unknown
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

/**
 * Only the first notice has videos; the others leave out urls altogether.
 */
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
 * A flag that was never set is answered with an empty text, while the entry info gives null for a
 * missing isFirst.
 */
export default routes({
  'app/settings/flag': ({ child, body }: Ask<Mark>) => ok(marks(child)[keyOf(body)] ?? ''),
  'app/settings/markFlag': ({ child, body }: Ask<Mark>) => {
    // A later value replaces the earlier one under the same subject and name.
    marks(child)[keyOf(body)] = body.value
    return ok()
  },
  'app/entry/info': ({ child }) => ok({ ...doors, flags: { isFirst: marks(child)['/isFirst'] ?? null } }),
  'app/version/h5': () => ok({ version: '1.3.2' }),

  // News
  'app/message/unreadMessageList': ({ child, body }: Ask<{ subject: Subject | Subject[] }>) =>
    ok(newsOf(child, body.subject)),
  'app/message/readMessage': ({ child, body }: Ask<{ message_id?: number | number[]; subject?: Subject }>) => {
    // The ids may come as one number, as a list or not at all; wrapping and flattening makes one
    // list of all three, 7 becoming [7] and a missing id [].
    markRead(child, [body.message_id ?? []].flat(), body.subject)
    return ok()
  },
  'app/message/checkItemsAfterClass': () => ok({ ticket: 0, fragment: 0 }),
  'app/notice/activityList': () => ok(notices),
})
