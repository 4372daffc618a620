/*
 * Builds the pictures and sounds of the match under game_res/start_pk, along with two shared
 * buttons. A world is described by a few colours, a place and the names of its cells, and one
 * function turns that into its whole folder: background, title, plates, cells, marks, line and
 * buttons. Whatever differs too much between folders, such as strips, signs and digits, is listed
 * on its own after the four worlds. All of it is spread into one map, so paths must stay distinct.
 */
import type { Recipes } from '../../../book.ts'
import { worded } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers, turned } from '../../../kit/drawing.ts'
import { type Place, scene } from '../../../kit/land/scene.ts'
import type { Colour } from '../../../kit/palette.ts'
import { mix, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, numbered, picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'
import { voice } from '../../../kit/sound/sounds.ts'
import { given, hollow, line, marks, NINE, own, plate, ring, SIX, tiles } from '../../../kit/things/sudoku.ts'

// The boards of the old sudoku match: four worlds with a folder each, and a plain one for its last boards.

interface World {
  /**
   * Picks an entry of paints: its face colours the marks and its edge the line between boxes. The
   * title and the plates take the same colour.
   */
  colour: Colour
  /**
   * The inside of both plates, a very pale shade that suits the colour.
   */
  body: string
  /**
   * Handed to scene as it is, for the background.
   */
  place: Place
  /** Grounds of cells; neighbouring boxes differ. */
  cells: Record<string, string>
  /**
   * A cell that stands apart from those of the board. The radius is 34 if left out; 60 is half of
   * its 120 and makes it a full circle, as in 6x6.
   */
  slot: [name: string, face: string, radius?: number]
  /**
   * The last part of the file name of the line, not its look. It is 'xian' if left out, and 4x4
   * alone sets another.
   */
  line?: string
}

/**
 * Used for each world and once more for sudu_pic_title, so all titles have one size and the same
 * words.
 */
const titled = (colour: Colour) => picture(400, 100, worded('数独小比赛', colour))

/**
 * Returns a map of paths for one folder. The field line is renamed to between here, as line is
 * also the function that draws it.
 */
const world = (folder: string, { colour, body, place, cells, slot, line: between = 'xian' }: World): Recipes => {
  // Adds both the folder and the shudu_pic_ prefix: 'zm' in '5x5' becomes
  // game_res/start_pk/5x5/shudu_pic_zm.png. Paths that begin with sudu_ can't be made with it and
  // go through start instead.
  const path = (name: string) => `game_res/start_pk/${folder}/shudu_pic_${name}.png`
  // The strong and the dark shade of one paint, so marks and lines follow the world's colour
  // without being named in its description.
  const { face, edge } = paints[colour]
  // The background is a jpg, and replace changes just the first 'png' in the path, so neither a
  // folder nor a name may contain these letters. Cells are spread in after the slot: a cell of the
  // same name would take its place without an error. The two plates are alike, and so are the
  // three sets of marks, as each has a file name of its own to fill.
  return {
    [path('bj').replace('png', 'jpg')]: picture(2048, 1536, scene(place)),
    [path('title')]: titled(colour),
    [path('mb_1')]: plate('95,95,95,95', colour, body),
    [path('mb_2')]: plate('95,95,95,95', colour, body),
    [path(slot[0])]: picture(120, 120, hollow(slot[1], slot[2] ?? 34)),
    [path('zm')]: marks(NINE, face),
    [path('sz')]: marks(NINE, face),
    [path('shuzi')]: marks(NINE, face),
    [path(between)]: line(edge),
    ...Object.fromEntries(
      Object.entries(cells).map(([name, ground]) => [path(name), picture(116, 116, hollow(ground))]),
    ),
    [path('queding')]: picture(270, 110, worded('完成啦')),
    [path('chongzhi')]: picture(270, 110, worded('重来', 'blue')),
  }
}

/** Strips and tags under letters and numbers, and what boards stand on; longer ones are stretched in their middle. */
const slab = (width: number, height: number, colour: Colour, radius = 26) =>
  picture(
    width,
    height,
    area(paints[colour].edge, radius),
    at(0, 0, width, height - 8, area(paints[colour].pale, radius)),
  )
/**
 * A pictogram that fills the whole 120 square, with no ground behind it.
 */
const sign = (name: string) => picture(120, 120, pictogram(name))

/**
 * Takes the folder and the full file name and adds nothing but the root and the ending, unlike
 * path in world.
 */
const start = (path: string) => `game_res/start_pk/${path}.png`

/** The finger's tip is in the upper left corner. */
const finger = pictogram('backhand-index-pointing-up')
/**
 * Turned by -40 degrees, the upright finger leans to the left. The shift of 0.06 keeps it off the
 * edge: for 130 that is 7.8 units. Its size is fixed by the argument and doesn't follow the box it
 * is drawn in.
 */
const pointing = (size: number): Drawing => at(size * 0.06, size * 0.06, size, size, turned(-40, finger))
/**
 * A see-through yellow circle, 60 across, in the upper left corner. In finger_down it is drawn
 * first and the finger is moved by 20 each way, so that the tip comes to lie over the circle. That
 * picture is larger than finger_up, as it needs room for the shift.
 */
const touch: Drawing = layers(at(0, 0, 60, 60, area('#FED836', 30, 0.7)))

/**
 * The folder startimg is filled from two sides, by its world and by single entries below, so a new
 * entry there must not reuse a name that world makes. Tiles whose style is () => ring show the
 * same ring for each character; there the string matters for its length alone, and '1234567' gives
 * seven. The five numbered backgrounds take their season from a list by n - 1, with spring at both
 * ends. Spoken texts get their full stop when the sounds are made, so the table has none.
 */
export default {
  ...world('startimg', {
    colour: 'pink',
    body: '#FFF6F8',
    place: { ground: 260 },
    cells: { fk_3x3: '#FFE3EB' },
    slot: ['fk_di', '#FFD3DE'],
  }),
  ...world('5x5', {
    colour: 'orange',
    body: '#FFFDF6',
    place: { season: 'summer', ground: 260 },
    cells: { fk_5x5: '#FFEBD8' },
    slot: ['fk_2', '#FFE0C2'],
  }),
  ...world('6x6', {
    colour: 'blue',
    body: '#F2FAFF',
    place: { season: 'winter', ground: 260 },
    cells: { fk_1: '#D3ECFB', fk_2: '#FFF3CB' },
    slot: ['yuan', '#C6E7FA', 60],
  }),
  ...world('4x4', {
    colour: 'green',
    body: '#F3FDF4',
    place: { season: 'autumn', ground: 260 },
    cells: { fk2_4x4: '#DDF5E2', fk_4x4: '#FFE6CC' },
    slot: ['fk_di', '#CDEFD5'],
    line: 'fengexian',
  }),
  [start('startimg/shudu_pic_yd')]: slab(80, 80, 'pink', 40),
  [start('startimg/shudu_pic_title_2')]: slab(120, 68, 'pink', 32),
  [start('startimg/shudu_pic_lj')]: picture(54, 32, area(paints.pink.face, 8)),
  [start('5x5/shudu_pic_mb_3')]: slab(84, 120, 'orange', 38),
  [start('5x5/shudu_pic_xc_4')]: slab(76, 76, 'orange'),
  [start('5x5/shudu_pic_xc_1')]: sign('watermelon'),
  [start('5x5/shudu_pic_xc_2')]: sign('tropical-drink'),
  [start('5x5/shudu_pic_xc_3')]: sign('lemon'),
  [start('6x6/shudu_pic_sidai')]: slab(80, 120, 'yellow', 12),
  [start('6x6/shudu_pic_dizuo')]: slab(120, 64, 'blue'),
  [start('6x6/shudu_pic_caihong')]: sign('rainbow'),
  [start('6x6/shudu_pic_bingkuai')]: sign('ice'),
  [start('4x4/shudu_pic_mb_3')]: slab(84, 120, 'green', 38),
  [start('4x4/shudu_pic_xc_4')]: slab(76, 76, 'yellow'),
  [start('4x4/shudu_pic_jiao')]: sign('soccer-ball'),
  [start('startimg/sudu_pic_dizuo')]: slab(120, 64, 'orange'),
  [start('startimg/sudu_pic_line_01')]: picture(
    29,
    120,
    area(mix(paints.orange.face, '#FFFFFF', 0.35), 14),
    at(9, 10, 11, 11, area('#FFFFFF')),
    at(9, 99, 11, 11, area('#FFFFFF')),
  ),
  [start('startimg/sudu_pic_kong2')]: picture(32, 32, area(paints.orange.edge, 16), at(6, 5, 20, 20, area('#fff', 10))),
  ...numbered('game_res/start_pk/startimg/sudu_bg_00#.jpg', 1, 5, (n) =>
    picture(
      2048,
      1536,
      scene({ season: (['spring', 'summer', 'autumn', 'winter', 'spring'] as const)[n - 1], ground: 300 }),
    ),
  ),
  [start('startimg/sudu_pic_title')]: titled('orange'),
  'game_res/game_public/page/sudu_btn_queding.png': picture(270, 110, worded('完成啦')),
  'game_res/game_public/page/sudu_btn_reset.png': picture(270, 110, worded('重来', 'blue')),

  // Digits, as large as their boards need them
  [start('startimg/shudu_pic_tangguo')]: tiles(SIX, given, 160),
  [start('startimg/shudu_pic_tangguo_fg')]: tiles(SIX, own, 160),
  [start('5x5/shudu_pic_guozhi')]: tiles('12345', given, 112),
  [start('5x5/shudu_pic_miaobian')]: tiles('1234567', () => ring, 112),
  [start('6x6/shudu_pic_bingqilin')]: tiles(SIX, given, 124),
  [start('6x6/shudu_pic_bingbang')]: tiles(SIX, given, 92),
  [start('6x6/shudu_pic_wupin_fg')]: tiles('12', () => ring, 124),
  [start('4x4/shudu_pic_qiu')]: tiles(SIX, given, 104),
  [start('4x4/shudu_pic_wupin_fg')]: tiles('12', () => ring, 104),
  [start('startimg/sudu_pic_shuzi_zise')]: tiles(NINE, own),
  [start('startimg/sudu_pic_nb_zise_3x3')]: tiles('12345', given, 180),
  [start('startimg/sudu_pic_nb_baise_3x3')]: tiles('12345', own, 180),
  [start('startimg/clock_digits')]: glyphs(40, 60, '0123456789', { fill: '#CF603A' }),
  [start('startimg/clock_colon')]: glyphs(26, 60, ':', { fill: '#CF603A' }),

  [start('startimg/finger_up')]: picture(156, 135, pointing(130)),
  [start('startimg/finger_down')]: picture(204, 172, touch, at(20, 20, 184, 152, pointing(130))),

  ...Object.fromEntries(
    [
      ['sd3', '每行、每列的数字都不能重复'],
      ['sd4', '每行、每列、每个小方块的数字都不能重复'],
      ['sd5', '每行、每列的数字都不能重复'],
      ['sd6', '每行、每列、每个小方块的数字都不能重复'],
      ['one', '最后一题啦，加油'],
      ['foue', '最后一题啦，加油'],
      ['five', '最后一题啦，加油'],
      ['six', '最后一题啦，加油'],
      ['nine', '每行、每列、每个大方块的数字都不能重复'],
    ].map(([name, text]) => [`game_res/start_pk/bgsound/${name}.wav`, voice(`${text}。`)]),
  ),
} satisfies Recipes
