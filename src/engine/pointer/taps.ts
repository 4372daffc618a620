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
  /** Whether it would hit something that can't be undone. */
  isFinal?: boolean
}

/** A finger's width: no further apart, taps are in one place. */
export const REACH = 44
/**
 * So long something must have been seen, and the finger rested, before a tap there can be meant for it. Whoever looks is
 * slower than a double tap; whoever waits for something taps on up to 800 ms apart, and must not pay for what comes.
 */
const PAUSE = { any: 350, final: 900 }
/** What takes longer to come keeps the child from nothing else. */
const LONGEST_WAY = 1000

type Kind = keyof typeof PAUSE

/**
 * Tells which taps count. Children tap three to ten times in one place, and all of that is for what stood there at
 * first, not for what has come or lay beneath. On one page every tap counts, however quickly it comes, but of two buttons
 * that open something the first one does.
 */
export class Taps {
  /** Set while nodes are told of a tap. */
  isTold = false
  /** The last tap that was meant for what lay there, and the last that would have been if it were final. */
  private meant: { [kind in Kind]?: Tap } = {}
  /** When the finger came down last. */
  private last = 0
  private heldUntil = 0
  private replacedAt = -1

  /** Takes a tap, and tells whether it counts. */
  take(tap: Tap): boolean {
    const counts = this.counts(tap)
    if (tap.at >= this.heldUntil)
      for (const kind of ['any', 'final'] as const) if (this.isMeant(tap, kind)) this.meant[kind] = tap
    this.last = tap.at
    return counts
  }

  /** Whether a tap would. */
  counts(tap: Tap): boolean {
    return tap.at >= this.heldUntil && this.isMeant(tap, tap.isFinal ? 'final' : 'any')
  }

  /** Whether a tap is for what lies there now. */
  isMeant({ x, y, at, ground }: Tap, kind: Kind): boolean {
    const first = this.meant[kind]
    if (!first || Math.hypot(x - first.x, y - first.y) >= REACH) return true
    const since = Math.max(ground.seenSince, this.replacedAt)
    const isThere = first.ground.onStage && first.ground.visible
    return (isThere && since < first.at) || this.hasRested(at, since, kind)
  }

  /** Whether what came into view at `since` has been seen by `at`, and no tap has fallen meanwhile. */
  hasRested(at: number, since: number, kind: Kind): boolean {
    return at - Math.max(this.last, since) >= PAUSE[kind]
  }

  /** Called by what a tap begins: until that has ended, or for a second, no other tap counts. */
  hold(work?: Promise<unknown>) {
    // What begins by itself keeps none away.
    if (!this.isTold) return
    const until = clock.at() + LONGEST_WAY
    this.heldUntil = until
    const end = () => {
      if (this.heldUntil === until) this.heldUntil = 0
    }
    work?.then(end, end)
  }

  /** Something else stands where the last tap was, on the same ground, or will lie over it in a moment. */
  replaced() {
    this.replacedAt = clock.at()
  }

  /** The next tap counts, however soon it comes. */
  forget() {
    this.meant = {}
    this.heldUntil = 0
  }
}

/** Those on the one stage. */
export const taps = new Taps()
