/*
 * Builds the pictures of a festive evening, a book of memories, a day's photo and a handwritten
 * letter as SVG markup. Some have a fixed box given to `drawn`, while others work out their
 * measures from the width and height they are called with. Scattered and repeated pieces are
 * computed from their index, without chance, so the same input places them the same way each time.
 */
import { at, type Drawing, layers, round } from '../drawing.ts'
import { character, peek, type Who } from '../figures/characters.ts'
import { hats } from '../figures/hats.ts'
import { type Colour, paints } from '../palette.ts'
import { pet } from '../pet/pet.ts'
import { shadow } from '../shapes.ts'
import { words } from '../words.ts'
import { drawn } from './land.ts'
import { sky } from './scene.ts'

/** The evening of a great day: light from behind, and paper that falls. For a stage of 2048 to 1536. */
export const feast = drawn(
  2048,
  1536,
  (() => {
    // Wedges about 8.5 degrees wide, one every 18. They are 1660 long, more than the way from
    // 1024, 760 to the farthest corner, so their flat ends stay outside the stage.
    const rays = Array.from(
      { length: 20 },
      (_, i) => `<path d="M1024 760 L900 -900 H1148Z" transform="rotate(${i * 18} 1024 760)"/>`,
    )
    const colours = ['#FF8FA3', '#FED836', '#FFFFFF', '#27C46B', '#B79BFF', '#FF9A3C']
    const paper = Array.from({ length: 84 }, (_, i) => {
      // The fractions of such multiples spread evenly without forming rows. Piece 1 lands near
      // 1266, 1159; pieces 0 and 4 fall into the top 130 and are left out, so fewer than 84
      // appear.
      const [x, y] = [((i * 0.618034) % 1) * 2048, ((i * 0.7548777) % 1) * 1536]
      if (y < 130) return ''
      const place = `transform="translate(${round(x)} ${round(y)}) rotate(${(i * 47) % 180})" fill="${colours[i % 6]}"`
      // Both shapes are centred on 0, 0, so each turns about its own middle. As six is even, shape
      // and colour are tied: strips get the second, fourth and sixth colour, dots the others.
      return i % 2 ? `<rect ${place} x="-15" y="-8" width="30" height="16" rx="5"/>` : `<circle ${place} r="10"/>`
    })
    return `<rect width="2048" height="1536" fill="#2F7FC4" opacity=".5"/><g fill="#FFF3A8" opacity=".14">${rays.join('')}</g>${paper.join('')}`
  })(),
)

/** Flags on a rope along the upper edge, which hangs through three times. */
export const bunting: Drawing = (w) => {
  const colours: Colour[] = ['red', 'yellow', 'green', 'pink', 'blue', 'orange', 'purple']
  const flags = Array.from({ length: 21 }, (_, i) => {
    const [t, fill] = [((i % 7) + 0.5) / 7, paints[colours[i % 7]].face]
    // The same curve as the rope's: a control point 140 down gives 2 * 140 * t * (1 - t), hence
    // 280. Change both together. For w 2100, flag 10 has t 0.5 in the second arc and hangs at
    // 1050, 90.
    const [x, y] = [(Math.floor(i / 7) + t) * (w / 3), 20 + 280 * t * (1 - t)]
    return `<path d="M${round(x - 27)} ${round(y)} h54 l-27 58Z" fill="${fill}" stroke="${fill}" stroke-width="8" stroke-linejoin="round"/>`
  })
  const rope = [0, 1, 2].map((i) => `M${round((i * w) / 3)} 20 q${round(w / 6)} 140 ${round(w / 3)} 0`)
  return `<path d="${rope.join('')}" stroke="#fff" stroke-width="6" fill="none"/>${flags.join('')}`
}

/** An open book with a red cover, gold corners and a ribbon. */
const book = drawn(
  1880,
  1010,
  (() => {
    // Drawn for the upper left; a scale of -1 mirrors it into the other corners.
    const corner = (x: number, y: number, sx: number, sy: number) =>
      `<g transform="translate(${x} ${y}) scale(${sx} ${sy})"><path d="M0 54 A54 54 0 0 1 54 0 H128 Q118 58 88 88 Q58 118 0 128Z" fill="#E59A10"/><path d="M0 52 A52 52 0 0 1 52 0 H118 Q108 52 80 80 Q52 108 0 118Z" fill="#FED836"/><circle cx="46" cy="46" r="13" fill="#FFF6BF"/></g>`
    // The left page. Mirrored by x to 1880 - x it becomes the right one, and 940 stays in place,
    // so both meet at the fold. The gradient is mirrored too, which keeps its dark end there.
    const page = 'M940 62 Q820 22 560 26 Q260 28 62 44 V948 Q260 930 560 928 Q820 926 940 964Z'
    return `${shadow(30, `<rect y="12" width="1880" height="992" rx="58" fill="#B93A34"/>`)}<rect width="1880" height="986" rx="58" fill="#F0574C"/><rect x="14" y="14" width="1852" height="958" rx="46" fill="none" stroke="#FF8F80" stroke-width="6"/>${corner(0, 0, 1, 1)}${corner(1880, 0, -1, 1)}${corner(0, 986, 1, -1)}${corner(1880, 986, -1, -1)}
<defs><linearGradient id="fold"><stop stop-color="#FFFDF6"/><stop offset=".82" stop-color="#FFFDF6"/><stop offset="1" stop-color="#EBD9B4"/></linearGradient></defs>
<g transform="translate(0 14)"><path d="${page}" fill="#E4CFA4"/><path d="${page}" transform="translate(1880 0) scale(-1 1)" fill="#E4CFA4"/></g><path d="${page}" fill="url(#fold)"/><g transform="translate(1880 0) scale(-1 1)"><path d="${page}" fill="url(#fold)"/></g><path d="M940 62 V964" stroke="#D9C08C" stroke-width="5"/>`
  })(),
)

/** A band for a title, with its ends behind it. */
const band: Drawing = (w, h) => {
  // A notched tail reaching 46 beyond the band, with 60 hidden behind it, so both tails must be
  // painted first.
  const end = (x: number, s: number) =>
    `<path transform="translate(${x} 0) scale(${s} 1)" d="M60 22 H-46 L-14 ${h / 2 + 22} L-46 ${h + 16} H60Z" fill="#149D7D"/>`
  return `${end(0, 1)}${end(w, -1)}${shadow(8, `<rect width="${w}" height="${h}" rx="26" fill="#27C46B"/>`)}<rect x="9" y="9" width="${w - 18}" height="${h - 18}" rx="18" fill="none" stroke="#8FE3B1" stroke-width="4" stroke-dasharray="16 10"/>`
}

/** The book of memories in a box of 1880 to 1120: friends look over it, and its title stands on a band. */
export const memories = layers(
  at(0, 160, 1880, 940, book),
  at(330, 5, 200, 156, peek('panda', { mood: 'laughing', hat: hats.party('yellow') })),
  at(1330, 5, 200, 156, peek('lion', { mood: 'happy', hat: hats.party('green') })),
  at(655, 132, 570, 100, band),
)

/** The day's photo: friends under a rainbow. */
export const day: Drawing = (w, h) => {
  const friend = (x: number, who: Who) => at(x, 84, 190, 214, character(who, { pose: 'cheer', mood: 'laughing' }))
  // Everything is laid out for 576 by 346 before w and h come in. The hill hides the lower part of
  // the rainbow's circles, and the pet, painted last, overlaps each friend's box by 38.
  return drawn(
    576,
    346,
    layers(
      sky({ clouds: false }),
      () =>
        ['#FF8FA3', '#FFB871', '#FED836', '#8EDB57', '#7CCBF7', '#B79BFF']
          .map(
            (colour, i) =>
              `<circle cx="288" cy="290" r="${262 - i * 15}" fill="none" stroke="${colour}" stroke-width="16" opacity=".75"/>`,
          )
          .join(''),
      () => '<path d="M0 228 Q288 180 576 228 V346 H0Z" fill="#8EDB57"/>',
      friend(24, 'rabbit'),
      friend(362, 'fox'),
      at(176, 92, 224, 224, pet({ mood: 'laughing', pose: 'cheer' })),
    )(576, 346),
  )(w, h)
}

/** A letter by hand: blue ink on lines. */
export const letter =
  (lines: readonly string[]): Drawing =>
  (w, h) => {
    const step = (h * 0.86) / lines.length
    // Many lines are limited by their spacing, few by the width. On 800 by 600, five lines get
    // 60.8 from the width, eight about 40 from the step. With no lines the step is infinite, but
    // no row is drawn and the paper stays blank.
    const size = Math.min(step * 0.62, w * 0.076)
    const row = (i: number) => h * 0.06 + step * (i + 0.8)
    // The last line is set to the right, like a signature, and so is a single one.
    return `<rect width="${w}" height="${h}" fill="#FFF6DC"/><rect x="${w * 0.03}" y="${w * 0.03}" width="${w * 0.94}" height="${h - w * 0.06}" rx="${w * 0.03}" fill="none" stroke="#F3CF97" stroke-width="${w * 0.008}" stroke-dasharray="${w * 0.035} ${w * 0.022}"/>${lines
      .map(
        (line, i) =>
          `<path d="M${w * 0.09} ${row(i) + size * 0.35} H${w * 0.91}" stroke="#EBD9B4" stroke-width="${w * 0.006}"/>${at(w * 0.1, row(i) - size, w * 0.8, size * 1.4, words(line, { size, fill: '#2E6FB0', align: i === lines.length - 1 ? 'right' : 'left' }))(0, 0)}`,
      )
      .join('')}`
  }
