import { clock } from '../../clock/clock'

/** What a tap falls on: a page, or a sheet over it. */
export interface Ground {
  readonly onStage: boolean
  readonly visible: boolean
  /** When it came into view. */
  readonly seenSince: number
}

/** In pixels of the window, and ms. */
export interface Tap {
  x: number
  y: number
  at: number
  ground: Ground
  /** What it would hit that can't be undone. */
  final?: object
  /** All that would hear of it. */
  path?: readonly object[]
}

/** A finger's width: no further apart, taps are in one place. */
export const REACH = 44
/** Whoever looks is slower than a double tap: ms without a tap, and with the thing in view. */
const LOOK = 350
/** The same before what can't be undone, after a single tap. */
const CARE = 900
/** Whoever waits for something taps on each second: so long a finger rests that has stopped drumming. */
const REST = 1300
/** Whoever taps in vain for so many ms, and so often, does mean it: no drumming lasts longer. */
const INSISTING = { ms: 7500, times: 15 }
/** What takes longer to come keeps the child from nothing else. */
const LONGEST_WAY = 1000

/**
 * Tells which taps count. Children tap three to ten times in one place, and all of that is for what stood there at
 * first. Whatever has come since counts as seen once the finger has rested; what can't be undone is done once by a drum.
 */
export class Taps {
  /** Set while nodes are told of a tap. */
  isTold = false
  /** The taps in one place since the finger has rested, and which of them counted. */
  private drum: (Tap & { counts: boolean })[] = []
  /** Something else stands there since; within a `list`, its next row. */
  private news: { at: number; list?: object } = { at: -1 }
  /** All that had come by then is known. */
  private knownAt = Number.NEGATIVE_INFINITY
  private held: { until: number } | undefined

  /** Takes a tap, and tells whether it counts. */
  take(tap: Tap): boolean {
    const counts = this.counts(tap)
    const last = this.drum.at(-1)
    if (!last || !isNear(tap, last) || tap.at - last.at >= REST) this.drum = []
    this.drum.push({ ...tap, counts })
    return counts
  }

  /** Whether a tap would. */
  counts(tap: Tap): boolean {
    const { at, ground, final } = tap
    const isHeld = !!this.held && at < this.held.until
    // A window may come by itself just where a finger comes down: that pays for nothing on it.
    const isTooSoon = !!final && ground.seenSince > this.knownAt && at - ground.seenSince < LOOK
    return !isHeld && !isTooSoon && this.isMeant(tap)
  }

  /** Whether a tap is for what lies there now. */
  isMeant({ at, ground, final, path, ...place }: Tap): boolean {
    const { drum, news } = this
    const came = Math.max(ground.seenSince, news.at)
    const [first, last] = [drum[0], drum.at(-1)]
    if (!last || !isNear(place, last)) return true
    const looked = at - Math.max(last.at, came)
    const heard = drum.filter((tap) => tap.counts && tap.at > came && tap.ground.onStage && tap.ground.visible)
    const vain = drum.slice(drum.findLastIndex(({ counts }) => counts) + 1).filter((tap) => tap.final === final)
    if (vain.length >= INSISTING.times && at - vain[0].at >= INSISTING.ms) return true
    const isRow = news.at === came && !!news.list && !!path?.includes(news.list)
    if (!final) return heard.length > 0 || looked >= (isRow ? REST : LOOK)
    const isDone = heard.some((tap) => tap.final === final)
    const isDrummed = isDone || isRow || drum.filter((tap) => tap.at <= came).length > 1
    return (!isDone && heard[0] === first) || looked >= (isDrummed ? REST : CARE)
  }

  /** Nobody drums: whatever has been in view for a moment hears the next tap. */
  get isResting(): boolean {
    return clock.at() - Math.max(this.news.at, this.drum.at(-1)?.at ?? Number.NEGATIVE_INFINITY) >= REST
  }

  /** What is told now comes of a finger that was on the glass before a moment: it can't mean what has changed since. */
  beganBefore(moment: number): boolean {
    const last = this.drum.at(-1)
    return this.isTold && !!last && last.at < moment
  }

  /** Called by what a tap begins: until that has ended, or for a second, no other tap counts. */
  hold(work?: Promise<unknown>) {
    // What begins by itself keeps none away.
    if (!this.isTold) return
    const held = { until: clock.at() + LONGEST_WAY }
    this.held = held
    const end = () => {
      if (this.held === held) this.held = undefined
    }
    work?.then(end, end)
  }

  /** Something else stands where the last tap was, or will lie over it in a moment; in a `list`, its next row. */
  replaced(list?: object) {
    this.news = { at: clock.at(), list }
  }

  /** The last one was cancelled: it did nothing. */
  cancelled() {
    this.drum.pop()
  }

  /** The finger has gone further than it is wide: whoever drums doesn't, and means what lies there next. */
  swiped() {
    this.drum = []
  }

  /** The next tap counts, however soon it comes. */
  forget() {
    this.swiped()
    this.held = undefined
    this.knownAt = clock.at()
  }
}

type Place = Pick<Tap, 'x' | 'y'>
const isNear = (one: Place, other: Place) => Math.hypot(one.x - other.x, one.y - other.y) < REACH

/** Those on the one stage. */
export const taps = new Taps()
