/*
 * Maps image paths to the drawings made for them: worlds, board plates, cell grounds, onlooking
 * animals, titles, rule lines, necklaces and worded buttons. Small helpers above the map each fix
 * the size and build of one sort of picture, and the map supplies colours, borders and words. Cell
 * grounds take the longest way: a number picks a face and a sign from the five areas, the borders
 * give the stretch in the middle, and the sign is scaled into it over a hollow cell. Helpers that
 * fill several paths return small objects, which are spread into the one exported map.
 */
import type { Recipes } from '../../../book.ts'
import { board, button, within, worded } from '../../../kit/controls/controls.ts'
import { sign } from '../../../kit/controls/signs.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { peek, type Who } from '../../../kit/figures/characters.ts'
import { type Place, scene } from '../../../kit/land/scene.ts'
import { C, type Colour, mix } from '../../../kit/palette.ts'
import { numbered, type Picture, picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'
import { bordered, hollow, line, plate } from '../../../kit/things/sudoku.ts'

/** A ground whose sign grows with it, as cells are square. Signs help those who see colours poorly. */
const ground = (borders: string, face: string, mark?: string): Picture => {
  // The order is top, right, bottom, left, as in CSS. '36,40,38,35' gives top 36, right 40, bottom
  // 38 and left 35. All four numbers must be there, since a missing one makes the size below NaN.
  const [top, right, bottom, left] = borders.split(',').map(Number)
  // What the borders leave of the 116 square. '31,31,31,31' leaves 54 by 54, while '36,40,38,35'
  // leaves 41 by 42, so a sign there would be a little taller than wide.
  const [w, h] = [116 - left - right, 116 - top - bottom]
  // The sign is drawn after the cell, or the cell would cover it. It starts where the left and top
  // borders end, so no part of it lies in a corner. Its colour is the cell's own face mixed with
  // ink, which keeps it in the same hue. Without a mark the sign is an empty string and just the
  // plain cell remains.
  return picture(116, 116, hollow(face), at(left, top, w, h, signOf(mark, mix(face, C.ink, 0.3))))
}

/** Simple shapes that differ at a glance. */
const SHAPES: Record<string, string> = {
  dot: '<circle cx="50" cy="50" r="34"/>',
  triangle: '<path d="M50 14 L88 82 H12Z" stroke-width="10"/>',
  square: '<rect x="18" y="18" width="64" height="64" rx="8"/>',
  cross: '<path d="M38 12 H62 V38 H88 V62 H62 V88 H38 V62 H12 V38 H38Z" stroke-width="6"/>',
  pair: '<circle cx="26" cy="50" r="22"/><circle cx="74" cy="50" r="22"/>',
}
/**
 * Returns a drawing that fits a shape to whatever box it is given. The shapes are drawn on a
 * square of 100 units, so a box 54 wide scales them by 0.54. Fill and stroke share one colour, and
 * the stroke is 0 unless a shape sets its own: the triangle and the cross do, which rounds their
 * corners through the round joins. A name must be a key of SHAPES, as the type accepts any string
 * and a wrong one would put the word undefined into the SVG.
 */
const signOf =
  (name: string | undefined, fill: string): Drawing =>
  (w, h) =>
    name
      ? `<g transform="scale(${w / 100} ${h / 100})" fill="${fill}" stroke="${fill}" stroke-linejoin="round" stroke-width="0">${SHAPES[name]}</g>`
      : ''

/** Five grounds that also differ in lightness. */
const AREAS: readonly (readonly [face: string, mark?: string])[] = [
  ['#FFA85C', 'dot'],
  ['#A9DCFF', 'triangle'],
  ['#8FA0F0', 'square'],
  ['#FFE873', 'cross'],
  // Quiet, as it also lies under all of a board; not white, as boards are.
  ['#BDEBC7'],
]
/**
 * Counts from 0 to 4, so callers that count files from 1 subtract 1. The pair from AREAS is spread
 * into face and mark: number 1 becomes '#A9DCFF' with a triangle, and number 4 has a face alone
 * and so no sign. A number beyond 4 throws, as undefined can't be spread into arguments.
 */
const area5 = (borders: string, number: number) => ground(borders, ...AREAS[number])
/**
 * The place in the list picks the ground, not the name in the path: the first path gets the dot,
 * the second the triangle, and the fifth the quiet ground without a sign. Changing the order
 * therefore changes the pictures, and a sixth path would throw in area5. The result is an object,
 * to be spread into the map below.
 */
const cages = (...paths: string[]) =>
  Object.fromEntries(paths.map((path, i) => [`new_sudoku/${path}.png`, area5('31,31,31,31', i)]))

/** Strings and beads of the six necklaces. */
const STRINGS = ['#E8506E', '#2E8FE0', '#1FA463', '#F08A1D', '#8A5BE0', '#8B5E3C']
/**
 * The darker bar is 16 high and the bright one 10 high inside it, set 2 from its top and 4 from
 * its bottom, so the rim is heavier below and the string looks round. At each end 2 units of the
 * rim show.
 */
const string = (colour: string) =>
  picture(60, 22, at(0, 3, 60, 16, area(mix(colour, C.ink, 0.25))), at(2, 5, 56, 10, area(colour)))
/**
 * Three layers, each centred on the one before: a dark rim 3 wide, a ring of the full colour 12
 * wide, and a centre 68 wide that is mixed with much white. The string takes the same colour from
 * STRINGS, so bead and string of one necklace match.
 */
const bead = (colour: string) =>
  picture(
    98,
    98,
    area(mix(colour, C.ink, 0.25)),
    at(3, 3, 92, 92, area(colour)),
    at(15, 15, 68, 68, area(mix(colour, '#FFFFFF', 0.72))),
  )

/** The world of a scene, and who looks over the tray there. */
const world = (path: string, place: Place) => ({ [`new_sudoku/${path}.jpg`]: picture(2048, 1536, scene(place)) })
/**
 * One size and one mood for every onlooker, so the six differ in nothing but the animal.
 */
const friend = (who: Who) => picture(200, 156, peek(who, { mood: 'happy' }))

/** Large enough to hold the kind's name. */
const sheet =
  (colour: Colour, down = 0): Drawing =>
  (w, h) =>
    at(0, down, w, h - down, button(colour))(w, h)

/** The plate with signs has air above it, where its name stands. */
const signBoard = picture(510, 535, at(56, 110, 394, 414, within(44, board('pink'))))

/**
 * Spreads and plain keys share one object, so a path that comes up twice keeps just its last
 * picture, without any error. Callbacks of numbered get the number that replaces the # in the
 * path, counted from 1 here, hence the n - 1 wherever they look into a list. The four config_4
 * grounds made by area5 use numbers 4, 1, 2 and 3; number 0 is left out, and a pink ground without
 * a sign stands beside them. The satisfies at the end checks the map against Recipes yet keeps its
 * exact keys.
 */
export default {
  ...world('config_1/sd1_pic_bj', { ground: 260 }),
  ...world('config_2/sd3_pic_bj', { season: 'winter', ground: 260 }),
  ...world('config_3/sd3_pic_bj', { season: 'summer', ground: 260 }),
  ...world('config_4/sd4_pic_bj', { light: 'dusk', ground: 260 }),
  ...world('config_5/shudu_pic4_bj', { light: 'night', ground: 260 }),
  ...world('config_6/bg', { season: 'autumn', ground: 260 }),
  ...world('main_page/sudu_bg_001', { ground: 300 }),
  ...world('main_page/sudu_bg_002', { season: 'summer', ground: 300 }),
  ...world('main_page/sudu_bg_003', { season: 'autumn', ground: 300 }),
  ...world('main_page/sudu_bg_004', { season: 'winter', ground: 300 }),
  ...world('main_page/sudu_bg_005', { light: 'dusk', ground: 300 }),

  'new_sudoku/config_1/sd1_pic_borad_dk.png': plate('92,95,88,88', 'orange'),
  'new_sudoku/config_2/sd2_pic_borad_dk.png': plate('79,62,79,62', 'blue', '#F2FAFF'),
  'new_sudoku/config_2/sd2_pic_clb.png': plate('80,80,80,80', 'blue', '#F2FAFF'),
  'new_sudoku/config_3/sd3_pic_borad_dk.png': plate('82,135,90,79', 'green', '#F3FDF4'),
  'new_sudoku/config_3/sd3_pic_borad_dk244.png': picture(299, 515, within(64, board('green', '#F3FDF4'))),
  'new_sudoku/config_4/sd4_pic_borad_dk1.png': signBoard,
  'new_sudoku/config_4/sd4_pic_borad_dk2.png': picture(430, 331, board('pink')),
  'new_sudoku/config_5/shudu_pic4_zisedikaung1.png': plate('71,71,71,71', 'purple', '#F8F4FF'),
  'new_sudoku/config_5/shudu_pic4_dikuang2.png': plate('56,56,56,56', 'purple', '#F8F4FF'),
  'new_sudoku/config_6/shudu_pic6_fangxingdikuang1.png': plate('51,51,51,51', 'yellow'),
  'new_sudoku/config_6/shudu_pic6_dikuang2.png': plate('57,45,57,45', 'yellow'),
  'game_res/start_pk/startimg/2kuang.png': plate('125,116,120,118', 'white'),
  'game_res/start_pk/startimg/sudu_pic_jiazi_02.png': plate('102,111,102,104', 'white'),

  'new_sudoku/config_1/sd1_pic_zsk2.png': bordered('37,35,37,36', hollow('#FFEBD8')),
  'new_sudoku/config_2/sd2_pic_ld2.png': bordered('31,39,38,33', hollow('#D9F1FF')),
  'new_sudoku/config_3/sd3_pic_zd.png': bordered('36,36,38,35', hollow('#DDF5E2')),
  'new_sudoku/config_4/sd4_pic_y2.png': bordered('26,26,26,26', hollow('#FFE3EB', 24)),
  'new_sudoku/config_5/v.png': bordered('31,31,31,31', hollow('#E9DFFF')),
  'new_sudoku/config_6/shudu_pic6_jibendikuangyou.png': bordered('41,39,41,39', hollow('#FFF3CB')),
  'game_res/start_pk/startimg/sudu_btn_queding_di.png': picture(120, 118, hollow('#EAF4FA', 34)),

  'new_sudoku/config_1/sd1_pic_cl4.png': friend('fox'),
  'new_sudoku/config_2/sd2_pic_st3.png': friend('panda'),
  'new_sudoku/config_3/sd3_pic_borad_dk3.png': friend('rabbit'),
  'new_sudoku/config_4/sd4_pic_4.png': friend('bear'),
  'new_sudoku/config_5/shudu_pic4_bk_xia.png': friend('koala'),
  'new_sudoku/config_6/shudu_pic6_dikuangshang1.png': friend('fox'),

  'new_sudoku/config_1/sd1_pic_title.png': picture(115, 90, sheet('orange')),
  // Its words are as pale as ice.
  'new_sudoku/config_2/sd2_pic_title.png': picture(360, 104, within(50, board('blue', '#123F73'))),
  'new_sudoku/config_3/sd3_pic_bt.png': picture(102, 103, sheet('green')),
  'new_sudoku/config_share/55.png': picture(360, 116, within(56, board('orange'))),
  'new_sudoku/config_4/sd4_pic_title.png': picture(360, 116, sheet('pink')),
  'new_sudoku/config_5/shudu_pic4_zi_dikaung.png': picture(360, 116, sheet('purple')),
  'new_sudoku/config_6/shudu_pic6_zi_dikaung.png': picture(360, 116, sheet('green')),

  ...numbered('new_sudoku/config_share/g#.png', 1, 6, (n) =>
    line(['#EF713A', '#2E8FE0', '#149D7D', '#D9506A', '#7E5BE0', '#C98300'][n - 1]),
  ),
  'game_res/start_pk/startimg/sudu_pic_line.png': line('#7FA9BF'),

  'new_sudoku/config_1/sd1_pic_hsk.png': ground('36,40,38,35', '#FFC24D'),
  'new_sudoku/config_1/sd1_pic_hsk2.png': picture(76, 76, hollow('#FFC24D', 16)),
  'new_sudoku/config_1/sd1_pic_borad_0222.png': picture(74, 74, hollow('#FFF1E3', 16)),
  'new_sudoku/config_2/sd2_pic_lld.png': ground('50,46,40,49', '#6EC1FF'),
  'new_sudoku/config_2/sd1_pic_change_3.png': ground('32,35,33,33', '#E6F5FF'),
  'new_sudoku/config_2/sd2_pic_9901.png': picture(73, 73, hollow('#6EC1FF', 16)),
  'new_sudoku/config_2/sd2_pic_99.png': picture(73, 73, hollow('#E6F5FF', 16)),
  'new_sudoku/config_3/sd3_pic_bd.png': ground('37,33,34,41', '#E4F5E6'),
  'new_sudoku/config_3/sd3_pic_99jc.png': picture(76, 76, hollow('#FFC24D', 16)),
  'new_sudoku/config_3/sd3_pic_99.png': picture(75, 75, hollow('#E4F5E6', 16)),
  ...numbered('new_sudoku/config_1/sd1_pic_change_#.png', 1, 5, (n) => area5('38,37,37,36', n - 1)),
  'game_res/start_pk/startimg/sudu_pic_di_01_9x9.png': picture(90, 90, hollow('#D3ECFB', 20)),
  'game_res/start_pk/startimg/sudu_pic_di_02_9x9.png': picture(90, 90, hollow('#FFE6CC', 20)),

  // The first two also lie under boards without cages, so they are quiet.
  'new_sudoku/config_4/sd4_pic_change_1.png': ground('31,31,31,31', '#FFCBD6'),
  'new_sudoku/config_4/sd4_pic_y3.png': area5('31,31,31,31', 4),
  'new_sudoku/config_4/sd4_pic_y7.png': area5('31,31,31,31', 1),
  'new_sudoku/config_4/sd4_pic_y8.png': area5('31,31,31,31', 2),
  'new_sudoku/config_4/sd4_pic_y9.png': area5('31,31,31,31', 3),
  ...cages(...['haung', 'lan', 'fen', 'lv', 'zi'].map((name) => `config_5/shudu_pic4_shashou${name}`)),
  ...cages(
    ...['6_shashoufen', '6_shashouhaung', '6_shashoulv', '6_shashouzi', '_shashoulan'].map(
      (name) => `config_6/shudu_pic${name}`,
    ),
  ),
  'new_sudoku/config_4/sd4_pic_y4.png': ground('31,31,31,31', '#7FB8FF', 'pair'),
  'new_sudoku/config_5/shudu_pic4_jioudikaung1.png': ground('31,31,31,31', '#FFC24D', 'pair'),
  'new_sudoku/config_5/shudu_pic4_jioudikaung2.png': ground('31,31,31,31', '#EFE8FF'),
  'new_sudoku/config_6/shudu_pic6_jiou1.png': ground('31,31,31,31', '#7FB8FF', 'pair'),
  'new_sudoku/config_6/shudu_pic6_jiou.png': ground('31,31,31,31', '#FFF3CB'),

  'new_sudoku/config_share/sd4_pic_jt.png': picture(44, 48, sign('>', C.ink)),
  ...numbered('new_sudoku/config_1/x#.png', 1, 6, (n) => string(STRINGS[n - 1])),
  ...numbered('new_sudoku/config_1/d#.png', 1, 6, (n) => bead(STRINGS[n - 1])),

  'new_sudoku/config_share/sd1_button_01.png': picture(270, 110, worded('完成啦')),
  'new_sudoku/config_share/sd1_button_02.png': picture(136, 92, worded('重来', 'blue')),
  'new_sudoku/config_share/back1.png': picture(136, 92, worded('撤回', 'yellow')),
  'new_sudoku/config_share/sd1_button_022.png': picture(136, 92, worded('重来', 'blue')),
  'new_sudoku/config_share/back111.png': picture(136, 92, worded('撤回', 'yellow')),
} satisfies Recipes
