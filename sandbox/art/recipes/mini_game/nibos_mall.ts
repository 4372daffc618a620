/*
 * Makes the pictures of the mall, from its walls and buttons to the goods, the bill, the wishes
 * and the backpack, along with one spoken line. Short helpers turn a name into a full path, and
 * others wrap a common kind of picture, such as an icon, a round button or a banner. The default
 * export joins the two into one object from path to recipe, partly written out and partly built
 * from lists. Much of it is plain stretching pieces; the pictures with more in them are drawn by
 * the functions ahead of the export.
 */
import type { Recipes } from '../../book.ts'
import { badge, button, disc, row, stretching, stretchingAs, worded } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../../kit/drawing.ts'
import { drawnAs, peek } from '../../kit/figures/characters.ts'
import { C, type Colour, paints } from '../../kit/palette.ts'
import { pet } from '../../kit/pet/pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, cloud, mark } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'
import { chest } from '../../kit/things/chest.ts'
import { awning, coin, shopWall } from '../../kit/things/shop.ts'
import { words } from '../../kit/words.ts'

/**
 * This and the next six helpers each stand for one folder. A short name means something only
 * together with its helper: main('img_2') is the picture for no wishes, shared('img_2') a thin
 * orange bar. Since the keys are computed, TypeScript does not report a path that is used twice;
 * the later entry would simply replace the earlier.
 */
const main = (name: string) => `nibos_mall/mall_main/${name}.png`
const wide = (name: string) => `nibos_mall/mall_main_pc/${name}.png`
const shared = (name: string) => `nibos_mall/mall_public/${name}.png`
const details = (name: string) => `nibos_mall/goods_details/${name}.png`
const bill = (name: string) => `nibos_mall/mall_bill/${name}.png`
const wish = (name: string) => `nibos_mall/wish_goods/${name}.png`
/**
 * The backpack's pictures lie under game_res, apart from the mall's own folders.
 */
const pack = (name: string) => `game_res/game_pack/page/${name}.png`

/**
 * Also the plain partner of a chosen tab: both are given the same pictogram, as with img_55 and
 * img_54, so a new symbol has to be changed in both entries.
 */
const icon = (name: string) => picture(96, 96, pictogram(name))
/** A tab that is chosen; its words lie over it. */
const chosenTab = (name: string) => picture(356, 121, button('orange'), at(38, 16, 80, 80, pictogram(name)))
/**
 * Takes the name of a pictogram or a drawing of one's own. Such drawings, like the plus and the
 * minus, are best written as shares of the width and height they are handed, since the disc
 * decides how large they are. The minus starts at 0.43 of the height and is 0.14 high, so its
 * middle falls on 0.5.
 */
const round = (name: string | Drawing, colour: Colour = 'cream') => picture(150, 150, disc(name, colour))

/** A frame in the colour of its ground, so that only the round corners of the picture beneath are seen. */
const frame = (ground: string) =>
  picture(
    120,
    120,
    (w, h) =>
      `<path fill-rule="evenodd" fill="${ground}" d="M0 0H${w}V${h}H0Z M8 40A32 32 0 0 1 40 8H${w - 40}A32 32 0 0 1 ${w - 8} 40V${h - 40}A32 32 0 0 1 ${w - 40} ${h - 8}H40A32 32 0 0 1 8 ${h - 40}Z"/>`,
  )

/** The mall's shelf: wood round a white back. */
const shelf = picture(
  240,
  240,
  (w, h) =>
    `<rect width="${w}" height="${h}" rx="60" fill="#A5694F"/><rect width="${w}" height="${h - 14}" rx="60" fill="#D9A066"/>`,
  (w, h) => `<rect x="24" y="24" width="${w - 48}" height="${h - 62}" rx="40" fill="#FBEFD9"/>`,
)

/**
 * Keeps the boards of mall_main and mall_main_pc in the same colours, although their numbers
 * differ: food is img_37 in one and img_1 in the other. Without as const the values would widen to
 * plain strings and no longer count as colours.
 */
const showcase = { food: 'green', clean: 'blue', story: 'purple' } as const

/** Somebody who has an idea: nothing is wished for yet. */
const noWish = picture(300, 300, at(0, 20, 300, 280, drawnAs('thinking-face')), at(200, 0, 100, 100, pictogram('star')))

/** Ground under a good's picture. */
const ware = (name: string, colour: Colour = 'yellow') =>
  picture(
    780,
    500,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].pale}"/>`,
    (w, h) =>
      `<ellipse cx="${w / 2}" cy="${h / 2}" rx="250" ry="210" fill="#fff" opacity=".75"/><ellipse cx="${w / 2 + 10}" cy="432" rx="180" ry="20" fill="${paints[colour].face}" opacity=".4"/>`,
    at(220, 78, 340, 340, pictogram(name)),
  )

/**
 * Each key serves twice, as the pictogram's name and as part of the file name, so it must be a
 * pictogram that exists. Every good gives four pictures: kite makes kite.png on its own blue,
 * kite_pink.png, kite_blue.png and details_kite.png. The pink and blue ones change only the
 * ground, not the thing itself, so for a good whose own colour is blue two of the files show the
 * same picture.
 */
const wares: Record<string, Colour> = {
  'teddy-bear': 'pink',
  kite: 'blue',
  'artist-palette': 'yellow',
  robot: 'purple',
  'soccer-ball': 'green',
  backpack: 'orange',
  crayon: 'yellow',
  'yo-yo': 'pink',
  telescope: 'purple',
  skateboard: 'blue',
  'puzzle-piece': 'green',
}

/**
 * Symbol on the left, words on the right in a box from x 560 to 1340. The size of the letters is
 * fixed at 70, so a longer text has to be checked against those 780 units. The same layout serves
 * the details of every good and the picture of how the mall works.
 */
const told = (name: string, colour: Colour, text: string) =>
  picture(
    1400,
    620,
    area(paints[colour].pale, 60),
    at(90, 110, 400, 400, pictogram(name)),
    at(560, 200, 780, 220, words(text, { size: 70 })),
  )

/**
 * The cloud is drawn before the words because their boxes overlap: the cloud begins at x 700 and
 * the words may reach 790. The gift starts at 820, clear of both. White letters get an outline in
 * the darker edge colour, which sets them off from the coloured ground.
 */
const banner = (name: string, colour: Colour, text: string) =>
  picture(
    1000,
    170,
    (w, h) => `<rect width="${w}" height="${h}" fill="${paints[colour].face}"/>`,
    at(700, 20, 120, 76, cloud(0.5)),
    at(60, 15, 140, 140, pictogram(name)),
    at(230, 35, 560, 100, words(text, { size: 72, fill: '#fff', outline: paints[colour].edge })),
    at(820, 15, 140, 140, pictogram('wrapped-gift')),
  )

/** How stars are earned, told in pictures. */
const starRules = () => {
  // Pictogram, text and number of stars for each row. The numbers are only painted into the
  // picture and are read from nowhere else, so they have to be kept equal by hand to what is
  // really given. The as const lets each place in a row keep its own type; otherwise every item
  // would be a string or a number.
  const lines = [
    ['school', '按时来上课', 10],
    ['pencil', '做完课后练习', 20],
    ['trophy', '在竞技场得分', 15],
    ['heart-with-ribbon', '好好照顾精灵', 5],
  ] as const
  // Rows are 270 high and start 300 apart, at y 30, 330, 630 and 930, so the last ends at 1200
  // within the height of 1240. A fifth would start at 1230 and needs a taller picture. The places
  // of symbol, text and star are counted from the row's own corner, not from the picture's, so a
  // row moves as one.
  return picture(
    1510,
    1240,
    ...lines.map(([name, text, stars], i) =>
      at(
        30,
        30 + i * 300,
        1450,
        270,
        row(),
        at(60, 45, 180, 180, pictogram(name)),
        at(290, 80, 720, 110, words(text, { size: 76 })),
        at(1080, 65, 140, 140, pictogram('star')),
        at(1220, 75, 200, 120, words(`+${stars}`, { size: 88 })),
      ),
    ),
  )
}

/**
 * Some entries rest on sums. In img_60 the angle step 1.257 is about a fifth of a full turn, so
 * five sparkles stand evenly on a circle of 180; their corner is set from 190, which is the centre
 * 220 less half of their 60. In img_bubble the tail begins inside the body, at x 34 and 44 against
 * the body's edge at 24, and has the same fill, so no seam shows. The bill's left buttons come
 * from a small loop: img_left_0_0 and img_left_1_0 are white, those ending in _1 yellow.
 */
export default {
  // The shop itself
  [shared('img_3')]: picture(2048, 1536, shopWall),
  [shared('img_bg_pc')]: picture(1920, 1000, shopWall),
  [shared('awning')]: picture(2088, 262, awning('red')),
  [shared('title')]: stretching('button', 'orange'),
  [shared('peek')]: picture(340, 266, peek('cat', { mood: 'happy' })),
  [shared('shelf')]: shelf,
  [shared('wish')]: stretching('board', 'pink'),
  [shared('purse')]: stretching('badge', 'white'),
  [shared('img_32')]: round(arrow(180), 'blue'),
  [shared('img_31')]: picture(96, 96, coin),
  [shared('img_2')]: picture(40, 6, (w, h) => `<rect width="${w}" height="${h}" rx="3" fill="#EF713A"/>`),
  [shared('img5')]: frame('#F4FAFD'),
  [shared('corners')]: frame(C.paper),
  [shared('img_13')]: stretchingAs(button('grey', { quiet: true })),
  [shared('img_14')]: stretching('button', 'green'),
  [shared('img_25')]: stretching('button', 'yellow'),
  [shared('img_26')]: stretchingAs(button('blue', { quiet: true })),
  [shared('img_33')]: stretching('button', 'orange'),
  [shared('img_34')]: stretching('button', 'blue'),
  [shared('img_36')]: stretching('row', 'orange'),
  [shared('img_46')]: picture(300, 300, drawnAs('magnifying-glass-tilted-left')),
  [shared('img_47')]: stretching('row', 'white'),
  [shared('img_bg_income')]: picture(60, 60, area('#FFFFFF', 20)),
  [shared('img_mask2')]: picture(60, 60, (w, h) => `<rect width="${w}" height="${h}" fill="#2B4A5A" opacity=".55"/>`),

  // Its tabs, cards and small things
  [main('img_1')]: picture(
    200,
    200,
    at(10, 60, 180, 84, badge('red'), at(14, 12, 152, 48, words('抢完啦', { size: 42, fill: '#fff' }))),
  ),
  [main('img_2')]: noWish,
  [main('img_9')]: round('receipt'),
  [main('img_11')]: round('open-book'),
  [main('img_17')]: icon('loudspeaker'),
  [main('img_21')]: picture(60, 60, arrow(90, C.ink)),
  [main('img_28')]: picture(96, 96, pictogram('star')),
  [main('img_32')]: picture(661, 36, area('#FFFDF6', 18)),
  [main('img_34')]: stretching('row', 'white'),
  [main('img_35')]: stretching('board', 'white'),
  [main('img_36')]: stretching('button', 'white'),
  [main('img_44')]: picture(330, 116, worded('全部心愿', 'orange')),
  [main('img_45')]: round('speaker-high-volume', 'orange'),
  [main('img_46')]: picture(112, 48, area('#FFFDF6', 24)),
  [main('img_47')]: stretching('button', 'brown'),
  [main('img_54')]: chosenTab('wrapped-gift'),
  [main('img_55')]: icon('wrapped-gift'),
  [main('img_53')]: chosenTab('red-apple'),
  [main('img_49')]: icon('red-apple'),
  [main('img_52')]: chosenTab('soap'),
  [main('img_48')]: icon('soap'),
  [main('img_51')]: chosenTab('radio'),
  [main('img_50')]: icon('radio'),
  [main('img_56')]: picture(
    220,
    220,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="${paints.yellow.pale}"/>`,
  ),
  [main('img_57')]: stretching('row', 'white'),
  [main('wallet')]: stretching('board', 'yellow'),
  [main('img_37')]: stretching('board', showcase.food),
  [main('img_39')]: stretching('board', showcase.clean),
  [main('img_38')]: stretching('board', showcase.story),
  [wide('img_1')]: stretching('board', showcase.food),
  [wide('img_4')]: stretching('board', showcase.clean),
  [wide('img_2')]: stretching('board', showcase.story),
  [wide('img_3')]: stretching('board', 'pink'),
  'nibos_mall/nibos_sound/w1.wav': voice('还没有心愿呢，快去选一件喜欢的商品吧！'),

  'pages/main_ui/assets/img_hei.png': picture(
    20,
    20,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="9" fill="#2B4A5A" opacity=".35"/>`,
  ),
  'pages/main_ui/assets/img_bai.png': picture(
    20,
    20,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="9" fill="#fff" stroke="#36515B" stroke-width="1.5"/>`,
  ),

  // What is bought, and how
  [details('img_58')]: stretching('board', 'white'),
  [details('img_2')]: stretching('board', 'orange'),
  [details('img_22')]: stretching('board', 'yellow'),
  [details('img_59')]: picture(
    300,
    240,
    at(40, 0, 220, 220, pictogram('wrapped-gift')),
    at(190, 130, 100, 100, mark(true)),
  ),
  [details('img_60')]: picture(
    440,
    440,
    (w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="${paints.yellow.pale}"/>`,
    ...[0, 1, 2, 3, 4].map((i) =>
      at(190 + 180 * Math.sin(i * 1.257), 190 - 180 * Math.cos(i * 1.257), 60, 60, pictogram('sparkles')),
    ),
  ),
  [details('minus')]: round(
    (w, h) => `<rect x="${w * 0.2}" y="${h * 0.43}" width="${w * 0.6}" height="${h * 0.14}" rx="6" fill="#fff"/>`,
    'blue',
  ),
  [details('plus')]: round(
    (w, h) =>
      `<path d="M${w * 0.2} ${h / 2}H${w * 0.8}M${w / 2} ${h * 0.2}V${h * 0.8}" stroke="#fff" stroke-width="${w * 0.14}" stroke-linecap="round"/>`,
    'blue',
  ),
  [details('voice')]: round('speaker-high-volume', 'orange'),
  [details('bar')]: picture(80, 252, area('#FFFDF6', 36)),
  [details('img_10')]: icon('red-apple'),
  [details('img_57')]: icon('soap'),
  [details('mood')]: icon('smiling-face-with-hearts'),
  [details('wisdom')]: icon('light-bulb'),

  // The bill, and the wishes
  [bill('img_bg')]: picture(1920, 1000, shopWall),
  [bill('img_bg_ipad')]: picture(2048, 1536, shopWall),
  ...Object.fromEntries(
    [0, 1].flatMap((kind) => [
      [bill(`img_left_${kind}_0`), stretching('button', 'white')],
      [bill(`img_left_${kind}_1`), stretching('button', 'yellow')],
    ]),
  ),
  [bill('img_help')]: round('open-book'),
  [bill('img_top_1_1')]: stretching('row', 'orange'),
  [bill('img_notice_bg')]: stretching('row', 'white'),
  [bill('img_bg_item')]: stretching('row', 'white'),
  [bill('treasure')]: picture(
    300,
    330,
    at(0, 55, 300, 275, chest('brown', true)),
    at(32, 36, 90, 90, coin),
    at(105, 0, 90, 90, coin),
    at(178, 36, 90, 90, coin),
  ),
  [bill('img_type_0')]: picture(120, 120, disc(coin, 'green')),
  [bill('img_empty')]: picture(400, 400, at(20, 20, 360, 360, pet({ mood: 'happy' }))),
  [bill('img_go')]: stretching('button', 'green'),
  // Between the shapes of all screens, as it fills each of them.
  [wish('img_bg1_iphone')]: picture(
    1024,
    640,
    (w, h) =>
      `<defs><linearGradient id="eve" x2="0" y2="1"><stop stop-color="#7FD0FF"/><stop offset="1" stop-color="#FFE3EC"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#eve)"/>${at(90, 110, 130, 82, cloud(0.7))(0, 0)}${at(780, 80, 160, 100, cloud(0.7))(0, 0)}`,
  ),
  [wish('img_bg2_iphone')]: picture(
    1012,
    160,
    (w, h) =>
      `<path d="M0 70 Q${w * 0.25} 0 ${w * 0.5} 50 T${w} 40 V${h} H0Z" fill="#A5E36B"/><path d="M0 110 Q${w * 0.3} 60 ${w * 0.6} 100 T${w} 90 V${h} H0Z" fill="#6CC84A"/>`,
  ),
  [wish('img_title')]: stretching('button', 'orange'),
  [wish('notice')]: stretching('row', 'white'),
  [wish('img_arrow')]: round(arrow(0), 'orange'),
  [wish('img_gift')]: picture(240, 240, at(10, 10, 220, 220, pictogram('wrapped-gift'))),
  [wish('img_bubble')]: picture(560, 150, (w, h) =>
    layers(
      at(24, 0, w - 24, h - 14, area('#FFFDF6', 60)),
      () => `<path d="M34 ${h / 2 - 30} L0 ${h / 2 + 14} L44 ${h / 2 + 10}Z" fill="#FFFDF6"/>`,
    )(w, h),
  ),

  // The backpack
  [pack('bb_btn_tab_normal')]: picture(300, 130, button('white')),
  [pack('bb_btn_tab_highlight')]: picture(300, 130, button('orange')),
  [pack('bb_btn_tab_shiwu')]: picture(
    300,
    130,
    share(0.1, 0.2, 0.25, 0.5, pictogram('red-apple')),
    share(0.36, 0.2, 0.5, 0.48, words('食物', { size: 54 })),
  ),
  [pack('bb_btn_tab_qingjieyongping')]: picture(
    300,
    130,
    share(0.1, 0.2, 0.25, 0.5, pictogram('soap')),
    share(0.36, 0.2, 0.5, 0.48, words('清洁', { size: 54 })),
  ),
  [pack('bb_btn_wuping_normal')]: picture(215, 215, row()),
  [pack('bb_btn_wuping_highlight')]: picture(215, 215, row('orange')),
  [pack('vscroll')]: picture(16, 120, area('#DCEAF1', 8)),
  [pack('plate')]: picture(140, 140, area('#FFF3DA', 56)),
  [pack('empty')]: picture(340, 340, at(30, 30, 280, 280, drawnAs('backpack'))),

  // What the mall's server shows
  ...Object.fromEntries(
    Object.entries(wares).flatMap(([name, colour]) => [
      [`pictures/mall/${name}.png`, ware(name, colour)],
      [`pictures/mall/${name}_pink.png`, ware(name, 'pink')],
      [`pictures/mall/${name}_blue.png`, ware(name, 'blue')],
      [`pictures/mall/details_${name}.png`, told(name, colour, '又结实，又好玩')],
    ]),
  ),
  'pictures/mall/how_it_works.png': told('delivery-truck', 'green', '爸爸妈妈确认后送到家'),
  'pictures/mall/star_rules.png': starRules(),
  'pictures/mall/banner_gifts.png': banner('party-popper', 'pink', '新学期礼物'),
  'pictures/mall/banner_sports.png': banner('soccer-ball', 'green', '一起去运动'),
  'pictures/mall/banner_reading.png': banner('books', 'blue', '睡前读一读'),
} satisfies Recipes
