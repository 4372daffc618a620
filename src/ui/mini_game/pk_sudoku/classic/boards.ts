/*
 * Holds the boards of the old match as a table and turns a row of it into a layout. `board` takes
 * a name, and `tree` draws that row: ornaments and frame first, then buttons, title, the digits in
 * play, the fingers that show how to play, and the testers' controls. A world gives the looks,
 * while grid and tray give the places, so one world can serve boards of different sizes. `voice`,
 * `clean`, `title` and `to` take no part in the drawing. The cover for judging comes last, above
 * everything else.
 */
import { pressable } from '../../../../component/look/pressable'
import { layout } from '../../../../core/layout/layout'
import { box, image, textInput, view } from '../../../../core/layout/makers'
import { ImageRunTime } from '../../../../runtime/ImageRunTime'
import { play } from '../../sudoku_new/boards/digits'
import { boxLines, framing } from '../../sudoku_new/boards/frame'
import { block, GRIDS, type Grid, grid, lin, points, TRAYS, type Tray, tray } from '../../sudoku_new/boards/geometry'
import { alike, inBoxes } from '../../sudoku_new/boards/marks'
import type { Art } from '../../sudoku_new/boards/themes'
import { verdict } from '../../sudoku_new/verdict'
import { behind, upon } from './ornaments'
import { balls, iceCream, iceLollies, juice, large, plain, sweets, type World } from './worlds'

type Point = readonly [x: number, y: number]

/** A board of the old match. */
export interface BoardRow {
  /**
   * Cells along a side. It decides whether there are boxes, and has to agree with the columns and
   * rows of `grid`.
   */
  size: number
  world: World
  grid: Grid
  /**
   * Where the pieces wait, with one spot for each digit: a board of size 5 lists five points.
   */
  tray: Tray
  /** Pieces of each digit. */
  pile: number
  /** The file of what is said when it opens. */
  voice: string
  /** What testers read if no digit stands twice. */
  clean?: string
  /** Height of its title on a PC; some go without. */
  title?: number
  /**
   * Also the middle of the button's ground, in worlds that have one; moving the point moves both.
   */
  reset: Point
  over: Point
  /** Where the finger that shows how to play begins, and where it lets go. */
  from: Point
  /**
   * `tree` puts both fingers at `from`; this is only the end of their way.
   */
  to: Point
}

/** A picture's digits have their own size, so each board draws them at its own. */
const three = (digit: number) => ({ ...GRIDS.three, digit })
/**
 * The pictures of size 4 share these places and differ in the size of their digits alone.
 */
const four = (digit: number) => grid([609, 761, 912, 1064], [631, 782, 933, 1084], digit, [138])
/**
 * Two columns and two rows make the four spots.
 */
const fourPieces = tray(block([1328, 1489], [655, 803]), 150, 1, [138, 138])
/**
 * `digit` sizes the digits, as on the other boards; `scale` is handed on to `grid` besides.
 */
const six = (digit: number, scale: number) =>
  grid([573, 678, 782, 888, 993, 1097], [566, 668, 776, 879, 989, 1092], digit, [92], scale)
/**
 * Size and spacing of the pieces are shared, but the spots are not: one board lists them point by
 * point, the other as a block. The same six places come in a different order there.
 */
const sixPieces = (spots: Tray['spots']) => tray(spots, 120, 1, [92, 92])

/**
 * `as const` keeps each pair a tuple. As a plain array of numbers it would not pass for a `Point`,
 * and the table would fail its type check.
 */
const buttons = (x: number, y: number, overX: number, overY: number) => ({
  reset: [x, y] as const,
  over: [overX, overY] as const,
})
/**
 * For example, 1476, 757, 1163, 946 leads from the tray 313 to the left and 189 down, onto the
 * grid.
 */
const hint = (x: number, y: number, toX: number, toY: number) => ({ from: [x, y] as const, to: [toX, toY] as const })

/**
 * A row's key is only its name: the size is read from `size`, never from the key. Lists given to
 * `points` are read in pairs, x before y, so ten numbers make five spots.
 */
export const BOARDS = {
  sudo3x3_1: {
    size: 3,
    world: sweets,
    grid: three(0.86),
    tray: TRAYS.three3,
    pile: 9,
    voice: 'sd3',
    clean: '没有重复',
    title: 387,
    ...buttons(1412, 967, 1412, 1094),
    ...hint(1476, 757, 1163, 946),
  },
  sudo3x3_2: {
    size: 3,
    world: juice,
    grid: three(1.25),
    tray: TRAYS.three3,
    pile: 9,
    voice: 'sd3',
    clean: '没有重复',
    title: 387,
    ...buttons(1412, 973, 1411, 1099),
    ...hint(1476, 757, 1163, 946),
  },
  sudo3x3_3: {
    size: 3,
    world: plain,
    grid: GRIDS.three,
    tray: TRAYS.three3,
    pile: 9,
    voice: 'one',
    clean: '没有重复',
    title: 345,
    ...buttons(1412, 960, 1412, 1085),
    ...hint(1476, 757, 1163, 946),
  },
  sudo4x4_1: {
    size: 4,
    world: balls,
    grid: four(1.2),
    tray: fourPieces,
    pile: 13,
    voice: 'sd4',
    clean: '题目没有重复的',
    title: 395,
    ...buttons(1414, 960, 1415, 1084),
    ...hint(1478, 763, 1198, 905),
  },
  sudo4x4_2: {
    size: 4,
    world: iceCream,
    grid: four(1),
    tray: fourPieces,
    pile: 13,
    voice: 'sd4',
    title: 390,
    ...buttons(1411, 961, 1413, 1087),
    ...hint(1478, 717, 1189, 869),
  },
  sudo4x4_3: {
    size: 4,
    world: plain,
    grid: GRIDS.four,
    tray: TRAYS.four2,
    pile: 13,
    voice: 'foue',
    title: 345,
    ...buttons(1412, 960, 1412, 1085),
    ...hint(1478, 717, 1189, 869),
  },
  sudo5x5_1: {
    size: 5,
    world: juice,
    pile: 8,
    voice: 'sd5',
    title: 386,
    grid: grid([597, 717, 836, 956, 1075], [591, 713, 834, 956, 1075], 0.9, [112], 1.1),
    tray: tray(points(1343, 621, 1478, 735, 1342, 735, 1415, 842, 1478, 621), 112, 1, [112, 112]),
    ...buttons(1412, 973, 1411, 1099),
    ...hint(1478, 754, 1215, 965),
  },
  sudo5x5_2: {
    size: 5,
    world: sweets,
    pile: 10,
    voice: 'sd5',
    title: 387,
    grid: grid(lin(596, 1072, 5), [602, 723, 840, 961, 1083], 0.69, [112]),
    tray: tray(points(1340, 630, 1477, 628, 1340, 743, 1479, 743, 1414, 854), 108, 1, [112, 112]),
    ...buttons(1414, 967, 1414, 1094),
    ...hint(1473, 692, 1213, 945),
  },
  sudo5x5_3: {
    size: 5,
    world: large,
    pile: 13,
    voice: 'five',
    title: 345,
    grid: grid(lin(554, 1074, 5), [565, 694, 824, 955, 1083], 0.7, [139, 141]),
    tray: tray(points(1328, 564, 1470, 562, 1329, 690, 1467, 689, 1399, 820), 124, 1, [139, 141]),
    ...buttons(1399, 948, 1400, 1077),
    ...hint(1473, 692, 1213, 945),
  },
  sudo6x6_1: {
    size: 6,
    world: iceLollies,
    grid: six(1, 0.85),
    pile: 27,
    voice: 'sd6',
    title: 363,
    tray: sixPieces(points(1330, 579, 1495, 840, 1495, 579, 1330, 840, 1330, 712, 1495, 712)),
    ...buttons(1411, 961, 1413, 1087),
    ...hint(1476, 692, 1246, 802),
  },
  sudo6x6_2: {
    size: 6,
    world: balls,
    grid: six(0.85, 0.8),
    pile: 35,
    voice: 'sd6',
    title: 364,
    tray: sixPieces(block([1330, 1495], [579, 712, 840])),
    ...buttons(1414, 960, 1415, 1084),
    ...hint(1728, 710, 1420, 836),
  },
  sudo6x6_3: {
    size: 6,
    world: plain,
    grid: GRIDS.six1,
    tray: TRAYS.six1,
    pile: 6,
    voice: 'six',
    ...buttons(1412, 960, 1412, 1085),
    ...hint(1666, 710, 1364, 849),
  },
  /** Played three times in a match. */
  sudo9x9: {
    size: 9,
    world: plain,
    grid: GRIDS.ninePlain,
    tray: TRAYS.ninePlain,
    pile: 9,
    voice: 'nine',
    ...buttons(1506, 1019, 1506, 1143),
    ...hint(1699, 768, 1449, 893),
  },
} satisfies Record<string, BoardRow>

/**
 * `satisfies` checks each row and still keeps the keys, so this is a union of the real names. With
 * the table annotated as a record of strings, any string would pass here.
 */
export type BoardName = keyof typeof BOARDS

/** Sizes in whose boxes each digit stands once. */
export const hasBoxes = (size: number) => size === 4 || size === 6 || size === 9

const PAD = { width: 2048, height: 1536, mouseThrough: true } as const
const full = { left: 0, right: 0, top: 0, bottom: 0 }
const at = ([x, y]: Point) => ({ x, y })
/**
 * The anchors put the middle of the ground on the button's point. At [1412, 967] it reaches from
 * 906 to 1028 in height, and one at [1412, 1094] begins at 1033, so two grounds closer together
 * than 122 would overlap.
 */
const under = ([skin, sizeGrid]: Art, place: Point) =>
  image({ skin, sizeGrid, ...at(place), anchorX: 0.5, anchorY: 0.5, width: 296, height: 122 })
/**
 * The anchor is the lower right corner, so the picture lies to the left of and above `from`. The
 * raised and the pressed finger share that point and both begin hidden.
 */
const finger = <const N extends string>(name: N, skin: string, from: Point) =>
  image({
    var: name,
    skin: `game_res/start_pk/startimg/${skin}.png`,
    ...at(from),
    anchorX: 1,
    anchorY: 1,
    visible: false,
  })

/**
 * The row is looked up when the layout is built, not when `board` is called.
 */
export const board = (name: BoardName) => layout({ pad: () => tree(BOARDS[name]) })

function tree({ size, world, grid, tray, pile, reset, over, from }: BoardRow) {
  // Decides three things together: two shades for the grounds, the lines between boxes, and what
  // `play` is told. Sizes 3 and 5 have no boxes, so their cells get the light shade alone and no
  // such lines.
  const boxes = hasBoxes(size)
  const cells = { size, grid }
  // The ornaments and the frame need the world's looks too; the grounds and `play` do with the
  // bare cells.
  const adorned = { ...cells, look: world }
  const grounds = boxes ? inBoxes(cells, world.light, world.dark) : alike(cells, world.light)
  // The outermost box lets taps through, but `judge` does not: it has to stay after `all` and fill
  // the page, or buttons could be tapped during the verdict. The `!` on `world.button` is needed
  // because the check before it does not carry into the callback.
  return view(
    { ...full, mouseThrough: true },
    box(
      { var: 'all', ...PAD },
      box(
        {},
        ...behind(adorned),
        ...framing({ ...adorned, tray, grounds: [...upon(adorned), ...grounds] }),
        ...(boxes ? boxLines(world, grid, size) : []),
        ...(world.button ? [reset, over].map((place) => under(world.button!, place)) : []),
      ),
      image({ var: 'btnOver', final: true, runtime: ImageRunTime, skin: world.over, ...at(over) }),
      image({ var: 'btnMu', skin: world.title, x: 1032, y: 123, anchorX: 0.5, anchorY: 0.5 }),
      image({ var: 'btnReset', final: true, runtime: ImageRunTime, skin: world.reset, ...at(reset) }),
      play({ ...cells, tray, boxes, pile, style: world.digits }),
      finger('pointCli', 'finger_up', from),
      finger('pointDown', 'finger_down', from),
      // For testers
      textInput({
        var: 'tttInput',
        type: 'number',
        prompt: '输入关卡数字',
        x: 90,
        y: 616,
        width: 520,
        height: 260,
        scaleX: 0.5,
        scaleY: 0.5,
        fontSize: 55,
        bold: true,
        align: 'center',
        visible: false,
      }),
      pressable('but1', '确定', { colour: 'blue', x: 220, y: 822, width: 225, height: 92, visible: false }),
      pressable('btnYan1', '检测题目是否正确', {
        colour: 'white',
        x: 220,
        y: 940,
        width: 282,
        height: 103,
        visible: false,
      }),
    ),
    // It takes all taps while the companion judges.
    box(
      { var: 'judge', ...full, visible: false, mouseThrough: false },
      image({ skin: 'game_res/game_public/page/img_mask.png', sizeGrid: '16,21,16,16', ...full }),
      verdict(),
    ),
  )
}
