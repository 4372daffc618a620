/*
 * Draws the star store: the wooden shop with its striped awning, the places for goods, the buttons
 * and labels, and four spoken lines. Most entries pass a small drawing to the kit at a fixed size.
 * The drawings work from the width and height they are given, so they can be used at other sizes
 * as well.
 */
import type { Recipes } from '../../book.ts'
import { disc, field, stretching, tag } from '../../kit/controls/controls.ts'
import { at, type Drawing, layers, round, share } from '../../kit/drawing.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { careButton, needs } from '../../kit/pet/care.ts'
import { wood } from '../../kit/pet/furniture.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { glyphs, picture } from '../../kit/picture.ts'
import { area, shadow } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'

const store = (name: string) => `game_res/store/page/${name}.png`
const say = (name: string) => `game_res/store/music/${name}.wav`

/** Cloth over the shop's front, its stripes round at the lower edge. */
const awning =
  (colour: Colour): Drawing =>
  (w, h) => {
    const { face, edge } = paints[colour]
    // Thirteen is odd, so the stripes at both ends have the colour and not white. On the 1700 wide
    // shop each is about 131 wide.
    const step = w / 13
    // Both sides are rounded from the same products of index and step, so neighbours share an edge
    // without a gap. The half circle needs step / 2 of height below the straight part: at 110 high
    // the sides end near 45.
    const stripe = (i: number, top: number, fill: string, more = '') =>
      `<path d="M${round(i * step)} ${top} H${round((i + 1) * step)} V${h - step / 2} A${step / 2} ${step / 2} 0 0 1 ${round(i * step)} ${h - step / 2}Z" fill="${fill}" ${more}/>`
    const all = Array.from({ length: 13 }, (_, i) => stripe(i, 0, i % 2 ? '#fff' : face)).join('')
    // The same shape again, starting 20 above the curve and half transparent, gives a darker hem
    // that follows the round ends.
    const low = Array.from({ length: 13 }, (_, i) =>
      stripe(i, h - step / 2 - 20, i % 2 ? '#F3DCDC' : edge, 'opacity=".45"'),
    ).join('')
    // The hem is added after the shadow, so it lies on the cloth and casts none of its own.
    return shadow(14, all) + low
  }

/** A shop of wood, open to the front. */
const shop: Drawing = layers(
  (w, h) => shadow(16, `<rect x="14" y="40" width="${w - 28}" height="${h - 60}" rx="60" fill="${wood.edge}"/>`),
  (w, h) =>
    `<rect x="14" y="40" width="${w - 28}" height="${h - 74}" rx="60" fill="${wood.face}"/><rect x="38" y="60" width="${w - 76}" height="${h - 118}" rx="42" fill="#FFF6EA"/>`,
  (w) => at(0, 0, w, 110, awning('red'))(0, 0),
)

const place: Drawing = (w, h) => {
  // This radius rounds only the two upper corners; the lower ones stay square. It must stay below
  // half the width, or the corners would overlap: at 308 it is about 129, leaving 49 flat in
  // between.
  const r = w * 0.42
  return `<path d="M0 ${h} V${r} A${r} ${r} 0 0 1 ${r} 0 H${w - r} A${r} ${r} 0 0 1 ${w} ${r} V${h}Z" fill="#FFE9D2"/><ellipse cx="${w / 2}" cy="${h * 0.29}" rx="${w * 0.36}" ry="${h * 0.25}" fill="#fff" opacity=".8"/><ellipse cx="${w / 2}" cy="${h * 0.51}" rx="${w * 0.26}" ry="12" fill="${wood.edge}" opacity=".2"/>`
}

/**
 * Takes a finished colour value, unlike the awning, which looks up a palette name.
 */
const point = (colour: string) => picture(28, 28, area(colour))
const button = (sign: string) => picture(110, 117, careButton(sign))
/**
 * Only '+' gets the upright stroke; any other text gives the bar alone. Lengths and stroke follow
 * the inner box, which is the middle 0.6 of the button.
 */
const sign = (text: string): Drawing =>
  share(
    0.2,
    0.2,
    0.6,
    0.6,
    (w, h) =>
      `<path d="M${w * 0.1} ${h / 2} H${w * 0.9}${text === '+' ? ` M${w / 2} ${h * 0.1} V${h * 0.9}` : ''}" stroke="#fff" stroke-width="${w * 0.22}" stroke-linecap="round"/>`,
  )

/**
 * The loudspeaker is drawn on a grid of 100 by 100 and scaled to its share of the button, so the
 * path numbers stay independent of the size. The strokes are scaled with it.
 */
const loud: Drawing = share(
  0.22,
  0.2,
  0.56,
  0.56,
  (w, h) =>
    `<g transform="scale(${w / 100} ${h / 100})" stroke="#fff" stroke-linecap="round" stroke-linejoin="round"><path d="M14 38 H30 L50 20 V80 L30 62 H14Z" fill="#fff" stroke-width="10"/><path d="M66 36 Q76 50 66 64 M80 24 Q98 50 80 76" fill="none" stroke-width="10"/></g>`,
)

/** The star store. */
export default {
  [store('shop')]: picture(1700, 960, shop),
  [store('place')]: picture(308, 356, place),
  [store('track')]: picture(20, 60, area('#F3D9BC')),
  [store('thumb')]: picture(20, 60, area('#E3A96B')),
  [store('new')]: picture(110, 70, tag('新', 'pink')),
  [store('have')]: picture(200, 92, tag('已拥有', 'blue')),
  [store('lock')]: picture(84, 84, pictogram('locked')),
  [store('music')]: picture(68, 68, pictogram('musical-notes')),
  [store('none')]: picture(380, 330, pictogram('shopping-bags')),
  [store('sc_pic_none')]: picture(380, 330, pictogram('shopping-bags')),
  [store('sc_pic_board3')]: stretching('board', 'yellow'),
  [store('sc_pic_ht_point_1')]: point(paints.orange.face),
  [store('sc_pic_ht_point_2')]: point('#D9E4EA'),
  [store('sc_shuzi')]: glyphs(30, 46, '0123456789', { size: 44 }),
  [store('btn_bill')]: button('receipt'),
  [store('btn_help')]: button('open-book'),
  [store('btn_sound')]: picture(110, 117, disc(loud, 'blue')),
  [store('btn_less')]: picture(116, 124, disc(sign('-'), 'blue')),
  [store('btn_more')]: picture(116, 124, disc(sign('+'), 'blue')),
  [store('count')]: picture(120, 116, field()),
  [store('jsjm_pic_jingshi')]: picture(116, 116, pictogram(needs.food)),
  [store('jsjm_pic_qingjie')]: picture(116, 116, pictogram(needs.clean)),
  [store('shine')]: picture(
    400,
    360,
    (w, h) =>
      `<g transform="translate(${w / 2} ${h / 2})">${Array.from({ length: 12 }, (_, i) => `<path d="M-16 -110 L0 -176 L16 -110Z" transform="rotate(${i * 30})" fill="#FFE79A"/>`).join('')}<circle r="128" fill="#FFF3CB"/></g>`,
  ),

  [say('openStore')]: voice('欢迎光临，星星商城！'),
  [say('Shop_Voic4')]: voice('看看你都买了什么。'),
  [say('Shop_Voice6')]: voice('买到啦，快去给精灵用吧！'),
  [say('Shop_Voic7')]: voice('哎呀，这次没有买成。'),
} satisfies Recipes
