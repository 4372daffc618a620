/*
 * Seeds a child's messages and payment reminders, then pages, counts, marks and drops the
 * messages. All of this works on the one list behind notices(child) and changes it in place, so a
 * message that is marked read leaves the unread page for the read one and lowers unreadOf. The
 * client may ask with either of two sets of numbers; their place in OLD or NEW is the kind.
 */
import { E_PAGE_TYPE } from '../../../../src/common/page_types'
import { type Child, isNew, kept } from '../../family'
import { serverTime } from '../lesson/lessons'

/** A message to the parents. */
export interface Notice {
  messageId: number
  /** One of the four kinds, as the client shows them. */
  kind: number
  pushTitle: string
  pushContent: string
  pushImage: string
  pushTime: string
  /** 2: read. */
  readStatus: number
  action?: { type: number; event?: number; link?: string }
}

/** What both back ends call the kinds. */
const OLD = [2, 4, 5, 6]
/**
 * Both lists must keep the same order, since only the place counts: 5 and 23 are both kind 2.
 */
const NEW = [21, 22, 23, 24]

const DAY = 24 * 3600_000

/**
 * The first two must stay of kind 0: notices fills places 10 to 39 from them alone, with the
 * picture of kind 0.
 */
const samples: Pick<Notice, 'kind' | 'pushTitle' | 'pushContent' | 'action'>[] = [
  {
    kind: 0,
    pushTitle: '今天有课哦',
    pushContent: '《图形的认知》18:00开始，记得提前十分钟进教室。',
    action: { type: 2, event: E_PAGE_TYPE.HOME_PAGE },
  },
  {
    kind: 0,
    pushTitle: '作业已批改',
    pushContent: '老师看完了《小小邮递员》的作业，写了很长很长的评语，快和宝贝一起看看吧！',
    action: { type: 1 },
  },
  {
    kind: 1,
    pushTitle: '周末亲子直播',
    pushContent: '周六上午十点，和老师一起做实验！',
    action: { type: 3, link: 'https://example.com/activity' },
  },
  {
    kind: 2,
    pushTitle: '课时提醒',
    pushContent: '还剩8个课时。',
    action: { type: 1 },
  },
  {
    kind: 3,
    pushTitle: '新版本上线',
    pushContent: '测评中心有了新的样子。',
    action: { type: 2, event: E_PAGE_TYPE.ASSESSMENT_CENTER },
  },
]

/** The first message of all. */
const welcome = (): Notice => ({
  kind: 0,
  pushTitle: '欢迎来到青栗！',
  pushContent: '先和宝贝一起领一节免费的试听课吧，老师在等你们。',
  action: { type: 2, event: E_PAGE_TYPE.HOME_PAGE },
  messageId: 7000,
  pushImage: '/pictures/notices/study.png',
  pushTime: `${serverTime(Date.now())}:00`,
  readStatus: 1,
})

/** Enough for several pages of the first kind. */
export const notices = kept('notices', (child): Notice[] =>
  isNew(child)
    ? [welcome()]
    : Array.from({ length: 40 }, (_, i) => ({
        ...samples[i < 10 ? i % samples.length : i % 2],
        messageId: 7001 + i,
        pushImage: `/pictures/notices/${['study', 'activity', 'service', 'system'][i < 10 ? samples[i % samples.length].kind : 0]}.png`,
        pushTime: `${serverTime(Date.now() - i * 0.4 * DAY)}:00`,
        readStatus: i % 10 < 5 ? 1 : 2,
      })),
)

/** Reminders to pay. */
export const reminders = kept('reminders', (child) => {
  if (isNew(child)) return []
  const now = Math.floor(Date.now() / 1000)
  return [
    {
      id: 1,
      title: '续费提醒',
      content: '课时快用完啦，现在续费有礼物。',
      logo: '/pictures/notices/service.png',
      pushTime: now - 3600,
      expireTime: now + 7 * 86_400,
      noticeStatus: 0,
      payLink: 'https://example.com/bill',
    },
  ]
})

const isUnread = ({ readStatus }: Notice) => readStatus !== 2
export const unreadOf = (child: Child) => notices(child).filter(isUnread).length

interface Asked {
  pageSize: number
  pageNum: number
  readStatus: number
  templateType?: number
  newsType?: number
}

export function pageOf(child: Child, { pageSize, pageNum, readStatus, templateType, newsType }: Asked) {
  // A templateType wins over a newsType. A number that isn't in its list, or none at all, gives
  // -1, which no notice has, so the page is empty and total is 0.
  const kind = templateType ? OLD.indexOf(templateType) : NEW.indexOf(newsType ?? 0)
  // A readStatus of 1 asks for unread messages, any other value for read ones.
  const all = notices(child).filter((notice) => notice.kind === kind && isUnread(notice) === (readStatus === 1))
  // Pages count from 1: page 2 of 10 is slice(10, 20).
  return { currentList: all.slice((pageNum - 1) * pageSize, pageNum * pageSize), total: all.length }
}

/** Marks one read, or all of a kind, or of all kinds. */
export function readNotices(child: Child, { id, templateType }: { id?: number; templateType?: number }) {
  for (const notice of notices(child))
    if (id ? notice.messageId === id : !templateType || OLD[notice.kind] === templateType) notice.readStatus = 2
}

export function dropNotice(child: Child, id: number) {
  const all = notices(child)
  // The filter runs before splice empties the list, so the same array gets the rest back; an
  // unknown id changes nothing.
  all.splice(0, Number.POSITIVE_INFINITY, ...all.filter(({ messageId }) => messageId !== id))
}
