/*
 * Composes an underwater scene from layers listed from back to front: water, light, hills, faint
 * fish, sand, then plants and animals, with bubbles last. Positions are shares of the box, so the
 * scene spreads with it, but the things placed by `at` keep sizes in fixed pixels. The helpers are
 * constants defined below `underWater`, which works because it reads them only when it is called;
 * calling it while the module is still loading would throw.
 */
import { at, type Drawing, faded, layers, round } from '../drawing.ts'
import { line } from '../figures/family/strokes.ts'
import { type Colour, paints } from '../palette.ts'
import { starPath } from '../star.ts'
import { conch, crab, fish } from '../things/sea_life.ts'
import { drawn } from './land.ts'

/** The sea's floor: light from above, far hills, sand, and what grows at both sides. */
export const underWater: Drawing = (w, h) =>
  layers(
    () =>
      `<defs><linearGradient id="sea" x2="0" y2="1"><stop stop-color="#8DE3F2"/><stop offset=".55" stop-color="#4CC3E4"/><stop offset="1" stop-color="#3BA6D6"/></linearGradient></defs><rect width="${w}" height="${h}" fill="url(#sea)"/>`,
    () =>
      [0.14, 0.4, 0.68]
        .map(
          (x, i) =>
            `<path d="M${w * x} 0 H${w * (x + 0.09)} L${w * (x + 0.02 + i * 0.03)} ${h * 0.8} H${w * (x - 0.12 + i * 0.03)}Z" fill="#fff" opacity=".13"/>`,
        )
        .join(''),
    () =>
      `<path d="M0 ${h * 0.52} Q${w * 0.16} ${h * 0.4} ${w * 0.32} ${h * 0.5} T${w * 0.66} ${h * 0.5} T${w} ${h * 0.44} V${h} H0Z" fill="#2F9CCB" opacity=".45"/><path d="M0 ${h * 0.6} Q${w * 0.25} ${h * 0.5} ${w * 0.5} ${h * 0.58} T${w} ${h * 0.55} V${h} H0Z" fill="#2B8FC0" opacity=".45"/>`,
    at(w * 0.7, h * 0.31, 84, 70, faded(0.45, fish({ colour: 'blue', fins: 'blue' }))),
    at(w * 0.76, h * 0.35, 60, 50, faded(0.35, fish({ colour: 'blue', fins: 'blue' }))),
    () =>
      `<path d="M0 ${h * 0.66} Q${w * 0.24} ${h * 0.58} ${w * 0.52} ${h * 0.65} T${w} ${h * 0.62} V${h} H0Z" fill="#FFF0C4"/><path d="M0 ${h * 0.675} Q${w * 0.24} ${h * 0.595} ${w * 0.52} ${h * 0.665} T${w} ${h * 0.635} V${h} H0Z" fill="#F9DC9C"/>`,
    ripples,
    at(w * 0.9, h * 0.42, 170, 330, weed('green')),
    at(w * 0.965, h * 0.5, 130, 250, weed('purple')),
    at(-30, h * 0.46, 150, 300, weed('green')),
    at(w * 0.8, h * 0.55, 190, 170, coral('pink')),
    at(w * 0.08, h * 0.88, 120, 120, starfish('red')),
    at(w * 0.56, h * 0.9, 96, 96, starfish('purple')),
    at(w * 0.3, h * 0.87, 150, 125, conch({ colour: 'yellow' })),
    at(w * 0.8, h * 0.87, 160, 133, crab({ colour: 'orange' })),
    bubbles,
  )(w, h)

/**
 * Ripples belong on the sand, whose darker layer has an edge that dips to about 0.69 of the
 * height, so they start at 0.72 and stay above 0.98.
 */
const ripples: Drawing = (w, h) =>
  Array.from({ length: 16 }, (_, i) => {
    // For i = 3 in a box of 1000 by 1000, x is 1854.1 % 1000 = 854.1 and y is 1000 * (0.72 + 0.07)
    // = 790.
    const [x, y] = [(i * 0.618034 * w) % w, h * (0.72 + ((i * 0.37) % 0.26))]
    // `t` mirrors the control point before it, so the first 60 pixels arch up and the next 60 sag,
    // 6 at most either way.
    return `<path d="M${round(x)} ${round(y)} q30 -12 60 0 t60 0" stroke="#EAC57E" stroke-width="7" stroke-linecap="round" fill="none" opacity=".7"/>`
  }).join('')

const bubbles: Drawing = (w, h) =>
  Array.from({ length: 18 }, (_, i) => {
    // Centres lie between 0.05 and 0.55 of the height, above the sand's edge, and radii repeat as
    // 8, 14, 20, 26. In a box of 1000 by 1000, bubble 5 gets x 90.2, y 238.5 and r 14.
    const [x, y, r] = [(i * 0.618034 * w) % w, h * (0.05 + ((i * 0.2377) % 0.5)), 8 + (i % 4) * 6]
    // The shine is up and to the left by shares of the radius, so it sits alike in small and large
    // bubbles.
    return `<circle cx="${round(x)}" cy="${round(y)}" r="${r}" fill="#fff" opacity=".22"/><circle cx="${round(x - r * 0.3)}" cy="${round(y - r * 0.35)}" r="${r * 0.28}" fill="#fff" opacity=".7"/>`
  }).join('')

/** Lies on the sand. */
const starfish = (colour: Colour): Drawing => {
  const { face, edge, pale } = paints[colour]
  // The stroke has the fill's colour: it rounds the points and makes the star 9 units larger all
  // round.
  const star = (y: number, fill: string) =>
    `<path d="${starPath(50, y, 36)}" fill="${fill}" stroke="${fill}" stroke-width="18" stroke-linejoin="round"/>`
  // Five dots, 72 degrees apart and clockwise from the top, 22 from the centre of the upper star:
  // the first at (50, 28), the second near (70.9, 43.2).
  const dots = [0, 1, 2, 3, 4].map((i) => {
    const a = (i * Math.PI * 2) / 5
    return `<circle cx="${round(50 + Math.sin(a) * 22)}" cy="${round(50 - Math.cos(a) * 22)}" r="4" fill="${pale}"/>`
  })
  // The darker star lies 5 lower and comes first, so only its lower rim shows, as thickness.
  return drawn(100, 100, star(55, edge) + star(50, face) + dots.join(''))
}

export const weed = (colour: Colour): Drawing => {
  const { face, edge } = paints[colour]
  // The control points pull 26 to the left and then 26 to the right, so a blade bends like an S
  // and ends straight above its root. For x 50 and tall 185 the tip is at y 15; a `tall` over 200
  // would leave the box.
  const blade = (x: number, tall: number, fill: string) =>
    line(`M${x} 200 C${x - 26} ${200 - tall * 0.35} ${x + 26} ${200 - tall * 0.6} ${x} ${200 - tall}`, fill, 15)
  return drawn(100, 200, blade(28, 130, edge) + blade(72, 150, edge) + blade(50, 185, face))
}

export const coral = (colour: Colour): Drawing => {
  const { face, edge } = paints[colour]
  // Side branches start on the stem at x 60, and the twigs within a few units of a limb, where the
  // thick stroke closes the gap. Keep that when moving a limb.
  const branches =
    'M60 108 V56 M60 84 Q34 78 30 44 M60 70 Q88 66 92 30 M30 60 Q18 56 16 38 M60 56 Q58 34 66 18 M88 52 Q104 52 108 40'
  // The same branches twice: the darker copy, moved by (3, 4), shows as a shaded rim.
  return drawn(120, 110, `<g transform="translate(3 4)">${line(branches, edge, 15)}</g>${line(branches, face, 14)}`)
}

/** A flat stone to stand on. */
export const rock: Drawing = drawn(
  220,
  90,
  '<path d="M10 84 C-2 50 26 20 70 16 C110 2 170 8 196 30 C216 44 218 74 208 84Z" fill="#7E93A8"/><path d="M12 70 C4 44 30 18 70 14 C110 2 170 6 194 28 C210 42 206 60 170 62 C120 70 60 60 12 70Z" fill="#A9BCCD"/><path d="M52 30 Q84 18 120 20" stroke="#D5E1EB" stroke-width="8" stroke-linecap="round" fill="none"/>',
)
