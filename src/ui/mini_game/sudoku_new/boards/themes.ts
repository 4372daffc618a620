/*
 * Describes the looks a board can have, as plain data: pictures, stretch borders, places and
 * colours. A row in rows.ts names a look by its key in THEMES, marks.ts uses the same key to
 * choose the grounds of the cells, and `worldOf` in index.ts reads the background by the scene's
 * number. Several boards share one theme object, so a change to it shows on all of them. Places
 * that depend on how many cells there are stand under the board's size or have a variant for nine;
 * the rest hold for every size.
 */
import type { Trims } from './trims'

/** A picture, and its borders if it is stretched. */
export type Art = readonly [skin: string, sizeGrid?: string]
/** In the board's frame; drawn larger by `scale`. */
export type Plate = readonly [x: number, y: number, width: number, height: number, scale?: number]

/** What lies round a board's cells and pieces. */
export interface Framing {
  /** The plates under the cells and under the pieces, by size. Sizes without their own take those of the next. */
  plates: Partial<Record<number, readonly [grid: Plate, tray: Plate]>>
  /**
   * Needs borders in each theme, because one picture is stretched to plates of different sizes:
   * orange's goes from 710 × 724 for four to 853 × 808 for nine, and only what lies inside the
   * borders may stretch.
   */
  grid: Art
  /**
   * May have borders in one direction only: pink's '149,0,174,0' keeps 149 + 174 = 323 of the 758
   * in height, and nothing at the sides.
   */
  tray: Art
  /** Under the pieces of a digit. */
  slot: Art
  /** Somebody who looks over the tray's edge. */
  friend?: string
  /** Letters of the rows; and how far left they stand, also on boards of nine. */
  rows?: { skin: string; sheet: string; x: number; xOfNine?: number }
  /** Numbers of the columns: letters with an outline on a mark of their own, or a picture. */
  columns?: { stroke?: string; back?: string; skin?: string; sheet?: string; y: number; yOfNine?: number }
  /** Between boxes. */
  line: Art
  /** Small pictures round the plates. */
  trims?: Trims
  /** What the picture under the cells has round it: left, top, right, bottom. */
  air?: readonly number[]
}

/** The world that a board stands in. Each of a game's three puzzles has another one. */
export interface Theme extends Framing {
  /** Covers the page; the game's page lays one under boards without. */
  background?: string
  /**
   * Required even where there is no background, as on plain boards.
   */
  title: Title
}

/** The board's name; on some it lies on a plate. */
interface Title {
  /**
   * Its x and y are the upper left corner. Width and height go with borders in the art, as in
   * orange and sky; the other themes give neither. In orange the borders '0,53,0,54' must count
   * across, for 53 + 54 = 107 would not fit into the height of 90.
   */
  plate?: {
    art: Art
    x: number
    y: number
    width?: number
    height?: number
    scale?: number
    /** Beside the plate, and on its ends. */
    ends?: readonly string[]
  }
  /**
   * The middle of the name, not its corner. In orange the plate's middle is 670 + 381 / 2 = 860.5
   * and 313 + 90 / 2 = 358, and the name stands at 861, 358. Whoever moves the plate has to move
   * this too.
   */
  x: number
  y: number
  fontSize: number
  color: string
  /** Its outline, if it has one. */
  stroke?: string
}

/**
 * The scene picks the folder, and 'share' the one that several themes draw from. Only .png files
 * can be named this way, so the .jpg backgrounds are written out in full.
 */
const config = (scene: number | 'share', name: string) => `new_sudoku/config_${scene}/${name}.png`
/**
 * For the plain theme, though its title plate comes from the shared folder above.
 */
const start = (name: string) => `game_res/start_pk/startimg/${name}.png`

/**
 * A sheet names the signs of a picture in their order, so it has to fit the picture and not the
 * board. Rows use digits here although their pictures show letters: '1' stands for the first
 * letter. The plain theme's row sheet has letters instead, so a row's text must be taken from its
 * own sheet.
 */
const SIX = '123456'
/**
 * Green has it too, though no board of that theme is larger than six.
 */
const NINE = '123456789'

/**
 * Has no plates for three, so sawtooth_3_1 takes those of four. On boards of nine the row letters
 * move left from 422 to 335, because the first column stands at 492 there and at 566 on boards of
 * six.
 */
const orange: Theme = {
  background: 'new_sudoku/config_1/sd1_pic_bj.jpg',
  plates: {
    4: [
      [100, 53, 710, 724],
      [830, 34, 405, 738],
    ],
    5: [
      [100, 55, 715, 710],
      [838, 53, 394, 713],
    ],
    6: [
      [86, 52, 746, 739],
      [834, 53, 398, 713],
    ],
    9: [
      [15, 36, 853, 808],
      [873, 49, 506, 713],
    ],
  },
  grid: [config(1, 'sd1_pic_borad_dk'), '92,95,88,88'],
  tray: [config(1, 'sd1_pic_borad_dk'), '92,95,88,88'],
  slot: [config(1, 'sd1_pic_zsk2'), '37,35,37,36'],
  friend: config(1, 'sd1_pic_cl4'),
  rows: { skin: config(1, 'sd1_pic_abcde'), sheet: NINE, x: 422, xOfNine: 335 },
  columns: { stroke: '#eb396e', back: config(1, 'sd1_pic_borad_dk02'), y: 471, yOfNine: 452 },
  line: [config('share', 'g1'), '0,11,0,12'],
  trims: {
    foot: [
      [config(1, 'sd1_pic_yy'), '0,150,0,133'],
      [config(1, 'sd1_pic_d2'), '0,26,0,31'],
      [config(1, 'sd1_pic_d1'), '0,27,0,28'],
    ],
    rail: [config(1, 'sd1_pic_qz'), '32,0,42,0'],
    row: [config(1, 'sd1_pic_xx')],
    column: [config(1, 'sd1_pic_cl3')],
    columnOfNine: [config(1, 'sd1_pic_cl888')],
    side: [config(1, 'sd1_pic_borad_dky'), '76,0,81,0'],
    joint: [config(1, 'sd1_pic_bk'), '0,30,0,31'],
    rivet: [config(1, 'sd1_pic_dz1')],
    top: [config(1, 'sd1_pic_cl2')],
    corner: [config(1, 'sd1_pic_cl')],
    second: [config(1, 'sd1_pic_cl1')],
    edge: [config(1, 'sd1_pic_cl5')],
  },
  title: {
    plate: {
      art: [config(1, 'sd1_pic_title'), '0,53,0,54'],
      x: 670,
      y: 313,
      width: 381,
      height: 90,
      ends: [config(1, 'sd1_pic_cl6'), config(1, 'sd1_pic_dz2')],
    },
    x: 861,
    y: 358,
    fontSize: 50,
    color: '#ffebbc',
    stroke: '#ac5d23',
  },
}

/**
 * One tray plate does for sizes three to six, while nine has a wider one, 555 instead of 417. The
 * background's file name begins with sd3 but lies in this scene's folder, so the prefix of a name
 * doesn't tell its scene.
 */
const blue: Theme = {
  background: 'new_sudoku/config_2/sd3_pic_bj.jpg',
  plates: {
    3: [
      [127, 78, 658, 706],
      [831, 20, 417, 751],
    ],
    4: [
      [127, 78, 658, 705],
      [831, 20, 417, 751],
    ],
    5: [
      [127, 78, 658, 664],
      [831, 20, 417, 751],
    ],
    6: [
      [115, 78, 681, 694],
      [831, 20, 417, 751],
    ],
    9: [
      [47, 43, 781, 781],
      [833, -5, 555, 826],
    ],
  },
  grid: [config(2, 'sd2_pic_borad_dk'), '79,62,79,62'],
  tray: [config(2, 'sd2_pic_clb'), '80,80,80,80'],
  slot: [config(2, 'sd2_pic_ld2'), '31,39,38,33'],
  friend: config(2, 'sd2_pic_st3'),
  rows: { skin: config(2, 'sd2_pic_abcd'), sheet: NINE, x: 449, xOfNine: 366 },
  columns: { stroke: '#a5c2e9', back: config(2, 'sd2_pic_dk'), y: 476, yOfNine: 446 },
  line: [config('share', 'g2'), '0,11,0,12'],
  trims: {
    beamOfNine: [config(2, 'sd2_pic_dk99'), '0,34,0,33'],
    corner: [config(2, 'sd2_pic_st')],
    top: [config(2, 'sd2_pic_st2')],
  },
  title: {
    plate: { art: [config(2, 'sd2_pic_title')], x: 622, y: 290, scale: 1.2 },
    x: 838,
    y: 352,
    fontSize: 66,
    color: '#73ccf5',
    stroke: '#dfeaff',
  },
}

/**
 * The tray plates are given before their scale: for three, 297 × 514 at 1.25 covers about 371 ×
 * 643. To fit a plate to a wanted size, divide that size by 1.25 first.
 */
const sky: Theme = {
  background: 'new_sudoku/config_3/sd3_pic_bj.jpg',
  plates: {
    3: [
      [112, 65, 712, 733],
      [855, 84, 297, 514, 1.25],
    ],
    4: [
      [112, 64, 710, 732],
      [871, 82, 295, 516, 1.25],
    ],
    5: [
      [112, 65, 713, 684],
      [867, 80, 298, 515, 1.25],
    ],
    6: [
      [112, 65, 717, 720],
      [868, 82, 302, 515, 1.25],
    ],
    9: [
      [46, 41, 815, 812],
      [883, 81, 384, 515, 1.25],
    ],
  },
  grid: [config(3, 'sd3_pic_borad_dk'), '82,135,90,79'],
  tray: [config(3, 'sd3_pic_borad_dk244'), '0,87,0,68'],
  slot: [config(3, 'sd3_pic_zd'), '36,36,38,35'],
  friend: config(3, 'sd3_pic_borad_dk3'),
  rows: { skin: config(3, 'sd3_pic_abcd'), sheet: NINE, x: 411, xOfNine: 334 },
  columns: { stroke: '#1c95c8', back: config(3, 'sd3_pic_k'), y: 454, yOfNine: 452 },
  line: [config('share', 'g3'), '0,11,0,12'],
  trims: {
    foot: [[config(3, 'sd3_pic_jxb'), '0,30,0,30']],
    rail: [config(3, 'sd3_pic_llt2222'), '46,0,42,0'],
    joint: [config(3, 'sd3_pic_hg'), '0,20,0,18'],
    rivet: [config(3, 'sd3_pic_d')],
    top: [config(3, 'sd3_pic_zs1')],
    corner: [config(3, 'sd3_pic_zs4')],
  },
  title: {
    plate: {
      art: [config(3, 'sd3_pic_bt'), '46,48,48,46'],
      x: 666,
      y: 306,
      width: 322,
      height: 103,
      ends: [config(3, 'sd3_pic_zs3')],
    },
    x: 827,
    y: 356,
    fontSize: 50,
    color: '#f3f6fc',
    stroke: '#5576c9',
  },
}

/**
 * The picture under the cells has wide empty edges, so its plate starts outside the frame and
 * looks too large. For four, 510 - 56 - 60 = 394 remain between the edges, and at 1.8 that is
 * about 709, starting at -1 + 56 × 1.8, about 100: nearly orange's 710 from 100. Plate, scale and
 * `air` have to change together.
 */
const pink: Theme = {
  background: 'new_sudoku/config_4/sd4_pic_bj.jpg',
  plates: {
    4: [
      [-1, -134, 510, 535, 1.8],
      [809, 39, 448, 758],
    ],
    5: [
      [-1, -134, 510, 529, 1.8],
      [818, 37, 423, 758],
    ],
    6: [
      [-1, -134, 506, 536, 1.8],
      [812, 37, 429, 758],
    ],
  },
  grid: [config(4, 'sd4_pic_borad_dk1'), '162,143,112,143'],
  tray: [config(4, 'sd4_pic_borad_dk2'), '149,0,174,0'],
  slot: [config(4, 'sd4_pic_y2'), '26,26,26,26'],
  friend: config(4, 'sd4_pic_4'),
  rows: { skin: config(4, 'sd4_pic_abcd'), sheet: SIX, x: 432 },
  columns: { stroke: '#5fb6ca', back: config(4, 'sd4_pic_lx'), y: 468 },
  line: [config('share', 'g4'), '0,16,0,9'],
  air: [56, 110, 60, 11],
  trims: {
    foot: [[config(4, 'sd4_pic_yy1'), '0,30,0,30']],
    rail: [config(4, 'sd4_pic_zz'), '30,0,30,0'],
    joint: [config(4, 'sd4_pic_y6'), '0,20,0,20'],
    top: [config(4, 'sd4_pic_y5')],
  },
  title: {
    plate: { art: [config(4, 'sd4_pic_title')], x: 668, y: 289 },
    x: 848,
    y: 343,
    fontSize: 50,
    color: '#fffcfd',
    stroke: '#eba2b9',
  },
}

/**
 * Has plates for four and six only: inequality_3_2 takes those of four, inequality_5_2 those of
 * six. The column numbers come from a picture, so they have neither outline nor mark, and `beam`
 * is given among the trims.
 */
const purple: Theme = {
  background: 'new_sudoku/config_5/shudu_pic4_bj.jpg',
  plates: {
    4: [
      [126, 114, 658, 650],
      [856, 120, 332, 624],
    ],
    6: [
      [116, 79, 681, 690],
      [856, 120, 332, 624],
    ],
  },
  grid: [config(5, 'shudu_pic4_zisedikaung1'), '71,71,71,71'],
  tray: [config(5, 'shudu_pic4_dikuang2'), '56,56,56,56'],
  slot: [config(5, 'v'), '31,31,31,31'],
  friend: config(5, 'shudu_pic4_bk_xia'),
  rows: { skin: config(5, 'shudu_pic4_zimu'), sheet: SIX, x: 460 },
  columns: { skin: config(5, 'shudu_pic4_shuzi'), sheet: SIX, y: 475 },
  line: [config('share', 'g5'), '0,11,0,12'],
  trims: {
    foot: [[config(5, 'shudu_pic4_guandizuo'), '0,30,0,30']],
    rail: [config(5, 'shudu_pic4_zimudikuang'), '53,0,53,0'],
    beam: [config(5, 'shudu_pic4_shuzidikuang'), '0,45,0,47'],
    joint: [config(5, 'shudu_pic4_guan'), '0,20,0,20'],
    corner: [config(5, 'shudu_pic4_bk_shang')],
  },
  title: {
    plate: { art: [config(5, 'shudu_pic4_zi_dikaung')], x: 628, y: 300 },
    x: 808,
    y: 354,
    fontSize: 50,
    color: '#ffffff',
    stroke: '#7e5be0',
  },
}

/**
 * Built like purple, with column numbers from a picture and the title at the same place. Nothing
 * here is meant for nine: it has no plates of that size and no `xOfNine` or `yOfNine`.
 */
const green: Theme = {
  background: 'new_sudoku/config_6/bg.jpg',
  plates: {
    4: [
      [141, 120, 631, 631],
      [857, 122, 332, 618],
    ],
    6: [
      [112, 79, 687, 684],
      [861, 100, 332, 640],
    ],
  },
  grid: [config(6, 'shudu_pic6_fangxingdikuang1'), '51,51,51,51'],
  tray: [config(6, 'shudu_pic6_dikuang2'), '57,45,57,45'],
  slot: [config(6, 'shudu_pic6_jibendikuangyou'), '41,39,41,39'],
  friend: config(6, 'shudu_pic6_dikuangshang1'),
  rows: { skin: config(6, 'shudu_pic_zimu'), sheet: NINE, x: 458 },
  columns: { skin: config(6, 'shudu_pic6_shuzi'), sheet: NINE, y: 480 },
  line: [config('share', 'g6'), '0,11,0,12'],
  trims: {
    rail: [config(6, 'shudu_pic6_zidikuang'), '35,0,35,0'],
    beam: [config(6, 'shudu_pic6_shuzizimudikuang'), '0,49,0,49'],
    joint: [config(6, 'shudu_pic6_guan'), '0,20,0,20'],
    rivet: [config(6, 'shudu_pic6_you')],
    top: [config(6, 'shudu_pic6_zhuangshi1')],
    corner: [config(6, 'shudu_pic6_zhuangshi2')],
    second: [config(6, 'shudu_pic6_dikuangshang')],
    crossing: [config(6, 'shudu_pic6_dikuanggezi')],
  },
  title: {
    plate: { art: [config(6, 'shudu_pic6_zi_dikaung')], x: 628, y: 300 },
    x: 808,
    y: 354,
    fontSize: 50,
    color: '#ffffff',
    stroke: '#149d7d',
  },
}

/** Boards without marks, before pictures that change each time. */
const plain: Theme = {
  plates: {
    6: [
      [105, 60, 720, 740],
      [850, 60, 380, 740],
    ],
    9: [
      [-128, -147, 1037, 1021],
      [910, 109, 440, 766],
    ],
  },
  grid: [start('2kuang'), '125,116,120,118'],
  tray: [start('sudu_pic_jiazi_02'), '102,111,102,104'],
  slot: [start('sudu_btn_queding_di'), '0,54,0,58'],
  rows: { skin: start('sudu_pic_ai'), sheet: 'abcdefghi', x: 420, xOfNine: 292 },
  columns: { skin: start('sudu_pic_19'), sheet: NINE, y: 470, yOfNine: 307 },
  line: [start('sudu_pic_line'), '0,11,0,12'],
  trims: { stripe: [start('sudu_pic_line_01'), '50,0,50,0'], hole: [start('sudu_pic_kong2')] },
  title: {
    plate: { art: [config('share', '55')], x: 681, y: 300 },
    x: 861,
    y: 354,
    fontSize: 60,
    color: '#dc7a1d',
  },
}

/** The first six by their scenes' numbers. */
export const THEMES = { 1: orange, 2: blue, 3: sky, 4: pink, 5: purple, 6: green, plain } satisfies Record<
  string,
  Theme
>
/**
 * The numbers 1 to 6 and 'plain', which `satisfies` keeps apart where a type annotation would have
 * widened them to any string. A new theme thus makes the compiler ask for its grounds in marks.ts,
 * but not for its sums, since that table is partial.
 */
export type ThemeName = keyof typeof THEMES
