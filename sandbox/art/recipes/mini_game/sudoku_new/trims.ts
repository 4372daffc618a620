/*
 * Builds the decorative pictures for six numbered sets of the puzzle and exports them as a map
 * from file path to picture. Small helpers make bars, rivets, petals and plant pictograms from a
 * palette colour, and `scene` turns the short names of one set into full paths. Bar sizes are
 * worked out from a border string, so the string and the picture's size change together.
 */
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { type Colour, mix, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { type Picture, picture } from '../../../kit/picture.ts'
import { area } from '../../../kit/shapes.ts'

// Small pictures round the boards' plates: quiet, as the puzzle is what a child looks at.

const soft = (colour: Colour) => mix(paints[colour].face, '#FFFFFF', 0.35)

/** A bar with an edge below. Lying ones keep their height, standing ones their width. */
const bar =
  (face: string, edge: string): Drawing =>
  (w, h) =>
    layers(area(edge, 20), at(3, 2, w - 6, h - 7, area(face, 17)))(w, h)
/**
 * Takes only the second and fourth of the four border numbers and leaves 8 pixels between them.
 * '0,30,0,31' gives 31 + 8 + 30 = 69 wide, with the height fixed at 40. In `bar` the face stops 5
 * pixels above the bottom, and that strip is the edge that shows.
 */
const lying = (borders: string, colour: Colour): Picture => {
  const [, right, , left] = borders.split(',').map(Number)
  return picture(left + 8 + right, 40, bar(soft(colour), paints[colour].edge))
}
/**
 * The first and third numbers count here: '32,0,42,0' gives a height of 32 + 8 + 42 = 82 at a
 * fixed width of 44. The soft tone is the edge here, round a pale face, where a lying bar has it
 * as its face.
 */
const standing = (borders: string, colour: Colour): Picture => {
  const [top, , bottom] = borders.split(',').map(Number)
  return picture(44, top + 8 + bottom, bar(paints[colour].pale, soft(colour)))
}

/**
 * The white part comes second so that it lies on the coloured one; it leaves 4 pixels at the
 * sides, 3 above and 5 below.
 */
const rivet = (colour: Colour) => picture(20, 20, area(paints[colour].edge), at(4, 3, 12, 12, area('#FFFFFF')))
/** Petals round a column's number. */
const petals = picture(
  92,
  92,
  ...Array.from({ length: 8 }, (_, i) => {
    // Eight steps of 45 degrees. Each petal is 28 wide and starts from 32, so its middle circles
    // round 46, the centre of the 92 picture. At a reach of 31 the petals span 1 to 91 and just
    // stay inside.
    const [x, y] = [Math.cos((i * Math.PI) / 4), Math.sin((i * Math.PI) / 4)]
    return at(32 + x * 31, 32 + y * 31, 28, 28, area(soft('orange')))
  }),
)
const grows = (name: string) => picture(64, 64, pictogram(name))

/**
 * The number only picks the folder: name `sd1_pic_cl3` in scene 1 becomes
 * `new_sudoku/config_1/sd1_pic_cl3.png`. As the sets are spread into one object, the folder also
 * keeps equal names in two sets from replacing each other.
 */
const scene = (number: number, names: Record<string, Picture>) =>
  Object.fromEntries(Object.entries(names).map(([name, of]) => [`new_sudoku/config_${number}/${name}.png`, of]))

export default {
  ...scene(1, {
    sd1_pic_yy: picture(291, 40, area('#7A5A3C', 20, 0.25)),
    sd1_pic_d2: picture(65, 40, area(paints.brown.edge, 20)),
    sd1_pic_d1: picture(63, 40, area(paints.brown.face, 20)),
    sd1_pic_qz: standing('32,0,42,0', 'orange'),
    sd1_pic_xx: picture(40, 22, area(soft('orange'), 8)),
    sd1_pic_cl888: picture(82, 82, area(paints.orange.pale), at(5, 5, 72, 72, area(soft('orange')))),
    sd1_pic_borad_dky: standing('76,0,81,0', 'orange'),
    sd1_pic_bk: lying('0,30,0,31', 'orange'),
    sd1_pic_dz1: rivet('orange'),
    sd1_pic_cl3: petals,
    sd1_pic_cl1: grows('lady-beetle'),
    sd1_pic_cl5: grows('cherry-blossom'),
    sd1_pic_cl2: grows('sunflower'),
    sd1_pic_cl: grows('herb'),
    sd1_pic_cl6: grows('sunflower'),
    sd1_pic_dz2: rivet('orange'),
  }),
  ...scene(2, {
    sd2_pic_dk99: lying('0,34,0,33', 'blue'),
    sd2_pic_st: grows('snowflake'),
    sd2_pic_st2: grows('snowflake'),
  }),
  ...scene(3, {
    sd3_pic_jxb: lying('0,30,0,30', 'green'),
    sd3_pic_llt2222: standing('46,0,42,0', 'green'),
    sd3_pic_hg: lying('0,20,0,18', 'green'),
    sd3_pic_d: rivet('green'),
    sd3_pic_zs1: grows('tulip'),
    sd3_pic_zs3: grows('tulip'),
    sd3_pic_zs4: grows('four-leaf-clover'),
  }),
  ...scene(4, {
    sd4_pic_yy1: lying('0,30,0,30', 'pink'),
    sd4_pic_zz: standing('30,0,30,0', 'pink'),
    sd4_pic_y6: lying('0,20,0,20', 'pink'),
    sd4_pic_y5: grows('cherry-blossom'),
  }),
  ...scene(5, {
    shudu_pic4_guandizuo: lying('0,30,0,30', 'purple'),
    shudu_pic4_zimudikuang: standing('53,0,53,0', 'purple'),
    shudu_pic4_shuzidikuang: lying('0,45,0,47', 'purple'),
    shudu_pic4_guan: lying('0,20,0,20', 'purple'),
    shudu_pic4_bk_shang: grows('star'),
  }),
  ...scene(6, {
    shudu_pic6_zidikuang: standing('35,0,35,0', 'green'),
    shudu_pic6_shuzizimudikuang: lying('0,49,0,49', 'green'),
    shudu_pic6_guan: lying('0,20,0,20', 'yellow'),
    shudu_pic6_you: rivet('yellow'),
    shudu_pic6_zhuangshi1: grows('maple-leaf'),
    shudu_pic6_zhuangshi2: grows('mushroom'),
    shudu_pic6_dikuangshang: grows('chestnut'),
    shudu_pic6_dikuanggezi: picture(22, 22, area(paints.yellow.edge)),
  }),
} satisfies Recipes
