/*
 * Builds the pieces of a seaside scene as SVG strings. The palm, lighthouse, island and starfish
 * have fixed coordinates and give `drawn` the size of their own box, while the sea and the pier
 * work out their shapes from the width and height they are called with. The beach ignores its box
 * and follows the path and lower edge its caller gives. In each string later shapes cover earlier
 * ones, so the order runs from back to front.
 */
import { type Drawing, round } from '../drawing.ts'
import { paints } from '../palette.ts'
import { wood } from '../pet/furniture.ts'
import { star } from '../star.ts'
import { drawn, onGround } from './land.ts'

// The English shore: the same light and the same shapes as the park, with sand, palms and a wide sea.

const frond = (turn: number, long: number, fill: string) =>
  `<path d="M0 0 Q${long * 0.45} ${-long * 0.42} ${long} ${long * 0.22} Q${long * 0.5} ${-long * 0.02} 0 12Z" transform="translate(150 92) ${turn < 0 ? `scale(-1 1) rotate(${-turn})` : `rotate(${turn})`}" fill="${fill}" stroke="${fill}" stroke-width="9" stroke-linejoin="round"/>`

/**
 * All fronds grow from (150, 92). A negative turn mirrors the frond of the positive one, so 44 and
 * -44 are exact mirror images; the last two calls come to -16 and 0. The nuts follow the fronds so
 * that they stay in front.
 */
export const palm: Drawing = drawn(
  300,
  340,
  `${onGround(130, 324, 170, 24)}<path d="M104 326 Q112 190 142 88 L162 92 Q140 200 146 326Z" fill="#C98A56"/><path d="M128 326 Q124 210 152 96 L162 92 Q140 200 146 326Z" fill="#A5694F"/><path d="M112 280 q16 8 32 0 M116 236 q14 8 28 0 M123 192 q12 7 24 0 M131 150 q10 6 20 0" stroke="#8A523C" stroke-width="5" fill="none" stroke-linecap="round" opacity=".6"/>${frond(44, 120, '#2F9E6B')}${frond(-44, 120, '#2F9E6B')}${frond(-16, 132, '#4DB45C')}${frond(14, 134, '#43B97C')}${frond(-22 + 6, 104, '#6CCB63')}${frond(-8 + 180 - 172, 100, '#6CCB63')}<circle cx="138" cy="104" r="14" fill="#A5694F"/><circle cx="162" cy="108" r="14" fill="#8A523C"/><circle cx="134" cy="100" r="4" fill="#D9A066"/>`,
)

/**
 * The red bands follow the taper of the tower: its left edge runs from x 56 at y 128 to 34 at y
 * 398, which gives about 51 at y 190 and 46 at y 250. Change the outline and the bands must change
 * too. The dark side is translucent and comes after them, so it shades white and red alike.
 */
export const lighthouse: Drawing = drawn(
  200,
  420,
  `${onGround(108, 400, 180, 26)}<path d="M56 128 H144 L166 398 Q100 412 34 398Z" fill="#fff"/><path d="M51 190 H149 L154 250 H46Z M42 306 H158 L163 362 H37Z" fill="${paints.red.face}"/><path d="M112 128 H144 L166 398 Q146 404 124 405Z" fill="#36515B" opacity=".14"/><rect x="38" y="112" width="124" height="20" rx="10" fill="${paints.red.edge}"/><rect x="64" y="62" width="72" height="52" fill="#FFE27A"/><path d="M88 62 V114 M112 62 V114" stroke="#fff" stroke-width="6"/><path d="M52 66 Q100 -14 148 66Z" fill="${paints.red.face}" stroke="${paints.red.face}" stroke-width="8" stroke-linejoin="round"/><path d="M110 32 Q138 42 146 66 H118Z" fill="${paints.red.edge}"/><circle cx="100" cy="20" r="9" fill="#FED836"/><path d="M82 400 V364 A18 18 0 0 1 118 364 V403Z" fill="#A5694F"/>`,
)

/** An island in the sea, for what stands on it. */
export const island: Drawing = drawn(
  900,
  190,
  `<path d="M0 128 Q450 80 900 128 Q860 186 450 188 Q40 186 0 128Z" fill="#fff" opacity=".55"/><path d="M30 122 Q180 70 450 66 Q720 70 870 122 Q820 164 450 166 Q80 164 30 122Z" fill="#F7E3B0"/><path d="M96 108 Q150 24 330 34 Q450 -22 590 30 Q760 26 806 108 Q700 132 450 134 Q200 132 96 108Z" fill="#7ED069"/><path d="M110 100 Q160 20 330 30 Q450 -26 590 26 Q740 22 786 92 Q600 66 450 80 Q240 76 110 100Z" fill="#A5E36B"/>`,
)

/** The sea from its horizon down, with long calm waves. */
export const sea =
  (horizon: number): Drawing =>
  (w, h) => {
    const waves = Array.from({ length: 26 }, (_, i) => {
      // The fractions of multiples of `i` scatter the waves without chance, so the same box gives
      // the same picture. With more than 80 between horizon and lower edge, y stays 40 clear of
      // both.
      const [x, y] = [((i * 0.618034) % 1) * w, horizon + 40 + ((i * 0.8785) % 1) * (h - horizon - 80)]
      // Waves grow towards the viewer. With horizon 200 and h 1000, wave 1 lies at y 872.5, so s
      // is about 1.44 and the wave about 69 long; wave 0, at y 240, gets 0.65 and 31.
      const s = 0.6 + (y - horizon) / (h - horizon)
      return `<path d="M${round(x)} ${round(y)} q${round(24 * s)} ${round(12 * s)} ${round(48 * s)} 0" stroke-width="${round(7 * s)}"/>`
    })
    return `<defs><linearGradient id="sea" x2="0" y2="1"><stop stop-color="#8FE3F2"/><stop offset=".35" stop-color="#55CDE8"/><stop offset="1" stop-color="#2FB1DD"/></linearGradient></defs><rect y="${horizon}" width="${w}" height="${h - horizon}" fill="url(#sea)"/><rect y="${horizon}" width="${w}" height="9" fill="#fff" opacity=".6"/><g stroke="#fff" stroke-linecap="round" fill="none" opacity=".55">${waves.join('')}</g>`
  }

/** Sand along the lower edge, wet where the water has been. */
export const beach =
  (line: string, bottom: number): Drawing =>
  () =>
    ['#fff', '#E9CF95', '#FBEBC0']
      .map(
        (fill, i) =>
          `<path d="${line} V${bottom + 60} H0Z" transform="translate(0 ${i * 20 - 26})" fill="${fill}"${i ? '' : ' opacity=".85"'}/>`,
      )
      .join('')

/** Boards on posts over the water, as wide as its box. */
export const pier: Drawing = (w, h) => {
  // Each post is 52 wide and centred on its share of the width: at w 600 the centres are 30, 210,
  // 390 and 570. Below w 520 the outer posts reach past the box.
  const posts = [0.05, 0.35, 0.65, 0.95].map(
    (x) =>
      `<ellipse cx="${w * x + 4}" cy="${h - 8}" rx="52" ry="13" fill="#fff" opacity=".6"/><rect x="${w * x - 26}" y="40" width="52" height="${h - 48}" rx="12" fill="${wood.edge}"/><rect x="${w * x + 6}" y="40" width="20" height="${h - 48}" rx="8" fill="#8A523C"/>`,
  )
  // One seam every 150, none beyond the width: w 700 gives four, at 150 to 600, and w under 150
  // gives none.
  const seams = Array.from(
    { length: Math.floor(w / 150) },
    (_, i) => `<path d="M${(i + 1) * 150} 10 V58" stroke="${wood.edge}" stroke-width="5" opacity=".6"/>`,
  )
  // The posts start at y 40 and come first, so the deck hides their tops. The darker board lies 16
  // lower and shows as the deck's front edge.
  return `${posts.join('')}<rect y="16" width="${w}" height="66" rx="24" fill="${wood.edge}"/><rect width="${w}" height="66" rx="24" fill="${wood.face}"/><path d="M26 11 H${w - 40}" stroke="${wood.light}" stroke-width="9" stroke-linecap="round"/>${seams.join('')}`
}

/**
 * The recolouring relies on `star` writing exactly these two colours; a colour that isn't found is
 * left as it is, without an error.
 */
export const starfish: Drawing = drawn(
  80,
  80,
  `<g transform="rotate(14 40 40)">${star(40, 42, 26)
    .replace(/#FED836/g, '#FF9C86')
    .replace(/#F3A51B/g, '#E8735C')}</g>`,
)
