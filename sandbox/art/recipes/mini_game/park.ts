/*
 * Maps output paths to the recipes for the park's home page: map pictures, building skeletons,
 * name plates, buttons, spoken lines and the pet. The map is cut at SEAM into two halves, by day
 * and by night. The plain halves leave the buildings to the skeletons made by living, while the
 * static halves have them painted in. Both take look and place from houses, so a change there
 * reaches both. The index in the imported buildings array doubles as the E_BUILD_TYPE that opens
 * houses and names, so the order of that array must agree with the enum.
 */
import { buildings, E_BUILD_TYPE, FIGURES_X, MAP, SEAM } from '../../../../src/ui/mini_game/park_buildings.ts'
import type { Recipes } from '../../book.ts'
import { badge, board, disc } from '../../kit/controls/controls.ts'
import { plate } from '../../kit/controls/hud.ts'
import { at, type Drawing, layers } from '../../kit/drawing.ts'
import { arena, camp, castle, hall, petHome, pool, store, theatre } from '../../kit/land/buildings.ts'
import { drawn } from '../../kit/land/land.ts'
import { lampLit } from '../../kit/land/night.ts'
import { parkLand } from '../../kit/land/park_land.ts'
import { shown } from '../../kit/motion/moving.ts'
import { clip, type Skeleton, skeleton } from '../../kit/motion/skeleton.ts'
import { type Colour, paints } from '../../kit/palette.ts'
import { livingPet } from '../../kit/pet/living_pet.ts'
import { pictogram } from '../../kit/pictograms.ts'
import { glyphs, picture } from '../../kit/picture.ts'
import { arrow } from '../../kit/shapes.ts'
import { voice } from '../../kit/sound/sounds.ts'
import { words } from '../../kit/words.ts'

/**
 * The caller gives the extension, because the pages here are a mix of .jpg and .png.
 */
const page = (name: string) => `game_res/game_homepage/page/${name}`
const spine = (name: string) => `game_res/game_homepage/spine/${name}.sk`
const said = (name: string) => `game_res/game_public/music/${name}.wav`

/**
 * Taken out of the enum so that they can serve as computed keys below. Both tables are a full
 * Record, so a new building type won't compile until it has a row in each.
 */
const { TOWER, CIRCUS, MUSHROOM, PAVILION, TROPHY, EXP, BANK, GLASS } = E_BUILD_TYPE

/** How each building looks, and where it stands on the map. */
const houses: Record<E_BUILD_TYPE, [draw: Drawing, x: number, y: number, width: number, height: number]> = {
  [TOWER]: [castle, 1315, 186, 452, 662],
  [CIRCUS]: [theatre, 1993, 190, 380, 471],
  [MUSHROOM]: [pool, 2420, 564, 271, 261],
  [PAVILION]: [arena, 552, 412, 401, 321],
  [TROPHY]: [hall, 1028, 232, 254, 300],
  [EXP]: [petHome, 2594, 204, 320, 362],
  [BANK]: [camp, 1933, 1018, 488, 420],
  [GLASS]: [store, 838, 1022, 340, 410],
}

/**
 * The width is set by hand for each plate and does not follow from the text: names of four
 * characters range from 238 to 304.
 */
const names: Record<E_BUILD_TYPE, [text: string, colour: Colour, width: number]> = {
  [TOWER]: ['智慧城堡', 'purple', 244],
  [CIRCUS]: ['活动剧院', 'pink', 272],
  [MUSHROOM]: ['许愿池', 'blue', 230],
  [PAVILION]: ['PK竞技场', 'orange', 246],
  [TROPHY]: ['成就广场', 'yellow', 238],
  [EXP]: ['精灵之家', 'green', 256],
  [BANK]: ['探险营地', 'blue', 254],
  [GLASS]: ['星星商城', 'red', 304],
}

/** A building breathes about the middle of its foot, and jumps when it is tapped. */
function living(type: E_BUILD_TYPE, isDay: boolean): Skeleton {
  // These are map pixels, the same numbers that whole uses to paint the still building.
  const [draw, x, y, width, height] = houses[type]
  // The figure's own corner and scale, needed to turn map pixels into the units of the skeleton.
  const { x: left, y: top, scale } = buildings[type]
  // Dividing by the scale here cancels the enlargement of the figure, so the house comes out at
  // its map size again.
  const [w, h] = [width / scale, height / scale]
  // The foot is the middle of the width and 94% of the way down. For the tower that is x = 1315 +
  // 226 = 1541 and y = 186 + 662 * 0.94 = 808.28 on the map, before FIGURES_X, the figure's corner
  // and the scale are taken off.
  const foot = { x: (x + width / 2 - FIGURES_X - left) / scale, y: (y + height * 0.94 - top) / scale }
  // The look hangs from the foot: half the width to its left and 94% of the height above it. The
  // two 0.94s must stay equal, or the house shifts away from its place on the still map. Scaling
  // about this point keeps the foot on the ground while the roof moves.
  const look = { x: -w / 2, y: -h * 0.94, width: w, height: h, draw: isDay ? draw : lampLit(draw), density: scale }
  // In both clips the house gets narrower as it gets taller, and the reverse, so it seems to keep
  // its bulk. Each track ends on the value it began with, so a clip can repeat or give way to the
  // other without a jump.
  return skeleton({
    parts: { house: { ...foot, look } },
    clips: {
      idle: clip(2600, { 'house.scaleY': [1, 1.022, 1], 'house.scaleX': [1, 0.992, 1] }),
      click: clip(480, {
        'house.scaleY': [1, 0.9, 1.07, 0.97, 1],
        'house.scaleX': [1, 1.06, 0.96, 1.02, 1],
        'house.y': [0, 0, -16, 0, 0],
      }),
    },
  })
}

/** The whole park, with or without its buildings. */
const whole = (isDay: boolean, isStill: boolean): Drawing => {
  // Night is made by wrapping the same drawing in lampLit, just as living does, so a still
  // building matches its moving one.
  const standing = isStill
    ? Object.values(houses).map(([draw, x, y, w, h]) => at(x, y, w, h, isDay ? draw : lampLit(draw)))
    : []
  // The land comes first so that the buildings stand on it.
  return layers(parkLand(isDay), ...standing)
}

/** One half of it; slow devices get half the pixels. */
const half = (isDay: boolean, isStill: boolean, isRight: boolean) => {
  // Only the still halves are made smaller; the others keep the full size of the map.
  const scale = isStill ? 0.5 : 1
  // The right half takes whatever SEAM leaves, so the two meet with no gap or overlap even if SEAM
  // is not the middle.
  const [from, width] = isRight ? [SEAM, MAP.width - SEAM] : [0, SEAM]
  const draw = whole(isDay, isStill)
  // Half of an odd width is not a whole number, so the width is rounded: 1025 would give 513.
  return picture(Math.round(width * scale), MAP.height * scale, () => {
    // The whole map is drawn each time and the edges of the picture cut off the rest. The shift
    // applies before the scale, so it is in full map pixels even when the result is half size.
    return `<g transform="scale(${scale}) translate(${-from} 0)">${draw(MAP.width, MAP.height)}</g>`
  })
}

/**
 * The paths are not regular: of the static halves, only the right one ends in _v2.
 */
const halves = (time: 'day' | 'night'): Recipes => ({
  [page(`map_${time}_1024_1.jpg`)]: half(time === 'day', false, false),
  [page(`map_${time}_1024_2.jpg`)]: half(time === 'day', false, true),
  [page(`map_${time}_1024_1_static.jpg`)]: half(time === 'day', true, false),
  [page(`map_${time}_1024_2_static_v2.jpg`)]: half(time === 'day', true, true),
})

const tool = (icon: string) => picture(170, 186, at(0, 0, 170, 182, disc(icon)))
const counter = (icon: string) => picture(250, 96, board(), at(18, 12, 62, 62, pictogram(icon)))
/**
 * The stroke lies half inside and half outside r, so the ring reaches r + wide / 2. The white ring
 * of the head frame, 102 with a stroke of 24, ends at 114, exactly half of its width of 228. The
 * pale ring and the green one share 101 and 13, so with their centres together one covers the
 * other.
 */
const circle = (width: number, height: number, y: number, r: number, stroke: string, wide: number) =>
  drawn(
    width,
    height,
    `<circle cx="${width / 2}" cy="${y}" r="${r}" fill="none" stroke="${stroke}" stroke-width="${wide}"/>`,
  )

/** A finger that taps, with a ripple where it does. Its tip is at (0, 0). */
const tapping: Skeleton = skeleton({
  parts: {
    ripple: shown(0, 0, 150, 150, circle(150, 150, 75, 62, '#FFFFFF', 14)),
    finger: {
      look: { x: -62, y: -8, width: 170, height: 170, draw: pictogram('backhand-index-pointing-up') },
    },
  },
  clips: {
    click: clip(1200, {
      'finger.y': [46, 0, 46],
      'ripple.scaleX': [0.2, 0.2, 1.1],
      'ripple.scaleY': [0.2, 0.2, 1.1],
      'ripple.alpha': [0, 1, 0],
    }),
  },
})

/**
 * Each building gives two skeletons, which differ only in the light, and one plate, which serves
 * day and night alike.
 */
export default {
  ...halves('day'),
  ...halves('night'),
  ...Object.fromEntries(
    buildings.flatMap(({ day, night }, type) => [
      [spine(day), living(type, true)],
      [spine(night), living(type, false)],
    ]),
  ),
  ...Object.fromEntries(
    buildings.map(({ label }, type) => {
      // The cast holds only while buildings has the order of the enum; otherwise a plate would get
      // another building's name.
      const [text, colour, width] = names[type as E_BUILD_TYPE]
      return [page(`zt_${label}.png`), picture(width, 92, plate(text, colour))]
    }),
  ),

  // What lies over the map
  [page('head_ground.png')]: picture(228, 232, drawn(228, 232, '<circle cx="114" cy="116" r="106" fill="#E4F8E9"/>')),
  // The ring of what the pet has learnt fills the pale one of its frame.
  [page('head_frame.png')]: picture(
    228,
    232,
    circle(228, 232, 116, 102, '#FFFFFF', 24),
    circle(228, 232, 116, 101, '#CBE9D3', 13),
  ),
  [page('menu_pic_lv_02.png')]: picture(224, 226, circle(224, 226, 113, 101, paints.green.face, 13)),
  [page('lv.png')]: picture(
    140,
    66,
    badge('orange'),
    at(24, 9, 60, 42, words('Lv', { fill: '#fff', outline: paints.orange.edge, size: 36, align: 'left' })),
  ),
  [page('level.png')]: glyphs(30, 44, '1234567890', { fill: '#fff', outline: paints.orange.edge, size: 40 }),
  [page('btn_back.png')]: picture(130, 138, disc(arrow(180), 'blue')),
  [page('pk_icon_xxsuduwang.png')]: picture(190, 190, at(0, 0, 190, 186, disc('crown', 'yellow'))),
  [page('btnNotice.png')]: tool('loudspeaker'),
  [page('btnTask.png')]: tool('clipboard'),
  [page('btnBag.png')]: tool('backpack'),
  [page('btnMail.png')]: tool('closed-mailbox-with-raised-flag'),
  [page('count_stars.png')]: counter('star'),
  [page('count_tickets.png')]: counter('admission-tickets'),
  [page('red_dot.png')]: picture(
    54,
    54,
    drawn(54, 54, '<circle cx="27" cy="27" r="24" fill="#fff"/><circle cx="27" cy="27" r="18" fill="#FF5A4E"/>'),
  ),
  [page('tip.png')]: picture(
    247,
    100,
    drawn(
      247,
      100,
      '<path d="M113 74 L123 96 L133 74Z" fill="#fff" stroke="#fff" stroke-width="4" stroke-linejoin="round"/><rect x="2" y="2" width="243" height="76" rx="28" fill="#fff"/>',
    ),
  ),
  [page('img_uytx.png')]: picture(110, 130, pictogram('wrapped-gift')),

  // Who can't read yet is told
  [said('welcome')]: voice('欢迎来到游乐园！'),
  [said('towerGuide')]: voice('点一点智慧城堡，我们去里面闯关吧！'),
  [said('no_build')]: voice('这里现在还不能进去哦。'),

  // The pet in the corner, and who shows the way
  'game_res/game_public/spine/click.sk': tapping,
  'game_res/game_homepage/spine/sprite/qingli_head.sk': livingPet({
    size: 240,
    y: 34,
    clips: {
      head_stand: 'greet',
      head_happy: 'cheer',
      head_unhappy: 'sad',
      head_hungry: 'eat',
      head_dirty: 'sad',
      head_tired: 'sleep',
    },
  }),
  'game_res/game_homepage/spine/sprite/qingli.sk': livingPet({
    size: 900,
    clips: Object.fromEntries([0, 1, 2, 3].map((level) => [`biaoqing01_${level}`, 'greet'])),
  }),
} satisfies Recipes
