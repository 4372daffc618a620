/*
 * Draws the companion as pieces of SVG text that share one square of 200, so they fit together by
 * plain joining. `pet` joins them into a still picture, later pieces covering earlier ones, while
 * `livingPet` and the seedling cut single pieces out of the same square to move them. Moving a
 * shape here therefore also calls for a look at the boxes and turning points given there.
 */
import { type Drawing, round } from '../drawing.ts'
import { drawn, onGround } from '../land/land.ts'

// The child's companion: a green chestnut with a leaf on its head. Lengths are those of a square of 200.

const INK = '#2E3F46'
/**
 * Ends at 178, while the darker shape that `body` lays beneath ends at 186: the eight lengths
 * between them stay visible as shade along the bottom.
 */
const BODY = 'M100 28 C146 44 180 84 177 122 C174 162 140 178 100 178 C60 178 26 162 23 122 C20 84 54 44 100 28Z'

/**
 * Eyes sit 24 to either side of the middle line at 100; `draw` gets the x of each centre.
 */
const eyes = (draw: (x: number) => string) => draw(76) + draw(124)
const line = (d: string, width = 5) =>
  `<path d="${d}" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" fill="none"/>`
/**
 * The shift is applied outside the scale, so it isn't enlarged: `open(2, -4, 1.06)` puts the left
 * eye's centre at 78, 114. The white spots move along.
 */
export const open = (dx = 0, dy = 0, size = 1) =>
  eyes(
    (x) =>
      `<g transform="translate(${x + dx} ${118 + dy}) scale(${size})"><ellipse rx="10" ry="13" fill="${INK}"/><circle cx="3.5" cy="-5" r="4.2" fill="#fff"/><circle cx="-3.4" cy="5.6" r="2" fill="#fff" opacity=".7"/></g>`,
  )
const arches = eyes((x) => line(`M${x - 11} 122 Q${x} 104 ${x + 11} 122`, 5.6))
export const smile = line('M88 136 Q100 150 112 136')
export const laugh = `<path d="M84 134 Q100 140 116 134 C117 150 109 159 100 159 C91 159 83 150 84 134Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="3" stroke-linejoin="round"/><path d="M90 151 Q100 143 110 151 Q106 158 100 158 Q94 158 90 151Z" fill="#FF8D8D"/>`
/** Wide open for the next bite. */
const wide = `<path d="M79 133 Q100 140 121 133 C123 154 112 166 100 166 C88 166 77 154 79 133Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="3" stroke-linejoin="round"/><path d="M87 156 Q100 143 113 156 Q108 165 100 165 Q92 165 87 156Z" fill="#FF8D8D"/>`

/** Rings for eyes: the world turns. */
const rings = eyes(
  (x) =>
    `<circle cx="${x}" cy="118" r="13" fill="#fff"/><path d="M${x} 118 q4 -5 7 0 t-8 6 q-10 -3 -6 -12 q6 -9 16 -3" stroke="${INK}" stroke-width="3.6" stroke-linecap="round" fill="none"/>`,
)
/**
 * The lid is filled with the belly's own colour and drawn over the eye, which hides its upper
 * edge. Changing one of the two colours means changing both.
 */
const heavy = eyes(
  (x) =>
    `<ellipse cx="${x}" cy="121" rx="10" ry="9" fill="${INK}"/><circle cx="${x + 3}" cy="121" r="3" fill="#fff"/><path d="M${x - 13} 117 Q${x} 108 ${x + 13} 117 L${x + 12} 108 H${x - 12}Z" fill="#FFF4D6"/>${line(`M${x - 12} 117 Q${x} 110 ${x + 12} 117`, 4.4)}`,
)
const brows = line('M64 100 Q72 98 82 92 M136 100 Q128 98 118 92', 4.4)

/**
 * `livingPet` and the seedling cut these out with a box from 58 to 142 across and 86 to 170 down,
 * so a new face has to fit into it. A new key joins `Mood` by itself, but gets a moving part only
 * when a list of faces there names it.
 */
export const moods = {
  smiling: open() + smile,
  happy: open() + laugh,
  laughing: arches + laugh,
  content: arches + line('M85 136 Q100 154 115 136'),
  /** Looks at what comes from the upper right. */
  hungry: `${open(2, -4, 1.06)}${wide}`,
  sad: `${open(0, 2)}${line('M90 145 Q100 136 110 145')}${brows}`,
  crying: `${eyes((x) => line(`M${x - 11} 116 Q${x} 128 ${x + 11} 116`, 5.6))}${brows}<path d="M88 156 Q88 138 100 138 Q112 138 112 156 Q100 150 88 156Z" fill="#8E3A45" stroke="#8E3A45" stroke-width="4" stroke-linejoin="round"/>`,
  dizzy: rings + line('M84 146 q5 -7 10 0 t10 0 t10 0'),
  tired: `${heavy}<ellipse cx="100" cy="147" rx="8" ry="9" fill="#8E3A45"/>`,
  /** Looks up, where thoughts come from. */
  thinking: open(4, -5) + line('M92 146 Q102 141 110 146'),
  pouting: `${open(-3, 2)}${line('M92 147 H108')}${line('M62 97 L83 101 M138 97 L117 101', 4.4)}`,
  asleep: eyes((x) => line(`M${x - 10} 119 Q${x} 130 ${x + 10} 119`)) + line('M92 140 Q100 148 108 140'),
}
export type Mood = keyof typeof moods

/**
 * An ellipse turned about its own centre, with `long` as half its length. `livingPet` centres it
 * 20 from the joint with `long` 21, so it reaches from -1 to 41 and swings from its end.
 */
export const arm = (x: number, y: number, turn: number, long = 20) =>
  `<ellipse cx="${x}" cy="${y}" rx="11.5" ry="${long}" transform="rotate(${turn} ${x} ${y})" fill="#1FAE6B"/>`
const poses = {
  rest: arm(20, 130, 28) + arm(180, 122, -150),
  wave: arm(20, 132, 28) + arm(188, 92, 32, 25),
  cheer: arm(13, 90, -34, 25) + arm(187, 90, 34, 25),
  /** Its hands are drawn by whoever lays them on something. */
  none: '',
}

export const ground = onGround(104, 190, 130, 15)
export const foot = (x: number) => `<ellipse cx="${x}" cy="186" rx="22" ry="11" fill="#12805F"/>`
const feet = foot(72) + foot(128)
const cheek = (x: number) => `<ellipse cx="${x}" cy="139" rx="10.5" ry="7" fill="#FFA7A0"/>`
export const body = `<path d="M100 28 C146 44 180 84 177 126 C174 170 140 186 100 186 C60 186 26 170 23 126 C20 84 54 44 100 28Z" fill="#1FAE6B"/><path d="${BODY}" fill="#3DD283"/>
<path d="M58 62 C72 46 86 40 96 37" stroke="#A8F0C6" stroke-width="9" stroke-linecap="round" fill="none"/><circle cx="46" cy="76" r="4.6" fill="#A8F0C6"/>
<ellipse cx="100" cy="128" rx="60" ry="42" fill="#FFF4D6"/>${cheek(56)}${cheek(144)}`
/**
 * The stalk starts at 34, six lengths below the top of the body, so no gap opens when the leaf
 * turns about that point.
 */
export const leaf =
  '<path d="M100 34 C98 22 100 14 106 6" stroke="#A5694F" stroke-width="7" stroke-linecap="round" fill="none"/><path d="M104 16 C118 -2 140 0 150 12 C138 28 118 30 104 16Z" fill="#8EDB57"/><path d="M112 14 Q128 6 142 12" stroke="#5FB83F" stroke-width="2.6" fill="none" stroke-linecap="round"/>'

export interface Pet {
  mood?: Mood
  pose?: keyof typeof poses
  /** Hidden where it sits behind or in something. */
  feet?: boolean
}

/** The companion as it stands there; as large as fits. */
export const pet = ({ mood = 'smiling', pose = 'rest', feet: stands = true }: Pet = {}): Drawing => {
  // The order hides the joins: the body covers the inner ends of the arms and the tops of the
  // feet.
  const all = drawn(200, 200, `${stands ? ground + feet : ''}${poses[pose]}${body}${moods[mood]}${leaf}`)
  return (w, h) => {
    // The largest square that fits, in the middle: 300 by 200 gives a size of 200, moved 50 to the
    // right.
    const size = Math.min(w, h)
    return `<g transform="translate(${round((w - size) / 2)} ${round((h - size) / 2)})">${all(size, size)}</g>`
  }
}
