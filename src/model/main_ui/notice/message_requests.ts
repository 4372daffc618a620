import { reqMap } from '../../../common/request_paths'
import { CTimeTool } from '../../../core/tools/CTimeTool'
import { getIsAndroid, getIsPc } from '../../../core/tools/device'
import { listOf } from '../../answers'
import { ask } from '../../ask'
import type { PurchaseNotice } from '../../home/home_records'
import { hasOldMessages } from './old_messages'

/** What a message leads to. */
export interface MessageAction {
  /** 2 is a page, 3 a link, all else nothing. */
  type?: number
  /** An `E_PAGE_TYPE`. */
  event?: number
  link?: string
}

/** A message, or a reminder to pay that is shown like one. */
export interface Message {
  /** Without it a message can be neither opened nor deleted. */
  messageId?: number | string
  pushTitle?: string
  pushContent?: string
  /** Address of its picture. */
  pushImage?: string
  /** "2021-03-05 09:07:02", on the family's own clock. */
  pushTime?: string
  readStatus?: number
  action?: MessageAction | null
  /** Only reminders to pay have these two. */
  pushType?: 1
  payLink?: string
}

/** The four kinds of messages: what each back end calls them. */
export const TABS = [
  { yIsType: 21, lIsType: 2 },
  { yIsType: 22, lIsType: 4 },
  { yIsType: 23, lIsType: 5 },
  { yIsType: 24, lIsType: 6 },
] as const
export type Tab = (typeof TABS)[number]

export const UNREAD = 1
export const READ = 2
export type ReadStatus = typeof UNREAD | typeof READ

/** What `updateNotice` and the old back end do to a message. */
enum DO {
  READ = 1,
  READ_ALL = 2,
  DELETE = 3,
}

export const PAGE_SIZE = 10

const platformId = () => {
  if (getIsPc()) return null
  return getIsAndroid() ? 1 : 2
}

const handle = (action: DO, messageId: Message['messageId'], { lIsType }: Tab) =>
  ask.lessons('api_index.php/student/message/handler', { action, messageId, templateType: lIsType })

const handleNotice = (action: DO, ids: unknown[]) => ask.lessons(reqMap.updatePurchaseNotice, { action, ids })

interface Listed {
  currentList?: Message[] | null
  totalRecord?: number
  currentRecord?: number
}

/** One page of a kind, and how many there are. */
export async function reqMessageList(tab: Tab, readStatus: ReadStatus, pageNum: number) {
  const shared = { readStatus, pageSize: PAGE_SIZE, pageNum }
  const { respData } = hasOldMessages()
    ? await ask.lessons<Listed | null>('api_index.php/student/message/commonList', {
        ...shared,
        templateType: tab.lIsType,
      })
    : await ask.messages<Listed | null>('api/aic-student/olStudentNews/list', {
        ...shared,
        newsType: tab.yIsType,
        platform: platformId(),
      })
  const { currentList, totalRecord, currentRecord } = respData ?? {}
  const list = listOf(currentList).map((row) => ({ ...row, pushTime: CTimeTool.ownTime(row.pushTime) }))
  return { list, total: Number(totalRecord ?? currentRecord) || 0 }
}

export async function reqPurchaseNotice(): Promise<PurchaseNotice[]> {
  const { respData } = await ask.lessons<{ list?: PurchaseNotice[] | null } | null>(reqMap.getPurchaseNotice)
  return listOf(respData?.list)
}

export function askRead({ messageId, pushType }: Message, tab: Tab): Promise<unknown> {
  if (pushType) return handleNotice(DO.READ, [messageId])
  if (hasOldMessages()) return handle(DO.READ, messageId, tab)
  return ask.messages('/api/aic-student/olStudentNews/read', { newsId: messageId })
}

export function askDelete({ messageId, pushType }: Message, tab: Tab): Promise<unknown> {
  if (pushType) return handleNotice(DO.DELETE, [messageId])
  if (hasOldMessages()) return handle(DO.DELETE, messageId, tab)
  return ask.messages('/api/aic-student/olStudentNews/delete', { newsId: messageId })
}

/** The new back end reads those of all kinds at once. */
export function askReadAll(tab: Tab): Promise<unknown> {
  if (hasOldMessages()) return handle(DO.READ_ALL, 1, tab)
  return ask.messages('/api/aic-student/olStudentNews/readAll', { platform: platformId() })
}

export const askReadAllNotices = () => handleNotice(DO.READ_ALL, [])
