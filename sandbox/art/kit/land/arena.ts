import { at, type Drawing, layers, round } from '../drawing.ts'
import { type Colour, paints } from '../palette.ts'
import { pictogram } from '../pictograms.ts'
import { shadow } from '../shapes.ts'
import { words } from '../words.ts'
import { ground } from './door.ts'
import { drawn, onGround } from './land.ts'

// The arena: seats round a sandy floor, gates into its games, and where tickets are had.

const BAND = 118

/** The outline of a gate, or of what lies so far within it. */
const arch = (w: number, h: number, inset: number) => {
  const r = w * 0.42 - inset
  return `M${inset} ${h - inset - 34} V${w * 0.42} a${r} ${r} 0 0 1 ${r} ${-r} H${w - inset - r} a${r} ${r} 0 0 1 ${r} ${r} V${h - inset - 34} a34 34 0 0 1 -34 34 H${inset + 34} a34 34 0 0 1 -34 -34Z`
}

/** A gate into a game: an arch with the game's world behind it and its name on the threshold. */
export const gate =
  (colour: Colour, name: string, ...inside: Drawing[]): Drawing =>
  (w, height) => {
    // Its shadow lies below.
    const h = height - 24
    const { face, edge } = paints[colour]
    const band = h - BAND - 30
    const bulbs = Array.from({ length: 9 }, (_, i) => {
      const a = Math.PI * (0.04 + (i * 0.92) / 8)
      const r = w * 0.42 - 15
      const side = Math.sign(Math.cos(a)) * (w / 2 - w * 0.42) * Math.min(1, Math.abs(Math.cos(a)) * 2)
      return `<circle cx="${round(w / 2 - Math.cos(a) * r - side)}" cy="${round(w * 0.42 - Math.sin(a) * r)}" r="7.5" fill="#FFF6CF"/>`
    })
    const id = `gate-${colour}`
    const name_ = at(0, band + 10, w, BAND - 26, words(name, { fill: '#fff', outline: edge, size: 74 }))
    return `${shadow(16, `<path d="${arch(w, h, 0)}" transform="translate(0 12)" fill="${edge}"/>`)}<path d="${arch(w, h, 0)}" fill="${face}"/>${bulbs.join('')}<path d="${arch(w, h, 30)}" fill="#fff"/><clipPath id="${id}"><path d="${arch(w, h, 39)}"/></clipPath><g clip-path="url(#${id})">${ground(colour)(w, band)}${layers(...inside)(w, h)}<rect y="${band}" width="${w}" height="${BAND}" fill="${face}"/><rect y="${band}" width="${w}" height="8" fill="#fff"/>${name_(0, 0)}</g>`
  }

/** What is seen through a gate, as a plain area: light that passes is cut by it. */
export const opening: Drawing = (w, h) => `<path d="${arch(w, h - 24, 39)}" fill="#fff"/>`

const friends = ['bear', 'rabbit-face', 'tiger-face', 'pig-face', 'fox', 'dog-face', 'mouse-face', 'lion', 'cat-face']

/**
 * Seats with friends in them; the arena's name stands in their middle. The lowest screens begin at row 295, below all
 * heads, and those of 16:9 at row 192, above them.
 */
export const stands: Drawing = () => {
  const row = friends.map((name, i) => {
    const x = 60 + i * 140 + (i > 3 ? 540 : 0)
    const y = 244 + ((x - 1024) / 1024) ** 2 * 14
    return at(x - 50, y - 50 + (i % 2) * 6, 100, 100, pictogram(name))(0, 0)
  })
  return `<path d="M0 262 Q1024 130 2048 262 V900 H0Z" fill="#FFC98F"/><path d="M0 276 Q1024 144 2048 276 V900 H0Z" fill="#FFDDB5"/>${row.join('')}<path d="M0 294 Q1024 256 2048 294 V1000 H0Z" fill="#FFF3E2"/><path d="M0 316 Q1024 278 2048 316 V1000 H0Z" fill="#FFB871"/><path d="M0 316 Q1024 278 2048 316 V384 Q1024 344 0 384Z" fill="#F79A4A" opacity=".5"/>`
}

/** The front row, of which low screens show nothing. */
export const frontRow: Drawing = () => {
  const row = friends.toReversed().map((name, i) => {
    const x = 128 + i * 224
    const y = 1376 - ((x - 1024) / 1024) ** 2 * 24
    return at(x - 70, y + (i % 2) * 8, 140, 140, pictogram(name))(0, 0)
  })
  return `${row.join('')}<path d="M0 1472 Q1024 1520 2048 1472 V1536 H0Z" fill="#FFF3E2"/><path d="M0 1492 Q1024 1540 2048 1492 V1536 H0Z" fill="#FFB871"/>`
}

export const floor: Drawing = () =>
  `<defs><linearGradient id="sand" x2="0" y2="1"><stop stop-color="#FFE9BF"/><stop offset="1" stop-color="#F7CF8C"/></linearGradient></defs><path d="M0 884 Q1024 820 2048 884 V1536 H0Z" fill="#E9B871"/><path d="M0 896 Q1024 832 2048 896 V1536 H0Z" fill="url(#sand)"/><ellipse cx="1024" cy="1252" rx="800" ry="210" fill="none" stroke="#fff" stroke-width="14" opacity=".55"/><ellipse cx="900" cy="1252" rx="380" ry="100" fill="#fff" opacity=".5"/>`

/** A string of small flags from a point on. */
export const bunting =
  (x: number, y: number, wide: number, sag: number, colours: Colour[]): Drawing =>
  () =>
    `<path d="M${x} ${y} Q${x + wide / 2} ${y + sag * 2} ${x + wide} ${y}" stroke="#fff" stroke-width="6" fill="none"/>${colours
      .map((colour, i) => {
        const t = (i + 0.5) / colours.length
        const [px, py] = [x + wide * t, y + 4 * sag * t * (1 - t)]
        return `<path d="M${round(px - 24)} ${round(py)} h48 l-24 50Z" fill="${paints[colour].face}" stroke="${paints[colour].face}" stroke-width="7" stroke-linejoin="round"/>`
      })
      .join('')}`

/** A glass that shows what is behind it. */
export const lens = drawn(
  280,
  290,
  `<path d="M196 206 L246 260" stroke="#A5694F" stroke-width="34" stroke-linecap="round"/><path d="M190 200 L206 217" stroke="#F3B21B" stroke-width="24"/><circle cx="124" cy="128" r="112" fill="#F3B21B"/><circle cx="122" cy="124" r="110" fill="#FED836"/><circle cx="122" cy="126" r="90" fill="#DDF5FF"/>${at(46, 48, 152, 152, pictogram('panda'))(0, 0)}<path d="M52 96 A78 78 0 0 1 92 54" stroke="#fff" stroke-width="13" stroke-linecap="round" fill="none"/>`,
)

/** Where tickets are had. */
export const booth = drawn(
  320,
  350,
  `${onGround(154, 312, 300, 38)}<rect x="30" y="90" width="240" height="224" rx="16" fill="#FFF8EA"/><path d="M196 90 H270 V298 a16 16 0 0 1 -16 16 H196Z" fill="#EBD3A6"/><rect x="60" y="118" width="180" height="98" rx="14" fill="#8A4A2A"/><rect x="68" y="126" width="164" height="90" rx="10" fill="#FFE27A"/>${at(92, 122, 116, 116, pictogram('koala'))(0, 0)}<rect x="20" y="206" width="260" height="28" rx="12" fill="#D9A066"/>${[0, 1, 2, 3, 4, 5].map((i) => `<path d="M${12 + i * 46} 44 H${58 + i * 46} V98 a23 23 0 0 1 -46 0Z" fill="${i % 2 ? '#fff' : paints.red.face}"/>`).join('')}<rect x="6" y="28" width="288" height="26" rx="13" fill="${paints.red.edge}"/>`,
)
