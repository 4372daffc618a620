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
}

/** A finger's width: no further apart, taps are in one place. */
const REACH = 44
/** So long a child has to see something before a tap can be meant for it. */
const SEEN = 800
/** Whoever drums pauses no longer than this. */
const PAUSE = 1000
/** Ten slow taps are over by then: whoever still taps does mean it. */
const LONGEST = 7500
/** What takes longer to come keeps the child from nothing else. */
const LONGEST_WAY = 2000

const GONE: Ground = { onStage: false, visible: false, seenSince: 0 }

/**
 * Tells which taps count. Children tap three to ten times in one place, and all of that is for what stood there at
 * first, not for what has come or lay beneath. On one page every tap counts, however quickly it comes, but of two buttons
 * that open something the first one does.
 */
export class Taps {
  /** Set while nodes are told of a tap. */
  isTold = false
  /** The last one that counted. */
  private first: Tap | undefined
  /** When the finger came down last. */
  private last = 0
  /** What a tap has begun, and when. */
  private begun: { work: Promise<unknown>; at: number } | undefined

  /** Takes a tap, and tells whether it counts. */
  take(tap: Tap): boolean {
    const counts = this.counts(tap)
    if (counts) this.first = tap
    this.last = tap.at
    return counts
  }

  /** Whether a tap would. */
  counts({ x, y, at, ground }: Tap): boolean {
    const { first, last, begun } = this
    if (begun && at - begun.at < LONGEST_WAY) return false
    if (!first || ground === first.ground || Math.hypot(x - first.x, y - first.y) >= REACH) return true
    const isThere = first.ground.onStage && first.ground.visible
    if (isThere && ground.seenSince < first.at) return true
    const seen = at - Math.max(first.at, ground.seenSince)
    return seen >= SEEN && (at - last >= PAUSE || seen >= LONGEST)
  }

  /** Called by what a tap begins: no other tap counts until it has ended. What begins by itself keeps none away. */
  hold(work: Promise<unknown>) {
    if (!this.isTold) return
    this.begun = { work, at: clock.at() }
    const end = () => {
      if (this.begun?.work === work) this.begun = undefined
    }
    work.then(end, end)
  }

  /** Something else stands where the last tap was, on the same ground, or will lie over it in a moment. */
  replaced() {
    if (this.first) this.first = { ...this.first, ground: GONE }
  }

  /** The next tap counts, however soon it comes. */
  forget() {
    this.first = this.begun = undefined
  }
}

/** Those on the one stage. */
export const taps = new Taps()
