/*
 * Draws the page of the wood and the moving figures that belong to it. The page is painted from
 * back to front: sky and clouds, five bands of meadow, light, grass, far trees, the pond, the
 * road, the oak, and last the bushes and trees nearest to the viewer. As in the town, the road
 * follows the points of a plan kept under src/ui. Small drawings such as the stump and the
 * mushrooms are built up into larger ones, which are then made to move.
 */
import { wood } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { at, type Drawing, layers, turned } from '../../../kit/drawing.ts'
import {
  bush,
  drawn,
  flowers,
  meadows,
  onGround,
  planted,
  through,
  tufts,
  water,
  ways,
} from '../../../kit/land/land.ts'
import { sky } from '../../../kit/land/scene.ts'
import { standing } from '../../../kit/motion/moving.ts'
import { puppet } from '../../../kit/motion/puppet.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { cloud } from '../../../kit/shapes.ts'

/**
 * Makes the key for a moving figure: lang gives class_exercise/spine/lang.sk.
 */
const spine = (name: string) => `class_exercise/spine/${name}.sk`

/** Light that falls between the trees. */
const rays: Drawing = () => {
  // Each ray is a slanting band, 420 high, that leans 190 to the left on its way down. With x 420
  // and width 150 it runs from 420–570 at y 380 to 230–380 at y 800. The gradient fades to nothing
  // at the bottom, so no hard lower edge shows. These are coordinates of the whole page, and the
  // size passed to the drawing is not used.
  const ray = (x: number, w: number) => `<path d="M${x} 380 h${w} l-190 420 h-${w}Z"/>`
  return `<defs><linearGradient id="ray" x2="0" y2="1"><stop stop-color="#FFF6C4" stop-opacity=".5"/><stop offset="1" stop-color="#FFF6C4" stop-opacity="0"/></linearGradient></defs><g fill="url(#ray)">${ray(420, 150)}${ray(1010, 110)}${ray(1700, 170)}</g>`
}

/** The old oak, with a door and a lamp. */
const oak = drawn(
  420,
  520,
  `${onGround(214, 492, 380, 46)}<path d="M120 496 Q150 420 146 280 H274 Q270 420 306 496 Q214 512 120 496Z" fill="#B07A52"/><path d="M226 280 H274 Q270 420 306 496 Q276 504 244 506 Q256 400 226 280Z" fill="#8F5D3C"/><g fill="#2F9E6B"><circle cx="210" cy="140" r="134"/><circle cx="96" cy="210" r="90"/><circle cx="326" cy="208" r="90"/><rect x="96" y="210" width="230" height="92"/></g><g fill="#4DB97E"><circle cx="196" cy="124" r="118"/><circle cx="92" cy="194" r="76"/><circle cx="306" cy="190" r="74"/><rect x="92" y="194" width="214" height="74"/></g><g fill="#8FDFAE"><ellipse cx="132" cy="70" rx="46" ry="24" transform="rotate(-35 132 70)"/><circle cx="74" cy="150" r="15"/></g><path d="M174 494 V420 A36 36 0 0 1 246 420 V497 Q210 502 174 494Z" fill="#6E4227"/><path d="M182 492 V424 A28 28 0 0 1 238 424 V496 Q210 500 182 492Z" fill="#FFE27A"/><circle cx="226" cy="462" r="5" fill="#8F5D3C"/><circle cx="210" cy="342" r="24" fill="#6E4227"/><circle cx="210" cy="342" r="17" fill="#FFE27A"/>`,
)

/**
 * The second colour shades the right side of the cap and has to be drawn after the first. The
 * drawing is 120 by 130, and the large mushroom of the village is exactly 1.5 times that. Its door
 * is a separate path in the village's own coordinates, centred on x 160 like the box from 70 to
 * 250, so it does not follow if that mushroom is moved or resized.
 */
const mushroom = (colour: string, dark: string): Drawing =>
  drawn(
    120,
    130,
    `${onGround(62, 120, 96, 14)}<path d="M42 66 H78 Q76 100 88 120 Q60 128 32 120 Q44 100 42 66Z" fill="#FFF4D6"/><path d="M64 66 H78 Q76 100 88 120 Q78 123 68 124Z" fill="#E9CF98"/><path d="M6 72 Q10 8 60 8 Q110 8 114 72 Q60 86 6 72Z" fill="${colour}"/><path d="M78 10 Q112 20 114 72 Q98 77 80 79 Q96 40 78 10Z" fill="${dark}"/><g fill="#fff"><ellipse cx="38" cy="40" rx="11" ry="9"/><ellipse cx="72" cy="30" rx="9" ry="7"/><ellipse cx="62" cy="58" rx="7" ry="5"/></g>`,
  )

/** A family of mushrooms; the large one is somebody's house. */
const village: Drawing = layers(
  at(0, 60, 110, 120, mushroom('#FF9A3C', '#E2752A')),
  at(220, 70, 100, 110, mushroom('#FF8FA3', '#E0667F')),
  at(70, 0, 180, 195, mushroom('#FF6B5E', '#D84B44')),
  () =>
    '<path d="M146 188 V164 a14 14 0 0 1 28 0 V190Z" fill="#A5694F"/><path d="M150 188 V165 a10 10 0 0 1 20 0 V189Z" fill="#FFE27A"/>',
)

/**
 * Twice as wide as it is high; the squirrel's box of 240 by 120 keeps that shape.
 */
const stump: Drawing = layers(
  drawn(
    220,
    110,
    `${onGround(112, 92, 210, 30)}<path d="M30 34 Q32 76 14 94 Q110 112 206 94 Q188 76 190 34Z" fill="#B07A52"/><path d="M132 34 H190 Q188 76 206 94 Q172 102 138 103 Q150 70 132 34Z" fill="#8F5D3C"/><ellipse cx="110" cy="34" rx="80" ry="24" fill="#F2CFA0"/><ellipse cx="110" cy="34" rx="52" ry="14" fill="none" stroke="#D9A066" stroke-width="5"/><ellipse cx="110" cy="34" rx="24" ry="6" fill="none" stroke="#D9A066" stroke-width="5"/>`,
  ),
)
/**
 * The stump comes first so that the chipmunk, whose box ends at y 200, sits over its flat top,
 * which spans about 181 to 233. The chestnuts come last and lie in front at either side. The
 * stump's box ends at 170 + 120 = 290, the height given again where this drawing is made to move.
 */
const squirrel: Drawing = layers(
  at(0, 170, 240, 120, stump),
  at(30, 0, 200, 200, pictogram('chipmunk')),
  at(6, 232, 44, 44, pictogram('chestnut')),
  at(196, 240, 40, 40, pictogram('chestnut')),
)

/**
 * Ten petals are turned about 120, 110 in steps of 36 degrees, which closes the circle. The two
 * yellows alternate all the way round only because the number is even: petal 9 differs from its
 * neighbour, petal 0. The brown disc is drawn after stem and petals and hides their inner ends;
 * the stem starts at y 140, while the disc reaches down to 166.
 */
const flower = drawn(
  240,
  300,
  `${onGround(122, 284, 130, 18)}<path d="M120 140 Q128 220 118 286" stroke="#3E9E4C" stroke-width="16" fill="none" stroke-linecap="round"/><path d="M122 236 Q170 190 206 214 Q178 256 122 240Z M118 262 Q74 214 34 240 Q62 284 118 266Z" fill="#6CCB63"/>${Array.from({ length: 10 }, (_, i) => `<ellipse cx="120" cy="40" rx="30" ry="42" transform="rotate(${i * 36} 120 110)" fill="${i % 2 ? '#FED836' : '#FFC23C'}"/>`).join('')}<circle cx="120" cy="110" r="56" fill="#B5713F"/><circle cx="114" cy="104" r="50" fill="#CB8853"/><g fill="#2E3F46"><ellipse cx="100" cy="106" rx="7" ry="10"/><ellipse cx="138" cy="106" rx="7" ry="10"/></g><path d="M104 128 Q119 142 134 128" stroke="#2E3F46" stroke-width="5" fill="none" stroke-linecap="round"/><g fill="#FF9C86"><ellipse cx="86" cy="124" rx="8" ry="5"/><ellipse cx="152" cy="124" rx="8" ry="5"/></g>`,
)

/**
 * The road goes through these in their order, coming in from x -60 so that its beginning is out of
 * sight. Trees are planted in two groups because of it: those listed before the road stand behind
 * it, and the five listed after it, with feet between 1420 and 1530, stand in front.
 */
const { birth, spots } = wood
/**
 * The road's last point lies inside the oak's box, which spans x -10 to 290 and y 760 to 1131. The
 * oak is drawn after the road, so its trunk and shadow cover whatever runs beneath them and the
 * road seems to lead up to the tree.
 */
const end = { x: 210, y: 1090 }

/** The wood where the smallest begin. */
export default {
  'class_exercise/page/infant_1.jpg': picture(
    2048,
    1536,
    at(0, 0, 2048, 520, sky({ clouds: false })),
    at(180, 240, 220, 138, cloud(0.8)),
    at(1560, 250, 260, 160, cloud(0.8)),
    meadows(
      1536,
      ['M0 400 Q260 300 620 380 T1300 360 T2048 390', '#A9DCC4', '#C2EBD8'],
      ['M0 470 Q420 410 900 480 T2048 460', '#97D59A', '#B7E8B5'],
      ['M0 700 Q500 610 1000 720 T2048 690', '#83CB79', '#A3DE98'],
      ['M0 980 Q500 900 1040 1000 T2048 960', '#70BE64', '#90D483'],
      ['M0 1230 Q520 1140 1040 1240 T2048 1190', '#5CAF52', '#7BC76F'],
    ),
    rays,
    at(0, 0, 2048, 1536, tufts(90, 620)),
    planted([
      [70, 470, 150, 'pine'],
      [190, 500, 170, 'deep'],
      [330, 480, 150, 'pine'],
      [470, 500, 170, 'fresh'],
      [600, 480, 150, 'pine'],
      [720, 490, 150, 'deep'],
      [860, 500, 160, 'pine'],
      [1000, 480, 150, 'fresh'],
      [1120, 490, 140, 'pine'],
      [1500, 480, 150, 'pine'],
      [1630, 500, 170, 'deep'],
      [1760, 500, 160, 'pine'],
      [1900, 520, 180, 'fresh'],
      [2010, 560, 180, 'pine'],
      [1980, 780, 190, 'deep'],
      [60, 880, 180, 'pine'],
      [200, 840, 170, 'fresh'],
    ]),
    water(
      [
        'M1640 1090 C1760 1050 1960 1060 2090 1120 V1330 C1950 1350 1760 1330 1680 1270 C1600 1210 1580 1120 1640 1090Z',
      ],
      [
        [1720, 1140],
        [1880, 1180],
        [1760, 1240],
        [1920, 1270],
      ],
    ),
    at(1800, 1120, 96, 96, pictogram('duck')),
    at(1930, 1210, 80, 80, turned(0, pictogram('duck'), true)),
    ways([through({ x: -60, y: 600 }, birth, ...spots, end), 96]),
    at(-10, 760, 300, 371, oak),
    at(540, 720, 110, 62, bush('fresh', '#FF8FA3')),
    at(1240, 720, 120, 68, bush('deep')),
    at(980, 1060, 120, 66, flowers('#FF8FA3', '#fff', '#B79BFF')),
    at(520, 1180, 120, 66, flowers('#fff', '#FED836', '#fff')),
    at(1380, 1060, 110, 60, flowers('#B79BFF', '#fff', '#FF8FA3')),
    planted([
      [90, 1420, 230, 'deep'],
      [290, 1500, 220, 'pine'],
      [1990, 1500, 250, 'fresh'],
      [1800, 1520, 220, 'pine'],
      [1500, 1530, 200, 'deep'],
    ]),
    at(620, 1400, 150, 84, bush('deep', '#FFFFFF')),
    at(1080, 1420, 160, 90, bush('fresh', '#FF8FA3')),
  ),
  [spine('xqw')]: standing(240, 290, squirrel, 'jump'),
  [spine('srhua')]: standing(240, 300, flower, 'grow', true),
  [spine('jling')]: standing(330, 200, village, 'jump'),
  [spine('lang')]: puppet('bear', { height: 250, density: 1, clips: { click: 'cheer' } }),
} satisfies Recipes
