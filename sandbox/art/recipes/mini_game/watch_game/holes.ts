/*
 * Builds the game in which friends pop out of a hole and are tapped with a hammer. A single
 * skeleton serves both: its figure part has one look for each friend, and its clips raise, lower,
 * sway or daze the figure, while `cz` hides the figure and swings the hammer instead. The hammer
 * drawing is shared with the board, so a change to it shows in both places.
 */
import type { Recipes } from '../../../book.ts'
import { board } from '../../../kit/controls/controls.ts'
import { at, type Drawing, layers } from '../../../kit/drawing.ts'
import { type Character, character, type Who } from '../../../kit/figures/characters.ts'
import { line, oval } from '../../../kit/figures/family/strokes.ts'
import { hats } from '../../../kit/figures/hats.ts'
import { drawn } from '../../../kit/land/land.ts'
import { lawn } from '../../../kit/land/lawns.ts'
import { clip, keys, skeleton } from '../../../kit/motion/skeleton.ts'
import { pictogram } from '../../../kit/pictograms.ts'
import { picture } from '../../../kit/picture.ts'
import { sounds, voice } from '../../../kit/sound/sounds.ts'

/**
 * The shape runs from -6 to 106 in a box 100 wide, so the brim sticks out past the box on both
 * sides.
 */
const pirate: Drawing = drawn(
  100,
  100,
  `<path d="M-6 92 C6 40 34 30 50 30 C66 30 94 40 106 92 Q50 74 -6 92Z" fill="#3A4658" stroke="#3A4658" stroke-width="7" stroke-linejoin="round"/>${line('M-2 86 Q50 68 102 86', '#FED836', 7)}<circle cx="50" cy="52" r="11" fill="#fff"/><path d="M36 66 L64 72 M64 66 L36 72" stroke="#fff" stroke-width="5" stroke-linecap="round"/>`,
)

/** Head and shoulders; the rest is in the ground. */
const bust = (who: Who, look: Character): Drawing => {
  // The figure is made once, then drawn at a fixed 280 by 315 and centred: in a box 220 wide it
  // starts at 110 - 140 = -30. The clip is open to the full width down to 0.62 of the height, then
  // narrows to 66 on either side of the middle and ends in a curve. Its id contains `who`, so two
  // busts of the same animal in one document would share an id.
  const whole = character(who, look)
  return (w, h) =>
    `<clipPath id="bust-${who}"><path d="M-40 -40 H${w + 40} V${h * 0.62} H${w / 2 + 66} V${h - 20} Q${w / 2} ${h + 14} ${w / 2 - 66} ${h - 20} V${h * 0.62} H-40Z"/></clipPath><g clip-path="url(#bust-${who})"><g transform="translate(${w / 2 - 140} -26)">${whole(280, 315)}</g></g>`
}

/**
 * The keys become the names of the figure's looks in the skeleton.
 */
const skins: Record<string, Drawing> = {
  banyashu: bust('hamster', { hat: hats.straw('red') }),
  damao: bust('cat', {}),
  ermao: bust('tiger', { hat: hats.cap('blue') }),
  haidaoshu: bust('mouse', { hat: pirate }),
}
/**
 * All friends share this box, so changing the look does not shift the figure. Zero lies in the
 * middle, 4 above the lower edge, which keeps the base in place while the clips stretch and tilt
 * it.
 */
const look = (draw: Drawing) => ({ x: -110, y: -208, width: 220, height: 212, draw })

/**
 * Both uses keep the ratio of 5 to 6, 200 by 240 in the skeleton and 120 by 144 on the board, so
 * the hammer is not squeezed.
 */
const hammer: Drawing = drawn(
  200,
  240,
  `${line('M100 90 V226', '#B9773A', 26)}<rect x="18" y="22" width="164" height="92" rx="30" fill="#D9506A"/><rect x="18" y="16" width="164" height="88" rx="30" fill="#FF8FA3"/><rect x="18" y="16" width="38" height="88" rx="18" fill="#FFC9D3"/><rect x="144" y="16" width="38" height="88" rx="18" fill="#FFC9D3"/>`,
)

/** Friends who come up, and the soft hammer. */
const field = skeleton({
  parts: {
    figure: { look: Object.fromEntries(Object.entries(skins).map(([name, draw]) => [name, look(draw)])) },
    stars: {
      y: -196,
      alpha: 0,
      look: {
        x: -60,
        y: -30,
        width: 120,
        height: 60,
        draw: layers(
          at(0, 10, 44, 44, pictogram('star')),
          at(38, 0, 44, 44, pictogram('star')),
          at(76, 10, 44, 44, pictogram('star')),
        ),
      },
    },
    hammer: { x: 0, y: 60, alpha: 0, look: { x: -100, y: -220, width: 200, height: 240, draw: hammer } },
  },
  clips: {
    idle: clip(1500, { 'figure.scaleY': [1, 1.04, 1], 'figure.rotation': [-2, 2, -2] }),
    sheng: clip(420, { 'figure.y': [236, -14, 0] }),
    suo: clip(320, { 'figure.y': [0, 240] }),
    yun: clip(1100, { 'figure.rotation': [-7, 7, -7], 'stars.alpha': [1, 1], 'stars.x': [-8, 8, -8] }),
    cz: clip(320, {
      'figure.alpha': [0, 0],
      'hammer.alpha': [1, 1],
      'hammer.rotation': keys([0, 16, 'smooth'], [120, -62, 'smooth'], [320, 16]),
    }),
  },
})

/** Earth round a dark hole. */
const hole: Drawing = drawn(
  270,
  110,
  `${oval(135, 60, 133, 49, '#6CB24A')}${oval(135, 56, 128, 46, '#C98F55')}${oval(135, 55, 108, 36, '#6B4630')}${oval(135, 62, 98, 27, '#543423')}`,
)

/** Someone looks out of a hole. */
export default {
  'watch_game/page/gc15_pic_bj.png': picture(2048, 1536, lawn(1080, ['fresh', 'deep'])),
  'watch_game/page/gc15_pic_dong.png': picture(270, 110, hole),
  'watch_game/page/gc15_board.png': picture(420, 620, board('orange', '#FFF6E0'), at(90, 440, 120, 144, hammer)),
  'watch_game/spine/gk_15.sk': field,
  'watch_game/music/gc15.wav': voice('看看左边是谁。他一出来，就轻轻敲他，敲三下！'),
  'watch_game/music/gc15_hit.wav': sounds.catch(),
  'watch_game/music/gc15_miss.wav': sounds.wrong(),
  'watch_game/music/gc15_faint .wav': sounds.drop(),
} satisfies Recipes
