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
/** Whoever still taps then does mean it. */
const LONGEST = 4000

const GONE: Ground = { onStage: false, visible: false, seenSince: 0 }

/**
 * Tells a tap from a drumming finger. Children tap three to ten times in one place, and all of that is for what stood
 * there at first, not for what has come or lay beneath. On one page every tap counts, however quickly it comes.
 */
export class Drumming {
  /** The last tap that was meant. */
  private first: Tap | undefined
  /** When the finger came down last. */
  private last = 0

  /** Something else stands where the last tap was, on the same ground. */
  replaced() {
    if (this.first) this.first = { ...this.first, ground: GONE }
  }

  /** The next tap is meant. For tests, in which no time passes between two. */
  forget() {
    this.first = undefined
  }

  /** Takes a tap, and tells whether it is meant. */
  tap(tap: Tap): boolean {
    const isMeant = this.isMeant(tap)
    if (isMeant) this.first = tap
    this.last = tap.at
    return isMeant
  }

  /** Whether a tap would be. */
  isMeant({ x, y, at, ground }: Tap): boolean {
    const { first, last } = this
    if (!first || ground === first.ground || Math.hypot(x - first.x, y - first.y) >= REACH) return true
    const isThere = first.ground.onStage && first.ground.visible
    if (isThere && ground.seenSince < first.at) return true
    const seen = at - Math.max(first.at, ground.seenSince)
    return seen >= SEEN && (at - last >= PAUSE || seen >= LONGEST)
  }
}
