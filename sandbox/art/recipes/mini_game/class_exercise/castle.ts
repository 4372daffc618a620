/*
 * Builds the castle yard: a still background, an animated castle and separate pictures for the
 * other buildings and their name plates. The background holds no buildings, just the land and the
 * ways that lead to where they will stand. Those places come from `houses`, which the interface's
 * own plan exports, so the ways follow when a house is moved there. `door` turns a house into the
 * point where its way starts, and all three ways pass through `square`.
 */
import { houses } from '../../../../../src/ui/mini_game/class_exercise/plans.ts'
import type { Recipes } from '../../../book.ts'
import { plate } from '../../../kit/controls/hud.ts'
import { at } from '../../../kit/drawing.ts'
import { castle, pool } from '../../../kit/land/buildings.ts'
import { newDome, sunTower } from '../../../kit/land/castle_yard.ts'
import { bush, fence, flowers, meadows, planted, through, tufts, ways } from '../../../kit/land/land.ts'
import { sky } from '../../../kit/land/scene.ts'
import { clip, skeleton } from '../../../kit/motion/skeleton.ts'
import type { Colour } from '../../../kit/palette.ts'
import { picture } from '../../../kit/picture.ts'
import { cloud } from '../../../kit/shapes.ts'
import { star } from '../../../kit/star.ts'

const tower = (name: string) => `class_exercise/page/tower/${name}.png`
/**
 * The height is fixed at 120, and a longer text can ask for more width, as the map's plate does
 * with 460. Inside `living` the word `name` means a spark's name instead, since the destructuring
 * there hides this function.
 */
const name = (text: string, colour: Colour, width = 420) => picture(width, 120, plate(text, colour, false))

const { height } = houses.castle
/**
 * Keeps the drawing's proportion of 452 to 662 whatever height the plan gives: a height of 331
 * would make a width of 226.
 */
const width = (height * 452) / 662

/** The castle breathes; when it is tapped it jumps, and stars fly out of it. */
const living = () => {
  // Five sparks from `spark0` to `spark4`, spread evenly to both sides of the middle. The name
  // ties a part to its tracks, so both are derived from this one list.
  const sparks = [-200, -110, 0, 110, 200].map((x, i) => [`spark${i}`, x] as const)
  // Each spark gets three tracks for the click. It starts and ends with alpha 0, rises to -300,
  // and drifts to its own side by 0.8 of its `x`: -160 for the one at -200, none for the middle
  // one.
  const out = sparks.flatMap(([name, x]) => [
    [`${name}.alpha`, [0, 1, 1, 0]],
    [`${name}.y`, [0, -180, -300]],
    [`${name}.x`, [0, x * 0.5, x * 0.8]],
  ])
  // The castle's box is centred on its origin sideways and reaches 3 percent of the height below
  // it, so it stretches and squashes from near its foot. Height and width change in opposite ways,
  // which keeps the mass believable. Both clips end with the scale they start with, so the castle
  // doesn't jump when one repeats or follows the other. Sparks rest at alpha 0, as `idle` has no
  // track to hide them.
  return skeleton({
    parts: {
      house: { look: { x: -width / 2, y: -height * 0.97, width, height, draw: castle } },
      ...Object.fromEntries(
        sparks.map(([name, x]) => [
          name,
          {
            x,
            y: -height * 0.6,
            alpha: 0,
            look: { x: -45, y: -45, width: 90, height: 90, draw: () => star(45, 44, 30) },
          },
        ]),
      ),
    },
    clips: {
      idle: clip(3000, { 'house.scaleY': [1, 1.012, 1], 'house.scaleX': [1, 0.996, 1] }),
      click: clip(700, {
        'house.scaleY': [1, 0.94, 1.05, 0.98, 1],
        'house.scaleX': [1, 1.04, 0.97, 1.01, 1],
        'house.y': [0, 0, -24, 0, 0],
        ...Object.fromEntries(out),
      }),
    },
  })
}

/**
 * Takes `y` as the middle of the house and returns a point 16 above its lower edge: `y` 800 with a
 * height of 400 gives 984. `height` is renamed because the module already has one for the castle.
 */
const door = ({ x, y, height: high }: { x: number; y: number; height: number }) => ({ x, y: y + high / 2 - 16 })
/**
 * Shared by the three ways so that they meet exactly. The castle's way runs on from here to y
 * 1580, below the picture's edge at 1536, so its end isn't seen.
 */
const square = { x: 1024, y: 1330 }

/** The castle of wisdom, from where the adventures begin. */
export default {
  'class_exercise/page/castle.jpg': picture(
    2048,
    1536,
    sky({ clouds: false }),
    at(250, 290, 250, 157, cloud(0.9)),
    at(1500, 260, 290, 181, cloud(0.85)),
    at(640, 60, 200, 125, cloud(0.7)),
    meadows(
      1536,
      ['M0 640 Q260 500 560 600 T1240 580 T2048 620', '#BFE8D6', '#D3F1E4'],
      ['M0 760 Q420 670 900 760 T2048 740', '#C3EDA0', '#DBF7C2'],
      ['M0 930 Q500 850 1000 940 T2048 910', '#B0E580', '#C9F2A2'],
      ['M0 1180 Q520 1090 1040 1190 T2048 1150', '#9CDC68', '#B7EB8A'],
    ),
    at(0, 0, 2048, 1536, tufts(70, 820)),
    planted([
      [90, 760, 130, 'pine'],
      [190, 790, 140, 'fresh'],
      [640, 780, 120, 'pine'],
      [1400, 770, 120, 'deep'],
      [1900, 780, 140, 'pine'],
      [2000, 830, 160, 'blossom'],
      [60, 960, 170, 'blossom'],
    ]),
    ways(
      [through(door(houses.castle), { x: 1024, y: 1230 }, square, { x: 1024, y: 1580 }), 130],
      [through(door(houses.mill), { x: 480, y: 1230 }, { x: 740, y: 1310 }, square), 90],
      [through(door(houses.dome), { x: 1580, y: 1240 }, { x: 1320, y: 1310 }, square), 90],
    ),
    at(700, 1060, 120, 68, bush('fresh', '#FF8FA3')),
    at(1250, 1060, 120, 68, bush('deep')),
    at(-20, 1240, 280, 70, fence),
    at(1800, 1240, 280, 70, fence),
    at(600, 1160, 120, 66, flowers('#FF8FA3', '#fff', '#B79BFF')),
    at(1330, 1170, 120, 66, flowers('#fff', '#FED836', '#fff')),
    at(120, 1330, 240, 231, pool),
    planted([
      [1760, 1480, 220, 'fresh'],
      [1950, 1510, 230, 'pine'],
      [460, 1500, 200, 'lime'],
    ]),
  ),
  'class_exercise/spine/hm.sk': living(),
  [tower('mill')]: picture(460, 660, sunTower),
  [tower('dome')]: picture(460, 620, newDome),
  [tower('name_level')]: name('冒险地图', 'purple', 460),
  [tower('name_daily')]: name('每日一练', 'orange'),
  [tower('name_model')]: name('还没开放', 'grey'),
} satisfies Recipes
