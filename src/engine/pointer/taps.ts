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
/**
 * So long the finger must have rested, and something been seen, before a tap there can be meant for it. Whoever looks is
 * slower than a double tap; whoever waits for something taps on each second, and must neither pay for what comes, nor
 * open or delete the next row when one has gone. Who tapped only once before something came doesn't drum: `answer`.
 */
const PAUSE = {
  any: { rested: 350, seen: 350 },
  row: { rested: 1300, seen: 350 },
  final: { rested: 1300, seen: 900 },
  answer: { rested: 900, seen: 900 },
}
/** Whoever taps in vain for so many ms, and so often, does mean it: no drumming lasts longer. */
const INSISTING = { ms: 7500, times: 15 }
/** What takes longer to come keeps the child from nothing else. */
const LONGEST_WAY = 1000

type Kind = 'any' | 'final'

/**
 * Tells which taps count. Children tap three to ten times in one place, and all of that is for what stood there at
 * first, not for what has come or lay beneath. On one page every tap counts, however quickly it comes, but what can't be
 * undone is done once; and of two buttons that open something the first one does.
 */
export class Taps {
  /** Set while nodes are told of a tap. */
  isTold = false
  /** The last tap that was meant for what lay there, and the last that would have been if it were final. */
  private meant: { [kind in Kind]?: Tap } = {}
  /** When the finger came down last. */
  private last = 0
  /** Taps in one place without a rest: where, and when the second one fell. */
  private run: { x: number; y: number; second?: number } | undefined
  /** Taps in vain on one thing, since the first one, as long as the finger goes nowhere else. */
  private vain: { on: object; since: number; times: number } | undefined
  private held: { until: number } | undefined
  private replacedAt = -1
  private row: { list: object; at: number } | undefined
  /** The next tap is known to be meant. */
  private isSure = false

  /** Takes a tap, and tells whether it counts. */
  take(tap: Tap): boolean {
    const counts = this.counts(tap)
    const on = aimOf(tap)
    if (counts) this.vain = undefined
    else if (this.vain?.on === on) this.vain.times++
    else this.vain = { on, since: tap.at, times: 1 }
    if (!this.isHeld(tap))
      for (const kind of ['any', 'final'] as const) if (this.isMeant(tap, kind)) this.meant[kind] = tap
    const { x, y, at } = tap
    if (!this.run || !isNear(tap, this.run) || at - this.last >= PAUSE.final.rested) this.run = { x, y }
    else this.run.second ??= at
    this.last = at
    this.isSure = false
    return counts
  }

  /** Whether a tap would. */
  counts(tap: Tap): boolean {
    return !this.isHeld(tap) && !this.isTooSoon(tap) && this.isMeant(tap, tap.final ? 'final' : 'any')
  }

  /** Whether a tap is for what lies there now. */
  isMeant(tap: Tap, kind: Kind): boolean {
    const { at, ground, final } = tap
    const first = this.meant[kind]
    if (!first || !isNear(tap, first)) return true
    const rowAt = this.row && tap.path?.includes(this.row.list) ? this.row.at : Number.NEGATIVE_INFINITY
    const since = Math.max(ground.seenSince, this.replacedAt, rowAt)
    const isThere = first.ground.onStage && first.ground.visible
    const isDone = kind === 'final' && !!final && final === first.final
    if ((isThere && !isDone && since < first.at) || this.isInsisted(tap)) return true
    if (kind === 'any') return this.hasRested(at, since, since === rowAt ? 'row' : 'any')
    const isDrummed = isDone || (this.run?.second ?? at) <= since
    return this.hasRested(at, since, isDrummed ? 'final' : 'answer')
  }

  /** Whether what came into view at `since` has been seen by `at`, and no tap has fallen meanwhile. */
  hasRested(at: number, since: number, kind: keyof typeof PAUSE): boolean {
    const { rested, seen } = PAUSE[kind]
    return at - this.last >= rested && at - since >= seen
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

  /** Something else stands where the last tap was, on the same ground, or will lie over it in a moment. */
  replaced() {
    this.replacedAt = clock.at()
  }

  /** What the last tap was on asks something else now, and has done nothing yet. */
  asksOn() {
    this.replaced()
    if (this.meant.final) this.meant.final = { ...this.meant.final, final: undefined }
  }

  /** A row has gone from under the finger, and another one of the list stands there. Lists call it themselves. */
  rowCame(list: object) {
    this.row = { list, at: clock.at() }
  }

  /** The finger has gone further than it is wide: whoever drums doesn't, and means what lies there next. */
  swiped() {
    this.meant = {}
    this.vain = undefined
  }

  /** The next tap counts, however soon it comes. */
  forget() {
    this.swiped()
    this.held = undefined
    this.isSure = true
  }

  private isHeld({ at }: Tap): boolean {
    return !!this.held && at < this.held.until
  }

  /** A window may come by itself just where a finger comes down: that pays for nothing on it. */
  private isTooSoon({ at, ground, final }: Tap): boolean {
    return !!final && !this.isSure && at - ground.seenSince < PAUSE.any.seen
  }

  private isInsisted(tap: Tap): boolean {
    const { vain } = this
    return !!vain && vain.on === aimOf(tap) && vain.times >= INSISTING.times && tap.at - vain.since >= INSISTING.ms
  }
}

type Place = Pick<Tap, 'x' | 'y'>
const isNear = (one: Place, other: Place) => Math.hypot(one.x - other.x, one.y - other.y) < REACH

const aimOf = ({ final, ground }: Tap): object => final ?? ground

/** Those on the one stage. */
export const taps = new Taps()
