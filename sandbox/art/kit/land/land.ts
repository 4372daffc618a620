/*
 * Builds plants, a fence, meadows, ways and water as SVG strings, for larger scenes to be put
 * together from. The builders take colours, shapes or places and return a Drawing, which gets the
 * width and height of its box only when it is drawn. Trees, pines, bushes and flowers are drawn in
 * a small fixed box and go through `drawn`, which stretches them, unevenly if the proportions
 * differ. The fence and the tufts reckon from the given box, while meadows, ways and water ignore
 * it and keep the coordinates of their paths. SVG paints in order, so later shapes cover earlier
 * ones.
 */
import { at, type Drawing, layers, round } from '../drawing.ts'
import { C } from '../palette.ts'

/** SVG drawn in a box of its own, stretched into the one that it is given. */
export const drawn =
  (width: number, height: number, svg: string): Drawing =>
  (w, h) =>
    `<g transform="scale(${round(w / width)} ${round(h / height)})">${svg}</g>`

/** What stands on the ground has a shadow on it: the light comes from the upper left, so it lies to the right. */
export const onGround = (x: number, y: number, width: number, depth = width * 0.16) =>
  `<ellipse cx="${x + width * 0.06}" cy="${y}" rx="${width / 2}" ry="${depth / 2}" fill="${C.shadow}" opacity=".2"/>`

/**
 * Each row goes from dark over face to light; `tree`, `pine` and `bush` unpack it by position, so
 * the order must hold. Six digits are needed as well: `atNight` finds colours by that form.
 */
export const leaves = {
  fresh: ['#4DB45C', '#6CCB63', '#9BE37F'],
  deep: ['#2F9E6B', '#43B97C', '#7ED9A0'],
  lime: ['#7CC142', '#9DDB58', '#C9F08A'],
  blossom: ['#F08CA6', '#FFB0C2', '#FFD6E0'],
  autumn: ['#DE7A35', '#F59C4C', '#FFD09A'],
} as const
export type Leaves = keyof typeof leaves

export const tree = (kind: Leaves = 'fresh'): Drawing => {
  const [dark, face, light] = leaves[kind]
  // Three circles with a bar that fills the gap between the lower two. It is laid twice: the dark
  // one reaches x 86 on the right (50 + 36), the smaller, shifted bright one only 79.4 (47 +
  // 32.4), while on the left they nearly meet at 14 and 14.6. What stays dark is the shaded side.
  const crown = (dx: number, dy: number, r: number, fill: string) =>
    `<g fill="${fill}"><circle cx="${50 + dx}" cy="${42 + dy}" r="${36 * r}"/><circle cx="${24 + dx}" cy="${62 + dy}" r="${22 * r}"/><circle cx="${77 + dx}" cy="${61 + dy}" r="${22 * r}"/><rect x="${24 + dx}" y="${60 + dy}" width="53" height="${23 * r}"/></g>`
  return drawn(
    100,
    130,
    `${onGround(52, 123, 76, 15)}<path d="M42 124 Q46 104 45 74 H57 Q56 104 61 124Z" fill="#A5694F"/><path d="M52 74 H57 Q56 104 61 124 H54Z" fill="#8A523C"/>${crown(0, 0, 1, dark)}${crown(-3, -4, 0.9, face)}<ellipse cx="34" cy="26" rx="13" ry="8" transform="rotate(-35 34 26)" fill="${light}"/><circle cx="21" cy="48" r="4.5" fill="${light}"/>`,
  )
}

/**
 * The box is 100 × 140, taller than that of `tree`, and `planted` gives pines a height of 1.4
 * times their size for it.
 */
export const pine = (kind: Leaves = 'deep'): Drawing => {
  const [dark, face, light] = leaves[kind]
  // `y` is the line where the branches end and `r` half their width; the tip lies 1.1 `r` higher.
  // The bright shape stops at 0.35 `r` right of the middle, so with `r` 36 it ends at 62.6 and the
  // dark one shows on to 86.
  const tier = (y: number, r: number) =>
    `<path d="M50 ${y - r * 1.1} L${50 + r} ${y} Q50 ${y + r * 0.34} ${50 - r} ${y}Z" fill="${dark}" stroke="${dark}" stroke-width="8" stroke-linejoin="round"/><path d="M48 ${y - r * 1.05} L${50 + r * 0.35} ${y + 2} Q50 ${y + r * 0.1} ${50 - r} ${y - 2}Z" fill="${face}" stroke="${face}" stroke-width="6" stroke-linejoin="round"/>`
  // The lowest tier comes first, so that each one above hides the tip below it: the middle tier
  // ends at 78, and the tip of the lowest is at about 70.
  return drawn(
    100,
    140,
    `${onGround(52, 132, 66, 14)}<rect x="43" y="104" width="14" height="30" rx="5" fill="#A5694F"/>${tier(110, 36)}${tier(78, 30)}${tier(46, 23)}<path d="M42 34 L47 26" stroke="${light}" stroke-width="5" stroke-linecap="round"/>`,
  )
}

/**
 * `berries` is one colour for five dots at fixed places; an empty string leaves them out.
 */
export const bush = (kind: Leaves = 'fresh', berries = ''): Drawing => {
  const [dark, face, light] = leaves[kind]
  const dots = berries
    ? [
        [30, 34],
        [52, 22],
        [70, 38],
        [46, 44],
        [84, 30],
      ]
        .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="4.4" fill="${berries}"/>`)
        .join('')
    : ''
  return drawn(
    110,
    62,
    `${onGround(56, 55, 104, 12)}<path d="M6 56 A20 20 0 0 1 18 24 A26 26 0 0 1 60 12 A24 24 0 0 1 94 26 A18 18 0 0 1 104 56Z" fill="${dark}"/><path d="M8 50 A18 18 0 0 1 20 24 A25 25 0 0 1 58 13 A22 22 0 0 1 88 28 A16 16 0 0 1 94 50Z" fill="${face}"/><ellipse cx="32" cy="22" rx="10" ry="5" transform="rotate(-25 32 22)" fill="${light}"/>${dots}`,
  )
}

/** A few flowers in a tuft of grass. */
export const flowers = (...colours: string[]): Drawing =>
  drawn(
    90,
    50,
    colours
      .map((fill, i) => {
        // Every second flower stands 8 higher. Three colours give stems at 18, 43 and 68; a fourth
        // would be at 93, past the box's width of 90.
        const [x, y] = [18 + i * 25, i % 2 ? 14 : 22]
        // Five petals, 72 degrees apart, counted clockwise from the top. Cosine is subtracted
        // because y grows downwards: angle 0 lies 6.5 above the centre.
        const petals = [0, 72, 144, 216, 288]
          .map(
            (a) =>
              `<circle cx="${round(x + 6.5 * Math.sin((a * Math.PI) / 180))}" cy="${round(y - 6.5 * Math.cos((a * Math.PI) / 180))}" r="5.6" fill="${fill}"/>`,
          )
          .join('')
        // The stem goes first and the yellow middle last, so that the petals cover the stem's
        // upper end and the middle covers where they meet.
        return `<path d="M${x} ${y} Q${x + 2} 36 ${x} 46" stroke="#4DB45C" stroke-width="4" fill="none" stroke-linecap="round"/>${petals}<circle cx="${x}" cy="${y}" r="4.4" fill="#FED836"/>`
      })
      .join(''),
  )

/** A picket fence as long as its box. */
export const fence: Drawing = (w, h) => {
  const step = h * 0.52
  // Only whole pickets are set: a box of 420 × 70 has steps of 36.4 and gets 11. Two are the
  // least, even if they reach beyond a narrow box.
  const count = Math.max(2, Math.floor(w / step))
  // The last gap of 0.3 steps is taken off, so that the rail ends where the last picket does.
  const rail = (y: number) =>
    `<rect y="${h * y}" width="${round(count * step - step * 0.3)}" height="${h * 0.12}" rx="${h * 0.06}" fill="#E6D3B4"/>`
  const picket = (i: number) =>
    `<path d="M${round(i * step)} ${h} V${h * 0.2} L${round(i * step + step * 0.35)} 0 L${round(i * step + step * 0.7)} ${h * 0.2} V${h}Z" fill="#FFFDF6" stroke="#FFFDF6" stroke-width="${h * 0.05}" stroke-linejoin="round"/><rect x="${round(i * step + step * 0.48)}" y="${h * 0.2}" width="${round(step * 0.24)}" height="${h * 0.8}" fill="#E6D3B4"/>`
  return rail(0.36) + rail(0.68) + Array.from({ length: count }, (_, i) => picket(i)).join('')
}

/** Meadows behind each other, from their upper edges to `bottom`, the far ones paler, each with a bright rim. */
export const meadows =
  (bottom: number, ...lines: [edge: string, face: string, rim: string][]): Drawing =>
  () =>
    lines
      .map(
        ([edge, face, rim]) =>
          `<path d="${edge} V${bottom} H0Z" transform="translate(0 -9)" fill="${rim}"/><path d="${edge} V${bottom} H0Z" fill="${face}"/>`,
      )
      .join('')

/** Sandy ways; all of them are laid together, so that they join without seams. */
export const ways =
  (...lines: [line: string, wide: number][]): Drawing =>
  () =>
    [['#DDBF83', 6, 7] as const, ['#FFF0CB', 0, 0] as const]
      .map(([colour, more, low]) =>
        lines
          .map(
            ([line, wide]) =>
              `<path d="${line}" transform="translate(0 ${low})" stroke="${colour}" stroke-width="${wide + more}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`,
          )
          .join(''),
      )
      .join('')

/** Water with a sandy shore, and a few glints on it. */
export const water =
  (shapes: string[], glints: [x: number, y: number][]): Drawing =>
  () =>
    `${shapes.map((shape) => `<path d="${shape}" fill="#F7E3B0" stroke="#F7E3B0" stroke-width="34" stroke-linejoin="round"/><path d="${shape}" fill="#3FBCE8"/><path d="${shape}" transform="translate(0 14)" fill="#6BD6F5"/>`).join('')}<g stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".65">${glints.map(([x, y]) => `<path d="M${x} ${y} q22 10 44 0"/>`).join('')}</g>`

/** Small tufts, so that a meadow is no empty plane. */
export const tufts =
  (count: number, top: number): Drawing =>
  (w, h) =>
    `<g stroke="#5FB83F" stroke-width="6" stroke-linecap="round" fill="none" opacity=".5">${Array.from(
      { length: count },
      (_, i) => {
        const [x, y] = [(i * 0.618034 * w) % w, top + ((i * 0.8785) % 1) * (h - top - 30)]
        return `<path d="M${round(x)} ${round(y)} q2 -12 -5 -18 M${round(x + 8)} ${round(y)} q0 -14 7 -22"/>`
      },
    ).join('')}</g>`

/** A tree by the place of its foot, its size and its kind. */
export type Planted = [x: number, y: number, size: number, kind: Leaves | 'pine']

/** Trees; what stands lower is nearer, so it is drawn later. */
export const planted = (trees: readonly Planted[]): Drawing =>
  layers(
    ...[...trees]
      .sort((a, b) => a[1] - b[1])
      .map(([x, y, s, kind]) =>
        kind === 'pine'
          ? at(x - s / 2, y - s * 1.3, s, s * 1.4, pine())
          : at(x - s / 2, y - s * 1.2, s, s * 1.3, tree(kind)),
      ),
  )

/** A line that bends softly through points. */
export const through = (...points: readonly { x: number; y: number }[]) =>
  points.slice(1).reduce((line, to, i) => {
    // `slice(1)` shifts the index: `to` is point i + 1, so `from` is point i. At either end the
    // missing neighbour is replaced by the end point itself. One point gives only the move, but an
    // empty list fails at `points[0]`.
    const [before, from, after] = [points[i - 1] ?? points[i], points[i], points[i + 2] ?? to]
    // Each handle is a sixth of the way between the neighbours on both sides, so the line passes a
    // point without a corner. For (0,0), (60,0), (60,60) the handles around the middle point are
    // (50,-10) and (70,10), exactly opposite each other.
    const [ax, ay] = [from.x + (to.x - before.x) / 6, from.y + (to.y - before.y) / 6]
    const [bx, by] = [to.x - (after.x - from.x) / 6, to.y - (after.y - from.y) / 6]
    return `${line} C${round(ax)} ${round(ay)} ${round(bx)} ${round(by)} ${to.x} ${to.y}`
  }, `M${points[0].x} ${points[0].y}`)
