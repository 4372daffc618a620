import { clock } from '../../../clock/clock'
import { formatDate } from '../../../core/tools/dates'
import { debug } from '../../../core/tools/log'
import type { PurchaseNotice } from '../../home/home_records'
import { loading } from '../../loading'
import {
  askDelete,
  askRead,
  askReadAll,
  askReadAllNotices,
  type Message,
  PAGE_SIZE,
  READ,
  type ReadStatus,
  reqMessageList,
  reqPurchaseNotice,
  TABS,
  UNREAD,
} from './message_requests'

/** The kind that reminders to pay are shown with. */
const SERVICE = 2
/** So many are looked through for messages that aren't here yet. */
const MOST_PAGES = 50
/** After so long the first ones are asked for again, if they couldn't be had. */
const AGAIN = 5000

/**
 * The messages of one kind, read or unread, as far as they were scrolled to. Whoever shows them is told of each change.
 *
 * What is read or deleted leaves at once, and comes back if the service refuses.
 */
export class MessageList {
  kind = 0
  status: ReadStatus = UNREAD
  rows: Message[] = []
  /** How many there are in all; unknown until the service has said. */
  total: number | undefined
  /** The first ones couldn't be had. They are asked for again. */
  hasFailed = false
  /** Something was read, so that others must count again. */
  readBoo = false
  private notices: PurchaseNotice[] = []
  /** Stands for the current kind and status: answers to what was asked before aren't wanted. */
  private shown = {}
  private loading = false
  private readonly changing = new Set<Promise<unknown>>()

  constructor(private readonly changed: () => void) {}

  /** Shows another kind or status, from the beginning. */
  show(kind: number, status: ReadStatus) {
    this.kind = kind
    this.status = status
    this.shown = {}
    this.rows = []
    this.total = undefined
    this.hasFailed = false
    this.loading = false
    this.changed()
    this.load()
  }

  /** Nobody looks at them any more. */
  close() {
    this.shown = {}
    clock.clearAll(this)
  }

  /** Asks for the next ones, if there are any. */
  readOn() {
    if (this.total !== undefined && this.total > this.rows.length) this.load()
  }

  /** Looks whether new ones have come since, which then stand first. All others stay. */
  async look() {
    if (this.loading || this.total === undefined) return
    this.loading = true
    const { shown } = this
    try {
      while (this.changing.size) await Promise.all(this.changing)
      if (shown !== this.shown) return
      // What is read or deleted meanwhile isn't new.
      const known = new Set(this.rows.map(keyOf))
      const reminding = this.askReminders()
      const { list, total } = await reqMessageList(this.tab, this.status, 1)
      await reminding
      if (shown !== this.shown) return
      const added = [...this.newReminders(known), ...list.filter((row) => !known.has(keyOf(row)))]
      if (!added.length) return
      this.rows = [...added, ...this.rows]
      this.total = Math.max(total + this.rows.filter(isNotice).length, this.rows.length)
      this.changed()
    } catch (error) {
      debug(error)
    } finally {
      if (shown === this.shown) this.loading = false
    }
  }

  /** Marks a message read. */
  read(row: Message) {
    this.change([row], this.status === UNREAD, () => askRead(row, this.tab)).then((isDone) => {
      this.readBoo ||= isDone
    })
  }

  delete(row: Message) {
    this.change([row], true, () => askDelete(row, this.tab))
  }

  readAll() {
    // What is still on its way was unread.
    this.shown = {}
    this.loading = false
    const [reminders, messages] = [this.rows.filter(isNotice), this.rows.filter((row) => !isNotice(row))]
    // Also those that weren't scrolled to.
    const unseen = (this.total ?? 0) - this.rows.length
    this.change(messages, true, () => askReadAll(this.tab), unseen).then((isDone) => {
      this.readBoo ||= isDone
    })
    if (this.kind === SERVICE) this.change(reminders, true, askReadAllNotices)
  }

  private get tab() {
    return TABS[this.kind]
  }

  /** Tells whether the service agreed. */
  private async change(rows: Message[], leave: boolean, ask: () => Promise<unknown>, unseen = 0): Promise<boolean> {
    const { shown } = this
    const before = this.rows
    const answer = ask().then(
      () => true,
      (error) => {
        debug(error)
        return false
      },
    )
    this.changing.add(answer)
    if (leave) {
      this.rows = before.filter((row) => !rows.includes(row))
      this.total = Math.max(0, (this.total ?? 0) - (before.length - this.rows.length) - unseen)
      this.changed()
    }
    const isDone = await answer
    this.changing.delete(answer)
    if (shown !== this.shown || !leave) return isDone
    if (!isDone) {
      this.rows = putBack(this.rows, rows, before)
      this.total = (this.total ?? 0) + rows.length + unseen
      this.changed()
    }
    // Else nothing would be left to scroll.
    else if (this.rows.length < PAGE_SIZE / 2) this.readOn()
    return isDone
  }

  private async load() {
    if (this.loading) return
    this.loading = true
    const { shown } = this
    try {
      const isFirst = this.total === undefined
      const asking = this.ask()
      const answer = await (isFirst ? loading(asking) : asking)
      if (!answer || shown !== this.shown) return
      this.apply(answer)
    } catch (error) {
      debug(error)
      if (shown !== this.shown || this.total !== undefined) return
      this.hasFailed = true
      this.changed()
      // Nothing is there that could be scrolled.
      clock.once(AGAIN, this, () => shown === this.shown && this.total === undefined && this.load())
    } finally {
      if (shown === this.shown) this.loading = false
    }
  }

  private async ask() {
    const { shown } = this
    // What is on its way to being read or deleted would else be listed again.
    while (this.changing.size) await Promise.all(this.changing)
    if (shown !== this.shown) return undefined
    const reminding = this.askReminders()
    const answer = await this.next()
    await reminding
    return answer
  }

  /** Those that are known stay if there is no answer. */
  private async askReminders() {
    if (this.kind === SERVICE) this.notices = await reqPurchaseNotice().catch(() => this.notices)
  }

  /** Reminders to pay that aren't shown yet, the latest first. */
  private newReminders(known: ReadonlySet<string>): Message[] {
    if (this.kind !== SERVICE) return []
    return this.notices
      .map(rowOf)
      .filter((row) => row.readStatus === this.status && !known.has(keyOf(row)))
      .reverse()
  }

  /**
   * The next page with anything new. What was read or deleted has moved up the service's later pages, so it begins with
   * the page on which those end that are here. Some may have moved past an answer: they are on the earlier pages.
   */
  private async next() {
    const { kind, status, shown } = this
    const known = new Set(this.rows.map(keyOf))
    const held = this.rows.filter((row) => !isNotice(row)).length
    let page = Math.floor(held / PAGE_SIZE) + 1
    for (let asked = 1; ; asked++) {
      const { list, total } = await reqMessageList(TABS[kind], status, page)
      const added = list.filter((row) => !known.has(keyOf(row)))
      const pages = Math.min(Math.ceil(total / PAGE_SIZE), MOST_PAGES)
      if (added.length || total <= held || asked > pages || shown !== this.shown) return { added, total }
      page = page < pages ? page + 1 : 1
    }
  }

  private apply({ added, total }: { added: Message[]; total: number }) {
    this.rows = [...this.rows, ...this.newReminders(new Set(this.rows.map(keyOf))), ...added]
    this.total = Math.max(total + this.rows.filter(isNotice).length, this.rows.length)
    // The service counts some that it doesn't list.
    if (!added.length) this.total = this.rows.length
    this.changed()
  }
}

const isNotice = (row: Message) => !!row.pushType
/** Both kinds have numbers of their own. */
const keyOf = (row: Message) => `${row.pushType ?? 0}_${row.messageId ?? JSON.stringify(row)}`

const rowOf = ({ id, title, content, logo, pushTime = 0, noticeStatus, payLink }: PurchaseNotice): Message => ({
  messageId: id,
  pushTitle: title,
  pushContent: content,
  pushImage: logo,
  pushTime: formatDate(new Date(pushTime * 1000)),
  readStatus: noticeStatus ? READ : UNREAD,
  payLink,
  pushType: 1,
})

/** Rows return to where they were; what has come since stays behind them. */
function putBack(now: Message[], rows: Message[], before: Message[]): Message[] {
  const here = new Set([...now, ...rows])
  const old = before.filter((row) => here.has(row))
  return [...old, ...now.filter((row) => !before.includes(row))]
}
