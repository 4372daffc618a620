/*
 * Draws the long map of the daily practice and cuts it into one picture per panel, then adds its
 * signs, answer cards and result titles. Positions of hills, trees, things and the way are all
 * measured in the whole land, from 0 to `WIDTH`, not in a single panel. `part` draws the land
 * shifted to the left and leaves out what can't be seen, so neighbouring pictures meet without a
 * seam. `panel`, `panels`, `spots` and `birth` come from the interface's plan, which keeps the
 * painted way under the places used there.
 */
import { daily } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { answerCard } from '../../../kit/controls/answer_card.ts'
import { board } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { character } from '../../../kit/figures/characters.ts'
import { castle } from '../../../kit/land/buildings.ts'
import { bush, drawn, flowers, onGround, type Planted, planted } from '../../../kit/land/land.ts'
import { balloon } from '../../../kit/land/park_land.ts'
import { scene } from '../../../kit/land/scene.ts'
import { lighthouse } from '../../../kit/land/sea.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { numbered, picture } from '../../../kit/picture.ts'
import { arrow, cloud } from '../../../kit/shapes.ts'
import { house } from '../../../kit/things/toys.ts'
import { words } from '../../../kit/words.ts'

const win = (name: string) => `pages/main_ui/daily_win/${name}.png`
const { panel, panels, spots, birth } = daily
/**
 * The width of all panels side by side. The colours in `lands` are spread over it, one for each
 * panel, so their lists must grow along with `panels`.
 */
const WIDTH = panel.width * panels

/** The four lands: each colour fades into the next all the way, as a shorter change would look like a seam. */
const lands = {
  sky: ['#7FD0FF', '#8FDDF2', '#FFCFA0', '#8C9BE8'],
  far: ['#BFE8D6', '#BDEBD9', '#F6D9A0', '#B7C2F2'],
  back: ['#C3EDA0', '#BFEFC0', '#FFE2A0', '#C9D2F8'],
  near: ['#A5E080', '#9BE0B0', '#FBCF7C', '#B3C0F1'],
  front: ['#8BD45A', '#7BD09A', '#F2B95C', '#9DACE8'],
}
/**
 * The id made from `name` has to match the `url(#land-…)` that `ground` fills its shapes with.
 */
const fading = (name: keyof typeof lands) => {
  // Each colour is pure in the middle of its panel: with four panels the stops are at 0.125,
  // 0.375, 0.625 and 0.875. At a border between panels two neighbouring colours are mixed half and
  // half.
  const stops = lands[name].map((colour, i) => `<stop offset="${(i + 0.5) / panels}" stop-color="${colour}"/>`)
  // `userSpaceOnUse` measures the gradient in the land's own units. By default it would stretch
  // over each shape's bounding box, and as hill paths can run past `WIDTH`, the layers would then
  // change colour at different places.
  return `<linearGradient id="land-${name}" gradientUnits="userSpaceOnUse" x1="0" x2="${WIDTH}">${stops.join('')}</linearGradient>`
}
const hills = (y: number, high: number, wide: number) => {
  // Rounded up, so that the last swell reaches the right end even when `wide` doesn't divide the
  // land evenly.
  const count = Math.ceil(WIDTH / wide)
  // Even swells rise and odd ones sink: `hills(400, 70, 700)` starts with `Q350 330 700 400` and
  // goes on with `Q1050 470 1400 400`. As the control points mirror each other, the line has no
  // kink where two swells meet. A quadratic curve gets halfway to its control point, so the real
  // rise is 35. The path then closes along the lower edge at 1536.
  return `M0 ${y} ${Array.from({ length: count }, (_, i) => `Q${(i + 0.5) * wide} ${y - (i % 2 ? -high : high)} ${(i + 1) * wide} ${y}`).join(' ')} V1536 H0Z`
}
/**
 * Painted from far to near; each row of hills is filled down to the bottom, so a nearer one must
 * come later. The sky ends at 520, which the farthest hills cover, since they dip no lower than
 * 435.
 */
const ground: Drawing = () =>
  `<defs>${(Object.keys(lands) as (keyof typeof lands)[]).map(fading).join('')}<linearGradient id="glow" x2="0" y2="1"><stop stop-color="#fff" stop-opacity="0"/><stop offset="1" stop-color="#fff" stop-opacity=".75"/></linearGradient></defs>
<rect width="${WIDTH}" height="520" fill="url(#land-sky)"/><rect width="${WIDTH}" height="520" fill="url(#glow)"/>
<path d="${hills(400, 70, 700)}" fill="url(#land-far)"/><path d="${hills(480, 50, 560)}" fill="url(#land-back)"/><path d="${hills(760, 60, 830)}" fill="url(#land-near)"/><path d="${hills(1140, 60, 760)}" fill="url(#land-front)"/>`

/** The way with its right angles, whose corners are round. */
const way: Drawing = () => {
  // Starts outside the left edge, passes `birth`, then visits the spots in their order, 6 lower
  // than each. The last two points are fixed: (4725, 1130) lies below the middle of the castle in
  // `things`, which spans 4560 to 4890. Moving the castle or the last spot means adjusting them.
  const line = `M-40 ${birth.y + 40} L${birth.x} ${birth.y + 46} L${spots.map(({ x, y }) => `${x} ${y + 6}`).join(' L')} L4509 1130 L4725 1130`
  // One line stroked three times: a brown one moved down by 8 as the way's thickness, the pale
  // surface, and dashes whose round caps turn them into dots. The order keeps the brown at the
  // rim.
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round"><path d="${line}" transform="translate(0 8)" stroke="#D2B27A" stroke-width="100"/><path d="${line}" stroke="#FFF0CB" stroke-width="92"/><path d="${line}" stroke="#F6DFAE" stroke-width="8" stroke-dasharray="4 40"/></g>`
}

/**
 * The first number is a tree's middle and the third its size, as `part` reckons its left side as
 * `x - size / 2`. They are painted before the way, so the way covers a tree that reaches into it.
 */
const trees: Planted[] = [
  [120, 520, 130, 'fresh'],
  [300, 560, 150, 'blossom'],
  [480, 520, 130, 'fresh'],
  [380, 800, 150, 'fresh'],
  [1110, 880, 150, 'blossom'],
  [940, 880, 140, 'lime'],
  [1640, 860, 150, 'deep'],
  [2110, 700, 150, 'deep'],
  [2030, 860, 160, 'fresh'],
  [1560, 400, 120, 'pine'],
  [1680, 410, 130, 'deep'],
  [2570, 880, 170, 'autumn'],
  [2740, 880, 170, 'autumn'],
  [3090, 700, 160, 'autumn'],
  [3210, 860, 170, 'autumn'],
  [2760, 410, 130, 'autumn'],
  [4140, 760, 150, 'pine'],
  [4250, 880, 160, 'pine'],
  [3880, 410, 120, 'pine'],
  [4700, 540, 140, 'pine'],
  [4880, 600, 160, 'pine'],
  [100, 1340, 220, 'blossom'],
  [900, 1400, 220, 'fresh'],
  [1480, 1400, 230, 'deep'],
  [2560, 1420, 230, 'autumn'],
  [3420, 1420, 230, 'autumn'],
  [4500, 1420, 230, 'pine'],
]

/**
 * The lighter water sits a little lower than the darker, which leaves 18 of the dark rim at the
 * top and just 2 at the bottom.
 */
const pond = drawn(
  620,
  200,
  '<ellipse cx="310" cy="104" rx="300" ry="88" fill="#F7E3B0"/><ellipse cx="310" cy="100" rx="276" ry="72" fill="#3FBCE8"/><ellipse cx="310" cy="108" rx="268" ry="62" fill="#6BD6F5"/><g stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".7"><path d="M150 90 q22 10 44 0 M380 130 q22 10 44 0 M430 80 q22 10 44 0"/></g>',
)

/** What stands in the lands, by its upper left corner. */
const things: [x: number, y: number, width: number, height: number, draw: Drawing][] = [
  [500, 150, 260, 162, cloud(0.9)],
  [1450, 130, 300, 186, cloud(0.9)],
  [2700, 170, 280, 175, cloud(0.85)],
  [3500, 130, 260, 162, cloud(0.75)],
  [1080, 130, 150, 150, pictogram('sun-with-face')],
  [2250, 90, 150, 238, balloon],
  [3980, 100, 150, 150, pictogram('crescent-moon')],
  ...[3780, 3880, 4260, 4420, 4600, 4740].map(
    (x, i) => [x, 120 + ((i * 67) % 150), 44, 44, pictogram('star')] as [number, number, number, number, Drawing],
  ),
  // Spring, and a village
  [940, 560, 190, 190, house({ roof: 'pink' })],
  [520, 560, 150, 169, character('rabbit', { pose: 'wave', mood: 'happy' })],
  [430, 1200, 120, 66, flowers('#FF8FA3', '#fff', '#B79BFF')],
  [1080, 1180, 120, 68, bush('fresh', '#FF8FA3')],
  // Summer by the water
  [1560, 1180, 620, 200, pond],
  [1800, 1180, 130, 130, pictogram('sailboat')],
  [2120, 950, 130, 273, lighthouse],
  [1490, 560, 160, 180, character('elephant', { pose: 'wave', mood: 'happy' })],
  // Autumn
  [2540, 560, 160, 180, character('tiger', { pose: 'cheer', mood: 'laughing' })],
  [2660, 1180, 130, 130, pictogram('jack-o-lantern')],
  [2860, 1260, 110, 110, pictogram('maple-leaf')],
  [3180, 1210, 120, 120, pictogram('brown-mushroom')],
  // Winter's evening, and the castle at the end
  [3740, 620, 160, 180, character('panda', { pose: 'wave', mood: 'happy' })],
  [3940, 1260, 110, 110, pictogram('wrapped-gift')],
  [4110, 1200, 120, 120, pictogram('snowflake')],
  [4560, 640, 330, 483, castle],
]

/** One land of four, shown half as large again. What lies far outside a picture can't be drawn. */
const part = (n: number) => {
  // `n` counts from 1, so the first panel starts at 0.
  const [left, right] = [(n - 1) * panel.width, n * panel.width]
  // True when something overlaps the panel at all. With a panel from 1000 to 2000, a cloud at 900
  // that is 260 wide is kept, and one at 740 ends exactly at 1000 and is left out. What crosses a
  // border is drawn in both pictures, each showing its own piece.
  const near = (x: number, width: number) => x < right && x + width > left
  // Things come after the way, so figures and plants stand in front of it. In here `scene` is this
  // drawing and hides the imported function that `choice` uses.
  const scene = layers(
    ground,
    planted(trees.filter(([x, , size]) => near(x - size / 2, size))),
    way,
    ...things.filter(([x, , width]) => near(x, width)).map(([x, y, w, h, draw]) => at(x, y, w, h, draw)),
  )
  // The shift is inside the scale, so `left` stays in land units: a point at `left` lands on 0 and
  // one at `right` on the picture's width. The width alone sets the scale, so the panel's
  // proportions must match 826 by 1024 to fill the height.
  return picture(
    826,
    1024,
    (w) => `<g transform="scale(${w / panel.width}) translate(${-left} 0)">${scene(WIDTH, panel.height)}</g>`,
  )
}

/** A round plate where the way turns. */
const turn = (degrees: number): Drawing =>
  layers(
    drawn(
      210,
      170,
      `${onGround(108, 122, 170, 40)}<path d="M30 72 V92 A75 48 0 0 0 180 92 V72Z" fill="#A5694F"/><ellipse cx="105" cy="72" rx="75" ry="48" fill="#E0AE78"/><ellipse cx="105" cy="72" rx="60" ry="36" fill="none" stroke="#C98A56" stroke-width="6"/>`,
    ),
    at(70, 38, 70, 70, arrow(degrees)),
  )

/**
 * The board's outline is painted twice, first darker and 7 lower, which gives it thickness. It
 * narrows to its tip from x 140 on, so the word on it is kept towards the left.
 */
const sign = drawn(
  190,
  220,
  `${onGround(98, 204, 100, 18)}<rect x="86" y="70" width="18" height="134" rx="8" fill="#A5694F"/><path d="M14 26 H140 L180 68 L140 110 H14 a12 12 0 0 1 -12 -12 V38 a12 12 0 0 1 12 -12Z" transform="translate(0 7)" fill="#A5694F"/><path d="M14 26 H140 L180 68 L140 110 H14 a12 12 0 0 1 -12 -12 V38 a12 12 0 0 1 12 -12Z" fill="#E0AE78"/>`,
)

/**
 * Laid out for a picture of 760 by 200, with the icons 20 from either side. The words' box
 * overlaps each icon's box by 10, and being last they stay in front.
 */
const title = (text: string, colour: Colour, icon: string): Drawing =>
  layers(
    at(20, 20, 160, 160, pictogram(icon)),
    at(580, 20, 160, 160, pictogram(icon)),
    at(170, 20, 420, 160, words(text, { size: 104, fill: '#fff', outline: paints[colour].edge })),
  )

/** Two difficulties: small steps for small children, and a summit. */
const choice = (season: 'spring' | 'winter', who: 'fox' | 'lion', icon: string) =>
  picture(
    588,
    340,
    (w, h) =>
      `<clipPath id="choice"><rect width="${w}" height="${h}" rx="44"/></clipPath><g clip-path="url(#choice)">${scene({ season })(w, h)}</g>`,
    at(50, 40, 240, 270, character(who, { pose: 'cheer', mood: 'laughing' })),
    at(330, 80, 190, 190, pictogram(icon)),
  )

/** The daily practice. */
export default {
  ...numbered('class_exercise/page/daily_map#.png', 1, panels, part),
  'class_exercise/page/img_born.png': picture(
    190,
    220,
    sign,
    at(8, 34, 150, 68, words('出发', { fill: '#fff', outline: '#8F5D3C' })),
  ),
  'class_exercise/page/map_public/img_topitem.png': picture(210, 170, turn(90)),
  'class_exercise/page/map_public/img_leftitem.png': picture(210, 170, turn(0)),
  'class_exercise/page/win/img_s2.png': choice('spring', 'fox', 'sunflower'),
  'class_exercise/page/win/img_s4.png': choice('winter', 'lion', 'trophy'),
  'class_exercise/page/win/img_difKuang.png': picture(700, 640, board('orange', paints.orange.face)),
  [win('yxxj_zctz_pic_zhengque')]: picture(196, 206, answerCard('blue', true)),
  [win('yxxj_zctz_pic_cuowu')]: picture(196, 206, answerCard('pink', false)),
  [win('img_win')]: picture(760, 200, title('真厉害！', 'orange', 'sports-medal')),
  [win('img_lose')]: picture(760, 200, title('再来一次！', 'blue', 'flexed-biceps')),
  [win('img_conpletes')]: picture(760, 200, title('已完成', 'green', 'star')),
} satisfies Recipes
