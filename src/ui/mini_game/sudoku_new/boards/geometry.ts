/** Places on a board's page of 2048 × 1536, all of them middles. */

export interface Grid {
  /** Of the columns, and of the rows. */
  xs: readonly number[]
  ys: readonly number[]
  /** Of a cell, before it is scaled. */
  width: number
  height: number
  scale: number
  /** How large digits are drawn in it, and on pieces. */
  digit: number
  /** They stand so far to the lower right of its ground's middle: the sum of a cage has the corner. */
  aside?: number
}

/** So many whole numbers from one to another, in even steps. */
export const lin = (first: number, last: number, count: number) =>
  Array.from({ length: count }, (_, i) => Math.floor(first + ((last - first) * i) / (count - 1) + 0.5))

export const grid = (
  xs: readonly number[],
  ys: readonly number[],
  digit: number,
  size: readonly number[],
  scale = 1,
): Grid => ({
  xs,
  ys,
  digit,
  scale,
  width: size[0],
  height: size[1] ?? size[0],
})

/** Three boxes, each with three cells at these steps. */
const boxed = (first: number, between: number, steps: readonly number[]) =>
  [0, 1, 2].flatMap((box) => steps.map((step) => first + box * between + step))

export const GRIDS = {
  three: grid(lin(628, 1031, 3), lin(643, 1045, 3), 1.35, [190, 191]),
  threeSigns: grid(lin(628, 1031, 3), lin(643, 1045, 3), 1.35, [190]),
  four: grid(lin(603, 1057, 4), lin(618, 1070, 4), 1.2, [137, 138]),
  fourSigns: grid(lin(603, 1057, 4), lin(618, 1070, 4), 1, [144]),
  fourArrows: grid([603, 753, 906, 1056], [619, 768, 920, 1069], 0.7, [114], 1.2),
  fourKiller1: { ...grid([603, 753, 906, 1056], [619, 768, 920, 1069], 0.95, [114], 1.2), aside: 8 },
  fourKiller2: { ...grid([607, 757, 908, 1058], [616, 768, 918, 1070], 0.95, [114], 1.2), aside: 8 },
  fourKiller3: { ...grid([603, 756, 907, 1060], [619, 770, 920, 1071], 0.95, [114], 1.2), aside: 8 },
  five: grid(lin(589, 1068, 5), lin(577, 1059, 5), 1, [114]),
  fiveSigns: grid(lin(589, 1068, 5), lin(577, 1059, 5), 0.8, [114]),
  six1: grid(lin(566, 1092, 6), lin(567, 1093, 6), 0.86, [100]),
  six2: grid(lin(566, 1093, 6), lin(568, 1092, 6), 0.86, [96]),
  six3: grid(lin(569, 1091, 6), lin(569, 1094, 6), 0.86, [99]),
  sixKiller: { ...grid([567, 672, 776, 883, 987, 1092], [567, 670, 780, 881, 989, 1093], 0.85, [93]), aside: 10 },
  nine1: grid(lin(492, 1129, 9), lin(525, 1164, 9), 1.35, [106], 0.7),
  nine2: grid(lin(494, 1130, 9), lin(525, 1162, 9), 1, [74]),
  nine3: grid(lin(494, 1130, 9), lin(526, 1166, 9), 1.35, [106], 0.7),
  ninePlain: grid(boxed(375, 295, [0, 96, 191]), boxed(383, 292, [0, 95, 190]), 0.86, [89]),
} satisfies Record<string, Grid>

export interface Tray {
  /** Where the pieces of each digit lie. */
  spots: readonly (readonly [x: number, y: number])[]
  /** Of a piece, before it is scaled. */
  width: number
  height: number
  scale: number
  /** Of the slot beneath. */
  slot: number
}

export const tray = (spots: Tray['spots'], slot = 108, scale = 1, size = [106, 104]): Tray => ({
  spots,
  width: size[0],
  height: size[1],
  scale,
  slot,
})

/** Places from pairs of numbers. */
export const points = (...numbers: number[]) => numbers.flatMap((x, i) => (i % 2 ? [] : [[x, numbers[i + 1]] as const]))

/** Spots in rows and columns, in reading order. */
export const block = (xs: readonly number[], ys: readonly number[]) => ys.flatMap((y) => xs.map((x) => [x, y] as const))

const two = block([1333, 1471], [605, 719])

export const TRAYS = {
  three2: tray(
    [
      [1329, 655],
      [1480, 655],
      [1403, 800],
    ],
    121,
  ),
  three3: tray(
    [
      [1326, 655],
      [1481, 655],
      [1403, 798],
    ],
    125,
  ),
  four1: tray(
    [
      [1340, 663],
      [1491, 664],
      [1341, 813],
      [1489, 813],
    ],
    137,
  ),
  four2: tray(
    [
      [1327, 642],
      [1477, 644],
      [1329, 788],
      [1477, 788],
    ],
    139,
  ),
  four3: tray(
    [
      [1333, 623],
      [1471, 625],
      [1333, 740],
      [1471, 738],
    ],
    110,
  ),
  fourKiller1: tray(block([1328, 1476], [642, 789]), 133, 1.4),
  fourKiller2: tray(block([1331, 1479], [643, 791]), 146, 1.4),
  fourKiller3: tray(block([1330, 1475], [643, 790]), 133, 1.2),
  five: tray([...two, [1404, 828]]),
  six1: tray([...two, [1336, 833], [1473, 833]]),
  six2: tray([...two, [1335, 832], [1472, 832]]),
  six3: tray([
    [1332, 604],
    [1470, 605],
    [1333, 719],
    [1472, 719],
    [1338, 834],
    [1473, 833],
  ]),
  sixKiller1: tray(block([1334, 1470], [602, 716, 832])),
  sixKiller2: tray(block([1333.5, 1471.5], [603, 716, 830])),
  sixKiller3: tray([...block([1332.5, 1470], [602, 717.5]), [1334.5, 826.5], [1471.5, 827.5]]),
  nine1: tray(block([1355, 1493, 1631], [604.5, 718.5, 832])),
  nine2: tray(block([1333, 1471, 1610], [603, 718, 832]), 104, 1.4, [74, 74]),
  nine3: tray(block([1344, 1483, 1623], [603.5, 718.5, 833]), 110),
  ninePlain: tray(block([1375, 1505, 1635], [617, 747, 877]), 117, 1.3, [89, 89]),
} satisfies Record<string, Tray>

/** Rows and columns of a box, for the sizes that have some. */
const BOXES: Partial<Record<number, readonly [rows: number, columns: number]>> = { 4: [2, 2], 6: [2, 3], 9: [3, 3] }

/** The box that a cell lies in, from 1. */
export function boxOf(cell: number, size: number): number {
  const [high, wide] = BOXES[size]!
  const [row, column] = [Math.floor(cell / size), cell % size]
  return Math.floor(row / high) * (size / wide) + Math.floor(column / wide) + 1
}

/** After which rows and columns a line runs between boxes. */
export function boxBorders(size: number) {
  const [high, wide] = BOXES[size]!
  const every = (step: number) => Array.from({ length: size / step - 1 }, (_, i) => (i + 1) * step - 1)
  return { rows: every(high), columns: every(wide) }
}

/** Where each cell lies, row by row. */
export const places = ({ xs, ys }: Grid) => ys.flatMap((y) => xs.map((x) => ({ x, y })))
