/*
 * Maps output paths to the recipes for what lies over the pet's rooms: the signs of its needs, the
 * ring around its head, the bars, the doors and tools, and the tray. The pictogram of a need comes
 * from needs, so the icon for food, washing or rest is the same one that stands on the door
 * leading there. Small helpers fix the size of each family of pictures, so one change there
 * resizes the whole family.
 */
import type { Recipes } from '../../../../book.ts'
import { badge, board, disc } from '../../../../kit/controls/controls.ts'
import { at, share } from '../../../../kit/drawing.ts'
import { C, type Colour, paints } from '../../../../kit/palette.ts'
import { alarm, careButton, glass, needs, ring, ringGround, water } from '../../../../kit/pet/care.ts'
import { pet } from '../../../../kit/pet/pet.ts'
import { pictogram } from '../../../../kit/pictograms.ts'
import { glyphs, picture } from '../../../../kit/picture.ts'
import { area, arrow } from '../../../../kit/shapes.ts'
import { words } from '../../../../kit/words.ts'

const pets = (name: string) => `ql_sprite/public/${name}.png`
const icon = (name: string) => picture(116, 116, pictogram(name))
/**
 * Leaves the colour of careButton at its default; the shop button calls careButton itself because
 * it wants yellow.
 */
const button = (sign: string) => picture(170, 180, careButton(sign))
/**
 * The base style for digits, spread and partly replaced where it is used: one set takes size 44,
 * the other the outline C.ink.
 */
const white = { fill: '#fff', outline: paints.orange.edge, size: 40 }
/**
 * Shrinks the finger towards the middle of its lower edge. The numbers are shares of the picture:
 * at 0.9 it starts at 0.05 and 0.1, so in 150 pixels it is 135 wide, 7.5 from either side and 15
 * from the top. At 1 it fills the picture.
 */
const hand = (scale: number) =>
  picture(150, 150, share((1 - scale) / 2, 1 - scale, scale, scale, pictogram('backhand-index-pointing-up')))

/** What lies over the pet's rooms, and the tray of what the child has. */
export default {
  [pets('need_glass')]: picture(160, 160, glass),
  [pets('jsjm_pic_zhuangtai_lv')]: picture(160, 150, water('green')),
  [pets('jsjm_pic_zhuangtai_hong')]: picture(160, 150, water('red')),
  [pets('jsjm_pic_jg')]: picture(180, 180, alarm),
  [pets('icon_baoshi')]: icon(needs.food),
  [pets('icon_xinqing')]: icon(needs.mood),
  [pets('icon_qingjie')]: icon(needs.clean),
  [pets('icon_tili')]: icon(needs.rest),
  [pets('icon_zhihui')]: icon(needs.wisdom),
  [pets('gain')]: picture(136, 84, badge('orange')),
  [pets('shuzi_baise_new')]: glyphs(34, 50, '0123456789+', { ...white, size: 44 }),
  [pets('menu_font_09')]: glyphs(30, 44, '1234567890x', (sign) =>
    words(sign === 'x' ? '×' : sign, { ...white, outline: C.ink }),
  ),

  [pets('head_ground')]: picture(240, 240, ringGround),
  [pets('head_ring')]: picture(240, 232, ring),
  [pets('portrait')]: picture(
    380,
    380,
    area(paints.green.pale, 80),
    share(0.1, 0.08, 0.8, 0.84, pet({ mood: 'happy', pose: 'wave' })),
  ),
  [pets('star')]: icon('star'),
  [pets('purse')]: picture(320, 112, board(), at(24, 16, 70, 70, pictogram('star'))),
  [pets('bar')]: picture(60, 44, area('#DCE9EF')),
  ...Object.fromEntries(
    Object.entries({ blue: 'blue', orange: 'orange', red: 'red', cyan: 'green', yellow: 'yellow' }).map(
      ([name, colour]) => [pets(`bar_${name}`), picture(60, 44, area(paints[colour as Colour].face))],
    ),
  ),

  // Ways
  [pets('door_home')]: button('house-with-garden'),
  [pets('door_meal')]: button(needs.food),
  [pets('door_wash')]: button(needs.clean),
  [pets('door_bed')]: button(needs.rest),
  [pets('tool_tasks')]: button('clipboard'),
  [pets('tool_bag')]: button('backpack'),
  [pets('tool_help')]: button('clapper-board'),
  [pets('fold')]: picture(120, 128, disc(arrow(90), 'blue')),
  [pets('unfold')]: picture(120, 128, disc(arrow(-90), 'blue')),
  [pets('menu_btn_back')]: picture(140, 149, disc(arrow(180), 'blue')),

  // The tray
  [pets('jsjm_pic_djmb')]: picture(220, 230, board()),
  [pets('jsjm_pic_wpbg')]: picture(131, 129, area('#E3F2FA', 32)),
  [pets('jsjm_pic_wpbg_xuanzhong')]: picture(
    131,
    129,
    (w, h) =>
      `<rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="29" fill="#fff" stroke="${paints.orange.face}" stroke-width="8"/>`,
  ),
  [pets('count')]: picture(84, 52, badge('green')),
  [pets('jsqje_btn_left.')]: picture(110, 117, disc(arrow(180), 'blue')),
  [pets('jsqje_btn_shop')]: picture(170, 180, careButton('shopping-cart', 'yellow')),
  [pets('jsqje_pic_shouzhi')]: hand(1),
  [pets('jsqje_pic_shouzhi2')]: hand(0.9),
} satisfies Recipes
