/*
 * Describes the worlds that boards are drawn with: plates, cell pictures, digits, button pictures
 * and ornaments. The four with a folder of their own go through one builder, which turns short
 * picture names into full paths and fills in the borders and defaults they share. The plain world
 * is spread from a shared theme instead, and the large one from the plain one. Ornaments are only
 * data here: corner offsets count from the outer edges of the two plates, so moving a plate moves
 * its ornaments too.
 */
import { STYLES, type Style } from '../../sudoku_new/boards/digits'
import { type Art, type Framing, type Plate, THEMES } from '../../sudoku_new/boards/themes'
import type { Ornaments } from './ornaments'

/** What a board of the old match is drawn with. */
export interface World extends Framing {
  digits: Style
  /** Of cells; neighbouring boxes differ. */
  light: Art
  dark: Art
  title: string
  /** Of its buttons. */
  reset: string
  over: string
  /** Under both. */
  button?: Art
  ornaments: Ornaments
}

const start = (name: string) => `game_res/start_pk/${name}.png`
const games = (name: string) => `game_res/game_public/page/${name}.png`
/**
 * The same sheet serves the row letters and the column numbers, so '1' picks the first picture in
 * either strip.
 */
const NINE = '123456789'

interface Own {
  under: Plate
  beside: Plate
  slot: string
  /** Numbers of the columns. */
  numbers?: string
  light: string
  /**
   * Left out, light is used for both, and neighbouring boxes then look alike, as in juice and
   * sweets.
   */
  dark?: string
  line?: string
  digits: Style
  /**
   * Gets the builder's own art, so short names here resolve in the same folder as the plates and
   * cells.
   */
  ornaments: (art: (name: string) => string) => Ornaments
}

/** A world whose pictures have a folder to themselves. */
const world = (folder: string, { under, beside, digits, ornaments, line = 'xian', ...own }: Own): World => {
  // With folder '5x5', art('mb_1') gives game_res/start_pk/5x5/shudu_pic_mb_1.png.
  const art = (name: string) => start(`${folder}/shudu_pic_${name}`)
  // Plates are given for size 6 alone. Plain names become paths here, except those in digits,
  // which must arrive complete because they are passed on untouched.
  return {
    plates: { 6: [under, beside] },
    grid: [art('mb_1'), '95,95,95,95'],
    tray: [art('mb_2'), '95,95,95,95'],
    slot: [art(own.slot)],
    rows: { skin: art('zm'), sheet: NINE, x: 430 },
    columns: { skin: art(own.numbers ?? 'sz'), sheet: NINE, y: 486 },
    line: [art(line), '0,11,0,12'],
    light: [art(own.light)],
    dark: [art(own.dark ?? own.light)],
    title: art('title'),
    reset: art('chongzhi'),
    over: art('queding'),
    digits,
    ornaments: ornaments(art),
  }
}

/** Borders of strips that are drawn longer, upright or lying. */
const UPRIGHT = '40,0,40,0'
const LYING = '0,40,0,40'

/** Pieces that lie in a cell have a ring, the same one for each digit. */
const ringed = (cell: string, placed: string, ring = '1', rings = '12', sheet = '123456'): Style => ({
  cell: start(cell),
  placed: start(placed),
  same: [ring, rings],
  sheet,
})

export const juice = world('5x5', {
  under: [99, 54, 732, 742],
  beside: [828, 38, 406, 759],
  slot: 'fk_2',
  numbers: 'shuzi',
  light: 'fk_5x5',
  digits: ringed('5x5/shudu_pic_guozhi', '5x5/shudu_pic_miaobian', '7', '1234567', '12345'),
  // The plates end at 828 + 406 = 1234 and, at the lower of 54 + 742 and 38 + 759, at 797. So xc_2
  // has its middle at 1216, 763, before FRAME is added.
  ornaments: (art) => ({
    rows: { art: [art('mb_3'), UPRIGHT], thick: 84 },
    columns: { art: [art('xc_4')], thick: 76, each: true },
    corners: [
      [art('xc_1'), 'bottomLeft', -14, -34, 104, 104],
      [art('xc_2'), 'bottomRight', -18, -34, 104, 104],
      [art('xc_3'), 'bottomMiddle', 0, -30, 92, 92],
    ],
  }),
})

export const sweets = world('startimg', {
  under: [92, 67, 740, 736],
  beside: [833, 63, 405, 746],
  slot: 'fk_di',
  light: 'fk_3x3',
  digits: {
    cell: start('startimg/shudu_pic_tangguo'),
    placed: start('startimg/shudu_pic_tangguo_fg'),
    sheet: '123456',
  },
  // With each set, a tag is as long as it is thick: 80 by 80 at every row. The title strip is one
  // piece across all columns.
  ornaments: (art) => ({
    rows: { art: [art('yd')], thick: 80, each: true },
    columns: { art: [art('title_2'), LYING], thick: 68 },
    tie: [art('lj')],
  }),
})

const ice = world('6x6', {
  under: [93, 78, 745, 734],
  beside: [832, 50, 406, 747],
  slot: 'yuan',
  light: 'fk_1',
  dark: 'fk_2',
  digits: ringed('6x6/shudu_pic_bingqilin', '6x6/shudu_pic_wupin_fg'),
  ornaments: (art) => ({
    rows: { art: [art('sidai'), UPRIGHT], thick: 80 },
    stand: [art('dizuo'), LYING],
    corners: [
      [art('caihong'), 'topLeft', -6, 24, 132, 132],
      [art('bingkuai'), 'bottomLeft', -10, -24, 104, 104],
    ],
  }),
})
export const iceCream = ice
/**
 * A shallow copy: plates and ornaments are the same objects as in ice, so a change made inside
 * them would show in both worlds.
 */
export const iceLollies = { ...ice, digits: ringed('6x6/shudu_pic_bingbang', '6x6/shudu_pic_wupin_fg', '2') }

export const balls = world('4x4', {
  under: [93, 78, 745, 734],
  beside: [817, 20, 441, 794],
  slot: 'fk_di',
  light: 'fk2_4x4',
  dark: 'fk_4x4',
  line: 'fengexian',
  digits: ringed('4x4/shudu_pic_qiu', '4x4/shudu_pic_wupin_fg'),
  // These plates overlap: under ends at 838, beside begins at 817. The corner piece counts from
  // the higher top, 20, so its middle is at 63, 46 before FRAME is added.
  ornaments: (art) => ({
    rows: { art: [art('mb_3'), UPRIGHT], thick: 84 },
    columns: { art: [art('xc_4')], thick: 76, each: true },
    corners: [[art('jiao'), 'topLeft', -30, 26, 96, 96]],
  }),
})

/** The last board of each match, before a picture that changes each time. Its pieces never look chosen. */
export const plain: World = {
  ...THEMES.plain,
  trims: undefined,
  light: [start('startimg/sudu_pic_di_02_9x9')],
  dark: [start('startimg/sudu_pic_di_01_9x9')],
  title: start('startimg/sudu_pic_title'),
  reset: games('sudu_btn_reset'),
  over: games('sudu_btn_queding'),
  digits: { ...STYLES.plain, plain: true },
  button: THEMES.plain.slot,
  ornaments: {
    stand: [start('startimg/sudu_pic_dizuo'), LYING],
    bar: [start('startimg/sudu_pic_line_01'), UPRIGHT],
    corners: [
      [start('startimg/sudu_pic_kong2'), 'bottomLeft', 38, -34, 32, 32],
      [start('startimg/sudu_pic_kong2'), 'bottomRight', -38, -34, 32, 32],
    ],
  },
}

/** The plain board with larger cells, which leave no room for letters and numbers beside them. */
export const large: World = {
  ...plain,
  rows: undefined,
  columns: undefined,
  plates: {
    6: [
      [48, 18, 786, 794],
      [832, 19, 390, 795],
    ],
  },
  digits: {
    cell: start('startimg/sudu_pic_nb_zise_3x3'),
    piece: start('startimg/sudu_pic_nb_baise_3x3'),
    sheet: '12345',
    plain: true,
  },
}
