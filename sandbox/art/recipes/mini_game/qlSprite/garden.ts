/*
 * Makes the garden's land, the things that stand on it and what moves there, by day and by night.
 * The land and things are worked out first as pairs of path and picture and spread into the
 * exported table; the animations are built by small helpers or in place. The waterfall and hammock
 * are animations for the full-size land, while the low strips have them painted in. Wherever
 * somebody lies in the hammock, it is split into a back and a front with the sleeper between them.
 */
import { THINGS } from '../../../../../src/ui/mini_game/qlSprite/map_places.ts'
import type { Recipes } from '../../../book.ts'
import { plate } from '../../../kit/controls/hud.ts'
import type { Drawing } from '../../../kit/drawing.ts'
import { drawn } from '../../../kit/land/land.ts'
import { atNight } from '../../../kit/land/night.ts'
import { moving, shown } from '../../../kit/motion/moving.ts'
import { clip, type Moves, skeleton } from '../../../kit/motion/skeleton.ts'
import { hammock, hammockBack, hammockFront } from '../../../kit/pet/furniture.ts'
import { hammockMotions } from '../../../kit/pet/hammock_motions.ts'
import { livingPet } from '../../../kit/pet/living_pet.ts'
import { pet } from '../../../kit/pet/pet.ts'
import { television } from '../../../kit/pet/television.ts'
import { landSlice, petThings } from '../../../kit/pet/world.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { star } from '../../../kit/star.ts'

const spine = (name: string) => `ql_sprite/spine/${name}.sk`
/**
 * The extension stays with the caller, since land strips are jpg and the things on them png.
 */
const main = (name: string) => `ql_sprite/main/${name}`

// The world by day and night; for slow devices all that stands on it is painted in, at half the size.

const HAMMOCK = [3690, 270, 640, 454] as const
/**
 * Designed at 160 by 354, the size of the sheet in the moving waterfall, and placed below in a box
 * of 224 by 500, about 1.4 times as large both ways.
 */
const falls = drawn(
  160,
  354,
  `<rect width="160" height="354" rx="40" fill="#6BD6F5"/><path d="M24 10 V344 M62 4 V350 M100 8 V340 M136 12 V344" stroke="#fff" stroke-width="12" stroke-linecap="round" stroke-dasharray="90 40" opacity=".7"/>`,
)
/** Water that stands still, and somebody who lies in the hammock, as slow devices show them. */
const still = [2588, 404, 224, 500, falls] as const
/**
 * Tilts the pet anticlockwise about 150, 150, the middle of the 300 by 300 box that sleeper gives
 * it. Another box size needs another turning point.
 */
const lying = (w: number, h: number) =>
  `<g transform="rotate(-24 150 150)">${pet({ mood: 'asleep', feet: false })(w, h)}</g>`
/**
 * Its middle, at x 4000, lies close to the hammock's own at 4010; the two have to be moved
 * together.
 */
const sleeper = [3850, 300, 300, 300, lying] as const

/**
 * Kept as literal words because they become part of file names here and of the hammock's clip
 * names further down.
 */
const times = ['day', 'night'] as const
/**
 * Yields 14 pairs for each time, 28 in all. flatMap takes away one level and leaves the pairs
 * whole, as Object.fromEntries needs them.
 */
const scenery = times.flatMap((time) => {
  const isDay = time === 'day'
  const thing = (name: keyof typeof THINGS) => {
    // The size comes from the table in the client's source, so a picture follows when its place
    // there is resized. The first two entries are not needed for drawing.
    const [, , width, height] = THINGS[name]
    // The night picture is the day drawing passed through atNight, so a thing is drawn once and
    // both versions keep the same shape.
    return picture(width, height, isDay ? petThings[name] : atNight(petThings[name]))
  }
  // Slices count from 0 and file names from 1, so index 2 is file 03, the one strip that also has
  // a version with a sleeper. The things painted in are listed from back to front: ropes, sleeper,
  // then the cloth that covers part of the pet.
  return [
    ...[0, 1, 2, 3].flatMap((i) => [
      [main(`houjing_${time}_0${i + 1}.jpg`), landSlice(isDay, i, 1)],
      [main(`houjing_${time}_0${i + 1}_low.jpg`), landSlice(isDay, i, 0.5, [still, [...HAMMOCK, hammock()]])],
    ]),
    [
      main(`houjing_${time}_03_sleep_low.jpg`),
      landSlice(isDay, 2, 0.5, [still, [...HAMMOCK, hammockBack()], sleeper, [...HAMMOCK, hammockFront()]]),
    ],
    [main(`qianjing_${time}_01.png`), thing('tub')],
    [main(`qianjing_${time}_02.png`), thing('table')],
    [main(`qianjing_${time}_03.png`), thing('chest')],
    [main(`qianjing_${time}_04.png`), thing('plants')],
    [main(`shuzhuang_${time}.png`), thing('tree')],
  ]
})

// What moves in it

/** Stripes that run down and begin anew at the top. */
const waterfall = () => {
  // The look starts at -7, half its width, so x marks the stripe's middle, and y marks its upper
  // end. The remainder by 3 staggers the resting heights at -760, -720 and -680.
  const stripe = (x: number, i: number) => ({
    parent: 'sheet',
    x,
    y: -760 + (i % 3) * 40,
    look: {
      x: -7,
      y: 0,
      width: 14,
      height: 90,
      draw: () => '<rect width="14" height="90" rx="7" fill="#fff" opacity=".75"/>',
    },
  })
  // Four columns, at -58, -20, 18 and 56, hold two stripes each: i and i + 4. The two in a column
  // never rest at the same height.
  const stripes = Array.from({ length: 8 }, (_, i) => [`drop${i}`, stripe(-58 + (i % 4) * 38, i)] as const)
  // The alpha is 0 at both ends, which hides the jump back to the top. The first four stripes
  // travel 230 and the others 130 in the same time, so the two in a column move at different
  // speeds.
  const runs: Moves = Object.fromEntries(
    stripes.flatMap(([name], i) => [
      [`${name}.y`, i < 4 ? [0, 230] : [120, 250]],
      [`${name}.alpha`, [0, 1, 1, 0]],
    ]),
  )
  // The sheet ends at -784 + 354 = -430, so foam placed at -446 lies across its foot.
  const foam = (x: number, size: number) =>
    shown(
      x,
      -446,
      size,
      size * 0.6,
      (w, h) => `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="#fff" opacity=".9"/>`,
    )
  // The middle foam shrinks while the outer two swell. The lists end on their first value, so a
  // repeat shows no jump.
  const rises = { 'foam0.scaleX': [1, 1.2, 1], 'foam1.scaleX': [1.2, 1, 1.2], 'foam2.scaleX': [1, 1.15, 1] }
  const water = drawn(
    160,
    354,
    '<rect width="160" height="354" rx="40" fill="#6BD6F5"/><rect x="104" width="56" height="354" rx="28" fill="#3FBCE8" opacity=".6"/>',
  )
  // Day and night water get the same box, so the moonlit sheet covers the other exactly.
  const sheet = (draw: Drawing) => ({ look: { x: -80, y: -784, width: 160, height: 354, draw } })
  // Both clips run the same stripes and foam and differ in pace, 900 against 1400, and in the
  // moonlit sheet, which a single value holds hidden or shown throughout.
  return skeleton({
    parts: {
      sheet: sheet(water),
      moonlit: sheet(atNight(water)),
      ...Object.fromEntries(stripes),
      foam0: foam(-58, 90),
      foam1: foam(4, 110),
      foam2: foam(62, 86),
    },
    clips: {
      pubu_day: clip(900, { ...runs, ...rises, 'moonlit.alpha': [0] }),
      pubu_night: clip(1400, { ...runs, ...rises, 'moonlit.alpha': [1] }),
    },
  })
}

/** A creature that sits there, and does something when it is tapped. */
const creature = (name: string, size: number, rest: string, tapped: string, moves: Moves) =>
  skeleton({
    parts: { it: { look: { x: -size / 2, y: -size, width: size, height: size, draw: pictogram(name) } } },
    clips: {
      [rest]: clip(2800, { 'it.scaleY': [1, 1.05, 1, 1, 1.03, 1], 'it.rotation': [0, 0, 3, 0, -3, 0] }),
      [tapped]: clip(1600, moves),
    },
  })

/**
 * The gradient runs from half-clear at the top to nothing at the bottom, so the rays have no
 * visible lower edge. Both rays are one path and share that fade.
 */
const beam = drawn(
  700,
  900,
  '<defs><linearGradient id="beam" x2="0" y2="1"><stop stop-color="#FFF6CF" stop-opacity=".5"/><stop offset="1" stop-color="#FFF6CF" stop-opacity="0"/></linearGradient></defs><path d="M120 0 H260 L640 900 H380Z M330 0 H390 L700 760 V900 H690Z" fill="url(#beam)"/>',
)
/**
 * Takes pairs of clip name and brightness list. The two used below are opposed, one bright where
 * the other is dim, and both return to their first value.
 */
const beams = (names: [string, number[]][]) =>
  skeleton({
    parts: { beam: { look: { x: 0, y: 0, width: 700, height: 900, draw: beam, density: 0.3 } } },
    clips: Object.fromEntries(names.map(([name, alpha]) => [name, clip(7000, { 'beam.alpha': alpha })])),
  })

/**
 * Six places, matched by the 6 in the clip; a star added here alone would stay at alpha 0.
 */
const twinkling = skeleton({
  parts: Object.fromEntries(
    [
      [0, 0],
      [180, 90],
      [-150, 130],
      [60, 240],
      [-260, 20],
      [320, -30],
    ].map(([x, y], i) => [`star${i}`, { ...shown(x, y, 56, 56, () => star(28, 27, 17)), alpha: 0 }]),
  ),
  clips: {
    idle: clip(
      4800,
      Object.fromEntries(
        Array.from({ length: 6 }, (_, i) => {
          // Gives one star its turn at each of 13 steps: star0 is lit at steps 0, 6 and 12, star1
          // at 1 and 7, star5 at 5 and 11.
          const alpha = Array.from({ length: 13 }, (_, t) => (t % 6 === i ? 1 : 0))
          // The added zeros make the clip begin and end dark; without them star0 would be lit at
          // both ends.
          return [`star${i}.alpha`, [0, ...alpha, 0]]
        }),
      ),
    ),
  },
})

/**
 * The wingbeat is made by the clip, which narrows the whole picture to 0.3 and back; the two start
 * in opposite phase.
 */
const butterfly = (x: number, y: number, name: string) => ({ ...shown(x, y, 90, 90, pictogram('butterfly')), name })

/** Two butterflies over the flowers. */
const fluttering = skeleton({
  parts: {
    one: butterfly(0, 0, 'one'),
    two: butterfly(140, 60, 'two'),
  },
  clips: {
    idle: clip(5200, {
      'one.x': [0, 70, 120, 40, 0],
      'one.y': [0, -70, -20, -90, 0],
      'one.scaleX': [1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1],
      'two.x': [0, -60, -10, 60, 0],
      'two.y': [0, -50, -100, -40, 0],
      'two.scaleX': [0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3, 1, 0.3],
    }),
  },
})

/**
 * The darker shape is the same arrow a little lower, so its edge shows beneath the bright one as
 * thickness.
 */
const arrow = drawn(
  120,
  130,
  '<path d="M40 14 H80 V62 H108 L60 118 L12 62 H40Z" fill="#EF713A" stroke="#EF713A" stroke-width="16" stroke-linejoin="round"/><path d="M40 10 H80 V58 H108 L60 112 L12 58 H40Z" fill="#FF9A3C" stroke="#fff" stroke-width="9" stroke-linejoin="round"/>',
)

/**
 * Used for the resting pet and, as 300 / 200 = 1.5, for its motions, so both change together.
 */
const size = 300
/**
 * The resting pet's clip names carry the time of day, but both times share a motion: shuixia_day
 * and shuixia_night are the same nod. Ropes go behind the pet and cloth among its parts, at the
 * same place and size, so the two halves meet.
 */
export default {
  ...Object.fromEntries(scenery),
  [main('jlzj_pic_ylypz.png')]: picture(270, 100, plate('游乐园', 'orange')),
  'ql_sprite/public/xxjm_pic_yx_red.png': television('#FF8FA3'),
  'ql_sprite/public/xxjm_pic_yx_blue.png': television('#5BB8FF'),

  // The hammock hangs with its middle in the skeleton's own point.
  [spine('qingli_xiuxi')]: livingPet({
    size,
    y: -60,
    behind: { ropes: { ...shown(0, -36, 640, 454, hammockBack()), parent: 'place' } },
    parts: { cloth: { ...shown(0, -36, 640, 454, hammockFront()), parent: 'place' } },
    clips: (({ empty, sit, nod, settle, doze, dream, stretch }) => ({
      chuang_day_zhu: empty,
      chuang_night: empty,
      ...Object.fromEntries(
        times.flatMap((time) => [
          [`spirit_sleep_idle_sit_${time}`, sit],
          [`shuixia_${time}`, nod],
          [`shuixia_stand2_${time}`, settle],
          [`shuixia_stand3_${time}`, doze],
          [`shuixia_stand4_${time}`, dream],
          [`shenlanyao_${time}`, stretch],
        ]),
      ),
    }))(hammockMotions(size / 200)),
  }),

  [spine('zjm_pubu')]: waterfall(),
  [spine('zjm_niao')]: creature('bird', 130, 'niao_0', 'niao_1', {
    'it.y': [0, -70, -130, -110, -60, 0],
    'it.x': [0, 60, -30, -110, -40, 0],
    'it.rotation': [0, -14, 12, -12, 8, 0],
  }),
  [spine('zjm_songshu')]: creature('chipmunk', 150, 'songshu_0', 'songshu_2', {
    'it.y': [0, -60, 0, -90, 0, -30, 0],
    'it.scaleX': [1, 1, 0.94, -1, -1, 1, 1],
    'it.scaleY': [1, 1.1, 0.88, 1.1, 0.88, 1.04, 1],
  }),
  [spine('zjm_yg')]: beams([
    ['idle1', [0.3, 1, 0.5, 0.9, 0.3]],
    ['idle2', [0.9, 0.4, 1, 0.3, 0.9]],
  ]),
  [spine('zjm_xingxing')]: twinkling,
  [spine('zjm_hy')]: fluttering,
  [spine('zjm_suo')]: moving(96, 96, pictogram('locked'), ['shake']),
  [spine('zjm_shudong')]: skeleton({
    parts: {
      light: shown(
        0,
        -363,
        190,
        222,
        (w, h) => `<ellipse cx="${w / 2}" cy="${h / 2}" rx="${w / 2}" ry="${h / 2}" fill="#FFF6CF"/>`,
        { alpha: 0 },
      ),
      wheel: shown(0, -372, 128, 128, pictogram('ferris-wheel')),
    },
    clips: {
      shudong: clip(4000, {
        'light.alpha': [0.2, 0.8, 0.2],
        'wheel.scaleX': [1, 1.05, 1],
        'wheel.scaleY': [1, 1.05, 1],
      }),
    },
  }),
  [spine('jiantou')]: skeleton({
    parts: { arrow: shown(0, 0, 120, 130, arrow) },
    clips: { jiantou: clip(900, { 'arrow.y': [0, -26, 0], 'arrow.scaleY': [0.96, 1.04, 0.96] }) },
  }),
} satisfies Recipes
