/*
 * Builds small SVG marks for the companion's states, all in the coordinates of one square of 200.
 * A sign joins its markup with the box it covers and the point it moves about, so these three must
 * be changed together. The strings are made once, on import, partly from pictograms and partly
 * from paths. The smudges are one finished string as well, while the flies are only starting
 * points without a drawing.
 */
import { at } from '../drawing.ts'
import { pictogram } from '../pictograms.ts'

// What tells without words how the companion is, in lengths of its square of 200.

interface Sign {
  /**
   * Markup in the square's coordinates, which may go past its edges: the cloud of the wish ends at
   * x 196 + 46 + 1 = 243, within its box up to 246.
   */
  svg: string
  /** All that it covers. */
  box: [x: number, y: number, width: number, height: number]
  /** What it turns and grows about. */
  at: [x: number, y: number]
}

/**
 * The pictogram is looked up at once, so an unknown name throws on import and not when the sign is
 * shown.
 */
const shown = (name: string, x: number, y: number, size: number) => at(x, y, size, size, pictogram(name))(0, 0)
const drop = (x: number) => `<path d="M${x} 126 q-7 11 0 15 q7 -4 0 -15Z" fill="#7FD3FF" stroke="#4DB5EE"/>`

export const signs = {
  tears: { svg: drop(66) + drop(134), box: [56, 120, 88, 26], at: [100, 126] },
  /** It thinks of something to eat. */
  wish: {
    svg: `<g fill="#fff" stroke="#DCE9EF" stroke-width="2"><ellipse cx="196" cy="8" rx="46" ry="36"/><circle cx="160" cy="50" r="8"/><circle cx="148" cy="66" r="4.5"/></g>${shown('strawberry', 168, -22, 56)}`,
    box: [140, -32, 106, 106],
    at: [150, 66],
  },
  question: {
    svg: '<path d="M168 22 q0 -16 15 -16 q15 0 15 14 q0 9 -10 14 q-5 3 -5 10" stroke="#FF9A3C" stroke-width="9" stroke-linecap="round" fill="none"/><circle cx="183" cy="58" r="5.6" fill="#FF9A3C"/>',
    box: [160, 0, 46, 68],
    at: [183, 60],
  },
  zzz: {
    svg: [
      [152, 50, 13],
      [174, 24, 17],
      [202, -8, 22],
    ]
      .map(
        ([x, y, size]) =>
          `<path d="M${x} ${y} h${size} l${-size} ${size} h${size}" stroke="#5BB8FF" stroke-width="${size * 0.26}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
      )
      .join(''),
    box: [148, -24, 92, 92],
    at: [158, 60],
  },
  stars: {
    svg: `${shown('star', 34, -4, 30)}${shown('star', 86, -18, 26)}${shown('star', 136, -4, 30)}`,
    box: [30, -22, 140, 54],
    at: [100, 8],
  },
  bird: { svg: shown('bird', 150, 6, 54), box: [146, 2, 62, 62], at: [177, 33] },
  flower: { svg: shown('sunflower', 166, 34, 56), box: [162, 30, 64, 64], at: [184, 110] },
} satisfies Record<string, Sign>

/**
 * A flat blot with a small one at its lower right: for 62, 74, 12 the ellipse is 12 by 8.4 and the
 * circle lies at 74, 81.2.
 */
const spot = (x: number, y: number, r: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${r * 0.7}" fill="#9A7B52" opacity=".72"/><circle cx="${x + r}" cy="${y + r * 0.6}" r="${r * 0.34}" fill="#9A7B52" opacity=".72"/>`

/** What play leaves on it. */
export const smudges = spot(62, 74, 12) + spot(142, 92, 10) + spot(48, 150, 9) + spot(146, 156, 13) + spot(108, 52, 8)

/** Where its flies are at first. */
export const flies = [
  [36, 40],
  [168, 30],
  [186, 120],
] as const
