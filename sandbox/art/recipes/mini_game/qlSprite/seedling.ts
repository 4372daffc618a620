/*
 * Builds the pictures and moving figures of a garden in which a seedling grows through four ages.
 * Small helpers scale lengths from a 200-unit layout to the 900-unit figure, and one helper turns
 * a clip recipe into a numbered clip for each age. The resulting tables go to the shared kit,
 * together with the signs whose parts those clips move. The exported object maps each output path
 * to its recipe. A track such as 'zzz.alpha' reaches its part only by name, so sign keys and track
 * prefixes have to change together.
 */
import type { Recipes } from '../../../book.ts'
import { badge } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { bush, drawn, fence, flowers, meadows, pine, tree, tufts } from '../../../kit/land/land.ts'
import { sky } from '../../../kit/land/scene.ts'
import { type Clip, clip, keys, type Moves, skeleton } from '../../../kit/motion/skeleton.ts'
import { type Colour, paints } from '../../../kit/palette.ts'
import { as, bursting, growing, sack, sign, starsAround, thought } from '../../../kit/pet/seedling.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { cloud, shadow } from '../../../kit/shapes.ts'
import { words } from '../../../kit/words.ts'

/**
 * Still pictures and skeletons lie in two different folders with different endings, so the key
 * alone decides which kind of asset a recipe stands for.
 */
const ten = (name: string) => `ql_sprite/10/${name}.png`
const spine = (name: string) => `ql_sprite/10Spine/${name}.sk`

/**
 * The same number goes to every call of growing below, so changing it rescales the figures and,
 * through S, the distances of their moves together.
 */
const SIZE = 900
/**
 * One layout unit is 900 / 200 = 4.5 figure units. Lengths are written in the small layout and
 * multiplied once, either by the helpers here or by hand further down.
 */
const S = SIZE / 200
/**
 * Scales a whole list of key values at once: by(0, -14, 0) gives 0, -63, 0. Only lengths belong
 * here; angles, scales and alphas must stay as they are.
 */
const by = (...lengths: number[]) => lengths.map((length) => length * S)
/**
 * The number is appended to the clip name, so 'daiji01_' becomes 'daiji01_0' to 'daiji01_3'.
 * Growing from one age to the next uses only 0 to 2, because it also needs the age above.
 */
const LEVELS = [0, 1, 2, 3]

/** The same clips for each age. */
const aged = (names: Record<string, (level: number) => Clip>, levels = LEVELS) =>
  Object.fromEntries(
    Object.entries(names).flatMap(([name, make]) => levels.map((level) => [`${name}${level}`, make(level)])),
  )
/** An older one is higher and wider: what is beside it moves away by so much. */
const higher = (level: number, ...more: number[]) => by(...(more.length ? more : [0, 0]).map((y) => y - level * 22))
/**
 * At level 2 the shift is 24 units, so aside(2) gives 108, 108. Without values it returns two
 * equal keys, which hold the sign still at the place for that age; with values, each key gets the
 * same shift.
 */
const aside = (level: number, ...more: number[]) => by(...(more.length ? more : [0, 0]).map((x) => x + level * 12))

/**
 * Shared by more than one clip and merged by spreading. Both tracks end on the value they began
 * with, so the clip can repeat without a jump.
 */
const breath: Moves = { 'g.scaleY': [1, 1.03, 1], 'shoot.rotation': [0, 6, 0, -6, 0] }

/**
 * Clips of the seedling on its own: waiting, sleeping, moods and answers to a touch. The second
 * argument of each call names the face and the third the length. The signs zzz and purse start and
 * end at alpha 0, so they fade in and out inside their own clip, and they take their place from
 * the age of the seedling.
 */
const life = aged({
  daiji01_: (level) => as(level, 'smiling', 2800, breath),
  daiji02_: (level) =>
    as(level, 'asleep', 3600, {
      'g.scaleY': [0.97, 1.01, 0.97],
      'g.rotation': [4, 6, 4],
      'zzz.alpha': [0, 1, 1, 0],
      'zzz.x': aside(level),
      'zzz.y': higher(level),
    }),
  's-daiji01_': (level) =>
    as(level, 'happy', 1900, { 'g.rotation': [0, -8, 8, -8, 8, 0], 'shoot.rotation': [0, 18, -18, 18, -18, 0] }),
  's-daiji02_': (level) =>
    as(level, 'laughing', 2200, { 'g.scaleY': [1, 0.8, 1.12, 0.8, 1.12, 1], 'g.scaleX': [1, 1.1, 0.94, 1.1, 0.94, 1] }),
  // The rocking turns 'g.rotation', while breath moves 'g.scaleY' and 'shoot.rotation'. No key is
  // shared, so the spread at the end overwrites nothing; a track added here under one of those two
  // names would be lost.
  biaoqing01_: (level) => as(level, 'happy', 1800, { 'g.rotation': [0, -4, 0, 4, 0], ...breath }),
  // The body never returns to full height and the shoot stays bent between 24 and 30 degrees, so
  // the drooping look lasts through the whole clip.
  biaoqing02_: (level) => as(level, 'sad', 2800, { 'g.scaleY': [0.96, 0.93, 0.96], 'shoot.rotation': [24, 30, 24] }),
  qita02_: (level) => as(level, 'content', 2200, { 'g.rotation': [0, -7, 7, -7, 7, 0] }),
  // The bubble fades in, holds for the middle keys and fades out, while the body leans 5 and the
  // shoot 14 and both come back to 0. The purse must exist among the signs of the skeleton that
  // gets these clips.
  qita03_: (level) =>
    as(level, 'pouting', 2400, {
      'purse.alpha': [0, 1, 1, 1, 0],
      'purse.x': aside(level),
      'purse.y': higher(level),
      'g.rotation': [0, 5, 5, 0],
      'shoot.rotation': [0, 14, 14, 0],
    }),
  // The tracks hold seven and six values over the same 1400, so body and shoot do not swing in
  // step. Each list is independent of the length of the others.
  jiaohu01_: (level) =>
    as(level, 'laughing', 1400, { 'g.rotation': [0, -9, 9, -9, 9, -5, 0], 'shoot.rotation': [0, 26, -26, 26, -26, 0] }),
  // A hop: the body is squashed to 0.84 first, then stretched to 1.14 at the same key where it is
  // 63 units up, and lands a little flat at 0.94. Both lists have five values, which keeps stretch
  // and height together.
  jiaohu02_: (level) => as(level, 'happy', 1100, { 'g.scaleY': [1, 0.84, 1.14, 0.94, 1], 'g.y': by(0, 0, -14, 0, 0) }),
})

/** Sun, water, a beetle that leaves, and food: what the child gives it. */
const glad: Moves = { 'g.scaleY': [1, 1, 0.92, 1.1, 0.92, 1.1, 1], 'shoot.rotation': [0, 0, 16, -16, 16, -16, 0] }
/**
 * Each clip spreads the common bounce first and adds the tracks of its own sign. The bounce holds
 * still for its first keys, so the sign appears before the seedling reacts. In the rain clip a
 * drop's alpha and height both have nine values: it is seen at the low point, 50 units down, and
 * is gone when it is back at the top. The beetle starts visible and fades only from 2000 to 2300,
 * while it flies off.
 */
const help = aged({
  jiejue01_2_: (level) =>
    as(level, 'laughing', 2600, {
      ...glad,
      'sun.alpha': [0, 1, 1, 1, 0],
      'sun.x': aside(level),
      'sun.y': higher(level, 30, 0, 0, 0, 20),
      'sun.rotation': [0, 60, 120],
    }),
  jiejue02_2_: (level) =>
    as(level, 'laughing', 2600, {
      ...glad,
      'rain.alpha': [0, 1, 1, 1, 0],
      'rain.x': by(-30, 0, 6, 0, 20),
      'rain.y': higher(level),
      ...Object.fromEntries(
        [0, 1, 2].flatMap((i) => [
          [`drop${i}.alpha`, [0, 0, 1, 0, 1, 0, 1, 0, 0]],
          [`drop${i}.y`, higher(level, 0, 0, 50, 0, 50, 0, 50, 0, 0)],
        ]),
      ),
    }),
  jiejue03_2_: (level) =>
    as(level, 'happy', 2600, {
      ...glad,
      'bug.alpha': keys([0, 1], [2000, 1], [2300, 0]),
      'bug.x': aside(level, 0, -6, 8, 40, 120),
      'bug.y': by(0, -10, -30, -60, -130),
      'bug.rotation': [0, -20, 20, 40, 60],
    }),
  jiejue04_2_: (level) =>
    as(level, 'content', 2600, {
      ...glad,
      'sack.alpha': [0, 1, 1, 1, 0],
      'sack.rotation': [0, -60, -50, -60, 0],
      'sack.x': aside(level),
      'sparks.alpha': [0, 0, 1, 0.6, 1, 0],
      'sparks.x': aside(level),
      'sparks.y': by(0, 0, 30, 50, 50, 50),
    }),
})

/** The old one shakes, and the next one stands there. */
const grow = (level: number): Clip => {
  // TURN is the moment of the exchange, and the later keys are counted from it. The keys of the
  // shaking before it are fixed numbers up to 1300, so an earlier TURN would put them out of
  // order.
  const [LENGTH, TURN] = [3000, 1500]
  // Old and new overlap for 120 after TURN: one fades from 1500 to 1620 while the other appears,
  // so there is no empty moment. The new one waits at 0.4 of its size, overshoots to 1.16 by 1.2
  // at 1820 and settles at 1 at 2060. It reads the parts of level + 1, so the level may be 2 at
  // most.
  return clip(LENGTH, {
    [`g${level}.alpha`]: keys([0, 1], [TURN, 1], [TURN + 120, 0]),
    [`happy${level}.alpha`]: [1, 1],
    [`g${level}.rotation`]: keys([0, 0], [300, -6], [500, 6], [700, -9], [900, 9], [1100, -12], [1300, 12], [TURN, 0]),
    [`g${level}.scaleY`]: keys([0, 1], [1200, 0.8, 'smooth'], [TURN, 1.2]),
    [`g${level + 1}.alpha`]: keys([0, 0], [TURN, 0], [TURN + 120, 1]),
    [`laughing${level + 1}.alpha`]: [1, 1],
    [`g${level + 1}.scaleX`]: keys([0, 0.4], [TURN, 0.4, 'smooth'], [TURN + 320, 1.16, 'smooth'], [TURN + 560, 1]),
    [`g${level + 1}.scaleY`]: keys([0, 0.4], [TURN, 0.4, 'smooth'], [TURN + 320, 1.2, 'smooth'], [TURN + 560, 1]),
    ...bursting(TURN, LENGTH, S),
  })
}

// Its garden

const hill = (y: number, high: number) => `M0 ${y} Q512 ${y - high} 1024 ${y} T2048 ${y}`
/**
 * Painted from back to front, so the order matters: sky and clouds, then the hills, the trees and
 * fences, the bed, and last the stones and plants. In a hill the height is that of the curve's
 * control point, so the crest rises by half of it: hill(600, 70) tops out at 565, and its second
 * half dips by as much. A negative height starts with the dip.
 */
const garden: Drawing = layers(
  at(0, 0, 2048, 760, sky({ clouds: false })),
  at(330, 300, 260, 160, cloud(0.9)),
  at(1180, 350, 210, 130, cloud(0.8)),
  meadows(
    1536,
    [hill(600, 70), '#BFE8D6', '#D3F1E4'],
    [hill(680, -60), '#C3EDA0', '#DBF7C2'],
    [hill(770, 50), '#A8E076', '#C9F2A2'],
  ),
  at(0, 0, 2048, 1536, tufts(60, 800)),
  at(150, 430, 170, 224, tree('fresh')),
  at(300, 520, 110, 154, pine()),
  at(1700, 440, 180, 236, tree('blossom')),
  at(1560, 540, 110, 154, pine()),
  at(440, 640, 330, 96, fence),
  at(1290, 640, 330, 96, fence),
  // The bed in which it grows.
  () =>
    '<ellipse cx="1024" cy="852" rx="430" ry="86" fill="#8A5A3C"/><ellipse cx="1024" cy="840" rx="414" ry="76" fill="#B97F4E"/><g stroke="#A06A40" stroke-width="9" stroke-linecap="round" fill="none"><path d="M740 832 q40 -22 90 -24 M1220 808 q60 4 100 24 M880 882 q60 14 120 12 M1080 896 q70 0 120 -14"/></g>',
  ...[600, 700, 830, 960, 1090, 1220, 1350, 1440].map((x, i) =>
    at(x - 34, 882 + Math.sin(i * 1.1) * 20, 76, 50, stone),
  ),
  at(250, 1010, 150, 84, bush('fresh', '#FF8FA3')),
  at(1660, 980, 150, 84, bush('deep', '#FED836')),
  at(420, 1180, 150, 82, flowers('#FF8FA3', '#fff', '#B79BFF')),
  at(1480, 1160, 150, 82, flowers('#fff', '#FED836', '#fff')),
)

/**
 * The garden above calls this while the module is still loading. That works because a function
 * declaration is hoisted; as a const arrow it would not be ready yet.
 */
function stone(w: number, h: number) {
  // The darker ellipse fills the width, and a smaller pale one sits higher and slightly left,
  // which leaves a dark rim below. In the 76 by 50 box the lower one has its centre at 38, 28 and
  // radii of 38 and 21, so it stays inside.
  return `<ellipse cx="${w / 2}" cy="${h * 0.56}" rx="${w / 2}" ry="${h * 0.42}" fill="#9FB4C0"/><ellipse cx="${w * 0.46}" cy="${h * 0.46}" rx="${w * 0.42}" ry="${h * 0.34}" fill="#C3D3DC"/>`
}

/**
 * Radius 90 with a stroke of 20 covers 80 to 100 from the centre. The round button further down
 * has its grey band at the same centre, radius and width, so the coloured ring covers it exactly
 * when both are laid on one another.
 */
const ring = (colour: Colour): Drawing =>
  drawn(212, 212, `<circle cx="106" cy="106" r="90" fill="none" stroke="${paints[colour].face}" stroke-width="20"/>`)
/**
 * Here the second argument is raw SVG in the 46 by 46 box, not the imported helper of the same
 * name. It comes last, so it lies on the coloured disc, which leaves a white rim of 5 around it.
 */
const dot = (colour: Colour, sign: string): Drawing =>
  drawn(
    46,
    46,
    `<circle cx="23" cy="23" r="21" fill="#fff"/><circle cx="23" cy="23" r="16" fill="${paints[colour].face}"/>${sign}`,
  )
/**
 * The icon ends at 56 and the words begin at 60 and may reach 198, so the text has 138 units of
 * width. A longer text needs a wider picture as well.
 */
const state = (text: string, icon: string, colour: Colour) =>
  picture(
    200,
    64,
    at(0, 4, 56, 56, pictogram(icon)),
    at(60, 8, 138, 48, words(text, { fill: paints[colour].edge, size: 34 })),
  )

/**
 * The first two skeletons and the growing one pass signs in layout units along with SIZE. The
 * signs around the seedling go straight to skeleton instead, and are therefore scaled by hand.
 */
export default {
  [spine('qingli')]: growing(life, {
    size: SIZE,
    signs: {
      zzz: sign('zzz', 62, -104, 40),
      purse: thought('star', 78, -120),
    },
  }),
  [spine('qingli_1')]: growing(help, {
    size: SIZE,
    signs: {
      sun: sign('sun-with-face', 70, -134, 76),
      rain: sign('cloud', 0, -158, 90),
      ...Object.fromEntries([0, 1, 2].map((i) => [`drop${i}`, sign('droplet', (i - 1) * 26, -122 + (i % 2) * 10, 20)])),
      bug: sign('lady-beetle', 40, -70, 38),
      sack: sign(sack, 84, -110, 64),
      sparks: sign('sparkles', 50, -70, 44),
    },
  }),
  // Beside it as long as something lacks.
  [spine('qingli_2')]: skeleton({
    parts: Object.fromEntries(
      [
        sign('cloud-with-lightning', 0, -196, 64),
        thought('droplet', -112, -110),
        sign('lady-beetle', 52, -44, 30),
        thought(sack, 112, -110),
      ].map((part, i) => {
        // A look can also be a table of skins, as in the bath's bubbles. The cast takes it as one
        // drawing with a box, so only parts with a single look may stand in the list above.
        const { x, y, width, height, draw } = part.look as {
          x: number
          y: number
          width: number
          height: number
          draw: Drawing
        }
        // The box is scaled here, while the drawing itself is passed on as it is: a width of 64
        // becomes 288. Density is set to 0.5 for all four.
        const look = { x: x * S, y: y * S, width: width * S, height: height * S, draw, density: 0.5 }
        // The spread comes first so that the scaled place and look replace the part's own; a part
        // without a place counts as 0. The index makes the names sign0 to sign3, and each clip
        // below shows one of them by that name, so the order of the list must match the clips.
        return [`sign${i}`, { ...part, x: (part.x ?? 0) * S, y: (part.y ?? 0) * S, look }]
      }),
    ),
    clips: {
      biaoxian01: clip(2600, { 'sign0.alpha': [1, 1], 'sign0.x': by(-8, 8, -8) }),
      biaoxian02: clip(2000, {
        'sign1.alpha': [1, 1],
        'sign1.scaleX': [0.96, 1.04, 0.96],
        'sign1.scaleY': [0.96, 1.04, 0.96],
      }),
      biaoxian03: clip(3200, {
        'sign2.alpha': [1, 1],
        'sign2.x': by(0, -40, -84, -40, 0),
        'sign2.rotation': [-90, -80, 0, 80, 90],
      }),
      biaoxian04: clip(2200, {
        'sign3.alpha': [1, 1],
        'sign3.scaleX': [0.96, 1.04, 0.96],
        'sign3.scaleY': [0.96, 1.04, 0.96],
      }),
    },
  }),
  [spine('qingli_shengji')]: growing(Object.fromEntries([0, 1, 2].map((level) => [`shengji_0${level}`, grow(level)])), {
    size: SIZE,
    signs: starsAround,
  }),
  [spine('rain')]: skeleton({
    parts: Object.fromEntries(
      Array.from({ length: 26 }, (_, i) => [
        `drop${i}`,
        {
          x: ((i * 0.618) % 1) * 2048,
          y: ((i * 0.37) % 1) * 260,
          rotation: 8,
          look: {
            x: -4,
            y: 0,
            width: 8,
            height: 80,
            // The box starts at -4 and is 8 wide, so the streak hangs from the middle of its top
            // and is turned around that point. Its start comes from fractions of the index, not
            // from chance: drop 1 begins at about x 1266, y 96, in every build.
            draw: () => '<rect width="8" height="80" rx="4" fill="#7FD3FF" opacity=".8"/>',
          },
        },
      ]),
    ),
    clips: {
      idle: clip(
        1100,
        Object.fromEntries(
          Array.from({ length: 26 }, (_, i) => {
            // Five groups start at 0, 200, 400, 600 and 800. A fall takes 300, so the last group
            // lands at 1100, exactly when the clip ends; a later start or slower fall needs a
            // longer clip. The name hides the imported placing helper inside this callback.
            const at = (i % 5) * 200
            // The drop waits unseen at the top, appears when it starts to fall, and vanishes 10
            // before it lands, so neither the landing nor the return to the top is seen. In the
            // first group two keys share time 0, with the starting one second.
            return [
              [`drop${i}.y`, keys([0, 0, 'jump'], [at, 0], [at + 300, 900, 'jump'], [1100, 900])],
              [`drop${i}.alpha`, keys([0, 0, 'jump'], [at, 0.9, 'jump'], [at + 290, 0, 'jump'], [1100, 0])],
            ]
          }).flat(),
        ),
      ),
    },
  }),

  'ql_sprite/10/jl10_bg.jpg': picture(2048, 1536, garden),
  [ten('panel')]: picture(
    2048,
    392,
    (_, h) =>
      `<path d="M-10 150 Q512 70 1024 110 T2060 120 V${h + 10} H-10Z" fill="#DBF7C2"/><path d="M-10 160 Q512 80 1024 120 T2060 130 V${h + 10} H-10Z" fill="#7CC142"/>`,
  ),
  [ten('jl10_pic_andz')]: picture(
    212,
    212,
    (w, h) =>
      `${shadow(8, `<circle cx="${w / 2}" cy="${h / 2}" r="104" fill="#CFDFE8"/>`)}<circle cx="106" cy="102" r="102" fill="#fff"/><circle cx="106" cy="106" r="90" fill="#FFFDF6" stroke="#DCE9EF" stroke-width="20"/>`,
  ),
  [ten('jl10_pic_andz_zc')]: picture(212, 212, ring('green')),
  [ten('jl10_pic_andz_qs')]: picture(212, 212, ring('red')),
  [ten('jl10_pic_andz_zc_yuan')]: picture(
    46,
    46,
    dot(
      'green',
      '<path d="M15 24 l6 6 l11 -13" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round" stroke-linejoin="round"/>',
    ),
  ),
  [ten('jl10_pic_andz_qs_yuan')]: picture(
    46,
    46,
    dot('red', '<path d="M23 13 V25 M23 33 v.1" stroke="#fff" stroke-width="6" stroke-linecap="round"/>'),
  ),
  [ten('need_sun')]: picture(110, 110, pictogram('sun')),
  [ten('need_water')]: picture(110, 110, pictogram('droplet')),
  [ten('need_bug')]: picture(110, 110, pictogram('lady-beetle')),
  [ten('need_food')]: picture(110, 110, sack),
  [ten('jl10_tq_board')]: picture(
    190,
    200,
    (w) => `<path d="M50 0 V30 M${w - 50} 0 V30" stroke="#A5694F" stroke-width="9" stroke-linecap="round"/>`,
    at(
      0,
      24,
      190,
      172,
      drawn(
        190,
        172,
        '<rect y="6" width="190" height="166" rx="38" fill="#A5694F"/><rect width="190" height="164" rx="38" fill="#D9A066"/><rect x="14" y="13" width="162" height="138" rx="28" fill="#FFF8EA"/>',
      ),
    ),
  ),
  [ten('jl10_tq_qing')]: picture(120, 120, pictogram('sun')),
  [ten('jl10_tq_yu')]: picture(120, 120, pictogram('cloud-with-rain')),
  [ten('jl10_tq_lei')]: picture(120, 120, pictogram('cloud-with-lightning-and-rain')),
  [ten('jl10_tq_duoyun')]: picture(120, 120, pictogram('sun-behind-cloud')),
  [ten('badge_board')]: picture(230, 90, badge('white')),
  [ten('jl10_pic_czjs')]: state('长得快', 'seedling', 'green'),
  [ten('jl10_pic_cztz')]: state('要帮忙', 'raised-hand', 'orange'),
  [ten('renwu_pic_baoxiang_2')]: picture(190, 180, pictogram('wrapped-gift')),
  [ten('curtain')]: picture(40, 40, (w, h) => `<rect width="${w}" height="${h}" fill="#22346F"/>`),
} satisfies Recipes
