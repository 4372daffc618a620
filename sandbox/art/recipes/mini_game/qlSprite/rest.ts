/*
 * Makes the pictures of the room where the pet sleeps, two animations that play there and a notice
 * with a parcel and stars. The room, plant and rug come in a day and a night version, built as
 * pairs and spread into the exported table; the remaining pictures have a single version. In both
 * skeletons the parts rest at alpha 0 and fade in and out within their clip, so a repeat starts
 * and ends unseen. The butterflies cross from one side to the other, hudie_day1 rightward and
 * hudie_day2 leftward.
 */
import type { Recipes } from '../../../book.ts'
import { at, type Drawing } from '../../../kit/drawing.ts'
import { head } from '../../../kit/figures/characters.ts'
import { drawn, onGround } from '../../../kit/land/land.ts'
import { atNight } from '../../../kit/land/night.ts'
import { shown } from '../../../kit/motion/moving.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { rug, shelf, wood } from '../../../kit/pet/furniture.ts'
import { indoors } from '../../../kit/pet/room.ts'
import { television } from '../../../kit/pet/television.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { glyphs, picture } from '../../../kit/picture.ts'

/**
 * The name comes with its extension, since the backgrounds are jpg and the loose things png.
 */
const sleep = (name: string) => `ql_sprite/sleep/${name}`

/**
 * The order of the shapes matters: the leaves all end at y 176, and the rim, drawn last from 164
 * to 192, covers the point where they meet. The darker strip on the pot's right follows the same
 * slanted edge as the pot itself. The size matches the 230 by 300 picture made from it below.
 */
const plant = drawn(
  230,
  300,
  `<path d="M115 176 C100 120 60 90 40 60 C90 60 116 100 115 176Z" fill="#43B97C"/><path d="M115 176 C124 110 170 80 196 40 C140 40 110 100 115 176Z" fill="#6CCB63"/><path d="M115 176 C108 100 112 50 124 10 C150 60 140 120 115 176Z" fill="#9BE37F"/>${onGround(115, 280, 190, 26)}<path d="M52 176 H178 L164 282 H66Z" fill="${wood.face}"/><path d="M130 176 H178 L164 282 H126Z" fill="${wood.side}"/><rect x="44" y="164" width="142" height="28" rx="14" fill="${wood.light}"/>`,
)
/**
 * Two times with three pictures each give six pairs. The literal words go straight into the file
 * names, so they have to stay as the client spells them.
 */
const scenes = (['day', 'night'] as const).flatMap((time) => {
  const isDay = time === 'day'
  // For drawings that know nothing of the time of day: by day they pass unchanged, by night they
  // are wrapped. The room is not passed through here, because indoors takes the flag itself.
  const lit = (draw: Drawing) => (isDay ? draw : atNight(draw))
  // The room fills the whole 2048 by 1536 picture, while plant and rug are separate pictures in
  // their own sizes, so they can be placed apart from it.
  return [
    [sleep(`${time}_0012_tian.jpg`), picture(2048, 1536, indoors(isDay))],
    [sleep(`${time}_0006_h.png`), picture(230, 300, lit(plant))],
    [sleep(`${time}_0005_jl.png`), picture(730, 210, lit(rug('#5B9BE0', '#FFF8EA', '#A9D3F7', '#FFF8EA')))],
  ]
})

/**
 * Hidden at rest, because the notes take turns. Note i starts at i * 500, is full 300 later, holds
 * until 1000 after its start and is gone at 1300, having risen 110. The third therefore runs from
 * 1000 to 2300 and just fits the clip of 2400; a fourth would end at 2800 and need a longer one.
 */
const note = (x: number, y: number, size: number) => ({
  ...shown(x, y, size, size, pictogram('musical-note')),
  alpha: 0,
})

/** Butterflies that cross its dreams, each on a way of its own. */
const butterfly = (x: number[], y: number[]) =>
  clip(5200, {
    'it.alpha': keys([0, 0], [300, 1], [4900, 1], [5200, 0]),
    'it.x': x,
    'it.y': y,
    'it.scaleX': Array.from({ length: 29 }, (_, i) => (i % 2 ? 0.3 : 1)),
    'it.rotation': [10, -14, 12, -10, 10],
  })

/** The room in which the pet sleeps. */
export default {
  ...Object.fromEntries(scenes),
  [sleep('xxjm_pic_suzi.png')]: picture(250, 110, shelf()),
  [sleep('xxjm_pic_yx_red.png')]: television('#FF8FA3'),
  [sleep('xxjm_pic_yx_blue.png')]: television('#5BB8FF'),
  [sleep('teddy.png')]: picture(
    210,
    230,
    drawn(
      210,
      230,
      `${onGround(108, 214, 180, 22)}<ellipse cx="105" cy="166" rx="58" ry="50" fill="#B97F4E"/><ellipse cx="105" cy="172" rx="36" ry="32" fill="#F0C48F"/><ellipse cx="50" cy="200" rx="26" ry="18" fill="#A5694F"/><ellipse cx="160" cy="200" rx="26" ry="18" fill="#A5694F"/>`,
    ),
    at(35, 0, 140, 140, head('bear', 'happy')),
  ),
  // The beam is as wide as the screen.
  [sleep('beam.png')]: picture(
    64,
    40,
    (w, h) =>
      `<rect width="${w}" height="${h}" fill="${wood.edge}"/><rect width="${w}" height="${h - 8}" fill="${wood.face}"/><rect width="${w}" height="8" fill="${wood.light}"/>`,
  ),
  [sleep('sign.png')]: picture(
    330,
    130,
    drawn(
      330,
      130,
      `<path d="M70 0 V40 M260 0 V40" stroke="#FFF8EA" stroke-width="8"/><rect y="30" width="330" height="100" rx="34" fill="${wood.edge}"/><rect y="30" width="330" height="90" rx="34" fill="${wood.face}"/><rect x="10" y="39" width="310" height="72" rx="26" fill="${wood.side}"/>`,
    ),
  ),
  [sleep('clock.png')]: picture(
    236,
    100,
    drawn(
      236,
      100,
      `<rect y="6" width="236" height="94" rx="34" fill="${wood.edge}"/><rect width="236" height="92" rx="34" fill="${wood.face}"/><rect x="11" y="10" width="214" height="70" rx="24" fill="#2E3F46"/>`,
    ),
  ),
  [sleep('digits.png')]: glyphs(30, 46, '0123456789:', { fill: '#FFE27A', size: 42 }),
  'ql_sprite/spine/notes.sk': skeleton({
    parts: { one: note(-40, 0, 56), two: note(20, 0, 44), three: note(56, 0, 50) },
    clips: {
      idle: clip(
        2400,
        Object.fromEntries(
          ['one', 'two', 'three'].flatMap((name, i) => [
            [`${name}.alpha`, keys([0, 0], [i * 500, 0], [i * 500 + 300, 1], [i * 500 + 1000, 1], [i * 500 + 1300, 0])],
            [`${name}.y`, keys([0, 0], [i * 500, 0], [i * 500 + 1300, -110])],
            [`${name}.rotation`, [-12, 12, -12, 12, -12]],
          ]),
        ),
      ),
    },
  }),
  'ql_sprite/spine/hudie.sk': skeleton({
    parts: { it: { ...shown(0, 0, 110, 110, pictogram('butterfly')), alpha: 0 } },
    clips: {
      hudie_day1: butterfly([-560, -300, -60, 220, 520], [60, -90, 20, -110, -40]),
      hudie_day2: butterfly([540, 260, 40, -260, -540], [-60, 40, -120, 30, -80]),
    },
  }),
  'game_res/game_homepage/page/move_notice.png': picture(
    900,
    360,
    at(30, 50, 250, 250, pictogram('package')),
    at(
      330,
      110,
      150,
      130,
      drawn(
        150,
        130,
        '<path d="M14 65 H120 M82 26 L124 65 L82 104" stroke="#FF9A3C" stroke-width="22" fill="none" stroke-linecap="round" stroke-linejoin="round"/>',
      ),
    ),
    at(530, 40, 170, 170, pictogram('star')),
    at(680, 130, 190, 190, pictogram('star')),
    at(570, 200, 120, 120, pictogram('star')),
  ),
} satisfies Recipes
