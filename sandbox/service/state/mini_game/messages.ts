import { type Child, kept } from '../../family'

/** Subjects of the playground's news, and the names under which the client gets several at once. */
const subjects = {
  task: 'task',
  achievement: 'achievement',
  achievement_badge: 'achievementBadge',
  achievement_level_up: 'achievementLevelUp',
  game_pk_weekly_ranking: 'gamePkWeeklyRanking',
  upgrade_2021: 'upgrade2021',
} as const
export type Subject = keyof typeof subjects

/** What the client is told in the playground, once. */
export interface Message {
  id: number
  subject: Subject
  message: Record<string, unknown> & { items?: { itemValue: number; iconUrl?: string }[] }
}

/** Stars for last week's rankings, in the words of the arena. */
const lastWeek: Message[] = [
  { gameName: '运算达人', gameId: 4, rank: 3, items: [{ itemValue: 60 }] },
  { gameName: '观察之王', gameId: 6, rank: 0, items: [{ itemValue: 5 }] },
].map((message, i) => ({ id: 9003 + i, subject: 'game_pk_weekly_ranking', message }))

/** What a child has reached: new medals, and a level with its reward. */
const reached: Message[] = [
  { achievementName: '擂台冠军', iconUrl: '/pictures/medals/ground_1.png', medalExper: 30, medalLevel: 1 },
  { achievementName: '火眼金睛', iconUrl: '/pictures/medals/appraisal_3.png', medalExper: 10, medalLevel: 1 },
].map((message, i) => ({ id: 9011 + i, subject: 'achievement', message }))
const levelUp: Message = {
  id: 9021,
  subject: 'achievement_level_up',
  message: { level: 5, items: [{ iconUrl: '/pictures/items/star.png', itemValue: 50 }] },
}

/** What every child hears sooner or later. */
const first: Message[] = [
  { id: 9001, subject: 'task', message: { event: 'sprite.feed' } },
  { id: 9002, subject: 'achievement_badge', message: { event: 'sprite.feed', achievementId: 41 } },
]

/** News that the child hasn't seen. */
const unread = kept('unread', ({ past }): Message[] => [
  ...(past === 'nothing' ? [] : first),
  ...(past === 'years' ? [...lastWeek, ...reached, levelUp] : []),
])

/** Tells the child something at its next visit. */
export function tell(child: Child, subject: Subject, message: Message['message']) {
  const all = unread(child)
  all.push({ id: Math.max(9000, ...all.map(({ id }) => id)) + 1, subject, message })
}

/** News of one subject as a list, of several as a record of lists. */
export function newsOf(child: Child, asked: Subject | Subject[]) {
  const about = (subject: Subject) => unread(child).filter((message) => message.subject === subject)
  if (!Array.isArray(asked)) return about(asked)
  return Object.fromEntries(asked.map((subject) => [subjects[subject], about(subject)]))
}

/** The child has seen messages, by their numbers or all of a subject. Stars that they tell of are its own now. */
export function markRead(child: Child, ids: number[], subject?: Subject) {
  const isRead = (message: Message) => (ids.length ? ids.includes(message.id) : message.subject === subject)
  const all = unread(child).splice(0)
  unread(child).push(...all.filter((message) => !isRead(message)))
  for (const { message } of all.filter(isRead))
    for (const { itemValue } of message.items ?? []) child.stars += itemValue
}
