/*
 * Builds SVG drawings of a crab, a conch, an urchin and a fish from a colour and a few options.
 * Each builder takes its tones from `ofPaint`, draws about an origin moved near the middle of the
 * box, and hands one string to `drawn`. Later parts of that string cover earlier ones, so its
 * order is the stacking order. All four decorate the body through `marked`. Crab, conch and urchin
 * share the face helpers, which work about x = 0; the fish, seen from the side, has an eye of its
 * own.
 */
import { type Drawing, round } from '../drawing.ts'
import { BLUSH, both, INK, line, oval, shape } from '../figures/family/strokes.ts'
import { drawn } from '../land/land.ts'
import { type Colour, mix, paints } from '../palette.ts'
import { starPath } from '../star.ts'

// Crabs, shells, urchins and fish with parameters, for games that ask for the one right picture among near-alikes.

/** What stands on a shell or a body. */
export type Mark = 'dots' | 'stripes' | 'star' | 'heart' | 'waves' | ''

/** Two eyes like the family's, their middles `apart` from the middle. */
const eyes = (apart: number, y: number, size = 1) =>
  both(oval(apart, y, 8.5 * size, 11 * size, INK)) +
  [-apart, apart].map((x) => oval(x + 3 * size, y - 4 * size, 3.4 * size, 3.8 * size, '#fff')).join('')
/**
 * The curve dips half as far as its control point: at y 32 and width 10 the control is at 41 and
 * the lowest point at 36.5.
 */
const smile = (y: number, wide = 10) => line(`M${-wide} ${y} Q0 ${y + wide * 0.9} ${wide} ${y}`, INK, 4.6)
const cheeks = (x: number, y: number) => both(oval(x, y, 8, 5.5, BLUSH))

/** A mark about (0, 0), so large that it is seen at once. */
function marked(mark: Mark, colour: Colour): string {
  // Cream would hardly show on yellow or white, so marks on those two take the orange face.
  const ink = colour === 'yellow' || colour === 'white' ? paints.orange.face : '#FFF6CF'
  // The lookup has no fallback, so a new Mark needs an entry here too. The outer dots (i 0 and 3)
  // sit at y 6 and the inner two at -7, in an arch; the outer stripes bend outwards, with a
  // control x of 45 for an x of 36.
  const marks = {
    '': '',
    dots: [-38, -13, 13, 38].map((x, i) => oval(x, i % 3 ? -7 : 6, 8, 8, ink)).join(''),
    stripes: [-36, 0, 36].map((x) => line(`M${x} -40 Q${x * 1.25} 0 ${x} 40`, ink, 11)).join(''),
    waves: [-16, 10].map((y) => line(`M-60 ${y} q15 -16 30 0 t30 0 t30 0 t30 0`, ink, 8)).join(''),
    star: `<path d="${starPath(0, 0, 21)}" fill="${ink}" stroke="${ink}" stroke-width="5" stroke-linejoin="round"/>`,
    heart: `<path d="M0 22 C-32 2 -24 -20 -12 -20 C-5 -20 0 -14 0 -11 C0 -14 5 -20 12 -20 C24 -20 32 2 0 22Z" fill="${ink}"/>`,
  }
  return marks[mark]
}

const ofPaint = (colour: Colour) => ({ ...paints[colour], low: mix(paints[colour].face, paints[colour].edge, 0.6) })

export interface Crab {
  colour: Colour
  claws?: 'large' | 'small'
  mark?: Mark
}

/** In a box of 6 to 5. */
export const crab = ({ colour, claws = 'small', mark = '' }: Crab): Drawing => {
  const { face, edge, low, pale } = ofPaint(colour)
  const size = claws === 'large' ? 1.75 : 1
  // The stroke is divided by the scale that will enlarge it, so both claws get the same outline:
  // about 2.29 times 1.75 is 4 again.
  const claw = `<g transform="translate(96 ${claws === 'large' ? -24 : -28}) scale(${size})"><path d="M0 20 C-26 16 -28 -18 -6 -30 C-8 -16 -2 -8 5 -6 C8 -14 8 -24 4 -32 C28 -26 28 12 0 20Z" fill="${face}" stroke="${edge}" stroke-width="${round(4 / size)}" stroke-linejoin="round"/></g>`
  // Lower legs reach less far: the three feet end at x 96, 86 and 76, at y 44, 62 and 78.
  const legs = both(
    [18, 36, 52].map((y, i) => line(`M58 ${y} Q${98 - i * 4} ${y + 2} ${96 - i * 10} ${y + 26}`, low, 11)).join(''),
  )
  const stalks = both(line('M26 -34 V-60', low, 10) + oval(26, -68, 20, 21, '#fff'))
  // Lies 4 lower than the face oval drawn over it, so the rim is heavier below: with a `grow` of 3
  // it ends at y 67 against 58, but at the top only at -39 against -38.
  const body = (grow: number) => oval(0, 14, 74 + grow, 50 + grow, edge)
  return drawn(
    300,
    250,
    `<g transform="translate(150 138)">${legs}${both(line('M58 0 Q84 4 94 -16', low, 14) + claw)}${stalks}${body(3)}${oval(0, 10, 74, 48, face)}<clipPath id="crab"><ellipse cy="10" rx="74" ry="48"/></clipPath><g clip-path="url(#crab)"><g transform="translate(0 -12)">${marked(mark, colour)}</g><path d="M-90 26 Q0 8 90 26 V80 H-90Z" fill="${pale}"/></g>${eyes(26, -67, 1.05)}${smile(32)}${cheeks(36, 34)}</g>`,
  )
}

export interface Conch {
  colour: Colour
  form?: 'tall' | 'round'
  mark?: Mark
}

/** A shell with somebody in it, in a box of 6 to 5. */
export const conch = ({ colour, form = 'tall', mark = '' }: Conch): Drawing => {
  const { face, edge, low } = ofPaint(colour)
  const body =
    form === 'tall'
      ? 'M-58 58 C-92 30 -70 -20 -34 -44 C-10 -60 6 -84 12 -108 C34 -84 62 -40 66 6 C68 40 40 62 0 62Z'
      : 'M-62 50 C-96 20 -80 -70 -8 -76 C62 -78 88 -20 74 24 C66 52 30 62 0 62Z'
  const whorls =
    form === 'tall'
      ? line('M-58 -14 Q4 -4 60 -24 M-26 -50 Q12 -44 42 -56 M-2 -78 Q14 -76 26 -82', edge, 7)
      : line('M6 -16 C-8 -26 -22 -8 -10 6 C8 24 40 4 30 -24 C18 -54 -34 -52 -48 -18', edge, 8)
  const soft = '#FFE3C2'
  // The clip sits on an outer group and the mark's transform on an inner one; on the same group
  // the transform would move the clip outline as well. The id carries the form because the two
  // outlines differ. The soft foot comes after the shell to cover its lower edge, and the face has
  // its own group so that its helpers can stay centred on x = 0.
  return drawn(
    300,
    250,
    `<g transform="translate(164 142)">${shape(body, edge)}<g transform="translate(0 -4) scale(.96)">${shape(body, face)}</g><clipPath id="conch-${form}"><path d="${body}"/></clipPath><g clip-path="url(#conch-${form})"><g transform="translate(${form === 'tall' ? '16 20' : '16 26'}) scale(1.1)">${marked(mark, colour)}</g></g>${whorls}<path d="M-96 66 C-104 36 -82 14 -56 18 C-40 22 -34 44 -40 62 H60 C50 76 -90 78 -96 66Z" fill="${soft}" stroke="${low}" stroke-width="4" stroke-linejoin="round"/><g transform="translate(-66 38)">${both(line('M12 -16 V-34', soft, 8))}${eyes(12, -34, 0.95)}${smile(2, 8)}${cheeks(19, 2)}</g></g>`,
  )
}

export interface Urchin {
  colour: Colour
  spikes?: 'long' | 'round'
  mark?: Mark
}

/** In a box of 6 to 5. */
export const urchin = ({ colour, spikes = 'long', mark = '' }: Urchin): Drawing => {
  const { face, edge, low } = ofPaint(colour)
  const around = (count: number, draw: (a: number) => string) =>
    Array.from({ length: count }, (_, i) => draw((i / count) * Math.PI * 2)).join('')
  // Angle 0 points straight up and angles grow clockwise: `at(0, 112)` is "0 -112". The pair is
  // one string, ready for path data, so the circles below must split it.
  const at = (a: number, r: number) => `${round(Math.sin(a) * r)} ${round(-Math.cos(a) * r)}`
  // Drawn before the body, whose radius of 72 hides the feet of the spikes at 62 and the inner
  // part of the balls. Spikes reach out to 112, balls to 76 + 20 = 96.
  const crown =
    spikes === 'long'
      ? around(
          14,
          (a) =>
            `<path d="M${at(a - 0.2, 62)} L${at(a, 112)} L${at(a + 0.2, 62)}Z" fill="${low}" stroke="${low}" stroke-width="8" stroke-linejoin="round"/>`,
        )
      : around(
          10,
          (a) => `<circle cx="${at(a, 76).split(' ')[0]}" cy="${at(a, 76).split(' ')[1]}" r="20" fill="${low}"/>`,
        )
  return drawn(
    300,
    250,
    `<g transform="translate(150 126)">${crown}${oval(0, 0, 72, 72, edge)}${oval(0, -3, 70, 69, face)}<g transform="translate(0 -38) scale(.8)">${marked(mark, colour)}</g>${eyes(25, 8, 1.15)}${smile(26)}${cheeks(42, 26)}</g>`,
  )
}

export interface Fish {
  colour: Colour
  form?: 'long' | 'round' | 'tall'
  tail?: 'fan' | 'fork' | 'veil'
  mark?: Mark
  /** Of the fins. */
  fins?: Colour
}

const bodies = {
  long: 'M-104 4 C-84 -34 -20 -48 40 -30 C62 -22 76 -10 84 0 C76 12 62 24 40 32 C-20 48 -84 38 -104 4Z',
  round: 'M-84 4 C-78 -46 -34 -70 8 -66 C48 -62 72 -30 78 0 C72 32 48 64 8 68 C-34 70 -78 50 -84 4Z',
  tall: 'M-76 6 C-52 -24 -24 -74 14 -88 C36 -68 60 -30 66 0 C60 34 36 72 14 90 C-24 76 -52 34 -76 6Z',
}
/**
 * Tails start at x 62 or 66, at or inside the right end of the bodies (66 to 84), so the body
 * drawn later covers the joint.
 */
const tails = {
  fan: 'M66 0 C84 -20 104 -44 122 -46 C132 -22 132 22 122 46 C104 44 84 20 66 0Z',
  fork: 'M66 0 C84 -10 110 -42 134 -50 C124 -26 110 -12 106 0 C110 12 124 26 134 50 C110 42 84 10 66 0Z',
  veil: 'M62 0 C78 -30 120 -64 142 -54 C152 -40 120 -24 126 -4 C140 4 152 34 138 56 C116 70 80 30 62 0Z',
}

/** Faces left, in a box of 6 to 5. */
export const fish = ({ colour, form = 'round', tail = 'fan', mark = '', fins = 'orange' }: Fish): Drawing => {
  const { face, edge } = ofPaint(colour)
  const fin = paints[fins]
  const top = { long: -34, round: -62, tall: -70 }[form]
  // Back and belly fins hang on `top`, the belly one with its sign turned: for round, -62 puts
  // their bases at y -56 to -46 and 58 to 50, inside the outline that then covers them.
  const soft = `${shape(tails[tail], fin.face)}${line('M84 -6 L112 -24 M86 0 H114 M84 6 L112 24', fin.edge, 4)}${form === 'tall' ? '' : `${shape(`M-24 ${top + 6} C-8 ${top - 34} 32 ${top - 30} 44 ${top + 16}Z`, fin.face)}${shape(`M0 ${-top - 4} C8 ${-top + 24} 30 ${-top + 26} 36 ${-top - 12}Z`, fin.face)}`}`
  return drawn(
    300,
    250,
    `<g transform="translate(146 125)">${soft}${shape(bodies[form], edge)}<g transform="translate(0 -2.5) scale(.965 .955)">${shape(bodies[form], face)}</g><clipPath id="fish-${form}"><path d="${bodies[form]}"/></clipPath><g clip-path="url(#fish-${form})"><g transform="translate(24 ${form === 'long' ? -2 : -12}) scale(${form === 'long' ? 0.8 : 0.95})">${marked(mark, colour)}</g></g><g transform="translate(${form === 'long' ? -62 : -42} ${form === 'long' ? -8 : -12})">${oval(0, 0, 15, 16, '#fff')}${oval(-3, 0, 9, 11, INK)}${oval(0, -4, 3.6, 4, '#fff')}${oval(4, 24, 9, 6, BLUSH)}${line('M-30 22 Q-22 30 -13 24', INK, 4.6)}</g>${shape(form === 'long' ? 'M-22 12 C-10 8 4 14 6 24 C-6 30 -18 26 -22 12Z' : 'M-14 26 C2 18 18 26 20 38 C8 48 -8 44 -14 26Z', fin.face)}</g>`,
  )
}
