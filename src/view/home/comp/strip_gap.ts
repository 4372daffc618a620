/** How much of the card at the window's edge is seen, and how much of it is left to discover; in usual gaps. */
const [SEEN, HIDDEN] = [1.5, 1]
/** Where that can't be had, half of it has to do. */
const ENOUGH = [1, 0.5]
/** How far the gap may go from the usual one, and in which steps it is tried. */
const [LEAST, MOST, STEP] = [0.5, 1.6, 4]

/**
 * The gap before, between and behind cards of these widths, as near to the usual one as can be. Where the window's edge
 * would fall between two cards, nobody would guess that more follow: then the next one peeps in. With a centre the strip
 * rests with that card in its middle.
 */
export function gapOf(widths: readonly number[], window: number, usual: number, centre = 0): number {
  for (const share of ENOUGH)
    for (let off = 0; off <= usual * (MOST - 1); off += STEP)
      for (const gap of [usual - off, usual + off])
        if (gap >= usual * LEAST && tellsOfMore(widths, window, gap, centre, usual * share)) return gap
  return usual
}

/** Whether a card is cut so that it is seen to go on, or all of them stand within the window. */
function tellsOfMore(widths: readonly number[], window: number, gap: number, centre: number, unit: number): boolean {
  const ends: number[] = []
  for (const width of widths) ends.push((ends.at(-1) ?? 0) + gap + width)
  const middle = ends[centre] - widths[centre] / 2
  const edge = window + (centre ? Math.max(0, middle - window / 2) : 0)
  const isCut = (end: number, i: number) => end - widths[i] + unit * SEEN <= edge && edge <= end - unit * HIDDEN
  return ends.at(-1)! + gap / 2 <= edge || ends.some(isCut)
}
