/*
 * Gathers the pictures for signing in: forms, dialogs, dial codes, agreements and a picture
 * puzzle. Most entries are a single call to the kit; the puzzle takes up most of the code. `gaps`
 * and `scenes` belong together by index: `whole` draws a scene with a dark hole at the gap, and
 * `piece` cuts the same spot out of the same scene. Both go through `part`, `shape` and `large`
 * and reckon the place alike, so the piece fits its hole in form, picture and scale.
 */
import type { Recipes } from '../../book.ts'
import { frame } from '../../kit/controls/card.ts'
import { button, disc, stretching, stretchingAs, worded } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, share } from '../../kit/drawing.ts'
import { drawnAs, peek, type Who } from '../../kit/figures/characters.ts'
import { C, paints } from '../../kit/palette.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { picture } from '../../kit/picture.ts'
import { area, arrow, bubble, cross } from '../../kit/shapes.ts'
import { words } from '../../kit/words.ts'

/** A friend who looks over the panel's edge, 196 pixels down, and the page's title below. */
const title = (text: string, friend: Who) =>
  picture(
    560,
    320,
    at(155, 0, 250, 196, peek(friend, { mood: 'happy' })),
    at(0, 222, 560, 92, words(text, { size: 72 })),
  )

/** Lies over the list below it. */
const bar: Drawing = (w, h) =>
  `<rect width="${w}" height="${h}" fill="#2B5A70" opacity=".12"/><rect width="${w}" height="${h - 6}" fill="#fff"/>`

/** Of a white box on white paper. */
const EDGE = '#B9CFD9'

/**
 * Leaves a margin on all four sides, as a share of the size. With 0.24 in a picture of 96, the
 * margin is about 23 and the drawing about 50. The inset has to stay below 0.5, where nothing
 * would be left for the drawing.
 */
const lone = (drawing: Drawing, inset = 0.2) => share(inset, inset, 1 - 2 * inset, 1 - 2 * inset, drawing)

/**
 * Points down. The stroke's width is a share of the width too, so the form stays the same at other
 * sizes: at 32 by 32 the tip lies at 16 and 21.76 and the stroke is 5.12 wide.
 */
const chevron: Drawing = (w, h) =>
  `<path d="M${w * 0.18} ${h * 0.34} L${w / 2} ${h * 0.68} L${w * 0.82} ${h * 0.34}" stroke="${C.soft}" stroke-width="${w * 0.16}" fill="none" stroke-linecap="round" stroke-linejoin="round"/>`

/** Size of the puzzle's picture and of its piece, as the page shows them. They are drawn twice as large. */
const [WIDTH, HEIGHT, PIECE] = [700, 260, 120]

/** Where the middle of each gap lies, from the middle of the picture's upper edge. The client knows the same places. */
const gaps = [
  { x: 60, y: 137 },
  { x: 240, y: 180 },
  { x: -125, y: 70 },
]

/** Land and sky, and friends that make each part of a picture look different. */
interface Scene {
  /**
   * Fills the whole picture; hill, land and things are painted over it in this order.
   */
  sky: string
  hill: string
  land: string
  /**
   * Left, top and edge length of a square box, in units of the 700 by 260 picture before it is
   * doubled. `name` goes to `drawnAs`. Later things lie over earlier ones.
   */
  things: [name: string, x: number, y: number, size: number][]
}

/**
 * Needs a scene for each entry of `gaps`, at the same index. A gap without one would make `part`
 * fail on `scene.things`; a scene without a gap would simply not be drawn.
 */
const scenes: Scene[] = [
  {
    sky: '#9BDBFF',
    hill: '#BDEB93',
    land: C.grass,
    things: [
      ['sun', 590, 10, 80],
      ['fox', 40, 80, 150],
      ['house-with-garden', 330, 60, 170],
      ['ewe', 560, 130, 110],
    ],
  },
  {
    sky: '#FFE0B8',
    hill: '#8EDB57',
    land: '#6CC84A',
    things: [
      ['elephant', 50, 80, 150],
      ['balloon', 290, 20, 120],
      ['tractor', 500, 90, 170],
    ],
  },
  {
    sky: '#3B4FA0',
    hill: '#4C7FA0',
    land: '#3D7F78',
    things: [
      ['rocket', 150, 8, 150],
      ['panda', 400, 80, 160],
      ['ringed-planet', 580, 20, 100],
    ],
  },
]

/** A part of a scene. What lies outside of it is left out: the renderer can't draw it. */
const part =
  (scene: Scene, left: number, top: number, width: number, height: number): Drawing =>
  () => {
    // Keeps a thing if its box and the wanted part overlap; boxes that merely touch don't count.
    // The first piece covers 350 to 470 across and 77 to 197 down: the house, from 330 to 500 and
    // 60 to 230, stays, while the fox ends at 190 and the ewe starts at 560, so both are dropped.
    const seen = scene.things.filter(
      ([, x, y, size]) => x < left + width && x + size > left && y < top + height && y + size > top,
    )
    // Drawn at full size for a small part too. The shift below brings the wanted piece of it to
    // the origin, so hill and land run on unbroken from the piece into the picture around it.
    const ground = `<path d="M0 0 H${WIDTH} V${HEIGHT} H0z" fill="${scene.sky}"/><path d="M0 190 Q170 110 360 180 T${WIDTH} 160 V${HEIGHT} H0z" fill="${scene.hill}"/><path d="M0 225 Q200 180 400 222 T${WIDTH} 210 V${HEIGHT} H0z" fill="${scene.land}"/>`
    // Place and size come from the four numbers given to `at`; the zeros merely fill in the size a
    // drawing is called with.
    const things = seen.map(([name, x, y, size]) => at(x, y, size, size, drawnAs(name))(0, 0))
    return `<g transform="translate(${-left} ${-top})">${ground}${things.join('')}</g>`
  }

/** A piece with a knob above and a dent at its left, in a box of `PIECE`. */
const outline = 'M18 32 H46 a14 14 0 1 1 28 0 H102 V108 a6 6 0 0 1 -6 6 H24 a6 6 0 0 1 -6 -6 V86 a13 13 0 1 0 0 -26z'

/**
 * Hole, clip and rim all take their path from here, so a change to `outline` reaches the three at
 * once and the piece still fits.
 */
const shape = (attributes: string) => `<path d="${outline}" ${attributes} stroke-linejoin="round"/>`

/** Twice as large, with round corners. */
const large =
  (width: number, height: number, draw: Drawing): Drawing =>
  () =>
    `<g transform="scale(2)">${draw(width, height)}</g>`

/**
 * `large` hands on 700 by 260 and doubles the result, so everything inside is reckoned in the
 * page's units while the file is 1400 by 520.
 */
const whole = (n: number, gap: (typeof gaps)[number]) =>
  picture(
    WIDTH * 2,
    HEIGHT * 2,
    large(WIDTH, HEIGHT, (w, h) => {
      // From the gap's middle to the upper left corner of the piece's box. `gap.x` counts from the
      // middle of the picture and `gap.y` from its upper edge, so the first gap gives 350 + 60 -
      // 60 = 350 and 137 - 60 = 77.
      const [x, y] = [w / 2 + gap.x - PIECE / 2, gap.y - PIECE / 2]
      // Partly see-through, so the scene still shimmers through the gap.
      const hole = shape('fill="#1F3440" fill-opacity=".62" stroke="#fff" stroke-width="3"')
      // The number in the id keeps the clips of the three pictures apart should they ever share a
      // document. The corner radius of 28 becomes 56 in the doubled file.
      return `<defs><clipPath id="round${n}"><rect width="${w}" height="${h}" rx="28"/></clipPath></defs><g clip-path="url(#round${n})">${part(scenes[n], 0, 0, w, h)(w, h)}<g transform="translate(${x} ${y})">${hole}</g></g>`
    }),
  )

/**
 * The file is 240 by 240, the same doubling as in `whole`; with another scale the piece would not
 * fit its hole.
 */
const piece = (n: number, gap: (typeof gaps)[number]) =>
  picture(
    PIECE * 2,
    PIECE * 2,
    large(PIECE, PIECE, () => {
      // Must give the same corner as in `whole`. It takes `WIDTH` rather than the width of its own
      // drawing, which is `PIECE` here.
      const [x, y] = [WIDTH / 2 + gap.x - PIECE / 2, gap.y - PIECE / 2]
      // The clip needs just the form, hence no attributes. The rim is drawn after the clipped
      // group and outside it, or the outer half of its stroke would be cut away.
      return `<defs><clipPath id="piece${n}">${shape('')}</clipPath></defs><g clip-path="url(#piece${n})">${part(scenes[n], x, y, PIECE, PIECE)(0, 0)}</g>${shape('fill="none" stroke="#fff" stroke-width="5"')}`
    }),
  )

/** A ring with an arrow's head: another one, please. */
const turnedArrow: Drawing = (w, h) =>
  `<g transform="scale(${w / 100} ${h / 100})" fill="none" stroke="${paints.blue.edge}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"><path d="M78 36 A33 33 0 1 0 82 58"/><path d="M82 14 V38 H58"/></g>`

/**
 * `flatMap` enters two pictures for each gap and counts from 1, so gap 0 gives `img_pt_bg_01.png`
 * and `img_pt_bar_01.png`. Files with the same number belong together. The zero in the name is
 * fixed text, so a tenth gap would get `010`.
 */
export default {
  // Forms
  'pages/main_ui/assets/img_icon_3.png': picture(135, 135, disc(arrow(180), 'blue')),
  'pages/main_ui/assets/img_bg_15.png': stretching('board', 'white'),
  'pages/new_login/assets/img_text_1.png': title('绑定手机号', 'fox'),
  'pages/new_login/assets/img_text_2.png': title('找回密码', 'owl'),
  'pages/new_login/assets/img_text_3.png': title('注册账号', 'panda'),
  'pages/new_login/assets/img_text_4.png': title('设置密码', 'koala'),
  'pages/new_login/assets/img_input_2.png': stretching('field', 'white'),
  'pages/new_login/assets/img_phone.png': picture(64, 64, pictogram('mobile-phone')),
  'pages/new_login/assets/img_key.png': picture(64, 64, pictogram('key')),
  'pages/new_login/assets/img_lock.png': picture(64, 64, pictogram('locked')),
  'pages/new_login/assets/img_01.png': picture(32, 32, chevron),
  'pages/new_login/assets/img_delete2x.png': picture(
    96,
    96,
    lone(layers(area('#C3D2D9'), share(0.1, 0.1, 0.8, 0.8, cross())), 0.24),
  ),
  'pages/new_login/assets/img_rec3.png': stretchingAs(button('green', { quiet: true })),
  'pages/main_ui/assets/imgjyjw1.png': picture(64, 64, area('#B9C9D1'), at(4, 4, 56, 56, area('#FFFFFF'))),
  'pages/new_login/assets/img_use_tip.png': picture(520, 110, bubble('', { fill: paints.orange.edge, tip: 0.12 })),

  // Dialogs
  'pages/main_ui/assets/corners.png': picture(140, 140, frame),
  'pages/main_ui/assets/img_mask.png': picture(64, 64, area('#1F5A82', 0, 0.5)),
  'pages/main_ui/assets/img_close.png': picture(110, 110, disc(cross(), 'orange')),

  // Dial codes
  'pages/new_login/assets/img_12.png': picture(64, 64, area(C.paper, 0)),
  'pages/new_login/assets/img_find_bar.png': picture(64, 138, bar),
  'pages/new_login/assets/img_find.png': picture(210, 100, button()),
  'pages/new_login/assets/img_bg_3.png': stretching('row', 'green'),
  'pages/new_login/assets/img_bg_4.png': stretching('row', 'white'),
  'pages/main_ui/assets/btn_left.png': picture(100, 100, disc(arrow(180), 'blue')),
  'pages/main_ui/assets/img_close2.png': picture(64, 64, layers(area('#C3D2D9'), share(0.1, 0.1, 0.8, 0.8, cross()))),
  'pages/new_login/assets/img_rec.png': stretching('board', 'white'),
  'pages/new_login/assets/img_trigon.png': picture(
    72,
    40,
    (w, h) => `<path d="M0 ${h} L${w / 2} 3 L${w} ${h}" fill="#fff" stroke="${EDGE}" stroke-width="6"/>`,
  ),

  // Agreements
  'pages/new_login/assets/img_bg_agreement.png': stretching('board', 'white'),
  'pages/new_login/assets/img_title.png': picture(160, 160, pictogram('handshake')),
  'pages/new_login/assets/img_1.png': picture(760, 90, words('用户协议与隐私保护', { size: 60 })),
  'pages/new_login/assets/img_2.png': picture(760, 90, words('海外用户协议与隐私保护', { size: 60 })),
  'pages/new_login/assets/img_agree.png': picture(440, 121, button('orange')),
  'pages/new_login/assets/img_unagree.png': picture(440, 121, button('grey')),
  'pages/main_ui/assets/img_bg_14.png': stretching('board', 'white'),
  'pages/new_login/assets/img_privacy_tips.png': picture(600, 90, words('隐私协议', { size: 64 })),
  'pages/new_login/assets/img_privacy_tips2.png': picture(600, 90, words('儿童隐私协议政策', { size: 64 })),
  'pages/new_main/page/vscroll.png': picture(16, 120, area('#E4EEF2')),

  // The picture puzzle that the service may want solved before it sends a code
  ...Object.fromEntries(
    gaps.flatMap((gap, n) => [
      [`pages/new_login/assets/img_pt_bg_0${n + 1}.png`, whole(n, gap)],
      [`pages/new_login/assets/img_pt_bar_0${n + 1}.png`, piece(n, gap)],
    ]),
  ),
  'pages/new_login/assets/img_drag_bar.png': stretching('field', 'white'),
  'pages/new_login/assets/img_drag_1.png': picture(232, 208, worded('', 'orange', { icon: arrow() })),
  'pages/new_login/assets/img_drag_2.png': picture(232, 208, worded('', 'green', { icon: arrow(), down: true })),
  'pages/new_login/assets/img_update.png': picture(152, 152, disc(turnedArrow, 'white')),
  'pages/new_login/assets/img_select_tip.png': stretching('button', 'orange'),
} satisfies Recipes
