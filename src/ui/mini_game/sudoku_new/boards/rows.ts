/*
 * Lists the boards that can be opened, each with its look, cell places, piece places, digit style
 * and buttons. The helper `row` makes the entries of the big table, and the loop at the end adds
 * those of the smaller plain boards, all while the module loads. After that, index.ts goes once
 * through the keys, splits each at its underscores into kind and size, and registers a page class
 * for it. A key added later would therefore have no class, and `createBoard` would throw for it.
 */
import type { Digits } from './digits'
import type { GRIDS, TRAYS } from './geometry'
import type { ThemeName } from './themes'

/**
 * The first part of a key in BOARDS. index.ts casts it from the split key, so the compiler doesn't
 * catch a misspelt kind there, and a kind must not hold an underscore itself.
 */
export type BoardKind =
  'three' | 'four' | 'five' | 'six' | 'nine' | 'sawtooth' | 'killer' | 'necklace' | 'inequality' | 'diagonal'
type Point = readonly [x: number, y: number]

/** A board: what it is made of, and where its buttons stand. */
export interface BoardRow {
  /**
   * Killer boards need 4, 5 or 6, as marks.ts has pictures for the sums of those alone; diagonal
   * ones need a theme with crossed grounds.
   */
  theme: ThemeName
  /**
   * Must have as many columns and rows as the size in the key: 'five' gives 5 × 5 = 25 places, and
   * the rules for boxes and diagonals count cells by that size.
   */
  grid: keyof typeof GRIDS
  /**
   * Chosen apart from the grid, but with a spot for each digit of the size: inequality_4_2 joins
   * 'fourSigns' with 'fourKiller2', which has four.
   */
  tray: keyof typeof TRAYS
  /**
   * Doesn't follow from the theme: on theme 3, sawtooth_5_3 has 'sky' but diagonal_5_3 has
   * 'shared'.
   */
  digits: Digits
  reset: Point
  undo: Point
  over: Point
}

/**
 * Leaving out `over` puts it at 1410, 1053. Boards of nine pass their own, since their trays reach
 * further right: the middle column of 'nine1' is at 1493, and its `over` at 1503.
 */
const row = (
  theme: ThemeName,
  grid: BoardRow['grid'],
  tray: BoardRow['tray'],
  digits: Digits,
  reset: Point,
  undo: Point,
  over: Point = [1410, 1053],
): BoardRow => ({ theme, grid, tray, digits, reset, undo, over })

/** All boards by kind, size and which of a game's puzzles they are for. Odd-even games use those with signs. */
export const BOARDS: Record<string, BoardRow> = {
  diagonal_5_1: row(1, 'five', 'five', 'orange', [1339, 954], [1489, 954]),
  diagonal_5_2: row(2, 'five', 'five', 'blue', [1322, 954], [1485, 954]),
  diagonal_5_3: row(3, 'five', 'five', 'shared', [1341, 954], [1481, 954]),
  diagonal_6_1: row(1, 'six1', 'six1', 'orange', [1339, 961], [1480, 960]),
  diagonal_6_2: row(2, 'six2', 'six2', 'blue', [1320, 954], [1486, 954]),
  diagonal_6_3: row(3, 'six3', 'six3', 'quiet', [1345, 952], [1488, 952]),
  diagonal_9_1: row(1, 'nine1', 'nine1', 'small', [1406, 955], [1588, 955], [1503, 1053]),
  diagonal_9_2: row(2, 'nine2', 'nine2', 'small', [1391, 1015], [1557, 1015], [1475, 1121]),
  diagonal_9_3: row(3, 'nine3', 'nine3', 'small', [1386, 957], [1539, 957], [1469, 1054]),

  inequality_3_1: row(4, 'threeSigns', 'three3', 'shared', [1335, 954], [1485, 954]),
  inequality_3_2: row(5, 'threeSigns', 'three3', 'shared', [1322, 954], [1473, 954]),
  inequality_3_3: row(6, 'threeSigns', 'three3', 'shared', [1324, 954], [1471, 954]),
  inequality_4_1: row(4, 'fourArrows', 'fourKiller1', 'shared', [1335, 954], [1485, 954]),
  inequality_4_2: row(5, 'fourSigns', 'fourKiller2', 'shared', [1322, 954], [1473, 954]),
  inequality_4_3: row(6, 'fourSigns', 'fourKiller3', 'shared', [1324, 954], [1471, 954]),
  inequality_5_1: row(4, 'fiveSigns', 'five', 'shared', [1335, 954], [1478, 954]),
  inequality_5_2: row(5, 'fiveSigns', 'five', 'shared', [1322, 954], [1475, 954]),
  inequality_5_3: row(6, 'fiveSigns', 'five', 'shared', [1328, 954], [1475, 954]),

  killer_4_1: row(4, 'fourKiller1', 'fourKiller1', 'shared', [1335, 954], [1482, 954]),
  killer_4_2: row(5, 'fourKiller2', 'fourKiller2', 'shared', [1322, 954], [1473, 954], [1400, 1053]),
  killer_4_3: row(6, 'fourKiller3', 'fourKiller3', 'shared', [1324, 954], [1471, 954], [1401, 1053]),
  killer_6_1: row(4, 'sixKiller', 'sixKiller1', 'shared', [1331, 954], [1475, 954], [1409, 1053]),
  killer_6_2: row(5, 'sixKiller', 'sixKiller2', 'shared', [1322, 954], [1475, 954], [1397, 1053]),
  killer_6_3: row(6, 'sixKiller', 'sixKiller3', 'shared', [1328, 954], [1475, 954], [1404, 1052]),

  sawtooth_3_1: row(1, 'three', 'three3', 'orange', [1339, 954], [1489, 954]),
  sawtooth_3_2: row(2, 'three', 'three2', 'blue', [1324, 954], [1473, 954], [1407, 1053]),
  sawtooth_3_3: row(3, 'three', 'three3', 'sky', [1329, 948], [1469, 948], [1402, 1053]),
  sawtooth_4_1: row(1, 'four', 'four1', 'orange', [1334, 952], [1487, 952]),
  sawtooth_4_2: row(2, 'four', 'four2', 'blue', [1326, 954], [1483, 954]),
  sawtooth_4_3: row(3, 'four', 'four3', 'sky', [1344, 947], [1485, 947], [1416, 1053]),
  sawtooth_5_1: row(1, 'five', 'five', 'orange', [1340, 954], [1484, 954], [1417, 1053]),
  sawtooth_5_2: row(2, 'five', 'five', 'blue', [1325, 954], [1480, 954], [1406, 1053]),
  sawtooth_5_3: row(3, 'five', 'five', 'sky', [1344, 953], [1483, 953]),

  necklace_5_1: row(1, 'five', 'five', 'orange', [1337, 954], [1488, 954], [1414, 1053]),
  necklace_5_2: row(2, 'five', 'five', 'blue', [1323, 954], [1476, 954]),
  necklace_5_3: row(3, 'five', 'five', 'sky', [1341, 954], [1482, 954], [1416, 1053]),
  necklace_6_1: row(1, 'six1', 'six1', 'orange', [1337, 954], [1483, 954], [1415, 1053]),
  necklace_6_2: row(2, 'six2', 'six2', 'blue', [1323, 954], [1472, 954], [1404, 1053]),
  necklace_6_3: row(3, 'six3', 'six3', 'quiet', [1344, 954], [1485, 954], [1417, 1053]),

  nine_9_1: row('plain', 'ninePlain', 'ninePlain', 'plain', [1415, 1019], [1594, 1019], [1506, 1148]),
  nine_9_2: row('plain', 'ninePlain', 'ninePlain', 'plain', [1418, 1022], [1594, 1022], [1506, 1148]),
  nine_9_3: row('plain', 'ninePlain', 'ninePlain', 'plain', [1417, 1017], [1593, 1017], [1506, 1148]),
}

// The smaller boards without marks look alike in all three puzzles: only what lies behind them changes.
for (const [name, grid, tray] of [
  ['three_3', 'three', 'three3'],
  ['four_4', 'four', 'four2'],
  ['five_5', 'five', 'five'],
  ['six_6', 'six1', 'six1'],
] as const)
  for (const puzzle of [1, 2, 3])
    BOARDS[`${name}_${puzzle}`] = row('plain', grid, tray, 'plain', [1335, 954], [1485, 954])
