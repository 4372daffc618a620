import { CPlayerInfo } from '../../core/session/CPlayerInfo'
import { formatTime } from '../../core/tools/format_time'
import { getNowTime } from '../../core/tools/now'
import { terrok } from '../../terrok/terrok'
import { keptOnDisk } from '../kept_on_disk'
import type { BoxReward } from './records'

/** Device: the boxes that the seedling gave and nobody has opened. */
const KEY = 'BOX_COUNT'
/** A day's boxes last until this hour of the next. */
const DAWN = 5

interface Boxes {
  /** The day when they were written, as "2021-03-05". */
  time: string
  IdAry: BoxReward[]
  count: number
}

/** Those of the child who was here last, and beside them those of its sisters and brothers. */
interface Stored extends Boxes {
  owner?: string
  others?: Record<string, Boxes>
}

/** Keeps a child's boxes from one visit to the next. */
export class BoxStore {
  private readonly owner = CPlayerInfo.instance().getUserId()
  /** One change after the other: each writes all of it. */
  private last: Promise<unknown> = Promise.resolve()

  /** The boxes of today, and of last evening before dawn; older ones are gone. */
  restore(): Promise<BoxReward[]> {
    return this.inTurn(async () => {
      const stored = await read()
      const own = stored && this.ownOf(stored)
      if (!own) return []
      if (own.count && isFresh(own.time)) return own.IdAry
      write(this.with(stored, []))
      return []
    })
  }

  /** Another box; `known` are all that the page has, in case the stored ones can't be read. */
  add(box: BoxReward, known: BoxReward[]) {
    return this.inTurn(async () => {
      const stored = await read()
      write(this.with(stored, stored ? [...(this.ownOf(stored)?.IdAry ?? []), box] : known))
    })
  }

  /** A box was opened. */
  remove(boxId: number) {
    return this.inTurn(async () => {
      const stored = await read()
      const boxes = stored && this.ownOf(stored)?.IdAry
      if (boxes)
        write(
          this.with(
            stored,
            boxes.filter((box) => box.boxId !== boxId),
          ),
        )
    })
  }

  clear() {
    return this.inTurn(async () => write(this.with(await read(), [])))
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const mine = this.last.then(work)
    this.last = mine.catch(() => {})
    return mine
  }

  private ownOf = (stored: Stored): Boxes | undefined =>
    (stored.owner ?? this.owner) === this.owner ? stored : stored.others?.[this.owner]

  private with(stored: Stored | undefined, IdAry: BoxReward[]): Stored {
    const others = { ...stored?.others }
    delete others[this.owner]
    if (stored?.owner && stored.owner !== this.owner && stored.count) {
      const { time, IdAry: theirs, count } = stored
      others[stored.owner] = { time, IdAry: theirs, count }
    }
    return { time: today(), IdAry, count: IdAry.length, owner: this.owner, others }
  }
}

const dayOf = (date: Date) => formatTime(date.getTime(), '{y}-{m}-{d}')
const today = () => dayOf(getNowTime())

function isFresh(time: string): boolean {
  const now = getNowTime()
  if (time === dayOf(now)) return true
  const yesterday = new Date(now)
  yesterday.setDate(now.getDate() - 1)
  return time === dayOf(yesterday) && now.getHours() < DAWN
}

const read = () => keptOnDisk<Stored>(KEY)

function write(value: Stored) {
  terrok.saveJsonDataToHardDisk({ key: KEY, value })
}
