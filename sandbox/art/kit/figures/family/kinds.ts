/*
 * Holds the data that sets the animals of the family apart: colours, finished SVG fragments, path
 * data for the head, and measures for the features of a face. `pieces` in joints.ts takes an entry
 * through `kind`, blends the limb colours that are not given, fills in a missing seat, ears or
 * tail, and hangs the fragments on joints. Fragments are measured from the joint they go to, not
 * from the figure's feet: ears from a point 60 above the head's joint, a tail from a joint beside
 * the middle of the torso.
 */
import { round } from '../../drawing.ts'
import type { Colour } from '../../palette.ts'
import { both, CREAM, line, NOSE, oval, ROUND, shape, WIDE, whole } from './strokes.ts'

// One family. All have the companion's eyes, cheeks and smile; ears, muzzle and marks tell them apart.
// Lengths are those of a figure of 330, its feet at (0, 0). A head is drawn round the middle of its face.

export interface Kind {
  /**
   * Also colours the limbs: without an `arm`, `pieces` mixes it with `edge` at 0.25, and without a
   * `paw` the hands and feet take the colour of the limbs.
   */
  fur: string
  edge: string
  /** The glint on the forehead. */
  light: string
  belly: string
  /** Hands and feet. */
  paw?: string
  /** The arms, where they have another colour than the trunk. */
  arm?: string
  /**
   * Path data for one closed outline, as `whole` returns it, and so not markup like the ears,
   * marks, nose, trunk and tail. It needs a path element round it before it shows.
   */
  head: string
  /** Behind the head. */
  ears?: string
  /** On the fur, cut off at the head's edge. */
  marks?: string
  /** Over it: nose, muzzle, hanging ears. */
  nose: string
  /** Over the mouth. */
  trunk?: string
  /**
   * Measured from the middle of the face, with y downwards. Several kinds leave it out, so
   * whatever draws the face must have values of its own; the owl alone gives a size, 1.22.
   */
  eyes?: [x: number, y: number, size?: number]
  /** Closed eyes, where the fur round them is dark. */
  lash?: string
  /**
   * In the entries below it comes only together with `eyes`.
   */
  cheeks?: [x: number, y: number]
  /**
   * The height has to clear the nose: the pig's snout ends at 23 + 17.5 = 40.5 and its mouth is at
   * 45, the owl's beak comes down to 37 and its mouth is at 43.
   */
  mouth?: [y: number, wide?: number]
  /**
   * Measured from the tail's joint, 28 to the right of the torso's and 8 above it, and drawn
   * before the body, so behind it. A pose may mirror it, so it has to look right turned to the
   * left as well. Left out, the joint stays but draws nothing.
   */
  tail?: string
  /**
   * The clothes a figure has without a choice. `pieces` lays the chosen ones over them key by key,
   * so choosing only a colour keeps the cut and the print.
   */
  wears: Outfit
  /** Where a hat sits: the top of the head, and the room between the ears. */
  seat?: [top: number, wide: number]
  /** How far the ears reach up and to the sides. */
  reach?: [up: number, side: number]
}

/** What stands on a shirt. */
export type Print = 'stripes' | 'dots' | 'star' | 'heart'

/**
 * A kind has a whole one, a choice may have a part of it. Asking a panda for overalls alone gives
 * red overalls with the heart still set and, as the panda has no `under`, white sleeves.
 */
export interface Outfit {
  /**
   * Decides over the limbs, too: shirt and dress have sleeves in `colour`, overalls have them in
   * `under` and give the legs the edge shade of `colour`, scarf and bow leave the arms bare. A new
   * cut needs an entry in the sleeve table of `pieces`.
   */
  cut: 'shirt' | 'overalls' | 'dress' | 'scarf' | 'bow'
  /**
   * A name from the palette, not a hex value like the fur; `paints` turns it into its shades.
   */
  colour: Colour
  under?: Colour
  /**
   * Left out of a choice, the kind's own print stays set, even with another cut.
   */
  pattern?: Print | ''
}

/**
 * One long ear for the right side, turned about (20, -40), a point near its root, so that the root
 * stays on the head while the tip swings. The rabbit turns one by 9 and the mirrored one by 17, a
 * difference that `both` could not give.
 */
const ear = (turn: number) =>
  `<g transform="rotate(${turn} 20 -40)">${shape('M4 -36 C-8 -84 -2 -136 20 -142 C44 -142 46 -90 38 -34Z', '#E4D7F1')}${shape('M14 -40 C8 -84 11 -118 21 -122 C33 -118 34 -86 29 -38Z', '#FFB7C6')}</g>`
/**
 * A pair, mirrored about the middle. The inner disc has 0.58 of the radius and lies 2 lower: the
 * bear's 27 gives 15.66, with its middle at (57, -48).
 */
const roundEars = (x: number, y: number, r: number, fill: string, inner: string) =>
  both(oval(x, y, r, r, fill) + oval(x, y + 2, r * 0.58, r * 0.58, inner))
/**
 * A nose broad at the top and narrow below, with a glint left of the middle. The lowest point is
 * at `y + ry`, the corners at `y - 0.6 * ry`, and the upper edge arches to about `y - ry`. The
 * bear's 21, 12 and 9 give 30, 15.6 and about 12.
 */
const button = (y: number, rx: number, ry: number, fill = NOSE) =>
  `<path d="M0 ${y + ry} C${-rx * 0.6} ${y + ry} ${-rx * 1.2} ${y - ry * 0.2} ${-rx} ${y - ry * 0.6} C${-rx * 0.8} ${y - ry * 1.1} ${rx * 0.8} ${y - ry * 1.1} ${rx} ${y - ry * 0.6} C${rx * 1.2} ${y - ry * 0.2} ${rx * 0.6} ${y + ry} 0 ${y + ry}Z" fill="${fill}"/><ellipse cx="${-rx * 0.25}" cy="${y - ry * 0.45}" rx="${rx * 0.36}" ry="${ry * 0.2}" fill="#fff" opacity=".55"/>`

/**
 * `satisfies` checks the entries against `Kind` but keeps their keys, so a new entry is a new
 * `Who` at once. The owl shows `paw` and `arm` together: feet in the first, palms in the second.
 * The lion's mane is part of its ears and so lies behind the skull: 14 ovals in steps of 0.4488, a
 * fourteenth of a full turn, the first at (0, -72). Its seat is at that height as well, while the
 * others' lie between -54 and -58.
 */
export const kinds = {
  fox: {
    fur: '#FF9A3C',
    edge: '#E9702B',
    light: '#FFCB8E',
    belly: CREAM,
    paw: '#8C4A32',
    head: whole(
      -62,
      [42, -62, 70, -42, 76, -8],
      [79, 6, 90, 14, 100, 18],
      [94, 32, 86, 38, 77, 41],
      [58, 60, 28, 65, 0, 65],
    ),
    ears: both(
      `${shape('M20 -46 C28 -88 48 -116 64 -120 C80 -112 86 -68 76 -20Z', '#F4832F')}${shape('M49 -106 C55 -114 60 -119 64 -120 C72 -116 77 -104 79 -92 Q62 -86 49 -106Z', '#8C4A32')}${shape('M40 -46 C45 -66 53 -80 61 -84 C69 -76 70 -56 65 -32Z', '#FFE0BC')}`,
    ),
    marks: both(`<path d="M112 2 C88 0 66 12 46 24 C30 33 12 34 -2 28 V80 H112Z" fill="${CREAM}"/>`),
    nose: button(25, 11, 8),
    eyes: [33, 3],
    cheeks: [60, 28],
    mouth: [39],
    tail: `${shape('M-6 -2 C26 20 64 6 74 -26 C82 -50 78 -76 92 -94 C122 -66 128 -14 100 18 C72 46 16 40 -6 -2Z', '#F4832F')}${shape('M80 -58 C80 -74 84 -86 92 -94 C106 -80 114 -60 114 -40 Q104 -54 98 -44 Q90 -62 80 -58Z', CREAM)}`,
    wears: { cut: 'scarf', colour: 'green' },
    seat: [-58, 62],
    reach: [124, 106],
  },
  rabbit: {
    fur: '#F4ECFB',
    edge: '#CBB9E2',
    light: '#FFFFFF',
    belly: '#FFFFFF',
    head: ROUND,
    ears: `${ear(9)}<g transform="scale(-1 1)">${ear(17)}</g>`,
    nose: `${oval(0, 31, 25, 17, '#FFFFFF')}${button(23, 8, 6, '#FF7F98')}`,
    mouth: [34],
    tail: oval(56, -4, 20, 20, '#FFFFFF'),
    wears: { cut: 'dress', colour: 'pink' },
    seat: [-56, 60],
    reach: [156, 88],
  },
  bear: {
    fur: '#BC8055',
    edge: '#8F5A3B',
    light: '#DDAA80',
    belly: '#F8DDBB',
    head: ROUND,
    ears: roundEars(57, -50, 27, '#AD7249', '#F0B697'),
    nose: `${oval(0, 32, 33, 25, '#FFE9CB')}${button(21, 12, 9)}`,
    mouth: [36],
    wears: { cut: 'overalls', colour: 'blue', under: 'white' },
    seat: [-56, 74],
  },
  panda: {
    fur: '#FFFFFF',
    edge: '#C5D0E4',
    light: '#FFFFFF',
    belly: '#FFFFFF',
    paw: '#464B68',
    arm: '#464B68',
    head: WIDE,
    ears: roundEars(60, -48, 27, '#464B68', '#666C8E'),
    marks: both(oval(36, 6, 21, 27, '#5B6184', 28)),
    nose: button(25, 10, 7, '#464B68'),
    eyes: [33, 5],
    lash: '#FFFFFF',
    cheeks: [60, 32],
    mouth: [36],
    wears: { cut: 'shirt', colour: 'red', pattern: 'heart' },
    seat: [-54, 74],
  },
  cat: {
    fur: '#FFF5E4',
    edge: '#DDBE97',
    light: '#FFE6C4',
    belly: '#FFFFFF',
    head: WIDE,
    ears: `${shape('M22 -44 C28 -78 50 -104 64 -108 C78 -98 84 -60 78 -16Z', '#9C7566')}${shape('M42 -46 C46 -64 55 -78 63 -82 C69 -72 71 -54 68 -32Z', '#FFB7C6')}${shape('M-22 -44 C-28 -78 -50 -104 -64 -108 C-78 -98 -84 -60 -78 -16Z', '#FFAE4C')}${shape('M-42 -46 C-46 -64 -55 -78 -63 -82 C-69 -72 -71 -54 -68 -32Z', '#FFB7C6')}`,
    marks: `<path d="M-100 -70 H-10 C-2 -44 -12 -26 -34 -22 C-56 -20 -62 -4 -90 -2Z" fill="#FFBC62"/><path d="M100 -70 H24 C24 -48 38 -38 56 -36 C70 -34 74 -22 100 -20Z" fill="#AD8575"/>`,
    nose: `${button(24, 8, 6, '#FF7F98')}${both(line('M72 24 L98 18 M72 34 L98 38', '#DDBE97', 4))}`,
    mouth: [34],
    tail: line('M20 -4 C60 6 84 -14 82 -44 C80 -64 94 -74 104 -66', '#FFAE4C', 22),
    wears: { cut: 'dress', colour: 'purple' },
    seat: [-54, 60],
    reach: [112, 102],
  },
  dog: {
    fur: '#FFD796',
    edge: '#D9A05B',
    light: '#FFEFCB',
    belly: '#FFF4DC',
    head: ROUND,
    marks: `<path d="M0 -80 C20 -60 10 -24 18 4 C60 14 44 70 0 70 C-44 70 -60 14 -18 4 C-10 -24 -20 -60 0 -80Z" fill="#FFF8EA"/>`,
    nose: `${both(shape('M48 -54 C76 -64 98 -42 101 -4 C103 26 90 36 81 27 C70 12 73 -14 53 -32Z', '#A96B45'))}${button(21, 13, 9)}`,
    eyes: [31, 2],
    mouth: [35],
    tail: line('M20 -8 C50 -4 74 -20 84 -48', '#E9B974', 20),
    wears: { cut: 'shirt', colour: 'blue', pattern: 'stripes' },
    seat: [-56, 76],
    reach: [68, 106],
  },
  owl: {
    fur: '#9C8FF0',
    edge: '#7160CF',
    light: '#C8C0FF',
    belly: '#EFEBFF',
    paw: '#FFAE3C',
    arm: '#8778E0',
    head: ROUND,
    ears: both(shape('M24 -48 C44 -70 68 -86 88 -86 C90 -60 86 -34 74 -14Z', '#8778E0')),
    marks: both(oval(32, 6, 37, 39, '#FFF4DC')),
    nose: `<path d="M-11 18 Q0 10 11 18 Q8 32 0 37 Q-8 32 -11 18Z" fill="#FFAE3C" stroke="#FFAE3C" stroke-width="4" stroke-linejoin="round"/><path d="M-7 19 Q0 15 7 19" stroke="#FFD68A" stroke-width="4" stroke-linecap="round" fill="none"/>`,
    eyes: [31, 3, 1.22],
    cheeks: [50, 32],
    mouth: [43, 0.8],
    wears: { cut: 'bow', colour: 'red' },
    seat: [-56, 64],
    reach: [92, 94],
  },
  koala: {
    fur: '#AEBCCB',
    edge: '#8494A9',
    light: '#D6E0EA',
    belly: '#F4F7FA',
    head: WIDE,
    ears: both(
      `${oval(80, -34, 36, 35, '#9FAFC0')}${oval(104, -16, 16, 16, '#9FAFC0')}${oval(62, -60, 14, 13, '#9FAFC0')}${oval(82, -30, 22, 21, '#FBDDE2')}`,
    ),
    nose: `${oval(0, 13, 15, 20, '#4A5766')}${oval(-4, 3, 5, 4, '#fff')}`,
    eyes: [38, 4],
    cheeks: [58, 29],
    mouth: [39],
    wears: { cut: 'shirt', colour: 'yellow', pattern: 'stripes' },
    seat: [-54, 80],
    reach: [76, 122],
  },
  tiger: {
    fur: '#FFBC4E',
    edge: '#E4892D',
    light: '#FFE0A3',
    belly: CREAM,
    head: WIDE,
    ears: roundEars(58, -48, 25, '#F5A63C', CREAM),
    marks: `${line('M0 -64 V-36', '#8A5238', 12)}${both(`${line('M24 -62 L17 -42', '#8A5238', 11)}${line('M90 -10 L68 -8 M92 12 L72 10', '#8A5238', 11)}`)}`,
    nose: `${both(oval(15, 35, 21, 17, '#FFF8EA'))}${button(23, 10, 7, '#E8657B')}`,
    mouth: [35],
    tail: `${line('M20 -4 C58 8 86 -12 84 -46 C84 -62 92 -72 102 -74', '#F5A63C', 21)}${line('M66 -14 L76 2 M76 -34 L92 -30 M77 -54 L94 -56', '#8A5238', 8)}${line('M99 -74 L103 -74', '#8A5238', 21)}`,
    wears: { cut: 'shirt', colour: 'green', pattern: 'star' },
    seat: [-54, 72],
  },
  monkey: {
    fur: '#B0724A',
    edge: '#814F33',
    light: '#D39C73',
    belly: '#FFE2BF',
    head: ROUND,
    ears: `${shape('M-14 -56 C-20 -76 -6 -92 10 -94 C2 -82 14 -78 24 -84 C24 -70 18 -62 14 -56Z', '#A06540')}${both(`${oval(82, 2, 25, 26, '#A06540')}${oval(82, 4, 14, 15, '#FFCFA6')}`)}`,
    marks: `<path d="${whole(-24, [10, -48, 62, -46, 62, -6], [62, 4, 72, 14, 68, 30], [62, 58, 20, 60, 0, 60])}" fill="#FFE2BF"/>`,
    nose: both(oval(5, 24, 3, 2.4, '#B0724A')),
    eyes: [30, 2],
    cheeks: [50, 28],
    mouth: [34, 1.2],
    tail: line('M18 -4 C62 12 100 -6 98 -44 C96 -68 66 -70 68 -48 C70 -40 78 -40 80 -44', '#A06540', 13),
    wears: { cut: 'overalls', colour: 'orange', under: 'yellow' },
    seat: [-58, 80],
    reach: [98, 110],
  },
  elephant: {
    fur: '#A3CBEF',
    edge: '#719FCE',
    light: '#D3E9FB',
    belly: '#E9F4FF',
    head: ROUND,
    ears: both(
      `${shape('M52 -46 C84 -78 130 -56 130 -10 C130 30 98 46 66 34Z', '#8FBBE3')}${shape('M66 -34 C88 -54 114 -38 114 -8 C114 18 94 28 72 20Z', '#FFC9D3')}`,
    ),
    nose: '',
    trunk: `${line('M0 12 C0 36 -4 52 3 63 C10 73 24 70 25 58', '#719FCE', 29)}${line('M0 10 C0 35 -4 51 3 61 C10 70 23 68 24 56', '#B9DAF6', 24)}${line('M-9 28 Q0 32 9 28 M-10 40 Q-1 44 8 40', '#82AEDA', 3.6)}`,
    eyes: [37, -3],
    cheeks: [60, 22],
    mouth: [33, 2.5],
    tail: line('M30 -6 C52 -2 66 -12 70 -24', '#8FBBE3', 9),
    wears: { cut: 'shirt', colour: 'orange', pattern: 'dots' },
    seat: [-56, 84],
    reach: [72, 136],
  },
  pig: {
    fur: '#FFC0CB',
    edge: '#EE93A5',
    light: '#FFE3E8',
    belly: '#FFE3E8',
    head: WIDE,
    ears: '',
    nose: `${both(shape('M22 -52 C32 -78 58 -92 84 -84 C92 -60 84 -36 68 -24 C58 -38 42 -48 22 -52Z', '#F59DAF') + shape('M44 -54 C54 -68 68 -74 78 -72 C80 -58 76 -46 68 -38 C62 -46 54 -50 44 -54Z', '#E9849A'))}${oval(0, 23, 26, 17.5, '#EE8399')}${oval(0, 21, 26, 16.5, '#FF9DB0')}${both(oval(9, 21, 4, 6, '#C9566F'))}`,
    eyes: [37, 0],
    cheeks: [59, 27],
    mouth: [45, 0.9],
    tail: line('M34 -8 C60 4 74 -22 58 -26 C46 -26 54 -4 76 -14', '#F7A3B3', 8),
    wears: { cut: 'overalls', colour: 'green', under: 'white' },
    seat: [-54, 58],
    reach: [86, 102],
  },
  lion: {
    fur: '#FFCB6B',
    edge: '#DD9640',
    light: '#FFE7B4',
    belly: CREAM,
    head: ROUND,
    ears: `${Array.from({ length: 14 }, (_, i) => oval(round(80 * Math.sin(i * 0.4488)), round(-2 - 70 * Math.cos(i * 0.4488)), 26, 26, '#C9713C')).join('')}${roundEars(54, -60, 20, '#F2B04C', CREAM)}`,
    nose: `${both(oval(14, 34, 20, 16, '#FFF8EA'))}${button(22, 11, 8)}`,
    mouth: [35],
    tail: `${line('M20 -6 C50 8 82 -8 82 -36', '#F2B04C', 13)}${oval(84, -48, 14, 19, '#C9713C', 12)}`,
    wears: { cut: 'overalls', colour: 'red', under: 'white' },
    seat: [-72, 76],
    reach: [98, 108],
  },
  mouse: {
    fur: '#CFCBE0',
    edge: '#A09ABD',
    light: '#EBE9F4',
    belly: '#F6F4FB',
    head: ROUND,
    ears: roundEars(66, -54, 38, '#BDB8D3', '#FFC3CE'),
    nose: `${oval(0, 33, 24, 17, '#F6F4FB')}${button(24, 9, 7, '#FF7F98')}`,
    mouth: [35],
    tail: line('M24 -6 C64 10 96 -10 90 -38 C86 -56 100 -64 110 -56', '#F3AEBB', 8),
    wears: { cut: 'dress', colour: 'yellow' },
    seat: [-56, 62],
    reach: [94, 106],
  },
  hamster: {
    fur: '#FFC784',
    edge: '#D99553',
    light: '#FFE6C2',
    belly: '#FFFFFF',
    head: WIDE,
    ears: roundEars(58, -52, 19, '#E8A963', '#FFC3CE'),
    marks: `${both(oval(44, 38, 48, 32, '#FFFFFF'))}<path d="M0 -70 C16 -50 6 -20 16 10 H-16 C-6 -20 -16 -50 0 -70Z" fill="#FFFFFF"/>`,
    nose: button(23, 7, 5.5, '#FF7F98'),
    mouth: [33],
    wears: { cut: 'scarf', colour: 'blue' },
    seat: [-54, 78],
  },
  deer: {
    fur: '#D99E63',
    edge: '#AB713C',
    light: '#F2C897',
    belly: CREAM,
    paw: '#8A5A3A',
    head: ROUND,
    ears: both(
      `${line('M30 -52 C34 -80 50 -92 46 -128 M40 -84 C56 -88 70 -96 74 -118 M47 -104 C38 -110 32 -118 30 -130', '#8A5A3A', 12)}${shape('M58 -34 C76 -58 104 -62 118 -52 C114 -32 92 -14 68 -12Z', '#C98C50')}${shape('M72 -34 C84 -46 98 -50 106 -48 C102 -36 90 -26 76 -24Z', '#FFD3BE')}`,
    ),
    marks: both(oval(14, -46, 5, 5, '#FFF1DA') + oval(32, -38, 5, 5, '#FFF1DA')),
    nose: `${oval(0, 34, 32, 22, '#FFF1DA')}${button(22, 13, 9)}`,
    eyes: [36, 0],
    cheeks: [60, 24],
    mouth: [37],
    tail: shape('M36 -12 C50 -30 68 -26 66 -10 C60 0 46 0 36 -4Z', '#FFF1DA'),
    wears: { cut: 'scarf', colour: 'red' },
    seat: [-56, 56],
    reach: [134, 122],
  },
} satisfies Record<string, Kind>

/**
 * Follows from the keys above, so a name without an entry fails when types are checked.
 */
export type Who = keyof typeof kinds

/**
 * Widens the entry to `Kind`. The entries' own types lack the keys they leave out, so reading
 * `arm` or `tail` from the union of them would not compile.
 */
export const kind = (who: Who): Kind => kinds[who]
