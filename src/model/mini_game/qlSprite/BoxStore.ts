import { E_FORMAT_DATE_TYPE } from '../../../common/time'
import { ofChild } from '../../../core/session/of_child'
import { formatDate } from '../../../core/tools/dates'
import { getNowTime } from '../../../core/tools/now'
import type { BoxReward } from './records'

/** The boxes that the seedling gave the child and that nobody has opened. */
const KEY = 'BOX_COUNT'
/** A day's boxes last until this hour of the next. */
const DAWN = 5

interface Boxes {
  /** The day when they were written, as "2021-03-05". */
  time: string
  IdAry: BoxReward[]
  count: number
}

/** Keeps a child's boxes from one visit to the next. */
export class BoxStore {
  /** One change after the other: each writes all of it. */
  private last: Promise<unknown> = Promise.resolve()

  /** The boxes of today, and of last evening before dawn; older ones are gone. */
  restore(): Promise<BoxReward[]> {
    return this.inTurn(async () => {
      const stored = await storedBoxes()
      if (!stored) return []
      if (stored.count && isFresh(stored.time)) return stored.IdAry
      write([])
      return []
    })
  }

  /** Another box; `known` are all that the page has, in case the stored ones can't be read. */
  add(box: BoxReward, known: BoxReward[]) {
    return this.inTurn(async () => {
      const stored = await storedBoxes()
      write(stored ? [...stored.IdAry, box] : known)
    })
  }

  /** A box was opened. */
  remove(boxId: number) {
    return this.inTurn(async () => {
      const stored = await storedBoxes()
      if (stored) write(stored.IdAry.filter((box) => box.boxId !== boxId))
    })
  }

  clear() {
    return this.inTurn(async () => write([]))
  }

  private inTurn<T>(work: () => Promise<T>): Promise<T> {
    const mine = this.last.then(work)
    this.last = mine.catch(() => {})
    return mine
  }
}

export const storedBoxes = () => ofChild.disk.read<Boxes>(KEY)

const dayOf = (date: Date) => formatDate(date, E_FORMAT_DATE_TYPE.DATE)

function isFresh(time: string): boolean {
  const now = getNowTime()
  if (time === dayOf(now)) return true
  const yesterday = new Date(now)
  yesterday.setDate(now.getDate() - 1)
  return time === dayOf(yesterday) && now.getHours() < DAWN
}

function write(IdAry: BoxReward[]) {
  ofChild.disk.write(KEY, { time: dayOf(getNowTime()), IdAry, count: IdAry.length })
}
